using System.Globalization;
using System.Numerics;
using Vexa.Engine.Drawing;

namespace Vexa.Engine.Hosts;

/// <summary>What engine and game see of the machine. It owns the scene and moves it on.</summary>
public abstract class Host : IDisposable
{
    private const double LongestHold = 5;

    private static Host? current;

    private readonly List<IWait> holds = [];
    private double quitTime = double.PositiveInfinity;

    protected Host(HostSettings settings)
    {
        UseOneCulture();
        Settings = settings;
        Language = settings.Language ?? MachineLanguage();
        WritableFolder = WithSlashes(settings.PlayerFolder);
        PackagedFolder = WithSlashes(settings.PackagedFolder);
        TemporaryFolder = WithSlashes(Path.Combine(Path.GetTempPath(), settings.ApplicationId));
        Preferences = new Preferences(Path.Combine(WritableFolder, "Preferences.json"));
        Secrets = settings.OpenSecrets();
        Drawing = Scene.System<SceneRenderer>();
        Scene.At(StepPhase.Preferences, Preferences.Save);
        current = this;
    }

    /// <summary>Heard once, when the game is about to end; what still has to finish can <see cref="HoldOpen"/>.</summary>
    public event Action? Quitting;

    /// <summary>The host that was made last, as long as it lasts.</summary>
    public static Host? CurrentOrNone => current;

    public static Host Current => current ?? throw new InvalidOperationException("There is no host yet.");

    public Scene Scene { get; } = new();

    public SceneRenderer Drawing { get; }

    public Preferences Preferences { get; }

    public Secrets Secrets { get; }

    public HostSettings Settings { get; }

    public string Version => Settings.Version;

    public string ApplicationId => Settings.ApplicationId;

    /// <summary>"Windows", "Linux" or "MacOS".</summary>
    public string Platform => OperatingSystem.IsWindows() ? "Windows" : OperatingSystem.IsMacOS() ? "MacOS" : "Linux";

    /// <summary>The machine's language, such as "en-GB".</summary>
    public string Language { get; }

    /// <summary>The screen that the game fills, in pixels.</summary>
    public Vector2 ScreenSize => Drawing.ScreenSize;

    /// <summary>The part of the screen that nothing covers, in pixels from the lower left.</summary>
    public virtual Rect SafeArea => new(Vector2.Zero, ScreenSize);

    /// <summary>Dots per inch; 0 when the machine does not know.</summary>
    public virtual float Density => 0;

    /// <summary>Whether this is a developer's build.</summary>
    public bool IsDevelopment =>
#if DEBUG
        true;
#else
        false;
#endif

    /// <summary>Where the player's data goes. Whoever writes there makes the folder, so that a full disk does not keep the host from starting.</summary>
    public string WritableFolder { get; }

    public string PackagedFolder { get; }

    /// <summary>For what may be gone by the next start; whoever writes there makes the folder.</summary>
    public string TemporaryFolder { get; }

    public virtual string Clipboard { get; set; } = "";

    public virtual bool IsFullScreen { get; set; }

    /// <summary>The frame rate that the game wishes for; a desktop draws at the display's own.</summary>
    public int FrameRate { get; set; } = Clocks.StepsPerSecond;

    /// <summary>The level of quality that the player wishes for.</summary>
    public int Quality { get; set; }

    /// <summary>Whether the player wishes for vibration, on machines that can.</summary>
    public bool Vibration { get; set; } = true;

    /// <summary>The game has ended and nothing holds it open any more.</summary>
    public bool IsOver { get; private set; }

    /// <summary>What stands on a key, as far as the machine knows.</summary>
    public virtual string NameOf(Key key) => $"{key}";

    /// <summary>Ends the game: listeners of <see cref="Quitting"/> hear of it now, and steps go on while something holds it open.</summary>
    public void Quit()
    {
        if (quitTime < double.PositiveInfinity)
            return;
        quitTime = Scene.Clocks.Real.Now;
        Quitting.Raise();
    }

    /// <summary>Keeps an ending game alive until something is over, for five seconds at most.</summary>
    public void HoldOpen(IWait until) => holds.Add(until);

    /// <summary>The five seconds begin anew, so that the player can read what he is asked on his way out.</summary>
    public void HoldLonger()
    {
        if (quitTime < double.PositiveInfinity)
            quitTime = Scene.Clocks.Real.Now;
    }

    /// <summary>Opens an address in the player's browser; only https is let through.</summary>
    public void OpenAddress(string address)
    {
        if (Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Scheme == Uri.UriSchemeHttps)
            Open(uri);
        else
            EngineLog.Warning($"'{address}' is no https address and was not opened.");
    }

    /// <summary>What the screen shows, as a PNG file.</summary>
    public abstract byte[] TakePicture();

    public virtual void Dispose()
    {
        Scene.Dispose();
        Preferences.Save();
        if (ReferenceEquals(current, this))
            current = null;
        GC.SuppressFinalize(this);
    }

    protected abstract void Open(Uri address);

    /// <summary>Makes one step of the game.</summary>
    protected void MakeStep(double realSeconds)
    {
        Scene.Step(realSeconds);
        if (quitTime < double.PositiveInfinity)
            IsOver = Scene.Clocks.Real.Now >= quitTime + LongestHold || holds.TrueForAll(static hold => hold.IsOver);
    }

    private static string MachineLanguage()
    {
        var name = OperatingSystem.IsLinux() ? LinuxLanguage() : CultureInfo.InstalledUICulture.Name;
        return name.Length > 0 ? name : "en";
    }

    /// <summary>"pt-BR" for "pt_BR.UTF-8". The players' game for Linux knows no cultures, so that it needs no library for them.</summary>
    private static string LinuxLanguage()
    {
        string[] settings = ["LC_ALL", "LC_MESSAGES", "LANG"];
        var name = settings.Select(Environment.GetEnvironmentVariable).FirstOrDefault(static value => value is { Length: > 0 }) ?? "";
        name = name.Split('.', '@')[0].Replace('_', '-');
        return name is "C" or "POSIX" ? "" : name;
    }

    /// <summary>Numbers and texts look alike on every machine: "1,234.5" and "26%".</summary>
    private static void UseOneCulture()
    {
        var culture = (CultureInfo)CultureInfo.InvariantCulture.Clone();
        culture.NumberFormat.PercentPositivePattern = 1;
        culture.NumberFormat.PercentNegativePattern = 1;
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.ReadOnly(culture);
    }

    private static string WithSlashes(string path) => path.Replace('\\', '/');
}
