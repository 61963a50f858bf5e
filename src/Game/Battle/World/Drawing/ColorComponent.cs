namespace Vexa.Game.Battle;

/// <summary>Tint, flash colour with its share, and two effect shares.</summary>
public struct ColorComponent
{
    public Vector4 mainColor = Vector4.One;
    public Vector4 lerpColor = new(1, 1, 1, 0);
    public float _GhostBlend;
    public float _ChromAberrAmount;

    public ColorComponent() { }
}
