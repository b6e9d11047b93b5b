using Velmarin.Content;

namespace Velmarin.Later.Services;

/// <summary>A plain card in the place of a network's advert, for testers.</summary>
public static class AdDummyTemplate
{
    public const string Path = "Services/AdDummy";

    public static SceneObject Build()
    {
        var card = Boxes.NewScreen("AdDummy");
        card.Active = false; // until an advert is shown
        card.Get<SortGroup>()!.Order = 512;
        var back = card.FillWith("ui/panel-small");
        back.StopsPointer = true;
        card.Add(new AdDummyMono
        {
            StatusText = card.AddText("", TextStyles.White, 18),
            CloseButton = card.AddRoundButton("Close", "icons/close-glyph", ButtonColor.Red, Canvas.At(496, 46), 58),
        });
        return card;
    }
}
