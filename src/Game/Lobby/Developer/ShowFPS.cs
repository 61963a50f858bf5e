using System.Globalization;
using Vexa.Engine.Text;

namespace Vexa.Game.Lobby;

/// <summary>Tells a developer on the node's label how many steps a second the game makes.</summary>
public sealed class ShowFPS : Component
{
    private double f_LastInterval;
    private int i_Frames;

    /// <summary>Seconds between two looks.</summary>
    [Setting] public float f_UpdateInterval { get; set; } = 0.5f;

    private double Now => Scene.Clocks.Real.Now;

    protected override void OnCreated() => Node.Active = DeveloperTools.IsOn;

    protected override void OnStarted() => f_LastInterval = Now;

    protected override void OnFrame()
    {
        i_Frames++;
        var time = Now - f_LastInterval;
        if (time <= f_UpdateInterval)
            return;
        Get<Label>()!.Text = string.Create(CultureInfo.InvariantCulture, $"FPS:{i_Frames / time:f2}");
        (i_Frames, f_LastInterval) = (0, Now);
    }
}
