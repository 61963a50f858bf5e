using System.Numerics;
using Vexa.Engine.Drawing;

namespace Vexa.Engine.Hosts;

/// <summary>Runs the game without window, sound or wall clock: a test steps it by hand, and it always runs alike.</summary>
public sealed class HeadlessHost : Host
{
    private readonly bool ownsFolder;

    /// <summary>Without a folder in the settings, the player's data lives in a temporary one that goes with the host.</summary>
    public HeadlessHost(HostSettings? settings = null) : this(settings ?? new HostSettings(), settings?.WritableFolder is null) { }

    private HeadlessHost(HostSettings settings, bool ownsFolder)
        : base(ownsFolder ? settings with { WritableFolder = Directory.CreateTempSubdirectory("vexa-").FullName } : settings)
    {
        this.ownsFolder = ownsFolder;
        Drawing.IsOn = false;
        Drawing.ScreenSize = new Vector2(settings.Width, settings.Height);
        Scene.Answers.WaitsForWorkers = true;
    }

    /// <summary>The addresses that the game wanted to open.</summary>
    public List<Uri> OpenedAddresses { get; } = [];

    /// <summary>Changes the screen's size, as a player does who drags the window's corner.</summary>
    public void Resize(int width, int height) => Drawing.ScreenSize = new Vector2(width, height);

    public void Step(int steps = 1)
    {
        for (var i = 0; i < steps && !IsOver; i++)
            MakeStep(Clocks.StepSeconds);
    }

    public void StepSeconds(double seconds) => Step((int)Math.Ceiling(seconds * Clocks.StepsPerSecond));

    /// <summary>Steps until something is true; false when that took too long.</summary>
    public bool StepUntil(Func<bool> isTrue, double seconds = 10)
    {
        for (var steps = seconds * Clocks.StepsPerSecond; steps > 0 && !IsOver; steps--)
        {
            if (isTrue())
                return true;
            Step();
        }
        return isTrue();
    }

    /// <summary>Paints what a window would show now, as a PNG file.</summary>
    public override byte[] TakePicture()
    {
        Drawing.Draw();
        var painter = new SoftwarePainter((int)ScreenSize.X, (int)ScreenSize.Y);
        painter.Paint(Drawing.List);
        return painter.ToPng();
    }

    public override void Dispose()
    {
        base.Dispose();
        if (ownsFolder)
            Directory.Delete(WritableFolder, recursive: true);
    }

    protected override void Open(Uri address) => OpenedAddresses.Add(address);
}
