/*
 * Checks the outcome of a spin as data: its parameter list, its copies, the comparison of
 * multipliers and its two stored forms. The same outcomes go through OutcomeFile as bytes and
 * through WinPrototypeJsonConverter as text and must come back equal, with a null parameter list
 * still null.
 */
using Velmarin.Rules.Slots;

namespace Velmarin.Rules.Tests.Slots;

public sealed class OutcomeTests
{
    [Fact]
    public void Parameters_are_made_on_demand_and_found_by_their_first_entry()
    {
        var outcome = new WinPrototypeVo();
        // Reading a missing key gives 0 and leaves an empty list where there was null.
        Assert.Equal(0, outcome.GetParameter(1000));
        Assert.Empty(outcome.Parameters!);

        outcome.Parameters = [new() { Key = 7, Value = 1 }, new() { Key = 8, Value = 2 }, new() { Key = 7, Value = 3 }];
        // Setting removes the first entry with the key and appends the new one, so 1 goes and 4
        // comes last. Reading takes the first match, which is now the entry with 3.
        outcome.SetParameter(7, 4);
        Assert.Equal([8, 7, 7], outcome.Parameters.Select(parameter => parameter.Key));
        Assert.Equal(3, outcome.GetParameter(7));
    }

    [Fact]
    public void A_clone_shares_nothing()
    {
        var outcome = new WinPrototypeVo { SymbolTypes = [1, 2], Parameters = [new() { Key = 1, Value = 5 }] };
        var clone = outcome.Clone();
        clone.SymbolTypes[0] = 9;
        clone.SetParameter(1, 6);
        Assert.Equal((1, 5f), (outcome.SymbolTypes[0], outcome.GetParameter(1)));
        Assert.Null(new WinPrototypeVo().Clone().Parameters);
    }

    /// <summary>
    /// A gap of 0.000001 counts beside 0, so an absolute tolerance of that size won't do. 1000 and
    /// 1000.01 differ in the sixth digit.
    /// </summary>
    [Theory]
    [InlineData(0, 0, true)]
    [InlineData(0.000001, 0, false)]
    [InlineData(0.3, 0.30000001, true)]
    [InlineData(1000, 1000.01, false)]
    public void Multipliers_are_equal_to_six_digits(float a, float b, bool same) => Assert.Equal(same, WinMultiplier.Same(a, b));

    [Fact]
    public void Files_and_texts_keep_missing_and_empty_parameters_apart()
    {
        List<WinPrototypeVo> outcomes =
        [
            new() { IsWin = true, BetWinMultiplier = 2.5f, SymbolTypes = [1, 13], Parameters = [new() { Key = 1000, Value = 16.2f }] },
            new() { BetWinMultiplier = -10, SymbolTypes = [3, 4] },
            new() { SymbolTypes = [5, 6], Parameters = [] },
        ];
        var read = OutcomeFile.Read(OutcomeFile.Write(outcomes));
        Assert.Equivalent(outcomes, read, strict: true);
        Assert.Null(read[1].Parameters);
        Assert.NotNull(read[2].Parameters);

        var text = WinPrototypeJsonConverter.Read(WinPrototypeJsonConverter.Write(outcomes));
        Assert.Equivalent(outcomes, text, strict: true);
        Assert.Null(text[1].Parameters);
    }

    [Fact]
    public void Any_damage_to_a_file_is_found()
    {
        var bytes = OutcomeFile.Write([new() { SymbolTypes = [1, 2, 3], Parameters = [new() { Key = 1, Value = 1 }] }]);
        // One flipped bit in each byte, and each shorter length from 0 up, must end in the same
        // exception type.
        for (var i = 0; i < bytes.Length; i++)
        {
            byte[] damaged = [.. bytes];
            damaged[i] ^= 0x10;
            Assert.Throws<InvalidDataException>(() => OutcomeFile.Read(damaged));
            Assert.Throws<InvalidDataException>(() => OutcomeFile.Read(bytes.AsSpan(0, i)));
        }
    }
}
