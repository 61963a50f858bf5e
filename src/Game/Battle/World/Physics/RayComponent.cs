namespace Vexa.Game.Battle;

/// <summary>A ray from the entity, and what it hits first.</summary>
public struct RayComponent
{
    public int Layer;
    public Vector2 Source;
    public float Rotation;
    public float Length;
    public Vector2 Dir;
    public bool Hit;
    public Vector2 HitPoint;

    public readonly Vector2 Target => Source + Dir * Length;
}
