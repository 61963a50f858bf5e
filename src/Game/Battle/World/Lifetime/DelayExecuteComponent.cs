namespace Vexa.Game.Battle;

/// <summary>An action that waits for its time, in battle seconds.</summary>
public struct DelayExecuteComponent
{
    public float delayTime;
    public Action? handler;
}
