namespace Vexa.Game.Battle;

/// <summary>How two bodies touch. The normal points from the first towards the second.</summary>
public struct ContactInfo
{
    /// <summary>How far they have to be moved apart.</summary>
    public float Penetration;
    public Vector2 Normal;
    public Vector2 HitPoint;
    public bool Hit;
}
