/*
 * Shows whether the joker friend is active and plays his part when a win is collected. Refresh
 * runs on enabling and with each step, and switches between the active look, the way to call him
 * again, and neither. The three Action methods share one path: TryCreateJokerEffect takes his
 * coins from the gift book and starts the animation, and Throw later lets them fly and returns him
 * to idle.
 */
using Velmarin.Game.Foundation;
using Velmarin.Game.Screens;
using Velmarin.Game.Sounds;
using Velmarin.Game.TopBar;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Gifts;
using Velmarin.Rules.Wheels;

namespace Velmarin.Game.Lobby;

/// <summary>The joker friend beside the wheel: he adds his coins to each collected win, and can be called again when he has gone.</summary>
public sealed class JokerFriendScript : Component
{
    /// <summary>Before he throws his coins.</summary>
    public const string Laugh = "joker-laugh";

    private const int IDLE = 0;
    private const int COLLECT = 1;
    private const float PaysAfter = 2.5f;

    /// <summary>
    /// The clock second of the last written time; -1 while he is away, so his return writes the
    /// text at once.
    /// </summary>
    private int secondsShown = -1;

    /// <summary>None before one is made.</summary>
    public static JokerFriendScript? Instance => World.Current.Peek<JokerFriendScript>();

    public required Button JokerActiveButton { get; init; }
    public required Button NonActiveButton { get; init; }
    public required SceneObject ActiveContainer { get; init; }
    public required SceneObject NonActiveContainer { get; init; }
    public required SceneObject CoinStartPosition { get; init; }
    public required SceneObject Particles { get; init; }
    public required AnimationBasic AnimationBasic { get; init; }
    public required Label TimerText { get; init; }

    /// <summary>Whether he can be bought: the way to call him again leads to the offer.</summary>
    public required bool CanBeCalled { get; init; }

    public void ActionAfterSpin() => TryCreateJokerEffect();
    public void ActionAfterReSpin() => TryCreateJokerEffect();
    public void ActionCollectHourlyBonus() => TryCreateJokerEffect();

    public Vector3 GetCoinPosition() => CoinStartPosition.Position;

    protected override void HandleCreated()
    {
        base.HandleCreated();
        World.Current.Set(this);
        Particles.Active = false;
        JokerActiveButton.OnClick(() => ScreenHolder.Instance.ShowScreen<JokerFriendInfoView>());
        NonActiveButton.OnClick(() => ScreenHolder.Instance.ShowScreen(ScreenPaths.JokerFriend));
        // Whichever animation ends, idle follows, even after idle itself, which keeps him moving.
        AnimationBasic.SIGNAL_ANIMATION_COMPLETED += (_, _) => AnimationBasic.PlayOnIndex(IDLE, forcePlay: true);
        AnimationBasic.PlayOnIndex(IDLE, forcePlay: true);
    }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        // Set again on each enabling, so that Instance follows the one last enabled.
        World.Current.Set(this);
        Refresh();
    }

    protected override void Step()
    {
        base.Step();
        Refresh();
    }

    private void Refresh()
    {
        var isActive = JokerFriend.IsActive;
        ActiveContainer.Active = isActive;
        // Both containers can be hidden: when he is away and either cannot be bought here or
        // cannot return.
        NonActiveContainer.Active = !isActive && CanBeCalled && JokerFriend.CanReturn;
        // Cut to whole seconds, so the time text is rebuilt about once a second and not with each
        // step.
        var seconds = isActive ? (int)World.Current.Clock.RealTime : -1;
        if (seconds == secondsShown)
            return;
        secondsShown = seconds;
        if (isActive)
            TimerText.Text = JokerFriend.GetTimeLeft();
    }

    private void TryCreateJokerEffect()
    {
        var reward = GiftBook.TakeJokersCoins(); // at once: the player may leave before he throws
        if (reward == 0)
            return;
        AnimationBasic.PlayOnIndex(COLLECT, forcePlay: true);
        SoundModelNew.Instance?.Play(Laugh);
        // The amount already taken travels with the callback, so the throw need not ask the gift
        // book again. The wait leaves room for the laugh and the start of the animation.
        CallBackManager.Instance.AddCallBack(PaysAfter, () => Throw(reward));
    }

    private void Throw(long reward)
    {
        // Off and on again, so that particles still active from an earlier throw start anew.
        Particles.Active = false;
        Particles.Active = true;
        // The flight's length decides when he goes back to idle. Without an EffectHelper it counts
        // as 0 seconds and nothing flies; the coins were taken earlier and do not depend on it.
        var seconds = EffectHelper.Instance?.StreamCoins(reward, GetCoinPosition(), ScreenHolder.Instance.GetListTop().GetCoinPosition()) ?? 0;
        CallBackManager.Instance.AddCallBack(seconds, () =>
        {
            AnimationBasic.PlayOnIndex(IDLE, forcePlay: true);
            Particles.Active = false;
        });
    }
}
