/*
 * Adds a particle emitter to a given object, which then rains banknotes in five random pictures
 * across the width of the screen.
 */
namespace Velmarin.Content;

/// <summary>Banknotes sail down the screen, each time the object appears.</summary>
internal static class NoteRain
{
    public static void AddTo(SceneObject on)
    {
        var sprites = World.Current.Resources;
        // Directions spread 8 degrees to either side of 270, straight down, so the notes drift a
        // little sideways.
        var notes = on.Add(new Particles
        {
            Setup = new()
            {
                Frames = [sprites.Sprite("rewards/note-1"), sprites.Sprite("rewards/note-2"), sprites.Sprite("rewards/note-3"), sprites.Sprite("rewards/note-4"), sprites.Sprite("rewards/note-5")],
                RandomFrame = true,
                Rate = 16,
                Duration = 1.8f,
                Life = (2.6f, 3.4f),
                Speed = (280, 460),
                Direction = (262, 278),
                Size = (44, 92),
                Angle = (0, 360),
                Spin = (-120, 120),
                Most = 60,
            },
        });
        // The width is read once, here; a later change of Screen.Width does not reach this
        // emitter.
        notes.ShapeSize = new(Screen.Width, 60);
    }
}
