/*
 * Holds the saved state of pets, wings and artifacts in classes of one shape. Each keeps what is
 * worn under a property name of its own and shows it to CompanionModule as ICompanionData.Worn, so
 * the shared code needs no knowledge of the kind.
 */
namespace Vexa.Game.Player;

/// <summary>The pets of a player.</summary>
public sealed class PetData : ICompanionData
{
    public Dictionary<int, int> unlockStar { get; set; } = [];
    public Dictionary<int, int> equipPet { get; set; } = [];
    public Dictionary<int, int> unlockLevel { get; set; } = [];
    public long lastTime { get; set; }

    /// <summary>
    /// Returns the saved dictionary itself: Wear writes its places through this, and a copy would
    /// lose them.
    /// </summary>
    Dictionary<int, int> ICompanionData.Worn => equipPet;
}

/// <summary>The wings of a player.</summary>
public sealed class WingData : ICompanionData
{
    public Dictionary<int, int> unlockStar { get; set; } = [];
    public Dictionary<int, int> equipWing { get; set; } = [];
    public Dictionary<int, int> unlockLevel { get; set; } = [];
    public long lastTime { get; set; }

    Dictionary<int, int> ICompanionData.Worn => equipWing;
}

/// <summary>The artifacts of a player.</summary>
public sealed class ArtifactData : ICompanionData
{
    public Dictionary<int, int> unlockStar { get; set; } = [];
    public Dictionary<int, int> unlockLevel { get; set; } = [];
    public Dictionary<int, int> equipArtifact { get; set; } = [];
    public long lastTime { get; set; }

    Dictionary<int, int> ICompanionData.Worn => equipArtifact;
}
