using Velmarin.Game.SlotEngine;
using Velmarin.Game.SlotFeatures;

namespace Velmarin.Content;

/// <summary>Clears the machine for the free spins: its name, its bars and the win field make room for what they show.</summary>
public sealed class AphroditeStage : Component
{
    public const string Items = "ItemBars";

    protected override void HandleFirstActive()
    {
        base.HandleFirstActive();
        if (MasterEngine.Instance is not { } engine)
            return;
        engine.OnFeatureStart.Add(() => Show(engine, usual: false));
        engine.OnFeatureEnd.Add(() => Show(engine, usual: true));
    }

    private static void Show(MasterEngine engine, bool usual)
    {
        engine.Object.Find("name")?.Active = usual;
        engine.Object.GetInChildren<AphroditeCollecting>()?.Object.Find(Items)?.Active = usual;
        engine.ListaBot.WiningPanel.Active = usual;
    }
}
