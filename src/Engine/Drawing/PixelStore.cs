using System.Runtime.InteropServices;

namespace Vexa.Engine.Drawing;

/// <summary>Transparent pixels outside of the managed heap, which would keep their room long after they have gone.</summary>
internal sealed unsafe class PixelStore(int length) : IDisposable
{
    public static readonly PixelStore Empty = new(0);

    private readonly int length = length;
    private byte* first = length == 0 ? null : (byte*)NativeMemory.AllocZeroed((nuint)length);

    ~PixelStore() => Dispose();

    public Span<byte> Bytes => first is null ? default : new Span<byte>(first, length);

    public void Dispose()
    {
        NativeMemory.Free(first);
        first = null;
        GC.SuppressFinalize(this);
    }
}
