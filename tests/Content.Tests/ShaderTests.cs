/*
 * Compiles the shaders of the catalogue on the real graphics card, by preparing a material for
 * each. Without a window there is nothing to compile on, and the test is skipped with the reason.
 * The window is opened before the driver that draws into it and is therefore disposed after it.
 */
namespace Velmarin.Content.Tests;

/// <summary>The card must take every shader; only a window has one.</summary>
public sealed class ShaderTests
{
    private const string Folder = "Shaders/";

    [Fact]
    public void Every_shader_compiles_with_and_without_its_keywords()
    {
        using var window = GameWindow.Open("VelmarinShaderTest", 54, 96, out var problem);
        Assert.SkipWhen(window is null, problem);
        using var driver = new Driver(seams => seams with { Catalogue = GameContent.Catalogue, Graphics = window });
        var names = GameContent.Catalogue.Paths.Where(path => path.StartsWith(Folder, StringComparison.Ordinal)).ToList();

        foreach (var name in names)
        {
            var material = new Material(name[Folder.Length..]);
            driver.World.Graphics.Prepare(material);
            foreach (var keyword in driver.World.Resources.Load<Shader>(name)!.Keywords)
            {
                // Keywords add up, as none is switched off again: with A and B, the shader is
                // prepared plain, with A, and with both.
                material.Keyword(keyword, on: true);
                driver.World.Graphics.Prepare(material);
            }
        }

        // Keeps the test from passing with nothing compiled if the folder gets another name.
        Assert.NotEmpty(names);
        driver.Run();
    }
}
