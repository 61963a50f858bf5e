/*
 * Checks two byte conversions: a packed structure written into a buffer at an offset and read
 * back, and Base64 text decoded to the bytes it came from.
 */
using System.Runtime.InteropServices;

namespace Vexa.Framework.Tests;

public sealed class ByteTests
{
    [StructLayout(LayoutKind.Sequential, Pack = 1)]
    private struct Head
    {
        public byte Kind;
        public int Length;
    }

    [Fact]
    public void Structures_go_to_bytes_and_back()
    {
        var bytes = new byte[7];
        // Offset 1 leaves the first byte 0; then 258 = 2 + 1 * 256 is stored low byte first as 2,
        // 1, 0, 0.
        Utility.Marshal.StructureToBytes(new Head { Kind = 9, Length = 258 }, bytes, 1);
        Assert.Equal([0, 9, 2, 1, 0, 0, 0], bytes);
        var head = Utility.Marshal.BytesToStructure<Head>(bytes, 1);
        Assert.Equal((9, 258), (head.Kind, head.Length));
        // A size of 2 takes in just Kind and the lowest byte of Length, so 258 comes back as 2.
        Assert.Equal(2, Utility.Marshal.BytesToStructure<Head>(2, bytes, 1).Length);
        Assert.Equal("Buffer length is not enough.", Assert.Throws<FrameworkException>(() => Utility.Marshal.BytesToStructure<Head>(bytes, 3)).Message);
        Assert.Equal(4096, Utility.Marshal.CachedHGlobalSize);
        Utility.Marshal.FreeCachedHGlobal();
    }

    [Theory]
    [InlineData(0)]
    [InlineData(4)]
    [InlineData(48)]
    public void Bytes_come_back_from_their_own_alphabet(int count)
    {
        byte[] bytes = [.. Enumerable.Range(0, count).Select(static number => (byte)(number * 37))];
        var text = Base64.Inst.Encode(bytes);
        Assert.Equal((count + 2) / 3 * 4, text.Length);
        Assert.Equal(bytes, Base64.Inst.Decode(text));
        Assert.Throws<FormatException>(() => Base64.Inst.Decode("ab\0!"u8.ToArray()));
    }
}
