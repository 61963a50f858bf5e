/*
 * Listens to the X server over a connection of its own, beside that of the window library. The
 * constructor opens the connection and has Listen ask for raw button presses through the XInput
 * extension; Take then empties the queue and counts those of the left button. A display of zero
 * means that nothing is watched, and Take returns 0.
 */
using System.Runtime.InteropServices;

namespace Vexa.Engine.Hosts;

/// <summary>
/// Counts presses of the left button as Linux desktops report them. The window library only tells whether the button is down when
/// one looks, so it misses a tap that is over by then.
/// </summary>
internal sealed unsafe partial class TapWatch : IDisposable
{
    private const int GenericEvent = 35;
    private const int RawButtonPress = 15;
    private const int AllMasterDevices = 1;
    private const int LeftButton = 1;
    /// <summary>
    /// Xlib fills a whole XEvent, padded to 24 longs, whatever the kind of event; a smaller buffer
    /// would be overrun.
    /// </summary>
    private const int LargestEvent = 24 * sizeof(long);

    // Places in an event, and in the data that belongs to it, on 64-bit machines.
    private const int ExtensionPlace = 32;
    private const int KindPlace = 36;
    private const int DataPlace = 48;
    private const int ButtonPlace = 56;

    private nint display;
    private int extension;

    public TapWatch()
    {
        if (!OperatingSystem.IsLinux() || !Environment.Is64BitProcess)
            return;
        try
        {
            display = XOpenDisplay(0);
            // Set before Listen, so a screen that lacks the extension still counts as a screen. On
            // other systems it stays false.
            HasNoScreen = display == 0;
            if (display != 0 && !Listen())
                Dispose();
        }
        catch (Exception error) when (error is DllNotFoundException or EntryPointNotFoundException)
        {
            display = 0;
        }
    }

    /// <summary>Nothing answers where a window would open.</summary>
    public bool HasNoScreen { get; }

    /// <summary>Presses since the last call, wherever on the screen they were.</summary>
    public int Take()
    {
        if (display == 0)
            return 0;
        var presses = 0;
        var buffer = stackalloc byte[LargestEvent];
        // XNextEvent blocks on an empty queue, so it is called just when something is pending.
        while (XPending(display) > 0)
        {
            XNextEvent(display, buffer);
            // The extension's number is given by the server and was stored by Listen. Where
            // XGetEventData yields nothing, there is nothing to free either.
            if (*(int*)buffer != GenericEvent || *(int*)(buffer + ExtensionPlace) != extension || XGetEventData(display, buffer) == 0)
                continue;
            var data = *(byte**)(buffer + DataPlace);
            if (*(int*)(buffer + KindPlace) == RawButtonPress && *(int*)(data + ButtonPlace) == LeftButton)
                presses++;
            // The button had to be read before this, as the data is gone afterwards.
            XFreeEventData(display, buffer);
        }
        return presses;
    }

    /// <summary>
    /// Also called by the constructor when listening fails; the zero makes a second call harmless.
    /// </summary>
    public void Dispose()
    {
        if (display != 0)
            XCloseDisplay(display);
        display = 0;
    }

    private bool Listen()
    {
        var (major, minor) = (2, 2);
        if (XQueryExtension(display, "XInputExtension", out extension, out _, out _) == 0 || XIQueryVersion(display, ref major, ref minor) != 0)
            return false;
        var kinds = stackalloc byte[4];
        // One bit for each kind of event: 15 / 8 is byte 1 and 15 % 8 is bit 7, so that byte
        // becomes 128.
        kinds[RawButtonPress / 8] = 1 << RawButtonPress % 8;
        var wish = new Wish { Device = AllMasterDevices, Length = 4, Kinds = kinds };
        // Raw events are reported to root windows. XFlush sends the request now instead of leaving
        // it in Xlib's buffer.
        return XISelectEvents(display, XDefaultRootWindow(display), &wish, 1) == 0 && XFlush(display) != 0;
    }

    /// <summary>
    /// Read by libXi as it lies in memory, so the order and types of the fields must stay.
    /// </summary>
    private struct Wish
    {
        public int Device;
        public int Length;
        public byte* Kinds;
    }

    [LibraryImport("libX11.so.6")]
    private static partial nint XOpenDisplay(nint name);

    [LibraryImport("libX11.so.6")]
    private static partial int XCloseDisplay(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial nuint XDefaultRootWindow(nint display);

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int XQueryExtension(nint display, string name, out int extension, out int firstEvent, out int firstError);

    [LibraryImport("libX11.so.6")]
    private static partial int XPending(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial int XNextEvent(nint display, void* news);

    [LibraryImport("libX11.so.6")]
    private static partial int XGetEventData(nint display, void* news);

    [LibraryImport("libX11.so.6")]
    private static partial void XFreeEventData(nint display, void* news);

    [LibraryImport("libX11.so.6")]
    private static partial int XFlush(nint display);

    [LibraryImport("libXi.so.6")]
    private static partial int XIQueryVersion(nint display, ref int major, ref int minor);

    [LibraryImport("libXi.so.6")]
    private static partial int XISelectEvents(nint display, nuint window, Wish* wishes, int count);
}
