/*
 * Shows the player's VIP standing: rows with what the modules give now, and the progress toward
 * the next tier. SetParams fills all of it and keeps the service, which the table button hands on,
 * so it must run before that button is pressed.
 */
using Velmarin.Game.Screens;
using Velmarin.Game.Sounds;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Store;

namespace Velmarin.Game.Lobby;

/// <summary>The player's VIP tier and what it gives.</summary>
[ScreenViewPath(ScreenPaths.VipProfile)]
public sealed class VipProfileScreenView : GrowingPopupView
{
    private VipService vipService = null!;

    public required Button CloseButton { get; init; }
    public required Button VipTableViewButton { get; init; }

    /// <summary>A row for each of the service's modules.</summary>
    public required ModuleValueDisplayUI[] moduleUIs { get; init; }
    public required VipProgress Progress { get; init; }

    public void SetParams(VipService service)
    {
        vipService = service;
        // Rows and modules pair by index. A row without a module would throw here; a module
        // without a row would stay unseen.
        for (var i = 0; i < moduleUIs.Length; i++)
        {
            var module = service.BonusModificators[i];
            moduleUIs[i].Init(module.Name, module.DisplayValueUI());
        }

        Progress.Show(service);
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        CloseOn(CloseButton);
        VipTableViewButton.OnClick(this, ShowTable);
    }

    private void ShowTable() =>
        ScreenHolder.Instance.ShowScreen<VipTableScreenView>(view => view.SetParams(vipService, nameof(VipProfileScreenView)));
}
