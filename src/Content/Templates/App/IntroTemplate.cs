/*
 * Lays out the opening screen and hands its pieces to the components that move them. Build places
 * everything at its final position, because IntroRise and IntroShow take the present places and
 * sizes as the goals of their motion. What must not be seen at first is switched off here and
 * woken later.
 */
using Velmarin.Game.App;

namespace Velmarin.Content;

/// <summary>The opening picture: the heroes gather, the shell opens over its pearl, the name drops in.</summary>
public static class IntroTemplate
{
    // The logo's parts share one canvas of 500 x 446; this is its upper left corner.
    private const float LogoX = 20;
    private const float LogoY = 14;

    public static SceneObject Build()
    {
        var root = Boxes.NewScreen("Intro");
        root.AddImage("intro/opening");
        var bubbles = Effects.Bubbles(root.Child("Bubbles"));
        // IntroRise switches the bubbles on 0.3 seconds after it first becomes active.
        bubbles.Object.Active = false;

        var logo = root.AddCover("Logo");
        var shine = logo.Child("Shine");
        shine.LocalPosition = new(Canvas.At(270, 200), 0);
        Effects.Glow(shine, Rgba.Hex("#BFF4FF"), scale: 2.6f, least: 0.45f, most: 0.7f);
        var halfShell = Part(logo, "logo-scallop-half", 250, 214);
        var shell = Part(logo, "logo-scallop-open", 250, 214);
        var pearl = Part(logo, "logo-pearl", 250, 180);

        var company = root.AddSprite("intro/opening-company", Canvas.At(270, 910)).Object;
        var coins = root.AddSprite("intro/opening-coins", Canvas.At(270, 960)).Object;

        // The words stand before the heroes.
        var words = root.AddCover("Words");
        // Part adds the logo's corner: 250, 296 becomes 270, 310 on the screen.
        var name = Part(words, "logo-word-velmarin", 250, 296);
        var slots = Part(words, "logo-word-slots", 250, 378);
        // IntroShow fetches this LightSweep from both words and plays it by itself, so neither
        // word can go without one.
        name.Add(new LightSweep { Every = 0 });
        slots.Add(new LightSweep { Every = 0 });
        words.Active = false;

        var bar = root.AddBox("LoadingBar", Canvas.At(270, 913), new(436, 78));
        bar.AddImage("intro/loading-well");
        var fill = bar.AddImage("intro/loading-fill", new(-196, 0), new(392, 30));
        // With the pivot at the left end, the position -196 is that end and the fill reaches to
        // 196. IntroRise shortens it to 30 + 6 = 36 and lets it grow, which from a centred pivot
        // would spread both ways.
        fill.Object.Rect!.Pivot = new(0, 0.5f);
        bar.AddImage("intro/loading-bar");

        var loading = root.AddCover("Loading");
        loading.Add(new AppearingLate { Thing = loading.AddLoadingRing(Canvas.At(270, 480)), After = LoadingTemplates.LongWait });
        logo.Active = loading.Active = false;

        logo.Add(new IntroShow
        {
            HalfShell = halfShell,
            Shell = shell,
            Pearl = pearl,
            Words = words,
            Name = name,
            Slots = slots,
        });
        root.Add(new IntroRise { Company = company, Coins = coins, Bubbles = bubbles, Fill = fill });
        root.Add(new LoadGameIntroScript { IntroLogo = logo, IntroLoading = loading });
        return root;
    }

    private static SceneObject Part(SceneObject parent, string name, float x, float y) =>
        parent.AddSprite("intro/" + name, Canvas.At(LogoX + x, LogoY + y)).Object;
}
