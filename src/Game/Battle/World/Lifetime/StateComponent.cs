using Vexa.Engine.Entities;

namespace Vexa.Game.Battle;

/// <summary>Control states of a unit, with their end times.</summary>
public struct StateComponent : IAutoReset
{
    public Dictionary<int, float>? state;

    public readonly void AutoReset() => state?.Clear();
}
