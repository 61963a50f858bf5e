/*
 * A growing byte buffer over arrays from the shared pool, filled either by a writer through
 * GetMemory or GetSpan and then Advance, or at once by FromBase64. Written shows the filled part
 * and holds only until the buffer grows or is disposed, because the array then goes back to the
 * pool.
 */
using System.Buffers;
using System.Buffers.Text;

namespace Vexa.Server;

/// <summary>Bytes in borrowed memory, since archives are large and come in by the hundred.</summary>
internal sealed class PooledBuffer(int capacity) : IBufferWriter<byte>, IDisposable
{
    private byte[] bytes = ArrayPool<byte>.Shared.Rent(capacity);
    private int length;

    public Memory<byte> Written => bytes.AsMemory(0, length);

    /// <summary>What a Base64 text stands for.</summary>
    public static PooledBuffer FromBase64(ReadOnlySpan<byte> text)
    {
        // The upper bound ignores padding: 8 signs reserve 6 bytes, though they may yield 4. The
        // decoder sets the true length.
        var result = new PooledBuffer(Base64.GetMaxDecodedFromUtf8Length(text.Length));
        if (Base64.DecodeFromUtf8(text, result.bytes, out _, out result.length) == OperationStatus.Done)
            return result;
        result.Dispose();
        throw new FormatException("This is no Base64 text.");
    }

    public void Advance(int count) => length += count;

    public Memory<byte> GetMemory(int sizeHint = 0)
    {
        // A writer must never get empty memory, so a hint of 0 still reserves one byte.
        Reserve(Math.Max(1, sizeHint));
        return bytes.AsMemory(length);
    }

    public Span<byte> GetSpan(int sizeHint = 0) => GetMemory(sizeHint).Span;

    public void Dispose()
    {
        ArrayPool<byte>.Shared.Return(bytes);
        // Forgetting the array keeps a second Dispose from returning it twice.
        bytes = [];
        length = 0;
    }

    private void Reserve(int size)
    {
        if (bytes.Length - length >= size)
            return;
        // Doubling keeps copies rare: with 1000 of 1024 bytes filled and 100 wanted, 2048 are
        // rented.
        var larger = ArrayPool<byte>.Shared.Rent(Math.Max(2 * bytes.Length, length + size));
        Written.CopyTo(larger);
        ArrayPool<byte>.Shared.Return(bytes);
        bytes = larger;
    }
}
