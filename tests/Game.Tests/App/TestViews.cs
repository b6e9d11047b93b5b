/*
 * Supplies the views and the ready screen manager on which the screen tests run. Each popup class
 * has one peculiarity, such as refusing to close or failing in Init, which ScreenHolder meets
 * while it opens or closes it. TestScreens registers templates for them under the ids ScreenHolder
 * derives from their types, adds the two full screens and opens the lobby, so each test begins
 * there. Tests then act through Screens and Driver and read the result from Seen.
 */
using Velmarin.Game.Lobby;
using Velmarin.Game.Screens;
using Velmarin.Game.SystemPopups;

namespace Velmarin.Game.Tests.App;

/// <summary>Stands for the game's own screens.</summary>
internal sealed class PlainView : ScreenView
{
    public override void NavigationBackClicked() => ScreenHolder.Instance.ShowScreen<MainMenuScreenView>();
}

[ScreenViewPath("Test/First")]
internal sealed class FirstPopup : ScreenView
{
    /// <summary>
    /// Names the child that With adds to each view; a fade puts its curtain just behind this part.
    /// </summary>
    public override SceneObject? Arriving => Object.Find("Panel");
}

/// <summary>The one with a picture of the screen behind it; the others do without, which is quicker.</summary>
[ScreenViewPath("Test/Picture")]
internal sealed class PicturePopup : ScreenView
{
    public override SceneObject? Arriving => Object.Find("Panel");
}

[ScreenViewPath("Test/Second")]
internal sealed class SecondPopup : ScreenView;

/// <summary>Goes only when it is forced.</summary>
[ScreenViewPath("Test/Stubborn")]
internal sealed class StubbornPopup : ScreenView
{
    public int BackKeys { get; private set; }
    /// <summary>
    /// An ordinary close is refused; closing by force or closing all popups takes it away
    /// regardless.
    /// </summary>
    public override bool CanClose() => false;
    public override void NavigationBackClicked() => BackKeys++;
}

/// <summary>Finds on opening that there is nothing to show.</summary>
[ScreenViewPath("Test/Shy")]
internal sealed class ShyPopup : ScreenView
{
    public override void Init()
    {
        base.Init();
        // The call comes while ShowScreen is still opening this popup, so the holder must cope
        // with losing it halfway.
        ScreenHolder.Instance.ClosePopup<ShyPopup>();
    }
}

/// <summary>Opens another popup while it opens itself.</summary>
[ScreenViewPath("Test/Chatty")]
internal sealed class ChattyPopup : ScreenView
{
    public override void FadeIn()
    {
        // The base call comes first, so this popup has begun its own appearance before another one
        // covers it.
        base.FadeIn();
        ScreenHolder.Instance.ShowScreen<FirstPopup>();
    }
}

[ScreenViewPath("Test/Broken")]
internal sealed class BrokenPopup : ScreenView
{
    public override void Init() => throw new InvalidOperationException("nothing to show");
}

/// <summary>Has no template.</summary>
[ScreenViewPath("Test/Unmade")]
internal sealed class UnmadePopup : ScreenView;

/// <summary>A screen manager with the lobby in front, a machine screen, and the popups above.</summary>
internal sealed class TestScreens : IDisposable
{
    /// <summary>
    /// Shared by all tests, which works because it holds factories and not finished objects; a test
    /// must not change it.
    /// </summary>
    private static readonly Catalogue Templates = MakeTemplates();

    public TestScreens()
    {
        Driver = new Driver(seams => seams with { Catalogue = Templates });
        var scene = Driver.World.Scene;
        // The holder sits one level below Canvas, so a curtain placed beside it can cover all
        // views without being counted in Seen.
        Screens = scene.Create("Canvas").Child("Screens").Add<ScreenHolder>();
        Screens.PreloaderContailer = scene.Create("Overlay");
        // Both are registered as full screens before the first one is shown. Only the machine asks
        // for the preloader, so it opens behind the overlay, while the lobby opens at once.
        Screens.AddCustomScreenItem<MainMenuScreenView>(new ScreenItem(null, isPopup: false));
        Screens.AddCustomScreenItem<LevelScreenView>(new ScreenItem(null, isPopup: false, initPreloader: true));
        Screens.ShowScreen<MainMenuScreenView>();
        Driver.Run();
    }

    public Driver Driver { get; }
    public ScreenHolder Screens { get; }

    /// <summary>What can be seen, from the back.</summary>
    public string Seen
    {
        get
        {
            var names = new List<string>();
            // Only direct children are looked at, so panels, backgrounds and curtains inside a
            // view do not appear; the last name is the front view.
            foreach (var view in Screens.Object.Children)
            {
                if (view.ActiveInScene)
                    names.Add(view.Name);
            }

            return string.Join(" ", names);
        }
    }

    public void Dispose() => Driver.Dispose();

    private static Catalogue MakeTemplates()
    {
        var templates = new Catalogue();
        templates.Shader(new Shader("vq/fast/Tint", Shader.Default.Source));
        // The game's own classes serve only as keys here: their ids lead to a PlainView, so none
        // of the real screens has to be built.
        templates.Template(ScreenHolder.GetPathId<MainMenuScreenView>(), () => With("Lobby", new PlainView()));
        templates.Template(ScreenHolder.GetPathId<LevelScreenView>(), () => With("Machine", new PlainView()));
        templates.Template(ScreenHolder.GetPathId<ExitGamePopupView>(), () => With("Exit", new PlainView()));
        Add<FirstPopup>("First");
        Add<SecondPopup>("Second");
        Add<PicturePopup>("Picture");
        Add<StubbornPopup>("Stubborn");
        Add<ShyPopup>("Shy");
        Add<ChattyPopup>("Chatty");
        Add<BrokenPopup>("Broken");
        return templates;

        void Add<T>(string name)
            where T : ScreenView, new() => templates.Template(ScreenHolder.GetPathId<T>(), () => With(name, new T()));

        static SceneObject With(string name, ScreenView view)
        {
            var made = new SceneObject(name);
            made.AddRect().Fill();
            // Only PicturePopup gets a picture of the screen behind it, so texture counts change
            // for it in a way they do not for the others.
            made.Add(view).EnableRenderBackground = view is PicturePopup;
            made.Child("Panel");
            return made;
        }
    }
}
