/*
 * Writes packs and reads back where their files lie. A pack begins with a head of two four-byte
 * numbers, the mark and the length of the table; the table holds a count, then names with lengths,
 * and the contents follow back to back in the same order. Places are not stored: a reader adds up
 * the lengths, beginning behind the table. Reading from an open file and from memory both check
 * the head first and end in the same private ReadTable.
 */
using Microsoft.Win32.SafeHandles;

namespace Vexa.Engine;

/// <summary>The form of a pack: a table of names, places and lengths, then the files as they are.</summary>
public static class BundleFile
{
    private const uint Mark = 0x314B5056;
    private const int HeadLength = 2 * sizeof(int);
    /// <summary>
    /// Bounds what a damaged head can make the reader allocate: 67,108,864 bytes.
    /// </summary>
    private const int LargestTable = 64 << 20;

    /// <summary>Writes a pack. The old one is replaced only when the new one is whole.</summary>
    public static void Write(string path, IReadOnlyList<(string Name, string File)> files)
    {
        var temporary = path + SafeFile.Unfinished;
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        // The writer must be closed before the move below, so that everything is flushed; when
        // something throws in here, the move is not reached and the old pack stays.
        using (var writer = new BinaryWriter(File.Create(temporary)))
        {
            var table = Table(files);
            writer.Write(Mark);
            writer.Write(table.Length);
            writer.Write(table);
            foreach (var (_, file) in files)
            {
                using var source = File.OpenRead(file);
                source.CopyTo(writer.BaseStream);
            }
        }
        File.Move(temporary, path, overwrite: true);
    }

    internal static Dictionary<string, Bundle.Piece> ReadTable(SafeFileHandle file, long offset)
    {
        var head = new byte[HeadLength];
        if (!TryRead(file, head, offset))
            throw new InvalidDataException("it is no pack.");
        var table = new byte[LengthOfTable(head)];
        if (!TryRead(file, table, offset + HeadLength))
            throw new InvalidDataException("its table is cut off.");
        // Places count from the beginning of the file, not of the pack: with an offset of 1000 and
        // a table of 30 bytes, the first content lies at 1038.
        return ReadTable(table, offset + HeadLength + table.Length, RandomAccess.GetLength(file));
    }

    /// <summary>Fills all of the bytes, which a slow disk may hand over piece by piece; false when the file ends before.</summary>
    internal static bool TryRead(SafeFileHandle file, Span<byte> bytes, long offset)
    {
        while (bytes.Length > 0)
        {
            var count = RandomAccess.Read(file, bytes, offset);
            if (count == 0)
                return false;
            bytes = bytes[count..];
            offset += count;
        }
        return true;
    }

    internal static Dictionary<string, Bundle.Piece> ReadTable(ReadOnlySpan<byte> pack)
    {
        // The size is checked first because LengthOfTable reads all eight bytes of the head.
        if (pack.Length < HeadLength || LengthOfTable(pack) is var length && pack.Length < HeadLength + length)
            throw new InvalidDataException("it is no pack.");
        return ReadTable(pack.Slice(HeadLength, length).ToArray(), HeadLength + length, pack.Length);
    }

    private static int LengthOfTable(ReadOnlySpan<byte> head) =>
        BitConverter.ToUInt32(head) == Mark && BitConverter.ToInt32(head[sizeof(int)..]) is >= 0 and <= LargestTable and var length
            ? length
            : throw new InvalidDataException("it is no pack.");

    private static Dictionary<string, Bundle.Piece> ReadTable(byte[] table, long start, long end)
    {
        var pieces = new Dictionary<string, Bundle.Piece>(StringComparer.OrdinalIgnoreCase);
        using var reader = new BinaryReader(new MemoryStream(table));
        for (var count = reader.ReadInt32(); count > 0; count--)
        {
            var name = reader.ReadString();
            var size = reader.ReadInt32();
            // A negative length would move the next place backwards. Names that differ only in
            // case count as the same, so the second one is refused.
            if (size < 0 || !pieces.TryAdd(name, new Bundle.Piece(start, size)))
                throw new InvalidDataException("its table is damaged.");
            start += size;
        }
        // By now start is where the last content ends; further bytes behind it are allowed.
        return start <= end ? pieces : throw new InvalidDataException("it is cut off.");
    }

    private static byte[] Table(IReadOnlyList<(string Name, string File)> files)
    {
        using var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream);
        writer.Write(files.Count);
        foreach (var (name, file) in files)
        {
            writer.Write(name);
            // A file too long for an int throws here instead of being written with a wrapped
            // length.
            writer.Write(checked((int)new FileInfo(file).Length));
        }
        return stream.ToArray();
    }
}
