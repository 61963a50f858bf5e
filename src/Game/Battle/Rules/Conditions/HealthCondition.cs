/*
 * Compares a unit's health share with the threshold of its configured row. OnTrack works out the
 * share and IsTrigger only reads it, so a check means something only after tracking.
 */
namespace Vexa.Game.Battle.Rules;

/// <summary>Somebody's health stands below or above a share of its maximum.</summary>
[Condition(EffectConditionType.TARGET_HP, EffectConditionType.SELF_HP)]
public sealed class EffectCondHP : EffectConditionBase
{
    private EffectCondHPCfg config = null!;
    private float percent;

    public override bool IsTrigger() => config.Method switch
    {
        CompareMethod.EQUAL => percent == config.Value,
        CompareMethod.GRATER => percent > config.Value,
        CompareMethod.LESS => percent < config.Value,
        CompareMethod.GRATER_EQUAL => percent >= config.Value,
        CompareMethod.LESS_EQUAL => percent <= config.Value,
        _ => true,
    };

    public override void OnTrack(object? data, int targetEntity)
    {
        base.OnTrack(EffectParmas.DamageDonditionInfo.Of(targetEntity) with { pos = Battle.PlaceOf(targetEntity) }, targetEntity);
        // Data of any other type leaves the earlier share standing. With 30 of 120 health it is
        // 0.25, which fulfils LESS against a value of 0.3.
        if (data is Attrs unit)
            percent = unit.GetValue(AttrType.HP) / unit.GetValue(AttrType.MAX_HP);
    }

    protected override void OnInit(int id) => config = Rows.InEffectCondHP.Get(id);
}
