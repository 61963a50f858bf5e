namespace Vexa.Game.Battle;

/// <summary>A change of an entity that comes to an end.</summary>
internal interface ITween
{
    /// <summary>The entity goes with it.</summary>
    bool AutoDelete { get; }

    Action? OnComplete { get; }
}
