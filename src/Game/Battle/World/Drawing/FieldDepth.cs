namespace Vexa.Game.Battle;

/// <summary>
/// Depth on the battlefield: render layers from the ground up, and within each lower ones before higher ones. The layers
/// lie so far apart that no walk is long enough to leave one.
/// </summary>
internal static class FieldDepth
{
    private const float UnitsALayer = 200;
    private const float UnitsADepth = 100;

    /// <summary>What moves along with a unit lies as deep as that unit.</summary>
    public static float Of(int layer, in TransformComponent transform) =>
        -UnitsALayer * layer + (transform.noLayer ? 0 : OfHeight(transform.useMatrix ? transform.matrix.M32 : transform.position.Y));

    public static float OfHeight(float y) => y / UnitsADepth;
}
