using Velmarin.Game.UiToolkit;
using Velmarin.Rules.Slots;

namespace Velmarin.Content;

/// <summary>Gets a machine ready as soon as a finger touches its tile: its pictures and its outcomes.</summary>
public sealed class LoadsMachine : Component
{
    // What only feature games show: large, and not needed yet.
    private static readonly string[] Later = ["banner", "card", "runner", "open-book", "column", "head", "eye-", "speed-lines", "window"];

    public required SaveMouseDown Press { get; init; }
    public required IMachine Opened { get; init; }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        Press.DOWN.Add(Load);
    }

    private void Load()
    {
        if (World.Current.Graphics.HasWindow)
        {
            foreach (var picture in World.Current.Resources.LoadAll<Sprite>(Opened.Look.Folder))
            {
                if (!Array.Exists(Later, start => picture.Name.StartsWith(start, StringComparison.Ordinal)))
                    picture.Texture.Preload();
            }
        }

        WinPrototypes.Instance.InitWinData(Opened.DataId);
    }
}
