using Velmarin.Game.Screens;
using Velmarin.Game.Sounds;
using Velmarin.Rules.Player;

namespace Velmarin.Game.SystemPopups;

/// <summary>The pages of <see cref="GoodToKnowView"/>, in the order of their tabs.</summary>
public enum GoodToKnowPage { Terms, Privacy, Data }

/// <summary>The terms, and what the game keeps about its player.</summary>
[ScreenViewPath("GoodToKnow")]
public sealed class GoodToKnowView : GrowingPopupView
{
    public required Button CloseButton { get; init; }
    public required Button OkButton { get; init; }

    /// <summary>One for each page.</summary>
    public required Toggle[] Tabs { get; init; }

    /// <summary>The text of each tab.</summary>
    public required SceneObject[] Pages { get; init; }

    /// <summary>Opens the web page that the settings name; without one the game's own texts.</summary>
    public static void Open(GoodToKnowPage page)
    {
        if (!World.Current.Outside.Desktop.OpenUrl(SettingsConstats.PrivacyUrl))
            ScreenHolder.Instance.ShowScreen<GoodToKnowView>(view => view.Show(page));
    }

    public void Show(GoodToKnowPage page)
    {
        for (var i = 0; i < Pages.Length; i++)
            Tabs[i].On = Pages[i].Active = i == (int)page;
    }

    public override void Init()
    {
        base.Init();
        Show(GoodToKnowPage.Terms);
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        CloseOn(CloseButton);
        CloseOn(OkButton);
        for (var i = 0; i < Tabs.Length; i++)
        {
            var page = (GoodToKnowPage)i;
            Tabs[i].Changed.Add(_ =>
            {
                ButtonClicks.Report(this, $"{page}");
                Show(page);
            });
        }
    }
}
