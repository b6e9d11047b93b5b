using Velmarin.Rules.Player;

namespace Velmarin.Game.Tournaments;

/// <summary>Gives the invented opponents, and the player among them, their drawn faces.</summary>
public sealed class OponentsHelper : Component
{
    /// <summary>None before it is made.</summary>
    public static OponentsHelper? Instance => World.Current.Peek<OponentsHelper>();

    protected override void HandleCreated()
    {
        base.HandleCreated();
        World.Current.Set(this);
    }

    public static Sprite GetPlayerIcon(string name) => World.Current.Resources.Sprite($"avatars/avatar-{OpponentNames.GetFace(name):00}");

    public static void GetPlayerIcon(string name, ImageGraphic image) => image.Sprite = GetPlayerIcon(name);
}
