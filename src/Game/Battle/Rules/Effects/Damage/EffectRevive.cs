/*
 * Revives the caster after the configured delay. OnUpdate shows the light, ends the effect and
 * leaves the rest to a delayed call, which fills the health, updates the live flag and starts the
 * follow-up effects.
 */
namespace Vexa.Game.Battle.Rules;

/// <summary>Brings the caster back after a moment.</summary>
[Effect(EffectType.REVIVE)]
public sealed class EffectRevive : BaseShow
{
    /// <summary>By then he has his skills again, and some of them raise his health.</summary>
    private const float SecondsToLearn = 0.05f;

    public override void OnUpdate(float dt)
    {
        Exit();
        // Copied now, because the delayed call runs after this effect has ended.
        var (unit, ratio, config) = (Caster, damagePercentage, Rows.InEffectRevive.Get(Id));
        if (config.Res is { } light)
            Battle.CreateDisplay(light.Type, light.ID, ResPath.Effect, Battle.PlaceOf(unit));
        Battle.DelayExe(() => Revive(unit, ratio, config), config.Delay);
    }

    private static void Revive(int unit, float ratio, EffectReviveCfg config)
    {
        // The unit may have gone during the delay.
        if (Battle.AttributesOf(unit) is not { } attributes)
            return;
        Fill(unit, ratio, config);
        attributes.UpdateValue(AttrType.IS_LIVE);
        // Sets the health afresh, not on top: if the maximum grows from 1000 to 1200, half health
        // goes from 500 to 600.
        Battle.DelayExe(() => Fill(unit, ratio, config), SecondsToLearn);
        Services.EffectService.TrackCondition(EffectConditionType.REVIVE, null, -1);
        CreateEffects(config.Effects, unit, unit, unit, ratio, new EffectParmas.ExtDurationInfo(attributes.GetValue(AttrType.DEFEAT_INVINCEBLE_TIME)));
    }

    private static void Fill(int unit, float ratio, EffectReviveCfg config)
    {
        if (Battle.AttributesOf(unit) is { } attributes)
            attributes.SetValue(AttrType.HP, attributes.GetValue(AttrType.MAX_HP) * config.HealPre * ratio);
    }
}
