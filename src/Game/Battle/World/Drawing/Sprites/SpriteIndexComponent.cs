namespace Vexa.Game.Battle;

/// <summary>The frame to show: frame set, clip and place in the clip.</summary>
public struct SpriteIndexComponent
{
    public int index;
    public int state;
    public int stateIndex;
}
