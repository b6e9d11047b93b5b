/*
 * Holds the ids and the flag by which a ConditionProduct narrows its count, by category or by
 * product; the counting itself is not done here.
 */
namespace Velmarin.Rules.Balance;

/// <summary>Which purchases count.</summary>
/// <param name="_Inclusive">Those with the ids, else all others.</param>
public abstract record FilterCondition(bool _Inclusive);

/// <summary>
/// Record equality compares the array by reference, so two filters with equal ids are not equal.
/// </summary>
public sealed record FilterConditionCategory(string[] _CategoriesIds, bool _Inclusive) : FilterCondition(_Inclusive)
{
    public FilterConditionCategory(string categoryId, bool inclusive)
        : this([categoryId], inclusive)
    {
    }
}

public sealed record FilterConditionProduct(string[] _GameProductIds, bool _Inclusive) : FilterCondition(_Inclusive)
{
    public FilterConditionProduct(string gameProductId, bool inclusive)
        : this([gameProductId], inclusive)
    {
    }
}
