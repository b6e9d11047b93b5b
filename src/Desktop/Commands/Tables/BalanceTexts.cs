/*
 * Turns balance data into short strings for table cells: what a wheel segment pays, when a list of
 * conditions holds, and the plain fields of a table object. The overloads of Of share one name, so
 * the static type of the argument picks the one that runs. Condition lists go down from
 * alternatives to single conditions, and an empty text there means "no restriction" and is dropped
 * on the way up. Field values go through the overload for object, where null means "can't be
 * shown".
 */
using System.Globalization;
using System.Reflection;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;

namespace Velmarin.Desktop.Commands;

/// <summary>Short texts for what doesn't fit into one number.</summary>
internal static class BalanceTexts
{
    /// <summary>
    /// The order of the cases decides: a jackpot id wins over free spins, and the multiplier is
    /// used only when there is neither.
    /// </summary>
    public static string Of(JackpotWheelDefinition segment) => segment switch
    {
        { _JackpotId: { } jackpot } => jackpot,
        { _FreeSpin: > 0 } => $"{segment._FreeSpin} free spins",
        _ => $"{segment._BaseCreditsMultiplicator:0} bets",
    };

    /// <summary>
    /// The outer list is joined with "or", the inner ones with commas, so all conditions of one
    /// alternative belong together. A null list becomes one empty alternative and so reads
    /// "always", but an outer list with no entries gives an empty text.
    /// </summary>
    public static string Of(List<List<Condition>>? alternatives) => string.Join(" or ", (alternatives ?? [[]]).Select(conditions =>
    {
        // Conditions that restrict nothing come back empty and are left out here, or stray commas
        // would remain.
        var text = string.Join(", ", conditions.Select(Of).Where(part => part.Length > 0));
        return text.Length == 0 ? "always" : text;
    }));

    /// <summary>
    /// Types without a case of their own show their class name less its first nine letters, so such
    /// a name must be at least as long as "Condition".
    /// </summary>
    private static string Of(Condition condition) => condition switch
    {
        ConditionBasic basic => Of(basic),
        ConditionPlayer player => $"level {player._Compare} {player._Level}",
        ConditionSlotDefinition machine => $"{(machine._CondtionType == ConditionSlotDefinition.ConditionType.LIMIT ? "not " : "")}in {string.Join("/", machine._SlotIds)}",
        ConditionScreen screen => $"{(screen.CondtionType == ConditionScreen.ConditionType.LIMIT ? "not " : "")}on {string.Join("/", screen.Screens)}",
        ConditionProduct product => $"{(product._CondtionType == ConditionProduct.ConditionType.LIMIT ? "fewer than" : "at least")} {product._Bought} bought",
        _ => condition.GetType().Name["Condition".Length..],
    };

    /// <summary>The public fields of a table that hold a number, a text or a plain list.</summary>
    public static IEnumerable<object?[]> ValuesOf(object table) =>
        from field in table.GetType().GetFields(BindingFlags.Public | BindingFlags.Instance)
        let value = Of(field.GetValue(table))
        where value is not null
        select new object?[] { field.Name, value };

    /// <summary>
    /// Null makes ValuesOf skip the field, while an empty array or list gives an empty text and
    /// keeps its row. Probabilities are fractions: 0.125 is shown as 12.5%.
    /// </summary>
    private static string? Of(object? value) => value switch
    {
        string[] texts => string.Join(" ", texts),
        List<int> numbers => string.Join(" ", numbers),
        ProbabilityItem<float>[] items => string.Join(", ", items.Select(item => Format($"{item.Value} ({(float)item.Probability:0.####%})"))),
        int or long or float or double => Format($"{value:#,##0.##########}"),
        _ => null,
    };

    private static string Of(ConditionBasic basic)
    {
        // Each part is added only when its value limits something. A chance of 0.25 gives "chance
        // 25%", a chance of 1 gives nothing.
        var parts = new List<string>();
        if (basic._SessionEnabled > 1)
            parts.Add($"from session {basic._SessionEnabled}");
        if (basic._SessionMaxImpresion < int.MaxValue)
            parts.Add($"at most {basic._SessionMaxImpresion} a session");
        if (basic._TimeSaveZone > 0)
            parts.Add(Format($"{basic._TimeSaveZone / 60:0} min after any of group {basic._TimeGroupId}"));
        if (basic._SanceToShow < 1)
            parts.Add(Format($"chance {basic._SanceToShow:0%}"));
        return string.Join(", ", parts);
    }

    /// <summary>
    /// The parameter type keeps an interpolated text unformatted until it gets here, so the
    /// invariant culture applies. A string built beforehand would already carry the culture of the
    /// machine.
    /// </summary>
    private static string Format(FormattableString text) => text.ToString(CultureInfo.InvariantCulture);
}
