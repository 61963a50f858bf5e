/*
 * Holds one particle's state by value, so a changed copy must be written back to its list.
 */
using System.Numerics;

namespace Vexa.Engine.Drawing;

/// <summary>One speck on its way.</summary>
internal record struct Particle
{
    public Vector2 Place;
    public Vector2 Speed;
    public float Angle;
    public float Spin;
    public float Size;
    public float Age;
    public float Life;
    public int Number;
}
