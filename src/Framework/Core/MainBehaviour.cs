using Vexa.Engine;

namespace Vexa.Framework;

/// <summary>Passes the calls of the frame on to plain objects; one that fails does not hold up the others.</summary>
[FrameOrder(-200)]
public sealed class MainBehaviour : Component
{
    public event Action? UpdateEvent;
    public event Action? FixedUpdateEvent;
    public event Action? LateUpdateEvent;

    /// <summary>Drops the listeners of frames and fixed steps.</summary>
    public void Release() => UpdateEvent = FixedUpdateEvent = null;

    protected override void OnFrame() => UpdateEvent.Raise();
    protected override void OnFixed() => FixedUpdateEvent.Raise();
    protected override void OnLate() => LateUpdateEvent.Raise();
}
