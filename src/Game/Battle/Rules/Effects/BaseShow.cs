using CManager;
using Vexa.Game.Battle.Services;

namespace Vexa.Game.Battle.Rules;

/// <summary>
/// The base of all effects. One acts on behalf of its caster, starts from its owner, ends with its parent, and reads its
/// numbers from the row of its own table.
/// </summary>
public abstract partial class BaseShow : Base, EffectBehaviourInterface
{
    /// <summary>Its row in the table of its kind.</summary>
    public int Id { get; private set; }

    /// <summary>In whose name it acts.</summary>
    public int Caster { get; private set; }

    /// <summary>Where it starts from.</summary>
    protected int ownerEntity { get; private set; }

    /// <summary>With whom it ends.</summary>
    protected int parent { get; private set; }

    /// <summary>Factor on its damage, handed on to whatever it sets going.</summary>
    protected float damagePercentage { get; private set; }

    protected bool isBegin { get; private set; }

    protected bool isRunning { get; private set; }

    protected EffectParamsInterface[]? userParams { get; private set; }

    protected EffetParam[]? configParmas { get; private set; }

    protected static Tables Rows => TableManager.Instance.Config;

    protected static GameBattleManager Battle => GameBattleManager.Instance;

    protected static ServiceCenter Services => Battle.SceService;

    protected static HeroService Hero => Services.HeroService;

    protected bool IsHeros => Caster == Hero.heroEntity;

    public void OnInit(int id, int casterEntity, int ownerEntity, int parent, float damageRatio, EffectParamsInterface[]? userParams)
    {
        (Id, Caster, this.ownerEntity, this.parent, damagePercentage) = (id, casterEntity, ownerEntity, parent, damageRatio);
        (this.userParams, isBegin, isRunning) = (userParams, false, true);
        OnInit();
    }

    public void OnInit(int id, int casterEntity, int ownerEntity, int parent, float damageRatio, EffectParamsInterface[]? userParams,
        EffetParam[] configParmas)
    {
        this.configParmas = configParmas;
        OnInit(id, casterEntity, ownerEntity, parent, damageRatio, userParams);
    }

    /// <summary>Reads its row; all that it was told is known by now.</summary>
    public virtual void OnInit() { }

    public virtual void OnUpdate(float dt)
    {
        if (isBegin)
            return;
        isBegin = true;
        OnStart();
    }

    public virtual bool IsEnableUpdate() => Battle.ExistCaster(Caster);

    public virtual bool IsEnableExit() => !isRunning || !Battle.ExistCaster(Caster) || Battle.IsDirty(parent);

    public virtual void OnExit() { }

    public virtual void Clear() => (userParams, configParmas) = (null, null);

    public void Release() => MemoryPool.Release(this);

    /// <summary>What it does at its first turn.</summary>
    protected virtual void OnStart() { }

    /// <summary>It ends with this turn.</summary>
    protected void Exit() => isRunning = false;

    protected bool TryGetValue(out float value, float defaultValue) =>
        TryGet(EffectParamType.VALUE, GetUserParmas(out EffectParmas.ValueInfo info), info.value, out value, defaultValue);

    protected bool TryGetValue2(out float value, float defaultValue) =>
        TryGet(EffectParamType.VALUE2, GetUserParmas(out EffectParmas.ValueInfo info), info.value, out value, defaultValue);

    protected bool TryGetExtDuration(out float value, float defaultValue) =>
        TryGet(EffectParamType.EXT_DURATION, GetUserParmas(out EffectParmas.ExtDurationInfo info), info.duration, out value, defaultValue);

    /// <summary>What the creator told it of that type; a zeroed record and false when it did not.</summary>
    protected bool GetUserParmas<T>(out T t) where T : struct, EffectParamsInterface => EffectParmas.GetUserParmas(userParams, out t);

    /// <summary>New records followed by those that this effect was given.</summary>
    protected EffectParamsInterface[] ConnectParmas(params EffectParamsInterface[] effectParams) =>
        userParams is null ? effectParams : [.. effectParams, .. userParams];

    /// <summary>Configured numbers rule out those of the creator.</summary>
    private bool TryGet(EffectParamType kind, bool isTold, float told, out float value, float defaultValue)
    {
        if (configParmas is null)
        {
            value = isTold ? told : defaultValue;
            return isTold;
        }
        foreach (var entry in configParmas)
        {
            if (entry.Type != kind)
                continue;
            value = entry.Value;
            return true;
        }
        value = defaultValue;
        return false;
    }
}
