namespace Vexa.Framework;

/// <summary>What the game wishes of the machine. Phones can follow; a desktop decides all of this by itself.</summary>
public static class DeviceSettings
{
    private static readonly Action Forget = static () => Current = new Wishes();

    public static Wishes Current { get; private set; } = new();

    public static void Change(Func<Wishes, Wishes> change)
    {
        AutoResetHandler.AddAction(Forget);
        Current = change(Current);
    }

    /// <summary>All wishes; those never uttered stand at their defaults.</summary>
    public sealed record Wishes
    {
        /// <summary>0 is the best of five.</summary>
        public int QualityLevel { get; init; }

        public int VSyncCount { get; init; } = 1;
        public bool NeverSleeps { get; init; }
        public bool RunsInBackground { get; init; }
        public bool LoadsInBackgroundSlowly { get; init; }

        /// <summary>Milliseconds a frame for bringing textures to the graphics card.</summary>
        public int UploadTimeSlice { get; init; } = 2;

        /// <summary>Megabytes for the same.</summary>
        public int UploadBufferSize { get; init; } = 16;
    }
}
