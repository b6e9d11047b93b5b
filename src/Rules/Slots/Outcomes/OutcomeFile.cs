/*
 * Packs a list of outcomes into bytes and reads it back. The layout is a 12-byte head (mark,
 * outcome count, cells per grid), the outcomes one after another, and a checksum over all before
 * it; numbers are little-endian. Read checks mark, checksum and counts, then calls ReadOutcome in
 * a loop, which cuts its bytes off the shared rest through Take. Write and ReadOutcome must keep
 * the same field order and widths.
 */
using System.Buffers.Binary;

namespace Velmarin.Rules.Slots;

/// <summary>The stored form of an outcome list: head, outcomes, checksum.</summary>
public static class OutcomeFile
{
    private const uint Head = 0x3154_554F; // "OUT1"
    private const int HeadSize = 12;
    private const int ChecksumSize = 4;
    private const byte WinFlag = 1;
    private const byte ParametersFlag = 2;

    /// <summary>Reads a list that lies at a path; none there is an error too.</summary>
    /// <exception cref="InvalidDataException">The list is missing or damaged; the text names it.</exception>
    public static List<WinPrototypeVo> Read(string path, ReadOnlyMemory<byte>? file)
    {
        if (file is not { } bytes)
            throw new InvalidDataException($"{path} is missing.");
        try
        {
            return Read(bytes.Span);
        }
        catch (InvalidDataException error)
        {
            throw new InvalidDataException($"{path}: {error.Message}", error);
        }
    }

    /// <exception cref="InvalidDataException">The bytes are damaged or something else.</exception>
    public static List<WinPrototypeVo> Read(ReadOnlySpan<byte> bytes)
    {
        // An empty list still takes 16 bytes, head and checksum. The length test has to come
        // before the mark is read.
        if (bytes.Length < HeadSize + ChecksumSize || BinaryPrimitives.ReadUInt32LittleEndian(bytes) != Head)
            throw new InvalidDataException("This is no list of outcomes.");
        var body = bytes[..^ChecksumSize];
        if (Checksum(body) != BinaryPrimitives.ReadUInt32LittleEndian(bytes[^ChecksumSize..]))
            throw new InvalidDataException("The list of outcomes is damaged.");

        var count = BinaryPrimitives.ReadInt32LittleEndian(body[4..]);
        var cells = BinaryPrimitives.ReadInt32LittleEndian(body[8..]);
        var rest = body[HeadSize..];
        // Each outcome takes at least its flag, its multiplier and its cells: no count can ask for more memory than the file.
        if (count < 0 || cells < 0 || (long)count * (5L + cells) > rest.Length)
            throw new InvalidDataException("The list of outcomes is cut short.");
        var outcomes = new List<WinPrototypeVo>(count);
        for (var i = 0; i < count; i++)
            outcomes.Add(ReadOutcome(ref rest, cells));
        // Bytes left over mean that the count and the content disagree, even though the checksum
        // fits.
        if (rest.Length > 0)
            throw new InvalidDataException("The list of outcomes has a tail.");
        return outcomes;
    }

    /// <summary>All grids must be of one size, with symbols up to 255.</summary>
    public static byte[] Write(IReadOnlyList<WinPrototypeVo> outcomes)
    {
        var cells = outcomes.Count == 0 ? 0 : outcomes[0].SymbolTypes.Count;
        using var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream);
        writer.Write(Head);
        writer.Write(outcomes.Count);
        writer.Write(cells);
        foreach (var outcome in outcomes)
        {
            // The head stores one cell count for the whole list, so a grid of another size would
            // shift what is read after it.
            if (outcome.SymbolTypes.Count != cells)
                throw new ArgumentException("Grids of different sizes in one list.", nameof(outcomes));
            // The flag keeps missing parameters apart from an empty list: the latter is stored
            // with a count of 0 and read back as an empty list.
            writer.Write((byte)((outcome.IsWin ? WinFlag : 0) | (outcome.Parameters is null ? 0 : ParametersFlag)));
            writer.Write(outcome.BetWinMultiplier);
            // A symbol outside 0 to 255 throws here instead of being stored as another one:
            // unchecked, 256 would become 0.
            foreach (var symbol in outcome.SymbolTypes)
                writer.Write(checked((byte)symbol));
            if (outcome.Parameters is null)
                continue;
            writer.Write(checked((byte)outcome.Parameters.Count));
            foreach (var parameter in outcome.Parameters)
            {
                writer.Write(checked((ushort)parameter.Key));
                writer.Write(parameter.Value);
            }
        }

        // The buffer may be longer than what was written, hence the cut to Length. The sum is
        // worked out before it is written itself, so it covers the same bytes that Read checks.
        writer.Write(Checksum(stream.GetBuffer().AsSpan(0, (int)stream.Length)));
        return stream.ToArray();
    }

    private static WinPrototypeVo ReadOutcome(ref ReadOnlySpan<byte> rest, int cells)
    {
        // One flag byte, four for the multiplier, then one a cell: 20 bytes for 15 cells.
        var head = Take(ref rest, 5 + cells);
        var outcome = new WinPrototypeVo
        {
            IsWin = (head[0] & WinFlag) != 0,
            BetWinMultiplier = BinaryPrimitives.ReadSingleLittleEndian(head[1..]),
            SymbolTypes = new(cells),
        };
        foreach (var symbol in head[5..])
            outcome.SymbolTypes.Add(symbol);
        if ((head[0] & ParametersFlag) == 0)
            return outcome;

        var count = Take(ref rest, 1)[0];
        outcome.Parameters = new(count);
        for (var i = 0; i < count; i++)
        {
            var entry = Take(ref rest, 6);
            outcome.Parameters.Add(new()
            {
                Key = BinaryPrimitives.ReadUInt16LittleEndian(entry),
                Value = BinaryPrimitives.ReadSingleLittleEndian(entry[2..]),
            });
        }

        return outcome;
    }

    /// <summary>
    /// Moves the caller's rest forward by what it hands out, so the order of calls is the order of
    /// the fields.
    /// </summary>
    private static ReadOnlySpan<byte> Take(ref ReadOnlySpan<byte> rest, int length)
    {
        if (rest.Length < length)
            throw new InvalidDataException("The list of outcomes is cut short.");
        var taken = rest[..length];
        rest = rest[length..];
        return taken;
    }

    /// <summary>FNV-1a: finds damage, not forgery.</summary>
    private static uint Checksum(ReadOnlySpan<byte> bytes)
    {
        var hash = 2166136261u;
        // Relies on uint multiplication wrapping at 32 bits; in a checked context it would throw.
        foreach (var value in bytes)
            hash = (hash ^ value) * 16777619;
        return hash;
    }
}
