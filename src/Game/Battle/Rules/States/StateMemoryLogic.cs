namespace Vexa.Game.Battle.Rules;

/// <summary>The same, taken from the memory pool and given back to it.</summary>
public sealed class StateMemoryLogic<T, U> : StateClassLogic<T, U>, IMemory where U : StateBase<T>;
