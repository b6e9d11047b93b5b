namespace Velmarin.Desktop.Commands;

/// <summary>One table of the balance, as "tables" prints it. Its rows read the current world: test group and player level.</summary>
internal sealed record BalanceTable(string Name, string Description, string[] Columns, Func<IEnumerable<object?[]>> Rows);
