/*
 * Builds the popup that explains terms, privacy and data. Build makes a tab and a scrolling page
 * for each subject and hands both sets to GoodToKnowView. AddPage turns an array of paragraphs
 * into a list of measured text lines, and Folders supplies the paths named at the end of the
 * privacy page.
 */
using Velmarin.Game.SystemPopups;

namespace Velmarin.Content;

/// <summary>Terms, privacy and data on three pages. Whoever changes what the game stores or sends changes their texts too.</summary>
public static class GoodToKnowTemplate
{
    private static readonly string[] Terms =
    [
        "VELMARIN Slots is played for fun, with play coins. Coins, gems and prizes have no value outside the game: they can't be exchanged or paid out.",
        "Nothing here costs real money. The shop's prices are part of the game, and no payment is ever taken.",
        "Wins come by chance. The odds favour new players and get harder as you grow rich. Good luck here says nothing about gambling for money.",
        "Other players, their names and their jackpots are simulated. The adverts show our own machines.",
        "Play as much or as little as you like. The game comes as is, without a guarantee.",
    ];

    private static readonly string[] Data =
    [
        "The game writes down, on this computer only:",
        "Your coins, gems, level, city and settings, so that you can pick up where you left off.",
        "What you bought with the shop's pretend payments, so that nothing is lost or given twice.",
        "A log of your play (spins, wins, buttons pressed) and of errors. It helps to find out what went wrong.",
        "None of it is sent, sold or shared.",
    ];

    /// <summary>
    /// A property and not a static field like its neighbours, so that the folders are looked up
    /// each time the popup is built and fit the world then running.
    /// </summary>
    private static string[] Privacy =>
    [
        "Everything stays on this computer. There is no online account, and the game sends nothing about you to anybody.",
        "It needs neither your name nor your address nor a payment card. Your player id is a random number.",
        "Nobody tracks you through the adverts: they are pictures of our own machines.",
        "Anyone who uses this computer under your account can open your game.",
        $"To remove all that is kept, delete {Folders()}.",
    ];

    public static SceneObject Build()
    {
        var popup = Boxes.NewScreen("GoodToKnow");
        var panel = popup.AddPanel("GOOD TO KNOW", 740, new(0, -16));
        var page = panel.AddBox("Page", new(0, 12), new(Panels.Inner, 496));
        page.FillWith("ui/row");
        // Tabs and Pages are listed in the same order, so a tab and its page share an index. The
        // pages lie on top of each other and none is hidden here.
        popup.Add(new GoodToKnowView
        {
            Panel = panel,
            Tabs = [AddTab("Terms", "TERMS", -135), AddTab("Privacy", "PRIVACY", 0), AddTab("Data", "YOUR DATA", 135)],
            Pages = [AddPage(page, "Terms", Terms), AddPage(page, "Privacy", Privacy), AddPage(page, "Data", Data)],
            OkButton = panel.AddButton("Ok", "OK", ButtonColor.Green, new(0, -296), new(Panels.Inner, 68)),
            CloseButton = panel.AddCloseButton(),
        });
        return popup;

        Toggle AddTab(string name, string text, float x) => panel.AddTab(name, text, new(x, 288), new(132, 58));
    }

    private static SceneObject AddPage(SceneObject parent, string name, string[] paragraphs)
    {
        const float Width = 352;
        var list = parent.AddList(name, new(6, 0), new(376, 468), spacing: 14);
        foreach (var paragraph in paragraphs)
        {
            // The box starts with a width but no height: the text must know where to wrap before
            // its height can be measured. Only then does the line get its real size, which the
            // list needs to place the next one.
            var line = list.Content.AddBox("Text", default, new(Width, 0));
            var text = line.Add(new Label { Style = TextStyles.Written, Size = 20, Text = paragraph, Anchor = TextAnchor.UpperLeft });
            line.Rect!.SetSize(Width, text.TextHeight);
        }

        // Returns the parent of the list's object, so switching a page off takes everything around
        // the list with it.
        return list.Object.Parent!;
    }

    /// <summary>Where this run keeps its things, as the player would look for it.</summary>
    private static string Folders()
    {
        var folders = World.Current.Folders ?? DataFolders.Find(below: null);
        // The separator at the end keeps a longer name from matching: "/home/me2/x" does not begin
        // with "/home/me/".
        var home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile) + Path.DirectorySeparatorChar;
        var (data, logs) = (Shorten(folders.Data), Shorten(folders.Logs));
        // When the logs' path begins with the data path, as "~/game/logs" does with "~/game",
        // naming the one folder is enough.
        return logs.StartsWith(data, StringComparison.Ordinal) ? $"the folder {data}" : $"the folders {data} and {logs}";

        string Shorten(string folder) => folder.StartsWith(home, StringComparison.Ordinal) ? "~/" + folder[home.Length..] : folder;
    }
}
