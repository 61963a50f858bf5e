namespace Vexa.Game.Battle;

/// <summary>Turns the entity's tint into another one.</summary>
public struct ColorChangeComponent
{
    public Vector4 color;
    public Vector4 destColor;
    public float time;
    public float duration;
    public int curveID;
}
