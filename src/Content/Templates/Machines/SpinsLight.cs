/*
 * Changes a machine's look for its free spins and back. Add builds the extra parts inactive and
 * remembers the usual colours; Step then finds the feature and its windows, and decides when to
 * call Switch. Switch exchanges everything together: own parts, name, tints and the pace of the
 * lamps. Add needs a machine whose background, name, window and housing are in place.
 */
using Velmarin.Game.SlotEngine;
using Velmarin.Game.SlotFeatures;

namespace Velmarin.Content;

/// <summary>
/// Gives a machine another light during its free spins. It changes behind the windows before and after them, so that nothing jumps;
/// for spins that are owed from before at once, behind the wheel that has given them or with the machine's first picture.
/// </summary>
public sealed class SpinsLight : Component
{
    private const float AfterOpening = 0.3f; // the window covers the machine by then

    private FeatureGame? feature;
    private FeatureWindows? windows;
    /// <summary>
    /// Switch exchanges this with the lamps' own pace: 0.4 and 0.12 become 0.12 and 0.4, and the
    /// next call turns them back. It must therefore be called only when the state really changes,
    /// as both calls in Step make sure.
    /// </summary>
    private float otherLamps = 0.12f; // the pace that the lamps don't have now
    /// <summary>
    /// How long the feature's window has been open, in seconds; back to 0 whenever none is.
    /// </summary>
    private double time;
    private bool isOn;

    /// <summary>Seen in free spins only.</summary>
    public required SceneObject[] Own { get; init; }
    public required SceneObject Name { get; init; }
    public required (Graphic Picture, Rgba Usual, Rgba Own)[] Tinted { get; init; }
    public required TakingTurns? Lamps { get; init; }

    /// <summary>Adds it to a machine that is built.</summary>
    internal static void Add(MachineLook look, SpinsLook spins, SceneObject machine)
    {
        var (background, name) = (machine.Find("background")!, machine.Find("name")!);
        var (window, housing) = (machine.Find("Window")!, machine.Find("Housing")!);

        var behind = machine.AddCover("SpinsBehind");
        // Directly above the background, and so below the scenery, the window and the housing.
        behind.SiblingIndex = background.SiblingIndex + 1;
        Effects.Rays(behind.AddBox("Rays", Canvas.At(270, 150), default), "celebrations/" + spins.Rays.Picture, 1.7f, spins.Rays.Alpha);
        AddGlow(behind, Canvas.At(270, 640), new(900, 560), spins.BelowReels);
        spins.Scenery?.Invoke(behind);

        var within = AddGlow(window, default, new(760, 640), spins.WithinReels);
        // Takes the first reel's place among the window's children: over the strips, under the
        // symbols.
        within.SiblingIndex = window.Find("Reel0")!.SiblingIndex;

        var around = housing.AddBox("SpinsAround", default, default);
        around.ToBack();
        // Gives four glows: one above and one below the reels, then one at either side.
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            AddGlow(around, new(0, side * 200), new(680, 90), spins.AroundReels).Add(Breath());
            AddGlow(around, new(side * 262, 0), new(90, 560), spins.AroundReels).Add(Breath());
        }

        var title = machine.AddSprite(look.Picture(spins.Title), Canvas.At(look.NameAt.X, look.NameAt.Y), look.NameScale).Object;
        title.SiblingIndex = name.SiblingIndex + 1;
        title.Add(new LightSweep { Every = 2.5f });
        spins.FillTitle?.Invoke(title);

        SceneObject[] own = [behind, within, around, title];
        // Has to agree with isOn, which begins as false.
        foreach (var part in own)
            part.Active = false;
        machine.Add(new SpinsLight
        {
            Own = own,
            Name = name,
            Tinted = [Tint(background, spins.Background), .. window.Children.ToArray().Where(part => part.Name == "strip").Select(strip => Tint(strip, spins.Strips))],
            Lamps = housing.GetInChildren<TakingTurns>(),
        });

        // Makes a new component at each call, as the four glows need one each.
        static Breathing Breath() => new() { Least = 0.55f, Most = 1, Seconds = 1.2f };

        static (Graphic Picture, Rgba Usual, Rgba Own) Tint(SceneObject part, Rgba own)
        {
            var picture = part.Get<Graphic>()!;
            // The usual colour is read from the built picture, so the machine's own tint has to be
            // applied by then.
            return (picture, picture.Color, own);
        }
    }

    protected override void Step()
    {
        base.Step();
        // Looked for again at each step until it is there, then kept. The windows are searched
        // below the feature only, and inactive ones count, since they may be closed at that
        // moment.
        feature ??= Object.GetInChildren<FeatureGame>(); // made after the machine
        windows ??= feature?.Object.GetInChildren<FeatureWindows>(inactiveToo: true); // the machine may have others
        // Owed spins don't wait for a window.
        if (feature is { IsOwing: true } && !isOn)
            Switch(true);
        if (windows is not { IsOpen: true })
        {
            time = 0;
            return;
        }

        time += World.Current.Clock.Delta;
        // Compares the light with what the open window announces: a start window turns it on after
        // 0.3 seconds, one for the final win turns it off. Once they agree, nothing more happens.
        if (time >= AfterOpening && isOn != AreSpinsAhead(windows))
            Switch(!isOn);
    }

    /// <summary>
    /// Two kinds of windows are asked whether their start panel shows, but the books' windows
    /// whether the final win doesn't. Another kind needs a case here, or its light won't turn on
    /// through a window.
    /// </summary>
    private static bool AreSpinsAhead(FeatureWindows windows) => windows switch
    {
        FreeSpinsPopup popup => popup.PanelStart.Active,
        TigersFgWindowsScript tigers => tigers.FeatureGameStartWindow.Active,
        BooksFeautureGameWindows books => !books.FinalWinWindow.Active,
        _ => false,
    };

    private void Switch(bool on)
    {
        isOn = on;
        foreach (var part in Own)
            part.Active = on;
        Name.Active = !on;
        foreach (var (picture, usual, own) in Tinted)
            picture.Color = on ? own : usual;
        if (Lamps is { } lamps)
            (lamps.Every, otherLamps) = (otherLamps, lamps.Every);
    }

    private static SceneObject AddGlow(SceneObject on, Vector2 at, Vector2 size, Rgba color)
    {
        var glow = on.AddImage("ui/glow", at, size);
        (glow.Material, glow.Color) = (KitMaterials.Light, color);
        return glow.Object;
    }
}
