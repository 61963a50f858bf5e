namespace Vexa.Game.Battle.Rules;

/// <summary>One level more.</summary>
[Effect(EffectType.LEVEL_UP)]
public sealed class EffectLevelUp : BaseShow
{
    protected override void OnStart()
    {
        Hero.LevelUp();
        Exit();
    }
}

/// <summary>Experience towards the next level.</summary>
[Effect(EffectType.INCREASEEXP)]
public sealed class AddExpShow : BaseShow
{
    protected override void OnStart()
    {
        TryGetValue(out var amount, 0);
        Hero.IncreaseExp(amount);
        Exit();
    }
}

/// <summary>Gives the weapon a shot back.</summary>
[Effect(EffectType.RESUME_WEAPON_ENERGY)]
public sealed class ResumWeaponEnergyShow : BaseShow
{
    protected override void OnStart()
    {
        GameEventMgr.Instance.Send(BattleEvent.OnHeroResumeWeaponEnergy, 1);
        Exit();
    }
}
