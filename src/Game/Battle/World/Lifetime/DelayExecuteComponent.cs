namespace Vexa.Game.Battle;

/// <summary>An action that waits for its time, in battle seconds.</summary>
public struct DelayExecuteComponent
{
    public float delayTime;
    public Action? handler;

    /// <summary>What is called with <see cref="entity"/> instead, so that nobody has to make a function for each.</summary>
    public Action<int>? entityHandler;
    public int entity;
}
