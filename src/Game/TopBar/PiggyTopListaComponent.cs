using Velmarin.Game.Foundation;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Events;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.TopBar;

/// <summary>The piggy bank in the top bar: its size, whether it is full, and a shake once it is awake.</summary>
public sealed class PiggyTopListaComponent : Component
{
    /// <summary>Spins that pay into the piggy before it can be broken.</summary>
    public const int FillsToWake = 5;

    /// <summary>
    /// Size whose sprites are set; -1 is no valid index, so the first refresh sets them.
    /// </summary>
    private int m_lastIndex = -1;

    public required ImageGraphic _PigyNormal { get; init; }
    public required ImageGraphic _PigyFull { get; init; }
    public required SceneObject _PigyNormalContainer { get; init; }
    public required SceneObject _PigyFullContainer { get; init; }

    /// <summary>By the piggy's size.</summary>
    public required Sprite[] _PiggyNormalList { get; init; }
    public required Sprite[] _PiggyFullList { get; init; }
    public required AnimationBasic _AnimationPigyFull { get; init; }
    public required AnimationBasic _AnimationPigyAddCoin { get; init; }
    public required SceneObject _alert { get; init; }

    /// <summary>In the pig's place while it can't be broken yet.</summary>
    public required SceneObject Sleeping { get; init; }
    public required ObjectShake shake { get; init; }
    public required SceneObject PiggyBadge { get; init; }
    public required ImageGraphic _PiggyEvent { get; init; }
    public required Sprite _PiggyFasterFill { get; init; }
    public required Sprite _PiggyDoubleCollect { get; init; }

    /// <summary>It can be broken. The fills are counted anew in each run, and a full one takes none.</summary>
    public static bool IsAwake => PlayerProfile.Current.CreditsInPiggyBankCount >= FillsToWake || PiggyBankHelper.IsPiggyBankFull();

    public void RefreshSkin()
    {
        // Picks up modificators that began before the subscription. When both run, the second call
        // wins and the badge shows double collect.
        CheckNewModificator(ModificatorService.Instance?.Get<PiggyFasterFillModificator>());
        CheckNewModificator(ModificatorService.Instance?.Get<PiggyDoubleCollectModificator>());
        var index = PiggyBankHelper.GetPiggyIndexDefinition();
        if (index != m_lastIndex)
        {
            m_lastIndex = index;
            // A size beyond the list keeps its last picture: index 7 with 5 sprites takes number
            // 4. The two lists are capped separately, so their lengths may differ.
            _PigyNormal.Sprite = _PiggyNormalList[Math.Min(index, _PiggyNormalList.Length - 1)];
            _PigyFull.Sprite = _PiggyFullList[Math.Min(index, _PiggyFullList.Length - 1)];
        }

        ShowFull(PiggyBankHelper.IsPiggyBankFull());
        RefreshActivity();
    }

    public void AnimationNormalStatePigy() => ShowFull(false);

    public void AnimationAddCoinsToPigy()
    {
        ShowFull(false);
        _AnimationPigyAddCoin.PlayOnIndex(0, forcePlay: false);
        // This fill may be the one that wakes the piggy: with the count at 5, IsAwake turns true
        // and the pig replaces the sleeping one.
        RefreshActivity();
    }

    public void AnimationPigyFull()
    {
        _AnimationPigyFull.PlayOnIndex(0, forcePlay: false);
        ShowFull(true);
    }

    public void CheckNewModificator(IModificator? newModificator)
    {
        // Null or another kind of modificator gives no sprite and leaves the badge as it was, so
        // RefreshSkin can pass on whatever Get returns.
        var sprite = newModificator switch
        {
            PiggyFasterFillModificator => _PiggyFasterFill,
            PiggyDoubleCollectModificator => _PiggyDoubleCollect,
            _ => null,
        };
        if (sprite is null)
            return;
        _PiggyEvent.Sprite = sprite;
        PiggyBadge.Active = true;
    }

    public void CheckEndModificator(IModificator? newModificator)
    {
        if (newModificator is PiggyFasterFillModificator or PiggyDoubleCollectModificator)
            PiggyBadge.Active = false;
    }

    protected override void HandleFirstActive()
    {
        base.HandleFirstActive();
        Messages<IModificator>.Subscribe(ChannelID.NEW_MODIFICATOR, CheckNewModificator);
        Messages<IModificator>.Subscribe(ChannelID.END_MODIFICATOR, CheckEndModificator);
        Messages.Subscribe(ChannelID.PIGGY_BREAK, RefreshSkin);
        TimeManager.Instance.AddSignalExpired(PiggyBankHelper.PIGGY_LEVEL_UP_TIMER_ID, OnRested);
        PiggyBankHelper.SIGNAL_FILLED.Add(AnimationAddCoinsToPigy);
        PiggyBankHelper.SIGNAL_FULL.Add(AnimationPigyFull);
        // Off before RefreshSkin, which can switch the badge on but not off.
        PiggyBadge.Active = false;
        RefreshSkin();
    }

    protected override void HandleDestroyed()
    {
        // Mirrors HandleFirstActive; a subscription left behind would call into a destroyed
        // component. Whatever is added there needs its removal here.
        Messages<IModificator>.Unsubscribe(ChannelID.NEW_MODIFICATOR, CheckNewModificator);
        Messages<IModificator>.Unsubscribe(ChannelID.END_MODIFICATOR, CheckEndModificator);
        Messages.Unsubscribe(ChannelID.PIGGY_BREAK, RefreshSkin);
        TimeManager.Instance.RemoveSignalExpired(PiggyBankHelper.PIGGY_LEVEL_UP_TIMER_ID, OnRested);
        PiggyBankHelper.SIGNAL_FILLED.Remove(AnimationAddCoinsToPigy);
        PiggyBankHelper.SIGNAL_FULL.Remove(AnimationPigyFull);
        base.HandleDestroyed();
    }

    /// <summary>A full piggy has grown, and isn't full any more.</summary>
    private void OnRested(TimerInfoVO timer) => RefreshSkin();

    /// <summary>
    /// Exactly one of the two containers is visible after this.
    /// </summary>
    private void ShowFull(bool full)
    {
        _PigyNormalContainer.Active = !full;
        _PigyFullContainer.Active = full;
    }

    private void RefreshActivity()
    {
        // Read once, so that all parts below agree.
        var awake = IsAwake;
        _alert.Active = awake;
        shake.Enabled = awake;
        // Shake returns at once if it is already started, so repeated refreshes don't restart a
        // burst.
        if (awake)
            shake.Shake();
        else
            shake.Stop();
        // Switches off this component's own object too. Waking therefore has to come from a
        // signal, not from a step of its own.
        Object.Active = awake;
        Sleeping.Active = !awake;
    }
}
