/*
 * Builds the set of battle-wide figures, passes each change of DRAK_RANGE on as a battle event,
 * and releases the set with the service.
 */
using Vexa.Game.Battle.Rules;

namespace Vexa.Game.Battle.Services;

/// <summary>Holds what is true for the whole battle: how strong all monsters are, what falls, how far one sees.</summary>
public sealed class GlobalService : ServiceBase
{
    public Attrs Attributes { get; } = NewAttributes();

    /// <summary>
    /// Each call makes a separate set, which its caller has to release; OnDestroy releases only the
    /// one in Attributes.
    /// </summary>
    public static Attrs NewAttributes()
    {
        var attributes = Attrs.New();
        attributes.AddAttribute((int)AttributeGlobal.DRAK_RANGE, 1f).AddChangeListener(
            static (value, _, _) => GameEventMgr.Instance.Send(BattleEvent.OnDrakRangeChange, value));
        // These start at 1, which leaves a product as it is, while EXT_BOSS_AMOUNT starts at 0.
        ReadOnlySpan<AttributeGlobal> factors =
            [AttributeGlobal.PRE_MONSTER_SPEED, AttributeGlobal.PRE_MONSTER_DAMAGE, AttributeGlobal.PRE_MONSTER_HP, AttributeGlobal.PRE_DROP_EXP, AttributeGlobal.PRE_GEN_BOX];
        foreach (var factor in factors)
            attributes.AddAttribute((int)factor, 1f);
        attributes.AddAttribute((int)AttributeGlobal.EXT_BOSS_AMOUNT, 0f);
        return attributes;
    }

    public override void OnDestroy() => Attributes.Release();
}
