/*
 * Maps a name to a face number and that number to an avatar sprite, loaded on first request and
 * kept in an array held by the current world.
 */
using Velmarin.Rules.Player;

namespace Velmarin.Game.Tournaments;

/// <summary>Gives the invented opponents, and the player among them, their drawn faces.</summary>
public sealed class OponentsHelper : Component
{
    protected override void HandleCreated()
    {
        base.HandleCreated();
        World.Current.Set(this);
    }

    public static void GetPlayerIcon(string name, ImageGraphic image) => image.Sprite = World.Current.Get<Faces>().Find(OpponentNames.GetFace(name));

    private sealed class Faces
    {
        /// <summary>
        /// One slot more than Faces, so a face number equal to Faces is still a valid index.
        /// </summary>
        private readonly Sprite?[] sprites = new Sprite?[OpponentNames.Faces + 1];

        public Sprite Find(int face) => sprites[face] ??= World.Current.Resources.Sprite($"avatars/avatar-{face:00}");
    }
}
