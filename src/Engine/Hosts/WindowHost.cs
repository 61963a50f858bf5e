using System.Diagnostics;
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;
using Vexa.Engine.Drawing;
using Vexa.Engine.Sound;

namespace Vexa.Engine.Hosts;

/// <summary>Runs the game in a window: 48 steps a second, and as many smooth pictures as the display shows.</summary>
public sealed partial class WindowHost : Host
{
    private const int MostStepsAtOnce = 4;

    /// <summary>In pixels. Nobody sees anything in a smaller window, and some drivers never finish its picture.</summary>
    private const int SmallestSide = 32;

    private const string NoWindow = "No window could be opened: the game needs a screen and a driver with OpenGL 3.3.";

    /// <summary>So the window library complains of each system's OpenGL, if it is missing or too old, and of no system of windows.</summary>
    private static readonly string[] Hopeless = ["GLX:", "WGL:", "NSGL:", "Failed to initialize"];

    /// <summary>In pixels. On larger screens, the window grows with them.</summary>
    private static readonly Vector2 UsualScreen = new(2560, 1440);

    private static readonly int[] IconSizes = [16, 24, 32, 48, 64, 128];

    private readonly WindowPainter painter;
    private readonly WindowInput input = new();
    private readonly Picture picture = new();
    private readonly Blending blending = new();
    private readonly Dictionary<Key, string> keyNames = [];
    private readonly PosixSignalRegistration[] signals;
    private long lastTurn = Stopwatch.GetTimestamp();
    private double unplayed;
    private double sinceStep;
    private volatile bool isToEnd;
    private bool isClosed;
    private bool hasShown;

    /// <summary>Opens the window. Must be called on the program's main thread, like all else here.</summary>
    public WindowHost(HostSettings settings) : base(settings)
    {
        NativeHeap.Prepare();
        // It comes with the game for x64 and for Macs; other machines may have it among their own libraries.
        if (!NativeLibrary.TryLoad("raylib", typeof(Raylib).Assembly, null, out _))
            throw new NoWindowException($"No window could be opened: the library raylib {Raylib.RAYLIB_VERSION} doesn't load on this machine ({RuntimeInformation.RuntimeIdentifier}). The game brings it for Windows, Macs and Linux since Debian 12 and Ubuntu 22.04.");
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetConfigFlags(WindowFlags());
        // The window library itself would not survive a missing screen.
        if (input.HasNoScreen)
            throw new NoWindowException("There is no screen to open a window on: DISPLAY names none that answers. A Wayland desktop needs XWayland.");
        Task.Run(WarmUp.Run);
        OpenWindow(settings);
        if (!Raylib.IsWindowReady())
            throw new NoWindowException(NoWindow);
        Raylib.SetExitKey(KeyboardKey.Null);
        Raylib.SetWindowMinSize(480, 270);
        ShowIcon(Path.Combine(settings.PackagedFolder, "Icon.png"));
        PlaceOnScreen(new Vector2(settings.Width, settings.Height));
        painter = new WindowPainter();
        Scene.System<Mixer>().Device = Speaker.Open();
        Measure();
        signals = [PosixSignalRegistration.Create(PosixSignal.SIGINT, EndSoon), PosixSignalRegistration.Create(PosixSignal.SIGTERM, EndSoon)];
    }

    public override float Density => 96 * Raylib.GetWindowScaleDPI().X;

    public override string Clipboard
    {
        get => Raylib.GetClipboardText_() ?? "";
        set => Raylib.SetClipboardText(value);
    }

    public override bool IsFullScreen
    {
        get => Raylib.IsWindowState(ConfigFlags.BorderlessWindowMode);
        set
        {
            if (value != IsFullScreen)
                Raylib.ToggleBorderlessWindowed();
        }
    }

    private static bool CanBeSeen => !Raylib.IsWindowMinimized() && Math.Min(Raylib.GetRenderWidth(), Raylib.GetRenderHeight()) >= SmallestSide;

    /// <summary>Textures that the graphics card holds now.</summary>
    public int TextureCount => painter.TextureCount;

    /// <summary>Bytes of them.</summary>
    public long TextureSize => painter.TextureSize;

    public override string NameOf(Key key)
    {
        if (!keyNames.TryGetValue(key, out var name))
            keyNames[key] = name = KeyLetters.Find(key) is { } letter ? $"{letter}" : base.NameOf(key);
        return name;
    }

    /// <summary>Plays until the game is over.</summary>
    public void Run()
    {
        while (!IsOver)
            Turn();
    }

    /// <summary>Looks at the input, makes the steps that are due, and shows one picture.</summary>
    public void Turn()
    {
        Advance();
        AwaitPictures();
        Show();
        WaitForDisplay();
    }

    public override byte[] TakePicture()
    {
        Fill(1);
        AwaitPictures();
        Paint();
        return ReadScreen();
    }

    public override void Dispose()
    {
        foreach (var signal in signals)
            signal.Dispose();
        base.Dispose();
        input.Dispose();
        painter.Dispose();
        Raylib.CloseWindow();
    }

    /// <summary>The game's own part of a turn.</summary>
    internal void Advance()
    {
        Look();
        if (isClosed || isToEnd)
            Quit();
        Measure();
        MakeDueSteps();
        Look();
        if (CanBeSeen)
            Fill((float)(unplayed / Clocks.StepSeconds));
    }

    /// <summary>Waits for the workers to decode what is seen for the first time and wasn't expected.</summary>
    internal void AwaitPictures() => painter.Prepare(picture);

    /// <summary>The driver's part.</summary>
    internal void Show()
    {
        if (CanBeSeen)
        {
            Paint();
            Raylib.SwapScreenBuffer();
        }
        if (!hasShown && picture.Batches.Length > 0)
            NoteFirstPicture();
    }

    /// <summary>Where the display does not hold pictures back, as on a virtual screen, waits as long as it would.</summary>
    internal void WaitForDisplay()
    {
        var rate = Raylib.GetMonitorRefreshRate(Raylib.GetCurrentMonitor());
        var length = 0.9 / (rate > 0 ? rate : 60);
        while (length - Stopwatch.GetElapsedTime(lastTurn).TotalSeconds is > 0.001 and var rest)
        {
            Thread.Sleep(TimeSpan.FromSeconds(Math.Min(rest, 0.003)));
            Look();
        }
    }

    protected override void Open(Uri address) => Raylib.OpenURL(address.AbsoluteUri);

    /// <summary>
    /// The window stays hidden until it has its size and place, and plays on while it is minimised, where the library would wait
    /// for the player. Only macOS draws finer than it measures; elsewhere the library's own scaling bends windows and clicks.
    /// </summary>
    private static ConfigFlags WindowFlags()
    {
        var flags = ConfigFlags.ResizableWindow | ConfigFlags.VSyncHint | ConfigFlags.HiddenWindow | ConfigFlags.AlwaysRunWindow;
        return OperatingSystem.IsMacOS() ? flags | ConfigFlags.HighDpiWindow : flags;
    }

    private static unsafe void OpenWindow(HostSettings settings)
    {
        Raylib.SetTraceLogCallback(&HearComplaint);
        Raylib.InitWindow(settings.Width, settings.Height, settings.Title);
        Raylib.SetTraceLogCallback(null);
    }

    /// <summary>Where it can open no window, the library says so and then crashes. No exception gets through it.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static unsafe void HearComplaint(int level, sbyte* text, sbyte* details)
    {
        var complaint = Logging.GetLogMessage((nint)text, (nint)details);
        Console.Error.WriteLine(complaint);
        if (!Hopeless.Any(complaint.Contains))
            return;
        StartFailure.Tell(NoWindow);
        EndAtOnce(NoWindowException.ExitCode);
    }

    /// <summary>Other threads are at work. Only Windows stops them before it clears away what they use; elsewhere they would crash.</summary>
    private static void EndAtOnce(int code)
    {
        if (OperatingSystem.IsWindows())
            Environment.Exit(code);
        else
            EndProcess(code);
    }

    /// <summary>In all sizes that desktops ask for: they would make a large one small without care. macOS takes the application's own.</summary>
    private static unsafe void ShowIcon(string path)
    {
        if (OperatingSystem.IsMacOS() || !File.Exists(path))
            return;
        var icon = Raylib.LoadImageFromMemory(".png", File.ReadAllBytes(path));
        var sizes = stackalloc Raylib_cs.Image[IconSizes.Length];
        for (var i = 0; i < IconSizes.Length; i++)
        {
            sizes[i] = Raylib.ImageCopy(icon);
            Raylib.ImageResize(&sizes[i], IconSizes[i], IconSizes[i]);
        }
        Raylib.SetWindowIcons(sizes, IconSizes.Length);
        for (var i = 0; i < IconSizes.Length; i++)
            Raylib.UnloadImage(sizes[i]);
        Raylib.UnloadImage(icon);
    }

    /// <summary>
    /// Shows the window in the middle of its screen, as large as the display's scaling asks; on a small screen as large as there is
    /// room beside title and task bar, in the same shape.
    /// </summary>
    private void PlaceOnScreen(Vector2 size)
    {
        var monitor = Raylib.GetCurrentMonitor();
        var room = new Vector2(Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));
        // Not every system with a very large screen asks for larger windows.
        size *= Vector2.Max(Raylib.GetWindowScaleDPI() / WindowInput.PixelsPerUnit, new Vector2(MathF.Min(room.X / UsualScreen.X, room.Y / UsualScreen.Y)));
        if (room is { X: > 0, Y: > 0 })
            size *= MathF.Min(1, MathF.Min(room.X / size.X, 0.9f * room.Y / size.Y));
        var corner = Raylib.GetMonitorPosition(monitor) + (room - size) / 2;
        Raylib.SetWindowSize((int)size.X, (int)size.Y);
        Raylib.SetWindowPosition((int)corner.X, (int)corner.Y);
        Raylib.ClearWindowState(ConfigFlags.HiddenWindow);
        HearEvents();
    }

    /// <summary>Done several times a picture: a press and its release that come between two looks are lost.</summary>
    private void Look()
    {
        HearEvents();
        input.Read(Scene.Input, ScreenSize);
    }

    /// <summary>The window library forgets with each call that the window was closed before it.</summary>
    private void HearEvents()
    {
        Raylib.PollInputEvents();
        isClosed |= Raylib.WindowShouldClose();
    }

    /// <summary>A pause, as from loading, is no leap: what goes beyond a few steps is dropped.</summary>
    private void MakeDueSteps()
    {
        var now = Stopwatch.GetTimestamp();
        var passed = Stopwatch.GetElapsedTime(lastTurn, now).TotalSeconds;
        lastTurn = now;
        sinceStep += passed;
        unplayed = Math.Min(unplayed + passed, MostStepsAtOnce * Clocks.StepSeconds);
        var due = (int)(unplayed / Clocks.StepSeconds);
        if (due == 0)
            return;
        for (var i = 0; i < due && !IsOver; i++)
            MakeStep(sinceStep / due);
        sinceStep = 0;
        unplayed -= due * Clocks.StepSeconds;
        blending.Compare(Drawing.List, Drawing.Former);
    }

    private void Fill(float share) => picture.Fill(Drawing.List, Drawing.Former, blending, share);

    private void Paint() => painter.Paint(picture, Drawing.List, (int)ScreenSize.X, (int)ScreenSize.Y, Drawing.KeepsSeen);

    /// <summary>The terminal or the system ends the game like its window's button does; asked again, it does not wait.</summary>
    private void EndSoon(PosixSignalContext signal)
    {
        if (isToEnd)
            EndAtOnce(1);
        signal.Cancel = isToEnd = true;
    }

    private void NoteFirstPicture()
    {
        hasShown = true;
        using var program = Process.GetCurrentProcess();
        EngineLog.Log($"The first picture stands {(DateTime.Now - program.StartTime).TotalMilliseconds:0} ms after the program's start.");
    }

    private void Measure()
    {
        if (CanBeSeen)
            Drawing.ScreenSize = new Vector2(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
    }

    private unsafe byte[] ReadScreen()
    {
        var (width, height) = ((int)ScreenSize.X, (int)ScreenSize.Y);
        var pixels = Rlgl.ReadScreenPixels(width, height);
        var copy = new ReadOnlySpan<byte>(pixels, width * height * 4).ToArray();
        Raylib.MemFree(pixels);
        return PictureFile.ToPng(copy, width, height);
    }

    [LibraryImport("libc", EntryPoint = "_exit")]
    private static partial void EndProcess(int code);
}
