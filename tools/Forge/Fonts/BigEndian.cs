/*
 * Collects bytes in memory for the font tables that CompactOutlines and FontSubset build. The
 * writing methods return the same object, so calls can be chained in the order of the format.
 */
using System.Buffers.Binary;

namespace Vexa.Forge;

/// <summary>Writes numbers as fonts have them: the high byte first.</summary>
internal sealed class BigEndian
{
    private readonly MemoryStream bytes = new();

    /// <summary>
    /// Bytes written so far, and thus the place where the next ones will start.
    /// </summary>
    public int Length => (int)bytes.Length;

    /// <summary>
    /// Only the low 16 bits of a value are written: 258 becomes 01 02.
    /// </summary>
    public BigEndian Short(params ReadOnlySpan<int> values)
    {
        Span<byte> two = stackalloc byte[2];
        foreach (var value in values)
        {
            BinaryPrimitives.WriteUInt16BigEndian(two, (ushort)value);
            bytes.Write(two);
        }
        return this;
    }

    public BigEndian Long(params ReadOnlySpan<int> values)
    {
        Span<byte> four = stackalloc byte[4];
        foreach (var value in values)
        {
            BinaryPrimitives.WriteInt32BigEndian(four, value);
            bytes.Write(four);
        }
        return this;
    }

    public BigEndian Bytes(ReadOnlySpan<byte> values)
    {
        bytes.Write(values);
        return this;
    }

    public byte[] ToArray() => bytes.ToArray();
}
