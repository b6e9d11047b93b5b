namespace Velmarin.Game.App;

/// <summary>Holds the player's profile.</summary>
public sealed partial class UserModel : Component
{
    public static UserModel Instance => World.Current.Peek<UserModel>()!;

    public UserProfileVo UserProfileVo { get; set; } = new();

    protected override void HandleCreated() => World.Current.Set(this);

    /// <summary>Marks the profile as changed.</summary>
    public void SaveProfile() => UserProfileVo.Save();
}
