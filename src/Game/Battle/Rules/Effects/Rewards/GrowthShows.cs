/*
 * Passes a level, experience or a weapon shot on to the hero or the event manager in the first
 * update, then ends at once.
 */
namespace Vexa.Game.Battle.Rules;

/// <summary>One level more.</summary>
[Effect(EffectType.LEVEL_UP)]
public sealed class EffectLevelUp : BaseShow
{
    public override void OnUpdate(float dt)
    {
        Hero.GainLevel();
        Exit();
    }
}

/// <summary>Experience towards the next level.</summary>
[Effect(EffectType.INCREASEEXP)]
public sealed class AddExpShow : BaseShow
{
    public override void OnUpdate(float dt)
    {
        // The result is not checked: without a number the amount falls back to 0.
        TryGetValue(out var amount, 0);
        Hero.IncreaseExp(amount);
        Exit();
    }
}

/// <summary>Gives the weapon a shot back.</summary>
[Effect(EffectType.RESUME_WEAPON_ENERGY)]
public sealed class ResumWeaponEnergyShow : BaseShow
{
    public override void OnUpdate(float dt)
    {
        GameEventMgr.Instance.Send(BattleEvent.OnHeroResumeWeaponEnergy, 1);
        Exit();
    }
}
