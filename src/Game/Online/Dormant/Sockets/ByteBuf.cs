/*
 * Holds a byte array with separate read and write positions, from which the client packets and the
 * socket build and take apart message bodies. Writes go through one WriteBytes overload, which
 * lets FixSizeAndReset enlarge the storage before it copies. Typed reads go through Next, which
 * checks the range and moves the read position. Reading is bounded by the storage and not by the
 * write position, so wrapped bytes are readable before they count as written.
 */
using System.Buffers.Binary;
using System.Text;

namespace Vexa.Game.Online;

/// <summary>Bytes that are written at one end and read at the other; numbers have their lowest byte first.</summary>
public sealed class ByteBuf
{
    private readonly Lock gate = new();
    private byte[] m_buf;
    /// <summary>
    /// Matters to ToArray while the write index is 0: wrapped bytes then come back whole, whereas a
    /// new buffer gives an empty array.
    /// </summary>
    private bool isWrapped;
    private int m_capacity;
    private int m_readIndex;
    private int m_writeIndex;
    private int m_markReadIndex;
    private int m_markWirteIndex;

    /// <summary>
    /// The chained constructor marks the storage as wrapped, so the flag is taken back here.
    /// </summary>
    public ByteBuf(int capacity) : this(new byte[capacity]) => isWrapped = false;

    /// <summary>Wraps the bytes themselves. They can be read at once; <see cref="SetWriteIndexWithBufLength"/> counts them as written.</summary>
    public ByteBuf(byte[] bytes)
    {
        // Not copied: writes change the caller's array until growth or a discard puts another one
        // in its place.
        m_buf = bytes;
        isWrapped = true;
        m_capacity = bytes.Length;
    }

    public void WriteBytes(byte[] source) => WriteBytes(source, 0, source.Length);
    public void WriteBytes(byte[] source, int length) => WriteBytes(source, 0, length);
    public void WriteProto(byte[] source) => WriteBytes(source);

    /// <summary>Writes the source's bytes from the start up to the one before the end.</summary>
    public void WriteBytes(byte[] source, int startIndex, int endIndex)
    {
        lock (gate)
        {
            if (endIndex <= startIndex)
                return;
            var written = source.AsSpan(startIndex, endIndex - startIndex);
            // Must come before the copy, since growing replaces m_buf; a span taken earlier would
            // point into the old array.
            var end = FixSizeAndReset(m_buf.Length, m_writeIndex + written.Length);
            written.CopyTo(m_buf.AsSpan(m_writeIndex));
            m_writeIndex = end;
        }
    }

    public byte ReadByte() => Next(sizeof(byte))[0];
    public short ReadShort() => BinaryPrimitives.ReadInt16LittleEndian(Next(sizeof(short)));
    public ushort ReadUshort() => BinaryPrimitives.ReadUInt16LittleEndian(Next(sizeof(ushort)));
    public int ReadInt() => BinaryPrimitives.ReadInt32LittleEndian(Next(sizeof(int)));
    public uint ReadUint() => BinaryPrimitives.ReadUInt32LittleEndian(Next(sizeof(uint)));
    public long ReadLong() => BinaryPrimitives.ReadInt64LittleEndian(Next(sizeof(long)));
    public ulong ReadUlong() => BinaryPrimitives.ReadUInt64LittleEndian(Next(sizeof(ulong)));
    public float ReadFloat() => BinaryPrimitives.ReadSingleLittleEndian(Next(sizeof(float)));
    public double ReadDouble() => BinaryPrimitives.ReadDoubleLittleEndian(Next(sizeof(double)));

    /// <summary>A text behind the number of its bytes.</summary>
    public string ReadString() => Encoding.UTF8.GetString(Next(ReadShort()));

    public byte[] Read(int length) => Next(length).ToArray();
    public byte[] ReadBytes(int length) => Next(length).ToArray();
    /// <summary>
    /// The read index has already moved when a target that is too short makes the copy throw.
    /// </summary>
    public void ReadBytes(byte[] target, int start, int length) => Next(length).CopyTo(target.AsSpan(start));

    /// <summary>Everything up to the end of the storage.</summary>
    public byte[] readBuff() => Next(m_buf.Length - m_readIndex).ToArray();

    public int GetCapacity() => m_capacity;
    public int getReadIndex() => m_readIndex;
    public int getWriteIndex() => m_writeIndex;
    /// <summary>
    /// Negative when wrapped bytes are read without being counted as written: after ReadInt it is 0
    /// - 4 = -4.
    /// </summary>
    public int ReadableBytes() => m_writeIndex - m_readIndex;
    public bool HasUnreadData() => m_readIndex < m_buf.Length;
    public bool ReadEnd() => m_readIndex >= m_capacity;

    /// <summary>What was written; wrapped bytes belong to it.</summary>
    public byte[] ToArray() => m_buf[..(isWrapped && m_writeIndex == 0 ? m_buf.Length : m_writeIndex)];

    public void SetReaderIndex(int index)
    {
        // A negative index is ignored; one beyond the storage is accepted and fails at the next
        // read.
        if (index >= 0)
            m_readIndex = index;
    }

    public void SetWriteIndexWithBufLength() => m_writeIndex = m_buf.Length;
    public void MarkReaderIndex() => m_markReadIndex = m_readIndex;
    public void ResetReaderIndex() => m_readIndex = m_markReadIndex;
    public void MarkWriterIndex() => m_markWirteIndex = m_writeIndex;
    public void ResetWriterIndex() => m_writeIndex = m_markWirteIndex;

    public void Clear()
    {
        m_buf = new byte[m_buf.Length];
        isWrapped = false;
        m_readIndex = m_writeIndex = m_markReadIndex = m_markWirteIndex = 0;
    }

    /// <summary>Lets go of what was read; the marks move along.</summary>
    public void DiscardReadBytes()
    {
        if (m_readIndex < 1)
            return;
        var read = m_readIndex;
        // The range copies the rest into a shorter array: with 10 bytes written and 4 read, the
        // write index becomes 6.
        m_buf = m_buf[read..];
        m_writeIndex = Math.Max(m_writeIndex - read, 0);
        m_readIndex = 0;
        m_markReadIndex = m_markReadIndex >= read ? m_markReadIndex - read : read;
        var mark = m_markWirteIndex - read;
        m_markWirteIndex = mark < Math.Max(m_markReadIndex, read) ? m_writeIndex : mark;
    }

    /// <summary>The room for that many bytes: 2, 8, 16, 32 and so on.</summary>
    private static int FixLength(int length) => length < 3 ? 2 : Math.Max(8, (int)BitOperations.RoundUpToPowerOf2((uint)length));

    private int FixSizeAndReset(int length, int needed)
    {
        if (needed <= length)
            return needed;
        // With 8 bytes of storage, needing 9 gives 16; needing 40 exceeds that and gives 64 * 2 =
        // 128.
        var size = FixLength(length) * 2;
        if (size < needed)
            size = FixLength(needed) * 2;
        Array.Resize(ref m_buf, size);
        m_capacity = size;
        return needed;
    }

    private ReadOnlySpan<byte> Next(int length)
    {
        // Throws before the index moves if the length is negative or passes the storage. The span
        // shows live storage, so callers decode or copy it at once.
        var next = m_buf.AsSpan(m_readIndex, length);
        m_readIndex += length;
        return next;
    }
}
