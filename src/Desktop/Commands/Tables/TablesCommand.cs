/*
 * Builds the command that lists the balance tables or prints one of them. Print looks the table up
 * by name and passes it to Write, which sets up a quiet world with the wanted level and test group
 * before it asks for any rows. That order matters because the setup goes into static game state
 * and not into the table as arguments. TextTable does the layout in both cases.
 */
using System.CommandLine;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Player;

namespace Velmarin.Desktop.Commands;

/// <summary>Prints the balance as a player of some level and test group meets it.</summary>
internal static class TablesCommand
{
    public static Command Make()
    {
        var name = new Argument<string?>("NAME") { Description = "The table, or the beginning of its name; none: the list of all.", Arity = ArgumentArity.ZeroOrOne };
        var group = new Option<int>("--group") { HelpName = "N", Description = "The test group: 0, 14, 15 or 16." };
        var level = new Option<int>("--level") { HelpName = "N", Description = "The player level that amounts are for.", DefaultValueFactory = _ => 1 };
        // Compares the text as typed, so "014" is refused though it is the number 14. Without the
        // option there is no token to check, and the group is 0.
        group.Validators.Add(result =>
        {
            if (result.Tokens is [{ Value: var text }] && text is not ("0" or "14" or "15" or "16"))
                result.AddError($"--group takes 0, 14, 15 or 16, not '{text}'.");
        });
        // Applies to a typed level only; the default of 1 brings no token.
        level.Validators.Add(WholeNumber.FromOne<int>("--level"));

        var command = new Command("tables", "Print a table of the balance, with the coins that follow from it.") { name, group, level };
        command.SetAction(result => Print(result.GetValue(name), result.GetValue(group), result.GetValue(level)));
        return command;
    }

    private static int Print(string? name, int group, int level)
    {
        if (name is null)
        {
            TextTable.Write(Console.Out, ["table", "what it holds"], BalanceTableList.All.Select(table => new object?[] { table.Name, table.Description }));
            return 0;
        }

        // An exact name goes first, so a table stays reachable even if its name begins another
        // one. After that the first table in list order with this beginning is taken, in upper or
        // lower case.
        var found = BalanceTableList.All.FirstOrDefault(table => table.Name == name)
            ?? BalanceTableList.All.FirstOrDefault(table => table.Name.StartsWith(name, StringComparison.OrdinalIgnoreCase))
            ?? throw new StartException($"There is no table {name}. There are {string.Join(", ", BalanceTableList.All.Select(table => table.Name))}.");
        Write(Console.Out, found, group, level);
        return 0;
    }

    /// <summary>The table for a player whom luck neither helps nor harms.</summary>
    internal static void Write(TextWriter output, BalanceTable table, int group, int level)
    {
        // Has to live until the rows are written, as they may be computed only while TextTable
        // reads them.
        using var world = new World(WorldSeams.Quiet());
        PlayerProfile.Current.PlayerLevel = level;
        // Both random bonus multipliers are pinned to 1, so that chance doesn't shift the printed
        // amounts.
        var state = GameModel.Instance._GameState;
        (state.SpecialOfferAngelBoxCurrentRandomBonusMultiplier, state.SpecialOfferDevilCurrentRandomBonusMultiplier) = (1, 1);
        // Must come before table.Rows(), or the rows could be built from the values of another
        // group.
        AllDefinitions.OverrideConfigsForGroup(group);

        output.WriteLine($"{table.Name}: {table.Description} (level {level}, test group {group})");
        output.WriteLine();
        TextTable.Write(output, table.Columns, table.Rows());
    }
}
