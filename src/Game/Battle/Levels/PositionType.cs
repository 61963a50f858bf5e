namespace Vexa.Game.Battle;

/// <summary>What a clip's places count from.</summary>
public enum PositionType
{
    /// <summary>The hero.</summary>
    characterXY,

    /// <summary>The middle of the map, at the hero's height.</summary>
    SceneXCharaterY,

    /// <summary>The middle of the map.</summary>
    SceneXY,
}
