/*
 * Checks that DynamicMaterialGroup can tint or shift the hue of the pictures below it without
 * losing what is their own. The pictures exist before the group is added. Colours must return when
 * the group is disabled, and blending must survive a change of material.
 */
using Velmarin.Content;
using Velmarin.Later.UiToolkit;

namespace Velmarin.Later.Tests.UiToolkit;

public sealed class DynamicMaterialGroupTests : IDisposable
{
    private readonly Driver driver = new(seams => seams with { Catalogue = GameContent.Catalogue });

    public void Dispose() => driver.Dispose();

    [Fact]
    public void A_group_gives_its_pictures_their_colours_back()
    {
        var panel = driver.World.Scene.Create("Panel");
        Rgba[] own = [Rgba.White, new(1, 0, 0)];
        // ToList matters: a lazy query would create new parts on every enumeration.
        var pictures = own.Select(color => driver.World.Scene.Create("Part", panel).Add(new ImageGraphic { Color = color })).ToList();
        var group = panel.Add<DynamicMaterialGroup>();
        var tint = new Rgba(0, 0, 1);
        group.SetColor(tint);
        // The second round would fail if disabling forgot the tint, or if enabling again recorded
        // the tint as the pictures' own colour.
        for (var time = 0; time < 2; time++)
        {
            Assert.All(pictures, part => Assert.Equal(tint, part.Color));
            group.Enabled = false;
            Assert.Equal(own, pictures.Select(part => part.Color));
            group.Enabled = true;
        }
    }

    [Fact]
    public void Each_picture_of_a_group_blends_in_its_own_way()
    {
        var panel = driver.World.Scene.Create("Panel");
        Material?[] own = [null, KitMaterials.Light];
        var pictures = own.Select(material => driver.World.Scene.Create("Part", panel).Add(new ImageGraphic { Material = material })).ToList();
        panel.Add<DynamicMaterialGroup>().SetHue(0.5f, false);
        driver.Run();

        // The picture without a material gets 10 and the one with Light gets 1, so they cannot
        // share one material, though the hue is common to both.
        Assert.Equal([10, 1], pictures.Select(part => part.Material!.GetInt("MyDstMode")));
        // The hue of 0.5 reaches the material as 0.5 × π.
        Assert.All(pictures, part => Assert.Equal(MathF.PI / 2, part.Material!.GetFloat("_Hue")));
    }
}
