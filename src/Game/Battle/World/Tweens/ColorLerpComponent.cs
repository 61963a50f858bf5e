namespace Vexa.Game.Battle;

/// <summary>Flashes the entity in a colour.</summary>
public struct ColorLerpComponent
{
    public Vector3 color;

    /// <summary>How much of the picture keeps its own colours all the time.</summary>
    public float kept;
    public float time;
    public float duration;
    public int curveID;
}
