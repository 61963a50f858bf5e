using GameConfig.Enum;
using Vexa.Framework;
using Vexa.Game.Flow;

namespace Vexa.Game.Battle.Services;

/// <summary>Counts what happens, and pays what it earns.</summary>
public sealed partial class StatisticsService : ServiceBase
{
    /// <summary>Seconds that the present boss has fought.</summary>
    public float BossKillTime { get; set; }

    /// <summary>Groups of bosses that have fallen.</summary>
    public int BossProgress { get; set; }

    public int MonsterKills { get; private set; }

    public int BossKills { get; private set; }

    private static EffectService Effects => GameBattleManager.Instance.SceService.EffectService;

    public void MonsterKill(int amount)
    {
        MonsterKills += amount;
        Effects.TrackCondition(EffectConditionType.KILLS, amount, -1);
        GameEventMgr.Instance.Send(BattleEvent.OnMonsterKill, amount);
    }

    public void SpecialMonsterKill(int amount)
    {
        Effects.TrackCondition(EffectConditionType.SPECIAL_KILLS, amount, -1);
        GameEventMgr.Instance.Send(BattleEvent.OnSpecialMonsterKill, amount);
    }

    public void BoxKill(int amount) => GameEventMgr.Instance.Send(BattleEvent.OnBoxKill, amount);

    public void BossKill(int amount)
    {
        BossKills += amount;
        GameEventMgr.Instance.Send(BattleEvent.OnBossKill, amount);
    }
}
