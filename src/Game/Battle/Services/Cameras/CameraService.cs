using System.Numerics;

namespace Vexa.Game.Battle.Services;

/// <summary>Knows what can be seen of the battlefield.</summary>
public sealed partial class CameraService : ServiceBase
{
    /// <summary>Half of what the camera shows.</summary>
    public Vector2 CameraSize { get; private set; }
}
