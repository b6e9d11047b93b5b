using System.Globalization;
using Velmarin.Game.Foundation;
using Velmarin.Game.Screens;
using Velmarin.Game.SlotFeatures;
using Velmarin.Game.Sounds;
using Velmarin.Game.SystemPopups;
using Velmarin.Game.UiToolkit;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Events;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.SlotFeatures;
using Velmarin.Rules.Tournaments;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.Lobby;

/// <summary>A machine's tile in the lobby: a tap plays it, or tells the level that opens it.</summary>
public class SlotGameItem : Component
{
    public required SaveMouseDown _PlayButton { get; init; }
    public required SaveMouseDown _MoreInfoButton { get; init; }

    /// <summary>None where the name is part of the picture.</summary>
    public Label? _TittleText { get; init; }
    public required Label _NeedLevelText { get; init; }
    public required ImageGraphic _Icon { get; init; }

    // None: the definition's icon stays.
    public Sprite? lockedImage { get; init; }
    public Sprite? unlockImage { get; init; }

    /// <summary>Marks a machine that was never played.</summary>
    public SceneObject? _Notification { get; init; }

    /// <summary>The lock with its level.</summary>
    public required SceneObject _NeedLevel { get; init; }

    /// <summary>Moonlight over the picture of a locked machine.</summary>
    public SceneObject? _Shade { get; init; }

    /// <summary>What moves on the tile of an open machine.</summary>
    public SceneObject? _effect { get; init; }
    public required SceneObject _moreInfor { get; init; }

    /// <summary>What a jackpot of the machine is worth; none on most tiles.</summary>
    public JackpotCounterComponent? _JackpotComponent { get; init; }

    /// <summary>Of an event's machine: tells about the event in place of the pay table.</summary>
    public string? StartPopup { get; init; }

    public string _SlotId { get; private set; } = "";
    public SlotsDefinition? m_Definition { get; private set; }

    /// <summary>Opens a machine of the catalogue; a popup in front of the lobby closes.</summary>
    public static void OpenSlot(string slotId, long? bet = null)
    {
        (SlotsFactory.ChosenMachine, SlotsFactory.OpeningBet) = (SlotsFactory.GetDefinition(slotId), bet);
        ScreenHolder.Instance.CloseLastPopup(forceClose: false);
        ScreenHolder.Instance.ShowScreen<LevelScreenView>();
    }

    public virtual void Initialize(IServiceManager services)
    {
        _NeedLevel.Active = false;
        _Notification.Deactivate();
    }

    /// <summary>A tile with pictures of its own loads no icon.</summary>
    public virtual void SetDefinition(SlotsDefinition def, bool predefined)
    {
        if (!predefined && World.Current.Resources.Load<Sprite>(def._SpriteIconURL) is { } icon)
            SetIcon(icon);
        m_Definition = def;
        _SlotId = def._SlotId;
        if (_TittleText is not null)
            _TittleText.Text = def._Tittle;
    }

    public virtual void SetIcon(Sprite sp) => _Icon.Sprite = sp;

    /// <summary>Shows the tile as the player's level asks.</summary>
    public virtual void Redraw()
    {
        var isLocked = IsLocked(m_Definition!);
        _NeedLevel.Active = isLocked;
        _Shade.SetActive(isLocked);
        _effect.SetActive(!isLocked);
        _moreInfor.Active = !isLocked;
        _Icon.Sprite = (isLocked ? lockedImage : unlockImage) ?? _Icon.Sprite;
        DrawPostProcess(isLocked);
    }

    protected virtual void DrawPostProcess(bool showNeedLevel)
    {
        SolveJackpot(m_Definition!);
        _NeedLevelText.Text = string.Create(CultureInfo.InvariantCulture, $"LEVEL {m_Definition!._LevelNeed}");
        _Notification.SetActive(!showNeedLevel && m_Definition._CanBeNew && ProfileHelper.GetSlotsStats(_SlotId).Spins == 0);
    }

    protected virtual void OnPlayButtonClicked()
    {
        ItemPlayButtonClick(m_Definition!);
        if (StartPopup is not null && !IsLocked(m_Definition!))
            LiveOpsService.Instance?.Played();
    }

    protected virtual void OnMoreButtonCliccked()
    {
        SlotsFactory.ChosenMachine = m_Definition;
        ScreenHolder.Instance.ShowScreen(StartPopup ?? ScreenPaths.PayTable);
        ButtonClicks.Report(this, nameof(OnMoreButtonCliccked));
    }

    protected void ItemPlayButtonClick(SlotsDefinition definition)
    {
        ButtonClicks.Report(this, nameof(ItemPlayButtonClick));
        if (IsLocked(definition))
        {
            var text = string.Create(CultureInfo.InvariantCulture, $"You need Level {definition._LevelNeed}.\n Keep playing!");
            ScreenHolder.Instance.ShowScreen<NeedLevelPopupView>(view => view.SetParams(definition._LevelNeed, text));
            return;
        }

        var hasFreeSpins = definition is SizzlingJakcpotSlotsDefinition && JackpotWheelPrizes.Find(definition._SlotId).FreeSpins > 0;
        if (definition._Category == ESlotCategory.Social)
            SocialEvents.ON_SELECTION_WANTED.Dispatch();
        else if (!hasFreeSpins && JackpotEntryView.GetPath(definition._SlotId) is { } entry)
            ScreenHolder.Instance.ShowScreen(entry);
        else
            OpenSlot(definition._SlotId);
    }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        _PlayButton.DOWN.Add(OnPressed);
        _PlayButton.CLICK.Add(OnPlayButtonClicked);
        _MoreInfoButton.CLICK.Add(OnMoreButtonCliccked);
    }

    protected override void HandleDisabled()
    {
        _PlayButton.DOWN.Remove(OnPressed);
        _PlayButton.CLICK.Remove(OnPlayButtonClicked);
        _MoreInfoButton.CLICK.Remove(OnMoreButtonCliccked);
        base.HandleDisabled();
    }

    /// <summary>The jackpot of the largest machine that the level opens, at its highest bet.</summary>
    private void SolveJackpot(SlotsDefinition definition)
    {
        if (_JackpotComponent is null || definition._JackpotDisplayDef is not { } displays)
            return;
        var level = ProfileHelper.GetPlayerLevel();
        var shown = Array.FindLast(displays, display => display.LevelNeeded <= level) ?? displays[0];
        _JackpotComponent.SetJackpotId(shown.JackpotID, shown.SlotID, AllDefinitions.Economy.GetBetsConfigList(shown.SlotID)[^1].MaxBet);
    }

    private void OnPressed() => Invoke(PrepareMachine, 0.01f); // the tile sinks in first

    private void PrepareMachine()
    {
        if (SlotsFactory.GetDefinition(_SlotId) is { } machine && !IsLocked(machine)) // an event's tile has none
            LevelScreenView.Instance?.Prepare(machine);
    }

    private static bool IsLocked(SlotsDefinition machine) => ProfileHelper.GetPlayerLevel() < machine._LevelNeed;
}
