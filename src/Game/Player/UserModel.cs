using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.Player;

/// <summary>
/// Owns the player's profile: reads it at the start, completes it, and writes it when it changed, once a second or when
/// told to.
/// </summary>
public sealed partial class UserModel : Component
{
    /// <summary>None before it is made.</summary>
    public static UserModel Instance => World.Current.Peek<UserModel>()!;

    public CookieVo? CookieVo
    {
        get => PlayerStart.Instance.CookieVo;
        private set => PlayerStart.Instance.CookieVo = value;
    }

    /// <summary>Settled name of <see cref="PlayerProfile.Current"/>.</summary>
    public UserProfileVo UserProfileVo => PlayerProfile.Current;

    /// <summary>Settled name of <see cref="PlayerProfile.AutoSave"/>.</summary>
    public bool AutoSave
    {
        get => PlayerProfile.AutoSave;
        set => PlayerProfile.AutoSave = value;
    }

    /// <summary>The player is known; the stored records are about to be read.</summary>
    public Signal SIGNAL_LOGGED_IN { get; } = new();

    /// <summary>The profile is ready to play with.</summary>
    public Signal SIGNAL_PROFILE_COMPLETE { get; } = new();

    /// <summary>The player begins anew.</summary>
    public Signal SIGNAL_PROFILE_CLEARED { get; } = new();

    /// <summary>The profile has no second home yet.</summary>
    public void SaveToCloud()
    {
    }

    protected override void HandleCreated() => World.Current.Set(this);

    protected override void Step() => PlayerProfile.StoreInTime();

    protected override void HandleQuit() => PlayerProfile.Store();
}
