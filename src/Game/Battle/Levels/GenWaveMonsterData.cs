namespace Vexa.Game.Battle;

/// <summary>Calls a wave of the map's spawn points.</summary>
public sealed record GenWaveMonsterData
{
    /// <summary>Place of the wave on the map's <see cref="MonsterPointHelper"/>.</summary>
    [Setting] public int index { get; init; }

    [Setting] public List<AttrRatio> attrRatio { get; init; } = [];
    [Setting] public List<AttrRatio> eliteAttrRatio { get; init; } = [];
    [Setting] public List<AttrRatio> bossAttrRatio { get; init; } = [];

    /// <summary>Moves each monster a little off its point.</summary>
    [Setting] public bool posOffsetRandom { get; init; }

    /// <summary>How often each point is used: from the least up to, but without, the most; as often as the least when both are equal.</summary>
    [Setting] public int pointLoopCountRandomMax { get; init; }
    [Setting] public int pointLoopCountRandomMin { get; init; }

    [Setting] public bool onlyCreateBoss { get; init; }

    /// <summary>Seconds between two monsters.</summary>
    [Setting] public float createDelay { get; init; }

    /// <summary>The level does not wait for the wave's end.</summary>
    [Setting] public bool isNotDoRecord { get; init; }
}
