/*
 * Fills the start popups of events from one set of parts and the event's own text. The constructor
 * hands the panel and both buttons to the base popup. Init then looks up the event and passes its
 * description to SetText, which spreads it over two lines or one caption. The concrete popups
 * differ in their screen path, and one of them also changes its sentence with the state of the
 * piggy bank.
 */
using System.Diagnostics.CodeAnalysis;
using Velmarin.Game.Screens;
using Velmarin.Rules.Events;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Store;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.Lobby;

/// <summary>What the popups of all mini events have.</summary>
/// <param name="Panel">The part that moves in.</param>
/// <param name="Button">Closes it too.</param>
/// <param name="Close">The plain way out.</param>
/// <param name="Description">A caption of one line.</param>
/// <param name="First">The first of two lines, which stands out.</param>
/// <param name="Second">Beside it.</param>
/// <param name="Sentence">What it brings the player.</param>
public sealed record GameEventParts(SceneObject Panel, Button Button, Button Close, Label Description, Label First, Label Second, Label Sentence);

/// <summary>Announces what is better today.</summary>
public abstract class GameEventStartPopup : LiveOpsStartPopup
{
    private readonly GameEventParts parts;

    /// <summary>
    /// The attribute vouches for the required members, and a derived constructor that chains here
    /// must carry it too.
    /// </summary>
    [SetsRequiredMembers]
    protected GameEventStartPopup(GameEventParts parts) =>
        (this.parts, Panel, m_Button, m_CloseButton) = (parts, parts.Panel, parts.Button, parts.Close);

    public Label m_Description => parts.Description;
    protected Label Sentence => parts.Sentence;

    public override void Init()
    {
        base.Init();
        // The active event is asked for only when the offer manager announces none.
        var announced = SpecialOfferManager.Instance.AnnouncedEvent ?? GameEventService.Instance?.GetActiveEvent()?.EventDefinition;
        // GetType gives the concrete popup, so an event that names another popup leaves these
        // texts alone.
        if (announced?.StartPopupID == ScreenHolder.GetPathId(GetType()))
            SetText(announced.Description);
    }

    public virtual void SetText(string text)
    {
        // Splits at the first line break only, so three lines put the last two into the second
        // label. Each case empties the labels of the other, so no old text stays when the form
        // changes.
        var (first, second, alone) = text.Split('\n', 2) is [var above, var below] ? (above, below, "") : ("", "", text);
        (parts.First.Text, parts.Second.Text, m_Description.Text) = (first, second, alone);
    }

    protected override void OnButtonClicked() => ScreenHolder.Instance.CloseLastPopup();
}

[ScreenViewPath(ScreenPaths.PiggyDoubleCollectEvent)]
[method: SetsRequiredMembers]
public sealed class PiggyDoubleCollectEventPopup(GameEventParts parts) : GameEventStartPopup(parts);

[ScreenViewPath(ScreenPaths.GemBoosterEvent)]
[method: SetsRequiredMembers]
public sealed class GemBoosterEventPopup(GameEventParts parts) : GameEventStartPopup(parts);

[ScreenViewPath(ScreenPaths.PiggyFasterFillEvent)]
[method: SetsRequiredMembers]
public sealed class PiggyFasterFillEventPopup(GameEventParts parts) : GameEventStartPopup(parts)
{
    /// <summary>
    /// Read at construction, before Init can overwrite the label, so a later Init can bring it back
    /// once the bank is no longer full.
    /// </summary>
    private readonly string usual = parts.Sentence.Text;

    public override void Init()
    {
        base.Init();
        Sentence.Text = PiggyBankHelper.IsPiggyBankFull() ? "Yours is full: break it to fill the next one!" : usual;
    }
}

[ScreenViewPath(ScreenPaths.XPBoosterEvent)]
[method: SetsRequiredMembers]
public sealed class XPBoosterEventPopup(GameEventParts parts) : GameEventStartPopup(parts);

// The calendar has no event for these two.
[ScreenViewPath("Prefabs/Events/BuildingDiscountEventPopup")]
[method: SetsRequiredMembers]
public sealed class BuildingDiscountEventPopup(GameEventParts parts) : GameEventStartPopup(parts);

[ScreenViewPath("Prefabs/Events/BuildingProductionBoosterEventPopup")]
[method: SetsRequiredMembers]
public sealed class BuildingProductionBoosterEventPopup(GameEventParts parts) : GameEventStartPopup(parts);
