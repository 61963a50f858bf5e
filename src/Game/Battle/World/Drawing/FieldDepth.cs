using Vexa.Engine;
using Vexa.Engine.Drawing;

namespace Vexa.Game.Battle;

/// <summary>
/// Depth on the battlefield: half a unit for each render layer, and within it lower ones before higher ones. Heights
/// count from near the camera, so that no walk is long enough to leave the layer.
/// </summary>
internal struct FieldDepth
{
    private const float UnitsALayer = 0.5f;
    private const float UnitsADepth = 100;
    private const float Stride = 16;

    private float middle;

    /// <summary>Looks where the camera is. It moves on in strides, since each move changes the depth of everything.</summary>
    public void Follow(Scene scene)
    {
        var camera = scene.System<SceneRenderer>().MainCamera;
        middle = camera.Exists() ? MathF.Round(camera.Node.Position.Y / Stride) * Stride : 0;
    }

    public readonly float Of(int layer, in TransformComponent transform) =>
        -UnitsALayer * layer + (transform.noLayer ? 0 : OfHeight(transform.useMatrix ? transform.matrix.M32 : transform.position.Y));

    public readonly float OfHeight(float y) => (y - middle) / UnitsADepth;
}
