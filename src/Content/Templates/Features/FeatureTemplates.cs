namespace Velmarin.Content;

/// <summary>Windows that all machines share: celebrations, the gamble and the pay tables.</summary>
public static class FeatureTemplates
{
    public static void Register(Catalogue catalogue)
    {
        CelebrationTemplate.Register(catalogue);
        catalogue.Template("DoubleWinCardsPopup", GambleTemplate.Build);
        catalogue.Template("PayTablePopup", PayTableTemplate.BuildPopup);
        BooksFeatureTemplate.Register(catalogue);
    }
}
