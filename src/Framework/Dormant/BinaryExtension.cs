/*
 * Extends binary readers and writers with integers that take fewer bytes the smaller they are, and
 * with short texts XORed with a code. The integer methods cast to and from ulong and share one
 * Read and one Write. Texts carry a length byte in front and pass through one static buffer, so
 * calls that handle them must not overlap between threads.
 */
namespace Vexa.Framework;

/// <summary>Compact numbers and short hidden texts in binary files.</summary>
public static class BinaryExtension
{
    private const string Invalid = "7 bit encoded int is invalid.";

    private static readonly byte[] CachedBytes = new byte[byte.MaxValue + 1];

    public static int Read7BitEncodedInt32(this BinaryReader reader) => (int)Read(reader, 35);
    public static uint Read7BitEncodedUInt32(this BinaryReader reader) => (uint)Read(reader, 35);
    public static long Read7BitEncodedInt64(this BinaryReader reader) => (long)Read(reader, 70);
    public static ulong Read7BitEncodedUInt64(this BinaryReader reader) => Read(reader, 70);

    /// <summary>
    /// The cast to uint keeps a negative number at five bytes; widened straight to ulong, it would
    /// take ten.
    /// </summary>
    public static void Write7BitEncodedInt32(this BinaryWriter writer, int value) => Write(writer, (uint)value);
    public static void Write7BitEncodedUInt32(this BinaryWriter writer, uint value) => Write(writer, value);
    public static void Write7BitEncodedInt64(this BinaryWriter writer, long value) => Write(writer, (ulong)value);
    public static void Write7BitEncodedUInt64(this BinaryWriter writer, ulong value) => Write(writer, value);

    /// <summary>Writes up to 255 bytes of text, hidden by a code.</summary>
    public static void WriteEncryptedString(this BinaryWriter writer, string? value, byte[] code)
    {
        // Null and empty both become a single zero byte, which reads back as null.
        if (string.IsNullOrEmpty(value))
        {
            writer.Write((byte)0);
            return;
        }
        var length = Utility.Converter.GetBytes(value, CachedBytes);
        if (length > byte.MaxValue)
            throw new FrameworkException(Utility.Text.Format("String '{0}' is too long.", value));
        Utility.Encryption.GetSelfXorBytes(CachedBytes, code);
        writer.Write((byte)length);
        writer.Write(CachedBytes, 0, length);
    }

    public static string? ReadEncryptedString(this BinaryReader reader, byte[] code)
    {
        var length = reader.ReadByte();
        if (length == 0)
            return null;
        reader.BaseStream.ReadExactly(CachedBytes, 0, length);
        Utility.Encryption.GetSelfXorBytes(CachedBytes, 0, length, code);
        var value = Utility.Converter.GetString(CachedBytes, 0, length);
        Array.Clear(CachedBytes, 0, length);
        return value;
    }

    /// <summary>
    /// Seven bits come from each byte, lowest first, until one lies below 0x80. The limit of 35 or
    /// 70 bits allows five or ten bytes; if the last of these still announces another, the read
    /// fails.
    /// </summary>
    private static ulong Read(BinaryReader reader, int end)
    {
        ulong value = 0;
        for (var shift = 0; shift < end; shift += 7)
        {
            var part = reader.ReadByte();
            value |= (ulong)(part & 0x7F) << shift;
            if (part < 0x80)
                return value;
        }
        throw new FrameworkException(Invalid);
    }

    /// <summary>
    /// The high bit marks that more follows: 300 is written as 0xAC, 0x02.
    /// </summary>
    private static void Write(BinaryWriter writer, ulong value)
    {
        for (; value >= 0x80; value >>= 7)
            writer.Write((byte)(value | 0x80));
        writer.Write((byte)value);
    }
}
