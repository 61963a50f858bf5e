using Vexa.Engine.Entities;

namespace Vexa.Game.Battle;

/// <summary>A monster: its row, its kind and how it behaves.</summary>
public struct MonsterComponent : IAutoReset, IFront
{
    public int id;
    public int entity;
    public MonsterType type;
    public ImmuneType immuneType;

    /// <summary>Half extents of its body.</summary>
    public Vector2 size;

    /// <summary>The spawner's own number for it.</summary>
    public uint generateId;

    /// <summary>It goes by itself: nobody's kill.</summary>
    public bool isLeaving;
    public MonsterBehaviourInterface? behaviour;

    public readonly bool IsBox => type == MonsterType.BOX;
    public readonly bool IsSpecial => type is >= MonsterType.ELITE and <= MonsterType.BOSS3;
    public readonly bool IsBoss => type is >= MonsterType.BOSS1 and <= MonsterType.BOSS3;
    public readonly bool IsNeutral => type == MonsterType.NEUTRAL;
    public readonly bool IsNormalMonster => type is MonsterType.NORMAL or MonsterType.REMOTELY or MonsterType.ADVANCED;

    readonly object? IFront.Behind => behaviour;

    public void AutoReset()
    {
        var done = behaviour;
        this = default;
        done?.Release();
    }
}
