using System.Numerics;
using Velmarin.Game.Player;
using Velmarin.Rules.Foundation;

namespace Velmarin.Content.Tests;

/// <summary>Every screen, popup and effect, also those not written yet.</summary>
public sealed class TemplateTests
{
    // The buttons of these do nothing before a machine or an opening binds them.
    private static readonly string[] BoundLater = ["Gallery", "Features/", BottomBarTemplate.Path, "LevelUpPopup", "WheelWinPopUp"];

    public static TheoryData<string> Paths => new(GameContent.Catalogue.TemplatePaths);

    [Theory, MemberData(nameof(Paths))]
    public void Every_template_builds_runs_and_goes(string path)
    {
        using var driver = new Driver(seams => seams with { Catalogue = GameContent.Catalogue });
        driver.World.Scene.Create("Player").Add<UserModel>(); // notices listen to it
        TimeManager.Init(new(), synchTime: null); // many show for what the player waits

        var made = driver.World.Resources.Load<Template>(path)!.Create();
        driver.Run(2);
        if (!Array.Exists(BoundLater, begin => path.StartsWith(begin, StringComparison.Ordinal)))
            Assert.DoesNotContain(Buttons(made), button => button.Clicked.Count == 0); // each does something
        made.Destroy();
        driver.Run(2);

        Assert.True(made.IsDestroyed);
    }

    /// <summary>Whatever the first steps point at, the hand is seen whole on its way.</summary>
    [Fact]
    public void A_pointing_hand_stays_on_the_screen()
    {
        var steps = GameContent.Catalogue.TemplatePaths.Where(path => path.StartsWith("Prefabs/Tutorial/", StringComparison.Ordinal)).ToList();
        Assert.NotEmpty(steps);
        foreach (var step in steps)
        {
            using var driver = new Driver(seams => seams with { Catalogue = GameContent.Catalogue });
            var hand = driver.World.Resources.Load<Template>(step)!.Create().GetInChildren<TappingHand>()!.Hand;
            driver.AfterFrame = () =>
            {
                var area = hand.Sprite!.Area;
                foreach (var corner in (ReadOnlySpan<Vector2>)[new(area.X, area.Y), new(area.Right, area.Top)])
                {
                    var seen = hand.Object.ToWorld(new(corner, 0));
                    Assert.True(MathF.Abs(seen.X) <= Screen.Width / 2 && MathF.Abs(seen.Y) <= Screen.Height / 2, $"{step}: {seen}");
                }
            };
            driver.RunSeconds(2.5);
        }
    }

    private static List<Button> Buttons(SceneObject screen)
    {
        var found = new List<Button>();
        screen.GetAll(found);
        return found;
    }
}
