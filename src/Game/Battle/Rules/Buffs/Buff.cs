namespace Vexa.Game.Battle.Rules;

/// <summary>Effects that sit on a unit for a while, given by another.</summary>
public sealed class Buff : BehaviourInterfce
{
    /// <summary>Frames may add up to a hair less than a whole second.</summary>
    private const float Hair = 0.001f;

    private EffectBehaviourInterface?[] room = [];
    private ConditionAction? ending;

    public EffectBehaviourInterface?[]? effectBehaviour { get; private set; }

    /// <summary>Ends it early.</summary>
    public EffectConditionInterface? cond { get; private set; }

    /// <summary>Seconds since it began.</summary>
    public float time { get; private set; }

    /// <summary>Seconds that it lasts; 0 or less has no end but that of its parent.</summary>
    public float duration { get; set; }

    /// <summary>Seconds since its effects acted last.</summary>
    public float interval { get; private set; }

    /// <summary>Seconds between two acts; below 0 they act every frame, at 0 never.</summary>
    public float configInterval { get; set; }

    /// <summary>What shows it on the target, shared by all stacks; -1 for none.</summary>
    public int effectEntity { get; set; }

    public int casterEntity { get; set; }

    public int target { get; set; }

    /// <summary>The skill or unit that gave it.</summary>
    public int parent { get; set; }

    public int id { get; set; }

    public bool isRunning { get; private set; }

    private static GameBattleManager Battle => GameBattleManager.Instance;

    public static Buff New()
    {
        var buff = MemoryPool.Acquire<Buff>();
        (buff.time, buff.interval, buff.effectEntity, buff.isRunning) = (0, 0, -1, true);
        return buff;
    }

    public static void Release(Buff buff) => MemoryPool.Release(buff);

    public void Release() => Release(this);

    /// <summary>Has room for so many effects; a buff that comes from the pool mostly has it already.</summary>
    public EffectBehaviourInterface?[] MakeRoom(int effects)
    {
        if (room.Length != effects)
            room = new EffectBehaviourInterface?[effects];
        return effectBehaviour = room;
    }

    /// <summary>Ends it as soon as the condition is met.</summary>
    public void EndOn(EffectCondition condition) => cond = Battle.SceService.EffectService.RegisterCondition(condition, ending ??= Exit);

    /// <summary>Lasts as long again as it did at first.</summary>
    public void Renew() => time = 0;

    public void Update(float dt)
    {
        if (effectBehaviour is not { } effects)
            return;
        time += dt;
        interval += dt;
        if (configInterval == 0 || (configInterval > 0 && interval < configInterval - Hair))
            return;
        foreach (var effect in effects)
            effect?.OnUpdate(GameState.DeltaTime);
        interval = 0;
    }

    public bool IsEnableExit() =>
        !isRunning || !Battle.ExistCaster(casterEntity) || (duration > 0 ? time > duration : Battle.IsDirty(parent)) || !Battle.ExistCaster(target);

    /// <summary>The answer of the removal condition: the buff ends at its next turn.</summary>
    public void Exit(object? data, float modifyAddProbability, int targetEntity, EffectModifyConditionParamCfg? modify) => isRunning = false;

    public void OnExit()
    {
        Clear();
        Battle.RemoveBuff(target, id, this);
    }

    /// <summary>Ends its effects; a second call does nothing.</summary>
    public void Clear()
    {
        if (effectBehaviour is not { } effects)
            return;
        effectBehaviour = null;
        foreach (var effect in effects)
        {
            Guarded.Exit(effect);
            effect?.Release();
        }
        Array.Clear(effects);
        if (effectEntity >= 0 && IsLastToShow())
            Battle.Delete(effectEntity);
        effectEntity = -1;
        if (cond is { } ending)
            Battle.SceService.EffectService.RemoveCondition(ending);
        cond = null;
    }

    private bool IsLastToShow() =>
        !Battle.ExistCaster(target) || !(Battle.AttributesOf(target)?.GetValue(AttrType.HP) > 0)
        || Battle.StacksOf(target, id) is not { Count: > 1 };
}
