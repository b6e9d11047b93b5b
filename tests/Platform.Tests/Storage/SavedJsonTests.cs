/*
 * Pins the JSON form of saved records: the exact text written, how a text with missing, unknown or
 * null members is read, how an empty text is told from a damaged one, and how damaged members are
 * filled from an older copy. The cases run on the private types at the end, whose initial values
 * are what a missing member is expected to come back as. A change to a field there therefore
 * changes the expected strings above.
 */
namespace Velmarin.Platform.Tests;

public sealed class SavedJsonTests
{
    private enum Colour { Red, Green }

    [Fact]
    public void Records_keep_their_fields_in_the_settled_form()
    {
        var text = SavedJson.Write(new Sub());
        // Base's fields come before Sub's, each in order of declaration. The static, the readonly,
        // the unmarked private field, the dictionary, the date and the property are absent.
        Assert.Equal(
            """{"First":9007199254740993,"hidden":3,"Colour":1,"Share":0,"Ratio":0.1,"Name":"Dvořák \"x\"","List":[{"X":1.5}],"Nothing":null,"Remark":"none yet","Inner":null}""",
            text);

        var read = SavedJson.Read<Sub>("""{"unknown":{"a":[1]},"First":5,"hidden":8,"List":[{"X":2},{"X":3}]}""")!;
        // The list read replaces the constructor's one. Were it added to it, List[1].X would be 2
        // and not 3.
        Assert.Equal((5, 8, "Dvořák \"x\"", 3f), (read.First, read.Hidden, read.Name, read.List[1].X)); // a missing one keeps the constructor's value
        Assert.Equal(text, SavedJson.Write(SavedJson.Read<Sub>(text)));

        // None only where it may be.
        read = SavedJson.Read<Sub>("""{"Name":null,"List":null,"Remark":null}""")!;
        // Name and List aren't nullable, so a null leaves them the constructor's value; Remark is
        // declared nullable and takes it.
        Assert.Equal(("Dvořák \"x\"", 1, null), (read.Name, read.List.Count, read.Remark));

        // Never within a list.
        Assert.Equal(["a", "b"], SavedJson.Read<List<string>>("""[null,"a",null,"b"]""")!);
        // The null item is dropped rather than read as a default Sub, so one item is left.
        Assert.Equal(5, Assert.Single(SavedJson.Read<Sub>("""{"Inner":[null,{"First":5}]}""")!.Inner!).First);
    }

    [Theory]
    [InlineData("", true)]
    [InlineData(null, true)]
    [InlineData("{\"First\":5", false)]
    [InlineData("{\"First\":\"five\"}", false)]
    [InlineData("{\"First\":null}", false)]
    [InlineData("\0\0\0\0", false)]
    public void Empty_and_damaged_texts_are_told_apart(string? text, bool sound)
    {
        // Value is null in both cases, so the returned flag alone tells nothing saved from a text
        // that can't be read. Zero characters count as damage, not as empty.
        Assert.Equal(sound, SavedJson.TryRead<Sub>(text, out var value));
        Assert.Null(value);
    }

    /// <summary>
    /// In the first row First can't be read and comes from the copy as 5, while the sound Name
    /// stays "now". An item of a list is mended from a copy's item with the same Name. A First that
    /// is missing is filled beside a stray "Firsv" or "Fir", but not beside "Old".
    /// </summary>
    [Theory]
    [InlineData("""{"First":"x","Name":"now"}""", """{"First":5,"Name":"then"}""", """{"First":5,"Name":"now"}""", true)]
    [InlineData("""{"First":"x","Name":"now"}""", """{"First":"y"}""", """{"Name":"now"}""", true)] // damaged as well
    [InlineData("""{"First":"x"}""", "{", "{}", false)]
    [InlineData("""{"First":"x"}""", "[5]", "{}", false)] // a copy of something else
    [InlineData("""{"Inner":5}""", """{"Inner":[{"First":5}]}""", """{"Inner":[{"First":5}]}""", true)]
    [InlineData("""{"Inner":[{"Name":"a","First":"x"}]}""", """{"Inner":[{"Name":"a","First":5}]}""", """{"Inner":[{"Name":"a","First":5}]}""", true)]
    [InlineData("""{"Inner":[{"Name":"a","First":"x"}]}""", """{"Inner":[{"Name":"b","First":5}]}""", """{"Inner":[{"Name":"a"}]}""", false)] // another one
    [InlineData("""{"Inner":[{"First":5},"x"]}""", """{"Inner":[{"First":7},{"First":8}]}""", """{"Inner":[{"First":5}]}""", false)]
    [InlineData("""{"Firsv":6,"Name":"now","Old":1}""", """{"First":5,"Name":"then","Old":2}""", """{"First":5,"Name":"now"}""", true)] // a bit has turned in its name
    [InlineData("""{"Name":"now"}""", """{"Name":"then","Older":2}""", """{"Name":"now"}""", false)] // written before there was a First
    [InlineData("""{"Name":"now","Old":1}""", """{"First":5,"Name":"then"}""", """{"Name":"now"}""", false)] // by an older version since
    [InlineData("""{"Inner":[{"Name":"a","Fir":6}]}""", """{"Inner":[{"Name":"a","First":5}]}""", """{"Inner":[{"Name":"a","First":5}]}""", true)]
    [InlineData("""{"Inner":[{"Name":"a","Fir":6}]}""", """{"Inner":[{"Name":"b","First":5}]}""", """{"Inner":[{"Name":"a"}]}""", false)]
    public void Damaged_fields_come_from_the_copy(string text, string copy, string expected, bool older)
    {
        // Mending succeeds even if the copy is unreadable as well: what neither text gives keeps
        // the constructor's value, and isOlder stays false.
        Assert.True(SavedJson.TryMend<Sub>(text, copy, out var value, out var isOlder));
        // The expected text goes through Read and Write so that fields it leaves out get their
        // initial values. Texts are compared because Sub has no equality by value.
        Assert.Equal((SavedJson.Write(SavedJson.Read<Sub>(expected)), older), (SavedJson.Write(value), isOlder));
    }

    [Fact]
    public void Bare_values_are_records_too()
    {
        Assert.Equal(42, SavedJson.Read<int>(SavedJson.Write(42)));
        // An empty text gives the type's default, here 0, and doesn't throw.
        Assert.Equal(0, SavedJson.Read<int>(""));
        Assert.Equal("text", SavedJson.Read<string>(SavedJson.Write("text")));
    }

    private class Base
    {
        /// <summary>
        /// This is 2^53 + 1, which a double can't hold: the test fails if whole numbers ever pass
        /// through one.
        /// </summary>
        public long First = 9007199254740993;
        [Saved] private int hidden = 3;
        private int unsaved = 1;
        /// <summary>
        /// The product is always 0, so the result is hidden alone; unsaved is touched but must not
        /// turn up in the text.
        /// </summary>
        public int Hidden => hidden + 0 * unsaved++;
    }

    private sealed class Sub : Base
    {
        public static int Shared = 7;
        public readonly int Fixed = 7;
        public Colour Colour = Colour.Green;
        /// <summary>
        /// JSON has no form for infinity; the expected text holds 0 for it.
        /// </summary>
        public float Share = float.PositiveInfinity;
        public double Ratio = 0.1;
        public string Name = "Dvořák \"x\"";
        public List<Point> List = [new Point { X = 1.5f }];
        public Dictionary<string, int> Map = new() { ["a"] = 1 };
        public DateTime When = DateTime.UnixEpoch;
        /// <summary>
        /// Must start as null: a new Sub here would make another in its own constructor, without
        /// end.
        /// </summary>
        public Sub? Nothing = null;
        public string? Remark = "none yet";
        public List<Sub>? Inner = null;
        public int Property { get; set; } = 4;
    }

    private struct Point
    {
        public float X;
    }
}
