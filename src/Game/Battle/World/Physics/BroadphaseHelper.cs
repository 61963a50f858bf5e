namespace Vexa.Game.Battle;

/// <summary>The part of the battlefield in which bodies meet.</summary>
public static class BroadphaseHelper
{
    /// <summary>Side of a cell in world units.</summary>
    public const float ChunkSize = 1;

    /// <summary>The camera keeps it round itself; outside of it bodies move but touch nobody.</summary>
    public static AABB? WorldBounds { get; set; }

    internal static void End()
    {
        WorldBounds?.Release();
        WorldBounds = null;
    }
}
