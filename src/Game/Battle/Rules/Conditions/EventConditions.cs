namespace Vexa.Game.Battle.Rules;

/// <summary>Hears of its happening from the battle's events, as long as anybody waits for it.</summary>
public abstract class EventCondition(EventId news) : EffectConditionBase
{
    public override void Clear()
    {
        GameEventMgr.Instance.RemoveEventListener(news, OnTriiger);
        base.Clear();
    }

    protected override void OnInit(int id) => GameEventMgr.Instance.AddEventListener(news, OnTriiger);
}

/// <summary>A wave begins.</summary>
[Condition(EffectConditionType.WAVE_START)]
public sealed class EffectCondWaveStart() : EventCondition(BattleEvent.OnWaveStart);

/// <summary>A wave is over.</summary>
[Condition(EffectConditionType.WAVE_SETTLE)]
public sealed class EffectCondWaveSettle() : EventCondition(BattleEvent.OnWaveSettle);

/// <summary>The hero cast a skill of his own.</summary>
[Condition(EffectConditionType.CAST_HERO_SKILL)]
public sealed class EffectCondCastHeroSkill() : EventCondition(BattleEvent.OnHeroActiveSkillCast);

/// <summary>The hero has stood still for so many seconds, all in all.</summary>
[Condition(EffectConditionType.KEEP_STAND)]
public sealed class EffectCondKeepStand : EffectConditionBase
{
    private int duration;
    private int needed;

    public override void Clear()
    {
        GameEventMgr.Instance.RemoveEventListener<int>(BattleEvent.OnHeroStand, OnHeroStand);
        base.Clear();
    }

    protected override void OnInit(int id)
    {
        (duration, needed) = (0, Rows.InEffectCondStand.Get(id).Duration);
        GameEventMgr.Instance.AddEventListener<int>(BattleEvent.OnHeroStand, OnHeroStand);
    }

    private void OnHeroStand(int seconds)
    {
        if (++duration != needed)
            return;
        duration = 0;
        OnTriiger();
    }
}
