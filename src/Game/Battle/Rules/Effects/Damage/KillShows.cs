namespace Vexa.Game.Battle.Rules;

/// <summary>Clears the screen of monsters and their bullets.</summary>
[Effect(EffectType.SECKILL)]
public sealed class KillShow : BaseShow
{
    protected override void OnStart()
    {
        GameEventMgr.Instance.Send(BattleEvent.ShowScreenEffect, ScreenEffect.Flush);
        Services.MonsterService.IsBomb = Services.BulletService.IsBomb = true;
        Exit();
    }
}

/// <summary>Lets its target fall.</summary>
[Effect(EffectType.KILL_SELF)]
public sealed class KillSelfShow : BaseShow
{
    protected override void OnStart()
    {
        if (GetUserParmas(out EffectParmas.TargetInfo hit))
            Services.MonsterService.RemoveMonster(hit.target);
        Exit();
    }
}

/// <summary>Finishes off a target that is weak enough; never a boss.</summary>
[Effect(EffectType.KILL_TARGET)]
public sealed class KillTargetShow : BaseShow
{
    protected override void OnStart()
    {
        Exit();
        if (!GetUserParmas(out EffectParmas.TargetInfo hit) || Battle.AttributesOf(hit.target) is not { } target
            || !Battle.EcsCache.MonsterCache.TryGet(hit.target, out var monster) || monster.IsBoss)
            return;
        if (target.GetValue(AttrType.HP) <= target.GetValue(AttrType.MAX_HP) * Rows.InEffectKillTarget.Get(Id).Progress)
            target.SetValue(AttrType.HP, 0f);
    }
}

/// <summary>Answers each monster's death, where it fell; some answer only for certain ones, or for those who carried a buff.</summary>
[Effect(EffectType.MONSTER_DIE)]
public sealed class MonsterDeadShow : BaseShow
{
    private EffectMonsterDieCfg config = null!;

    public override void OnInit()
    {
        config = Rows.InEffectMonsterDie.Get(Id);
        Services.MonsterService.OnMonsterDieEvent += OnMonsterDie;
    }

    public override void OnExit() => Services.MonsterService.OnMonsterDieEvent -= OnMonsterDie;

    private void OnMonsterDie(int entity)
    {
        if ((config.MonsterType.Length == 0 || config.MonsterType.Contains(Battle.EcsCache.MonsterCache.Get(entity).type))
            && DeedCondition.Carries(entity, config.LimitBuff))
        {
            CreateEffects(config.Effects, Caster, ownerEntity, parent, damagePercentage,
                new EffectParmas.TransformInfo(Battle.PlaceOf(entity)), new EffectParmas.TargetInfo(ownerEntity, parent));
        }
    }
}
