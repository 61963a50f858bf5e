namespace Vexa.Game.Battle;

/// <summary>A function called every frame with the battle time, until it answers true.</summary>
public struct FrameExecuteComponent
{
    public Func<float, bool>? handler;
}
