/*
 * Checks text helpers for ordinals, prices, punctuation and numbers inside strings. The calls take
 * literals and share no state, so no Driver is needed and the assertions can stand in any order.
 */
using Velmarin.Later.Foundation;
using Velmarin.Rules.Foundation;

namespace Velmarin.Later.Tests.Foundation;

public sealed class StringTextTests
{
    /// <summary>
    /// The last two digits decide: 12 and 113 take "th" though they end in 2 and 3, while 22 takes
    /// "nd". Zero gets no suffix.
    /// </summary>
    [Theory]
    [InlineData(0, "0")]
    [InlineData(1, "1st")]
    [InlineData(12, "12th")]
    [InlineData(22, "22nd")]
    [InlineData(113, "113th")]
    [InlineData(1001, "1001st")]
    public void Ordinals(int number, string expected) => Assert.Equal(expected, StringHelper.AddOrdinal(number));

    [Fact]
    public void Price_texts_and_punctuation()
    {
        Assert.Equal("4.99", StringHelper.GetPriceStringFromMarketPriceAndCurrency("$4.99"));
        Assert.Equal("€", StringHelper.GetCurrencySymbol("1,99 €"));
        Assert.True(StringHelper.IsCurrencyLeading("€ 1,99"));
        Assert.False(StringHelper.IsCurrencyLeading("1,99 €"));
        // Separators without a symbol count as not leading.
        Assert.False(StringHelper.IsCurrencyLeading(" ,."));
        Assert.Equal("Gold ", StringHelper.TrimParenthesisText("Gold (x2)"));
        Assert.Equal("Hi", StringHelper.TrimPunctuation("¡Hi!?"));
        Assert.Equal("", StringHelper.TrimPunctuation("..."));
        Assert.Equal("!?", StringHelper.GetEndingPunctuations("Hi!?"));
        Assert.Equal(12, "level 12 of 30".ExtractNumber());
        Assert.Equal(1, "1.5x".ExtractDecimalNumber());
        // Eleven nines exceed the int range; the expected answer is 0, not an exception.
        Assert.Equal(0, "99999999999".ExtractNumber());
    }
}
