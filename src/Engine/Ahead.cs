using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics.X86;

namespace Vexa.Engine;

/// <summary>
/// Calls for memory that is about to be read, so that it is there by then: a crowd is many small things that lie far apart, and
/// waiting for each of them takes longer than all work on it. Processors that can't be asked read as they always do.
/// </summary>
public static unsafe class Ahead
{
    private const int Line = 64;

    /// <summary>What is looked at first of an object fits in so many lines.</summary>
    private const int LinesOfObject = 4;

    public static void Call<T>(ref T place)
    {
        if (!Sse.IsSupported)
            return;
        var start = (byte*)Unsafe.AsPointer(ref place);
        Sse.Prefetch0(start);
        if (Unsafe.SizeOf<T>() > 16)
            Sse.Prefetch0(start + Unsafe.SizeOf<T>() - 1);
    }

    public static void Call(object? thing)
    {
        if (!Sse.IsSupported || thing is null)
            return;
        var start = *(byte**)Unsafe.AsPointer(ref thing);
        for (var line = 0; line < LinesOfObject; line++)
            Sse.Prefetch0(start + line * Line);
    }
}
