using System.Globalization;
using Velmarin.Game.Foundation;
using Velmarin.Game.Screens;
using Velmarin.Game.SlotFeatures;
using Velmarin.Game.Sounds;
using Velmarin.Game.SystemPopups;
using Velmarin.Game.UiToolkit;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Player;
using Velmarin.Rules.SlotFeatures;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.Lobby;

/// <summary>A jackpot machine comes in a small and a big size: the player picks one, and begins at its lowest bet.</summary>
public abstract class JackpotEntryView : PopupView
{
    public required SlotPanelSetting m_JackoptSmall { get; init; }
    public required SlotPanelSetting m_JackoptBig { get; init; }
    public required Button CloseButton { get; init; }

    protected abstract string Small { get; }
    protected abstract string Big { get; }

    /// <summary>The window in front of a machine.</summary>
    public static string GetPath(string slotId) => slotId == SlotsFactory.SlotDefAztecJackpotSmallNew
        ? ScreenHolder.GetPathId<EnterToAztecJackpotPopupView>()
        : ScreenHolder.GetPathId<EnterToJackpotPopupViewNew>();

    public override void Init()
    {
        base.Init();
        FillData(Small, m_JackoptSmall);
        FillData(Big, m_JackoptBig);
    }

    public override void FadeIn()
    {
        base.FadeIn();
        Panel.PopIn();
    }

    /// <summary>Shows whether the player's level is too low, and answers it.</summary>
    public static bool IsLocked(string slotId, SlotPanelSetting setting)
    {
        var level = SlotsFactory.GetDefinition(slotId)!._LevelNeed;
        var isLocked = ProfileHelper.GetPlayerLevel() < level;
        setting.NeedLevel.Text = string.Create(CultureInfo.CurrentCulture, $"LEVEL {level}");
        setting.NeedLevel.Object.Parent!.Active = setting.Shade.Active = isLocked;
        setting.PlayButton.Object.Active = !isLocked;
        return isLocked;
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        CloseOn(CloseButton);
        m_JackoptSmall.PlayButton.OnClick(this, () => Play(Small, m_JackoptSmall), "PlaySmall");
        m_JackoptBig.PlayButton.OnClick(this, () => Play(Big, m_JackoptBig), "PlayBig");
    }

    private static void FillData(string slotId, SlotPanelSetting setting)
    {
        var bets = AllDefinitions.Economy.GetBetsConfigList(slotId);
        setting.MinBet.SetNumber(bets[0].MinBet);
        setting.MaxBet.SetNumber(bets[1].MaxBet);
        setting.JackpotCounter.SetJackpotId(JackpotManazer.JACKPOT_GRAND, slotId, bets[1].MaxBet);
        IsLocked(slotId, setting);
    }

    private void Play(string slotId, SlotPanelSetting setting)
    {
        if (!IsOpened)
            return; // pressed twice in one frame
        if (IsLocked(slotId, setting))
        {
            var level = SlotsFactory.GetDefinition(slotId)!._LevelNeed;
            ScreenHolder.Instance.ShowScreen<NeedLevelPopupView>(view =>
                view.SetParams(level, string.Create(CultureInfo.InvariantCulture, $"You need Level {level}.\n Keep playing!")));
            return;
        }

        GameModel.Instance._GameState.CurrentSelectedBet = AllDefinitions.Economy.GetBetsConfigList(slotId)[0].MinBet;
        SlotGameItem.OpenSlot(slotId);
    }

    /// <summary>One of the two machines.</summary>
    public sealed class SlotPanelSetting
    {
        public required JackpotCounterComponent JackpotCounter { get; init; }
        public required TextHelper MinBet { get; init; }
        public required TextHelper MaxBet { get; init; }
        public required Button PlayButton { get; init; }

        /// <summary>On the lock, which takes the button's place.</summary>
        public required Label NeedLevel { get; init; }

        /// <summary>Darkens a locked machine.</summary>
        public required SceneObject Shade { get; init; }
    }
}

[ScreenViewPath("EnterToJackpotPopUpNew")]
public sealed class EnterToJackpotPopupViewNew : JackpotEntryView
{
    protected override string Small => SlotsFactory.SlotDefSizzlingJackpotSmallNew;
    protected override string Big => SlotsFactory.SlotDefSizzlingJackpotBigNew;
}

[ScreenViewPath("EnterToAztecJackpotPopUpNew")]
public sealed class EnterToAztecJackpotPopupView : JackpotEntryView
{
    protected override string Small => SlotsFactory.SlotDefAztecJackpotSmallNew;
    protected override string Big => SlotsFactory.SlotDefAztecJackpotBigNew;
}
