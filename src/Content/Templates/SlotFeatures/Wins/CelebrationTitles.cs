/*
 * Builds the title of each celebration below the object it is given. Big drops its words letter by
 * letter through DroppingLetters, while the others slam whole pictures down through SlammingWord,
 * and delays set the order of landing. The LightSweeps added here are played by WinShow.Finish,
 * which gathers them from the title.
 */
namespace Velmarin.Content;

/// <summary>The great words of the celebrations. The greater the win, the heavier they land.</summary>
public static class CelebrationTitles
{
    /// <summary>Letter by letter, below the crest.</summary>
    public static void Big(SceneObject title)
    {
        var crest = title.AddImage("ui/crest", Canvas.At(270, 122), new(126, 101));
        crest.Object.Add(new LightSweep { Every = 0 });
        // Letters start 0.05 seconds apart: BIG at 0.15, 0.2 and 0.25, then WIN from 0.35 on,
        // while the G is still falling.
        AddLetters(title, "BIG", 182, Canvas.At(270, 222), 0.15f);
        AddLetters(title, "WIN", 206, Canvas.At(270, 368), 0.35f);
    }

    public static void Mega(SceneObject title)
    {
        AddWord(title, "mega-win-mega", Canvas.At(270, 196), 0.15f);
        AddWord(title, "mega-win-win", Canvas.At(270, 366), 0.5f);
    }

    public static void Huge(SceneObject title)
    {
        // Added first so that HUGE lies over it, though it lands later: the order of adding sets
        // the depth, the delay sets the time.
        AddWord(title, "huge-win-win", Canvas.At(270, 379), 0.5f);
        AddWord(title, "huge-win-huge", Canvas.At(270, 176), 0.15f);
    }

    /// <summary>Of a tournament: its chest stands under the words.</summary>
    public static void Prize(SceneObject title)
    {
        var chest = title.AddBox("Chest", Canvas.At(270, 345), default);
        chest.AddCover("Face").AddSprite("tournaments/chest-large", new(0, -95), 0.9f);
        chest.Add(new Calling { Face = chest.Find("Face")!, Below = 60, Delay = 0.25f });
        AddWord(title, "you-win", Canvas.At(270, 128), 0.15f);
    }

    private static void AddLetters(SceneObject title, string word, float size, Vector2 at, float delay)
    {
        var label = title.AddText(word, TextStyles.BigWin, size, at);
        label.Object.Add(new DroppingLetters { Label = label, Delay = delay });
    }

    private static void AddWord(SceneObject title, string picture, Vector2 at, float delay)
    {
        // The word is scaled as it falls; the sparks hang beside it on this unscaled place and
        // keep their size. The whole title is the ground that trembles.
        var place = title.AddBox(picture, at, default);
        var sparks = place.Child("Sparks");
        Effects.Sparks(sparks, 46, 190).ShapeSize = new(380, 90);
        var word = place.AddSprite("celebrations/" + picture);
        word.Object.Add(new LightSweep { Every = 0 });
        word.Object.Add(new SlammingWord { Picture = word, Sparks = sparks, Ground = title, Delay = delay });
    }
}
