using System.Runtime.InteropServices;

namespace Vexa.Engine.Hosts;

/// <summary>Has the memory of pictures go back to the system when they go. Only Linux keeps it unless told otherwise.</summary>
internal static class NativeHeap
{
    private const int Threshold = -3, MostArenas = -8;

    /// <summary>From this size on a block is the system's own affair. By itself the limit would rise to 32 MB with the first picture that goes.</summary>
    private const int LargeBlock = 128 << 10;

    public static void Prepare()
    {
        if (!OperatingSystem.IsLinux())
            return;
        try
        {
            SetOption(Threshold, LargeBlock);
            SetOption(MostArenas, 2);
        }
        catch (Exception error) when (error is DllNotFoundException or EntryPointNotFoundException)
        {
            // Another C library, with another way to keep house.
        }
    }

    [DllImport("libc", EntryPoint = "mallopt")]
    private static extern int SetOption(int option, int value);
}
