namespace Vexa.Game.Battle;

/// <summary>A floating text made of glyph entities.</summary>
public struct FlyTextComponent
{
    public int index;
    public float life;
    public int[]? children;
    public int count;
}
