using System.Runtime;

namespace Vexa.Game.Flow;

/// <summary>
/// Memory that is set aside while the loading picture shows: as long as it lasts, and that is longer than a fight, no garbage
/// collection holds the battle up.
/// </summary>
internal static class RoomToFight
{
    private const long ForSmall = 256 << 20, ForLarge = 64 << 20;

    private static bool IsTaken => GCSettings.LatencyMode == GCLatencyMode.NoGCRegion;

    public static void Take()
    {
        try
        {
            if (!IsTaken)
                GC.TryStartNoGCRegion(ForSmall + ForLarge, ForLarge);
        }
        catch (ArgumentOutOfRangeException)
        {
            // So much is not to be had here: then it is collected as usual.
        }
    }

    public static void GiveBack()
    {
        try
        {
            if (IsTaken)
                GC.EndNoGCRegion();
        }
        catch (InvalidOperationException)
        {
            // It was used up in this very moment.
        }
    }
}
