/*
 * Heals the caster once, on the first update, up to his maximum health. The amount comes from the
 * creator's record or else from the row, and healing on the hero's side is also reported to
 * conditions and listeners.
 */
namespace Vexa.Game.Battle.Rules;

/// <summary>Heals the caster.</summary>
[Effect(EffectType.CURE)]
public sealed class CureShow : BaseShow
{
    public override void OnUpdate(float dt)
    {
        Exit();
        var config = Rows.InEffectCure.Get(Id);
        var caster = Battle.AttributesOf(Caster)!;
        if (!caster.IsLive)
            return;
        var amount = GetUserParmas(out EffectParmas.CureInfo told)
            ? CharAttrFormula.CaculateCure(caster, told.value, told.precent)
            : CharAttrFormula.CaculateCure(caster, config.Value, config.Precent);
        if (IsHeros)
        {
            // A box adds a fixed supply and a share of maximum health: 20 + 1000 * 0.05 gives 70
            // more.
            if (config.Type.HasFlag(CureType.BOX))
                amount += caster.GetValue(AttrType.SUPPLY_HP) + caster.GetValue(AttrType.MAX_HP) * caster.GetValue(AttrType.PRE_BOX_RESUME);
            Services.EffectService.TrackCondition(EffectConditionType.CURE, amount, -1);
            GameEventMgr.Instance.Send(BattleEvent.OnHeroCure, (int)amount);
        }
        var (health, most) = (caster.GetValue(AttrType.HP), caster.GetValue(AttrType.MAX_HP));
        caster.SetValue(AttrType.HP, Math.Min(most, health + amount));
        // Uses the health from before the heal, so someone already full gets no number.
        if (health < most)
            Battle.CreateText(GameUITool.GetHitNumber(amount), Battle.PlaceOf(ownerEntity), ResPathDefine.GetCureTextResPath());
    }
}
