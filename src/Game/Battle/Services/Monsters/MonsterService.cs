using Vexa.Game.Battle.Rules;

namespace Vexa.Game.Battle.Services;

/// <summary>Makes monsters strong and clever, and counts how many are left.</summary>
public sealed partial class MonsterService : ServiceBase
{
    private const int DieRefMaxIndex = 128;

    private readonly MemoryClassFactory<MonsterAIType, MonsterBehaviourInterface> monsterFactory = new();
    private uint generateIndex;
    private int monsterAmount;

    public MonsterService()
    {
        monsterFactory.RegisterMarked<MindAttribute>();
        GameEventMgr.Instance.AddEventListener(BattleEvent.OnTimeLineEvent, OnTimeLineEvent);
    }

    /// <summary>Takes a monster that the player has killed.</summary>
    public event Action<int>? OnMonsterDieEvent;

    /// <summary>Deaths by the spawners' numbers; these reset them.</summary>
    public int[] MonsterDieRefCountData { get; } = new int[DieRefMaxIndex];

    /// <summary>For one pass, all monsters but neutral ones and friends fall.</summary>
    public bool IsSeckill { get; set; }

    /// <summary>For one pass, all monsters fall that no bomb spares.</summary>
    public bool IsBomb { get; set; }

    public int BossCount { get; set; }

    /// <summary>Monsters of the wave that are still to fall; -1 when nobody counts.</summary>
    public int WaveMonsterCount { get; set; } = -1;

    /// <summary>Those whose warning shows, and who come in a moment.</summary>
    public int Announced { get; set; }

    /// <summary>Enemies alive or announced: no wave is over before its boss has come.</summary>
    public int MonsterAmount
    {
        get => monsterAmount;
        set
        {
            if (value == monsterAmount)
                return;
            GameEventMgr.Instance.Send(BattleEvent.OnMonsterCountChange, value);
            monsterAmount = value;
        }
    }

    private static GameBattleManager Battle => GameBattleManager.Instance;

    public MonsterBehaviourInterface? GetBehaviour(MonsterAIType type) => monsterFactory.Create(type);

    /// <summary>A number from 1 to 127 for a spawner.</summary>
    public uint GetGenerateID()
    {
        generateIndex++;
        return Math.Max(1, generateIndex & (DieRefMaxIndex - 1));
    }

    public void SetWaveMonsterCount(int count) => WaveMonsterCount = count;

    public void OnMonsterDie(int entity, uint generateId, bool isPlayerKill)
    {
        if (generateId is > 0 and < DieRefMaxIndex)
            MonsterDieRefCountData[generateId]++;
        if (isPlayerKill)
            OnMonsterDieEvent?.Invoke(entity);
    }

    public bool HaveMonster(int entity) => Battle.EcsCache.MonsterCache.Has(entity);

    /// <summary>Lets a monster fall without the player's doing.</summary>
    public void RemoveMonster(int entity)
    {
        if (!HaveMonster(entity))
            return;
        ref var monster = ref Battle.EcsCache.MonsterCache.Get(entity);
        monster.isLeaving = true;
        monster.behaviour?.SetKillType(false);
        Battle.AttributesOf(entity)?.SetValue(AttrType.HP, 0f);
    }

    /// <summary>Takes all monsters off the field at once; says how many there were.</summary>
    public static int RemoveAllMonster()
    {
        int[] monsters = [.. Battle.EcsCache.MonsterCache.All];
        foreach (var entity in monsters)
        {
            var behaviour = Battle.EcsCache.MonsterCache.Get(entity).behaviour;
            behaviour?.SetKillType(false);
            behaviour?.OnDie();
            Battle.RemoveMonster(entity);
            Battle.SetDirty(entity, false);
        }
        return monsters.Length;
    }

    public override void OnDestroy()
    {
        monsterFactory.Clear();
        OnMonsterDieEvent = null;
        GameEventMgr.Instance.RemoveEventListener(BattleEvent.OnTimeLineEvent, OnTimeLineEvent);
    }

    private void OnTimeLineEvent(TimeLineEvent what, object about)
    {
        if (what != TimeLineEvent.AllKill)
            return;
        IsSeckill = true;
        GameEventMgr.Instance.Send(BattleEvent.ShowScreenEffect, ScreenEffect.Flush);
    }
}
