/*
 * Holds while the buff tracked last is in the group that its table row names. OnInit fetches that
 * group through GroupOf, OnTrack notes the buff, and IsTrigger looks it up. The subclasses differ
 * in the row they read and the happening they are marked with.
 */
namespace Vexa.Game.Battle.Rules;

/// <summary>One of its buffs came to somebody, or left him.</summary>
public abstract class BuffCondition : EffectConditionBase
{
    private int[] group = [];
    private int buffId;

    public override bool IsTrigger() => Array.IndexOf(group, buffId) >= 0;

    public override void OnTrack(object? data, int targetEntity)
    {
        // The action is told about the target and its place, not the buff, so the id from data is
        // kept separately below.
        base.OnTrack(EffectParmas.DamageDonditionInfo.Of(targetEntity) with { pos = Battle.PlaceOf(targetEntity) }, targetEntity);
        buffId = data as int? ?? -1;
    }

    /// <summary>
    /// Sets -1 as well, so that a buff from an earlier use can't match the new group.
    /// </summary>
    protected sealed override void OnInit(int id) => (buffId, group) = (-1, GroupOf(id));

    protected abstract int[] GroupOf(int id);
}

/// <summary>The hero got it.</summary>
[Condition(EffectConditionType.GET_BUFF)]
public sealed class EffectCondGetBuff : BuffCondition
{
    protected override int[] GroupOf(int id) => Rows.InEffectCondBuff.Get(id).Group;
}

/// <summary>The hero lost it.</summary>
[Condition(EffectConditionType.REMOVE_BUFF)]
public sealed class EffectCondRemoveBuff : BuffCondition
{
    protected override int[] GroupOf(int id) => Rows.InEffectCondBuff.Get(id).Group;
}

/// <summary>An enemy got it.</summary>
[Condition(EffectConditionType.ENEMY_ADD_BUFF)]
public sealed class EffectEnemyAddBuff : BuffCondition
{
    protected override int[] GroupOf(int id) => Rows.InEffectCondEnemyGet.Get(id).Group;
}
