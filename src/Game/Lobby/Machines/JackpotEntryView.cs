/*
 * Lets the player choose the size of a jackpot machine before it opens. SlotGameItem asks GetPath
 * which window stands in front of a machine. Each window lists its sizes in Sizes; HandleCreated
 * binds their buttons from that list, and Init fills the panels with bets, jackpot and lock. An
 * open size goes to SlotGameItem.OpenSlot with its lowest bet, a locked one to a popup that names
 * the level. The list must begin with the smallest size, as the first entry alone takes keys.
 */
using System.Globalization;
using Velmarin.Game.Foundation;
using Velmarin.Game.Screens;
using Velmarin.Game.SlotFeatures;
using Velmarin.Game.Sounds;
using Velmarin.Game.SystemPopups;
using Velmarin.Rules.Balance;
using Velmarin.Rules.SlotFeatures;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.Lobby;

/// <summary>A jackpot machine comes in several sizes: the player picks one, and begins at its lowest bet.</summary>
public abstract class JackpotEntryView : GrowingPopupView
{
    public required Button CloseButton { get; init; }

    /// <summary>The sizes, from the smallest, with the names that their buttons report.</summary>
    protected abstract IReadOnlyList<(string SlotId, SlotPanelSetting Panel, string Name)> Sizes { get; }

    /// <summary>That of all sizes.</summary>
    protected virtual string JackpotId => JackpotManazer.JACKPOT_GRAND;

    /// <summary>The window in front of a machine; none: it opens at once.</summary>
    public static string? GetPath(string slotId) => slotId switch
    {
        SlotsFactory.SlotDefSizzlingJackpotSmallNew => ScreenHolder.GetPathId<EnterToJackpotPopupViewNew>(),
        SlotsFactory.SlotDefAztecJackpotSmallNew => ScreenHolder.GetPathId<EnterToAztecJackpotPopupView>(),
        SlotsFactory.SlotDefAphrodite or SlotsFactory.SlotDefAphroditeMega or SlotsFactory.SlotDefAphroditeHuge => ScreenHolder.GetPathId<AphroditeEnterPopup>(),
        _ => null,
    };

    /// <summary>
    /// The locks depend on the player's level, so they are drawn here and not where the buttons are
    /// bound.
    /// </summary>
    public override void Init()
    {
        base.Init();
        foreach (var (slotId, panel, _) in Sizes)
            FillData(slotId, panel);
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        CloseOn(CloseButton);
        foreach (var (slotId, panel, name) in Sizes)
        {
            // Each round of the loop has its own slotId, so each handler keeps the right machine.
            // The reported names join both parts, as in "PlaySmall" or "LockedHuge".
            panel.PlayButton.OnClick(this, () => Play(slotId), "Play" + name);
            panel.LockedButton.OnClick(this, () => TellLevel(slotId), "Locked" + name);
            panel.PlayButton.TakesKeys = slotId == Sizes[0].SlotId; // a key never chooses the great bets
        }
    }

    private void FillData(string slotId, SlotPanelSetting setting)
    {
        // Relies on a list that rises: the first entry gives the lowest bet, the last one the
        // highest, at which the jackpot is shown too. An empty list would throw.
        var bets = AllDefinitions.Economy.GetBetsConfigList(slotId);
        setting.MinBet.SetNumber(bets[0].MinBet);
        setting.MaxBet.SetNumber(bets[^1].MaxBet);
        setting.JackpotCounter.SetJackpotId(JackpotId, slotId, bets[^1].MaxBet);
        ShowLock(slotId, setting);
    }

    private static void ShowLock(string slotId, SlotPanelSetting setting)
    {
        // Every id in Sizes needs a definition; without one this throws.
        var level = SlotsFactory.GetDefinition(slotId)!._LevelNeed;
        // The needed level itself is enough: for level 20, a player at 19 is locked out and one at
        // 20 may play.
        var isLocked = ProfileHelper.GetPlayerLevel() < level;
        setting.NeedLevel.Text = string.Create(CultureInfo.CurrentCulture, $"LEVEL {level}");
        // The label's parent is switched, so whatever holds the label comes and goes with it. The
        // lock and the play button are opposites: one of them is active, never both.
        setting.NeedLevel.Object.Parent!.Active = setting.LockedButton.Object.Active = isLocked;
        setting.PlayButton.Object.Active = !isLocked;
    }

    private void Play(string slotId)
    {
        if (!IsOpened)
            return; // pressed twice in one frame
        // The bet is handed over, as OpenSlot would otherwise clear the opening bet to null.
        SlotGameItem.OpenSlot(slotId, AllDefinitions.Economy.GetBetsConfigList(slotId)[0].MinBet);
    }

    private static void TellLevel(string slotId)
    {
        var level = SlotsFactory.GetDefinition(slotId)!._LevelNeed;
        // The callback gives the new view its level and text; the same message comes from a locked
        // tile in SlotGameItem.
        ScreenHolder.Instance.ShowScreen<NeedLevelPopupView>(view =>
            view.SetParams(level, string.Create(CultureInfo.InvariantCulture, $"You need Level {level}.\n Keep playing!")));
    }

    /// <summary>One of the sizes.</summary>
    public sealed class SlotPanelSetting
    {
        public required JackpotCounterComponent JackpotCounter { get; init; }
        public required TextHelper MinBet { get; init; }
        public required TextHelper MaxBet { get; init; }
        public required Button PlayButton { get; init; }

        /// <summary>On the lock, which takes the button's place.</summary>
        public required Label NeedLevel { get; init; }

        /// <summary>Darkens a locked machine, and tells the level when it is pressed.</summary>
        public required Button LockedButton { get; init; }
    }
}

/// <summary>A small and a big size.</summary>
public abstract class TwoSizesEntryView(string small, string big) : JackpotEntryView
{
    public required SlotPanelSetting m_JackoptSmall { get; init; }
    public required SlotPanelSetting m_JackoptBig { get; init; }

    /// <summary>
    /// The small size must stay first, as it gets the keys. The list is built anew at each read,
    /// but holds the same two panels.
    /// </summary>
    protected override IReadOnlyList<(string SlotId, SlotPanelSetting Panel, string Name)> Sizes =>
        [(small, m_JackoptSmall, "Small"), (big, m_JackoptBig, "Big")];
}

/// <summary>
/// GetPath leads here from the small machine's id; the big one is chosen inside. The jackpot is the
/// base's grand one.
/// </summary>
[ScreenViewPath("EnterToJackpotPopUpNew")]
public sealed class EnterToJackpotPopupViewNew() : TwoSizesEntryView(SlotsFactory.SlotDefSizzlingJackpotSmallNew, SlotsFactory.SlotDefSizzlingJackpotBigNew);

/// <summary>
/// Differs from the window above in its path and its two ids, and is likewise reached by the small
/// one.
/// </summary>
[ScreenViewPath("EnterToAztecJackpotPopUpNew")]
public sealed class EnterToAztecJackpotPopupView() : TwoSizesEntryView(SlotsFactory.SlotDefAztecJackpotSmallNew, SlotsFactory.SlotDefAztecJackpotBigNew);

/// <summary>
/// Three sizes, so it lists them itself instead of using TwoSizesEntryView. GetPath leads here from
/// any of the three ids.
/// </summary>
[ScreenViewPath("AphroditeEnterPopup")]
public sealed class AphroditeEnterPopup : JackpotEntryView
{
    public required SlotPanelSetting normalJackpot { get; init; }
    public required SlotPanelSetting megaJackpot { get; init; }
    public required SlotPanelSetting hugeJackpot { get; init; }

    protected override IReadOnlyList<(string SlotId, SlotPanelSetting Panel, string Name)> Sizes =>
    [
        (SlotsFactory.SlotDefAphrodite, normalJackpot, "Normal"),
        (SlotsFactory.SlotDefAphroditeMega, megaJackpot, "Mega"),
        (SlotsFactory.SlotDefAphroditeHuge, hugeJackpot, "Huge"),
    ];

    /// <summary>
    /// Takes the place of the grand jackpot in all three panels, since FillData uses one id for
    /// each size.
    /// </summary>
    protected override string JackpotId => JackpotManazer.JackpotAphrodite;
}
