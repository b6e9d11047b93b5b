/*
 * Shows the pictures of newly opened machines side by side and leads on from them. The caller
 * hands the machines to SetParams, which sets the title and pictures, unlocks the missions of
 * certain levels and keeps the list for the later press. The try button then opens a single
 * machine directly; with several it shows the main menu, where the player can choose.
 */
using Velmarin.Game.Cashout;
using Velmarin.Game.Screens;
using Velmarin.Game.Services;
using Velmarin.Game.Sounds;
using Velmarin.Game.Store;
using Velmarin.Game.UiToolkit;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;

namespace Velmarin.Game.Lobby;

/// <summary>Presents the machines that the new levels open, and leads into a single one.</summary>
[ScreenViewPath(ScreenPaths.NewMachine)]
public sealed class LevelUpUnlockSlotView : PopupView, IMachinesView
{
    // These levels also open a mission.
    private static readonly int[] MissionLevels = [20, 30, 40];

    /// <summary>
    /// Compared with a machine's _LevelPrefabId, not with its _SlotId.
    /// </summary>
    private const string JackpotMachine = "SizzlingJackpotNew";

    /// <summary>
    /// Empty until SetParams; the try button would then lead to the main menu.
    /// </summary>
    private List<SlotsDefinition> m_Definitions = [];

    public required Button CloseButton { get; init; }
    public required Label Title { get; init; }
    public required Button TryItButton { get; init; }

    /// <summary>The machines that a level may open, by their ids.</summary>
    public required Dictionary<string, SceneObject> _listSpriteMachine { get; init; }

    public override string? OpeningSound => RewardSounds.NewMachine;

    public void SetParams(List<SlotsDefinition> definitions)
    {
        m_Definitions = definitions;
        Title.Text = definitions.Count > 1 ? "NEW MACHINES" : "NEW MACHINE";
        // All go dark first, so that no picture stays from an earlier call.
        foreach (var picture in _listSpriteMachine.Values)
            picture.Active = false;
        for (var i = 0; i < definitions.Count; i++)
        {
            var machine = definitions[i];
            // A machine without a picture is passed over here, but its mission is still unlocked
            // below.
            if (_listSpriteMachine.TryGetValue(machine._SlotId, out var picture))
                ShowBeside(picture, i, definitions.Count);
            // IndexOf gives -1 for other levels, so 0 means no mission. Level 30 is at index 1 and
            // unlocks mission 2.
            var mission = Array.IndexOf(MissionLevels, machine._LevelNeed) + 1;
            if (mission > 0)
                CashoutController.Instance.UnlockMissionLevel(mission);
        }
    }

    public override void FadeIn()
    {
        base.FadeIn();
        Panel.DropIn().OnEnd(() => CashoutController.Instance.AmazonReward("NewSlotAM"));
    }

    /// <summary>Only its buttons close it.</summary>
    public override bool CanClose() => false;

    public override void NavigationBackClicked() => CloseButton.Click();

    protected override void HandleCreated()
    {
        base.HandleCreated();
        TryItButton.OnClick(this, PlayGameButtonClick);
        CloseButton.OnClick(this, CloseAllClick);
    }

    // All of them share the panel's width.
    private static void ShowBeside(SceneObject picture, int index, int count)
    {
        // The room is split evenly around 0. Two machines get a step of 204: their centres are at
        // -102 and 102, and a picture 300 wide shrinks to 196 / 300, about 0.65. A small picture
        // is never enlarged.
        const float Room = 408;
        var step = Room / count;
        var scale = MathF.Min(1, (step - 8) / picture.Rect!.Width);
        picture.Active = true;
        picture.LocalScale = new(scale, scale, 1);
        picture.LocalPosition = picture.LocalPosition with { X = step * (index + 0.5f) - Room / 2 };
    }

    private void PlayGameButtonClick()
    {
        var screens = ScreenHolder.Instance;
        screens.CloseAllPopups();
        if (m_Definitions is [var machine])
        {
            // The machine and its opening bet are set before the level screen is shown, the order
            // that SlotGameItem.OpenSlot keeps too.
            SlotsFactory.ChosenMachine = machine;
            if (machine._LevelPrefabId == JackpotMachine)
                SlotsFactory.OpeningBet = AllDefinitions.Economy.GetBetsConfigList(machine._SlotId)[0].MaxBet;
            screens.ShowScreen<LevelScreenView>();
        }
        else
        {
            screens.ShowScreen<MainMenuScreenView>();
        }

        AnalyticsWrapper.TrackSpinEnd("unlock_new_slot");
    }

    private void CloseAllClick()
    {
        ScreenHolder.Instance.CloseAllPopups();
    }
}
