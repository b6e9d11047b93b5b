/*
 * Builds the templates that LaterTemplates registers, one test case per path, and checks that they
 * survive creation, running and destruction. The module initializer registers them with the shared
 * catalogue when the test assembly loads, before any test runs.
 */
using System.Runtime.CompilerServices;
using Velmarin.Content;
using Velmarin.Rules.Foundation;

namespace Velmarin.Later.Tests;

public sealed class LaterTemplateTests
{
    public static TheoryData<string> Paths
    {
        get
        {
            // A fresh catalogue holds just what Register adds, so a newly registered template
            // becomes a test case by itself.
            var own = new Catalogue();
            LaterTemplates.Register(own);
            return new(own.TemplatePaths);
        }
    }

    [Theory, MemberData(nameof(Paths))]
    public void Every_template_builds_runs_and_goes(string path)
    {
        using var driver = new Driver(seams => seams with { Catalogue = GameContent.Catalogue });
        TimeManager.Init(new(), synchTime: null);

        var made = driver.World.Resources.Load<Template>(path)!.Create();
        driver.Run(2);
        made.Destroy();
        driver.Run(2);

        Assert.True(made.IsDestroyed);
    }

    // The game's own templates close the catalogue.
    [ModuleInitializer]
    internal static void AddToCatalogue() => LaterTemplates.Register(Catalogue.Shared);
}
