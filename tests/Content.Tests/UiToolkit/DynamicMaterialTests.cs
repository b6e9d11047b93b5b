/*
 * Checks how an effect on a picture swaps the picture's material and gives it back. Each test
 * changes the effect, runs frames so that the change reaches the picture, and then reads the
 * picture's material or colour. The constructor runs one frame first, so the tests begin with an
 * effect that has already started on a picture with the Light material.
 */
using Velmarin.Game.UiToolkit;

namespace Velmarin.Content.Tests.UiToolkit;

public sealed class DynamicMaterialTests : IDisposable
{
    private readonly Driver driver = new(seams => seams with { Catalogue = GameContent.Catalogue });
    private readonly ImageGraphic picture;
    private readonly DynamicMaterial effect;

    public DynamicMaterialTests()
    {
        var on = driver.World.Scene.Create("Picture");
        picture = on.Add(new ImageGraphic { Material = KitMaterials.Light });
        effect = on.Add<DynamicMaterial>();
        driver.Run();
    }

    public void Dispose() => driver.Dispose();

    [Fact]
    public void Only_colour_operations_need_a_material_of_their_own()
    {
        Assert.Same(KitMaterials.Light, picture.Material);

        effect.SetSaturation(-0.5f, false);
        effect.SetSaturation(-0.5f, true);
        driver.Run();
        Assert.Equal(DynamicMaterial.Shader, picture.Material!.Shader);
        // The two steps together give 1, the same value that a single SetSaturation(-1, false)
        // gives in the test of the layered modes.
        Assert.Equal(1, picture.Material.GetFloat("_Saturation"));

        effect.SetSaturation(0.5f, true);
        driver.Run();
        Assert.Same(KitMaterials.Light, picture.Material);

        effect.SetHue(1, false);
        driver.Run();
        // Disabling gives the former material back at once; no frame is run before the check.
        effect.Enabled = false;
        Assert.Same(KitMaterials.Light, picture.Material);
    }

    [Theory]
    [InlineData(null, 5, 1)] // as the picture itself
    [InlineData(BlendModeFast.BlendMode.Alpha, 5, 10)]
    [InlineData(BlendModeFast.BlendMode.Multiply, 2, 0)]
    [InlineData(BlendModeFast.BlendMode.Overlay, 2, 3)]
    public void The_blend_mode_outlives_colour_operations_and_light(BlendModeFast.BlendMode? mode, int source, int destination)
    {
        effect.BlendMode = mode;
        // The first change does nothing and so checks the mode alone. The last takes the hue back
        // while the light stays on.
        Action[] changes = [() => { }, () => effect.SetHue(1, false), () => effect.SetShiny(true), () => effect.SetHue(0, false)];
        foreach (var change in changes)
        {
            change();
            driver.Run();
            Assert.Equal((source, destination), (picture.Material!.GetInt("MySrcMode"), picture.Material.GetInt("MyDstMode")));
        }
    }

    [Fact]
    public void A_layered_mode_has_its_own_formula_until_a_plain_one_is_set()
    {
        effect.SetShiny(true);
        effect.SetSaturation(-1, false);
        foreach (var mode in new[] { BlendModeFast._BlendMode.Screen, BlendModeFast._BlendMode.ColorBurn })
        {
            effect._BlendMode = mode;
            driver.Run();
            var material = picture.Material!;
            // Single also proves that the keyword of the mode before is gone. Case is ignored, as
            // the enum name Screen is put into the expected keyword as it is.
            Assert.Equal($"BLENDMODES_MODE_{mode}", Assert.Single(LayerStyleBlendMode.Keywords, material.HasKeyword), ignoreCase: true);
            Assert.Equal(1, material.GetFloat("_Saturation"));
        }

        effect.BlendMode = BlendModeFast.BlendMode.Additive;
        driver.Run();
        Assert.Equal((DynamicMaterial.Shader, 1), (picture.Material!.Shader, picture.Material.GetInt("MyDstMode")));
    }

    [Fact]
    public void A_fade_by_others_is_kept()
    {
        picture.Color = Rgba.White.Fade(0.25f);
        driver.Run();
        // The effect must have taken over the 0.25 set on the picture: doubled it gives 0.5,
        // whereas a stale 1 would give 2.
        effect.SetAlpha(effect.Color.A * 2);

        Assert.Equal(0.5f, picture.Color.A);
        effect.DoAlpha(0, 0.5f, 0);
        driver.RunSeconds(0.6);
        Assert.Equal(0, picture.Color.A);
    }
}
