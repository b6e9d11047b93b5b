using Velmarin.Game.SlotEngine;

namespace Velmarin.Content;

/// <summary>Clears the machine for the free spins: its name, its bars and the win field make room for what they show.</summary>
public sealed class AphroditeStage : Component
{
    public const string Items = "ItemBars";

    private MasterEngine engine = null!;

    protected override void HandleFirstActive()
    {
        base.HandleFirstActive();
        engine = MasterEngine.Instance!;
        engine.OnFeatureStart.Add(() => Show(false));
        engine.OnFeatureEnd.Add(() => Show(true));
    }

    private void Show(bool usual)
    {
        engine.Object.Find("name")?.Active = usual;
        engine.Object.GetInChildren<Game.SlotFeatures.AphroditeCollecting>()?.Object.Find(Items)?.Active = usual;
        engine.ListaBot.WiningPanel.Active = usual;
    }
}
