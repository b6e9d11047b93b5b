/*
 * Fills the shared catalogue with what the game loads by path: files from the build folder first,
 * then shaders, machines and templates. The first read of Catalogue runs the whole chain, and
 * later reads get the same filled object. Freeze comes last, so whatever must be found by path has
 * to be registered before it.
 */
namespace Velmarin.Content;

/// <summary>Everything that can be loaded by path. A new folder of templates adds its own line in <see cref="AddTemplates"/>.</summary>
public static class GameContent
{
    private static readonly string[] NeededFonts = ["LilitaOne", "Fredoka", "Cinzel", "CinzelDecorative"];

    /// <summary>
    /// Lazy in its default mode lets one thread fill the catalogue while others wait. It also keeps
    /// an exception: after a StartException, later reads throw it again without another try.
    /// Nothing called in here may read GameContent.Catalogue, as Lazy refuses to be entered again
    /// by its own factory.
    /// </summary>
    private static readonly Lazy<Catalogue> Filled = new(() =>
    {
        var catalogue = Platform.Catalogue.Shared;
        AddFiles(catalogue, AppContext.BaseDirectory);
        EffectShaders.Register(catalogue);
        ToolkitShaders.Register(catalogue);
        PictureEffectShaders.Register(catalogue);
        Machines.Register(catalogue);
        AddTemplates(catalogue);
        catalogue.Freeze();
        return catalogue;
    });

    /// <summary>The game's catalogue, filled at the first call: for programs and tests, from any thread.</summary>
    public static Catalogue Catalogue => Filled.Value;

    private static void AddTemplates(Catalogue catalogue)
    {
        AppTemplates.Register(catalogue, SoundDefinitions.Make);
        LobbyTemplates.Register(catalogue);
        SystemPopupTemplates.Register(catalogue);
        GiftTemplates.Register(catalogue);
        RewardTemplates.Register(catalogue);
        PiggyTemplates.Register(catalogue);
        CashoutTemplates.Register(catalogue);
        OfferTemplates.Register(catalogue);
        VipTemplates.Register(catalogue);
        TutorialTemplates.Register(catalogue);
        catalogue.Template(PoolCoin.Path, PoolCoin.Build);
        catalogue.Template(PurchaseDialogTemplate.Path, PurchaseDialogTemplate.Build);
        catalogue.Template(AdvertCardTemplate.Path, AdvertCardTemplate.Build);
        catalogue.Template(NoticeTemplate.Path, NoticeTemplate.Build);
        catalogue.Template(QuestionTemplates.ClosingPath, QuestionTemplates.BuildClosing);
        GalleryTemplate.Register(catalogue);
        MachineTemplate.Register(catalogue);
        FeatureTemplates.Register(catalogue);
        CityTemplates.Register(catalogue);
        TournamentTemplates.Register(catalogue);
    }

    /// <summary>What the build put beside the program: pictures "ui/panel", fonts "Fonts/Cinzel", sounds "Sound/lobby".</summary>
    private static void AddFiles(Catalogue catalogue, string folder)
    {
        var fonts = Path.Combine(folder, "fonts");
        // FirstOrDefault gives null when no font is missing, and the pattern then fails. If the
        // whole folder is absent, the first name, LilitaOne, is reported.
        if (NeededFonts.FirstOrDefault(font => !File.Exists(Path.Combine(fonts, font + ".ttf"))) is { } missing)
            throw new StartException($"The font {missing} is missing in {fonts}: build the game again.");

        var (art, sound) = (Path.Combine(folder, "art"), Path.Combine(folder, "sound"));
        if (!Directory.Exists(art) || !Directory.Exists(sound))
            throw new StartException($"Art or sound is missing in {folder}: build the game again.");

        // Reached only when the checks above have passed, so a failed start adds no files.
        catalogue.AddArt(art);
        catalogue.Files("Fonts", new FolderFiles(fonts));
        catalogue.Files("Sound", new FolderFiles(sound));
        SoundCatalogue.AddTo(catalogue);
    }
}
