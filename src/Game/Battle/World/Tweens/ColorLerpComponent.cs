using System.Numerics;

namespace Vexa.Game.Battle;

/// <summary>Flashes the entity in a colour.</summary>
public struct ColorLerpComponent
{
    public Vector3 color;
    public float time;
    public float duration;
    public int curveID;
}
