namespace Vexa.Game.Battle.Rules;

/// <summary>A condition that every happening of its kind fulfils; others narrow that down.</summary>
[Condition(EffectConditionType.CURE, EffectConditionType.MOVE)]
public class EffectConditionBase : EffectConditionInterface
{
    private ConditionAction? action;
    private EffectConditionType type;
    private EffectModifyConditionParamCfg? modifyCfg;

    /// <summary>Its row in the table of its kind.</summary>
    protected int id { get; private set; }

    /// <summary>What the action is told.</summary>
    protected object? param { get; set; }

    protected int targetEntity { get; set; }

    protected static Tables Rows => TableManager.Instance.Config;

    protected static GameBattleManager Battle => GameBattleManager.Instance;

    public void OnInit(int id, EffectConditionType type, ConditionAction? action)
    {
        (this.id, this.type, this.action) = (id, type, action);
        (param, targetEntity, modifyCfg) = (null, 0, null);
        OnInit(id);
    }

    public int GetId() => id;

    public EffectConditionType GetCondType() => type;

    public void ModifyParam(EffectModifyConditionParamCfg? modifyCfg) => this.modifyCfg = modifyCfg;

    public virtual bool IsTrigger() => true;

    public virtual void OnTrack(object? data, int targetEntity) => (param, this.targetEntity) = (data, targetEntity);

    public virtual void OnTriiger() => action?.Invoke(param, modifyCfg?.ModifyProbability ?? 0, targetEntity, modifyCfg);

    public void Release() => MemoryPool.Release(this);

    public virtual void Clear() => (action, param, modifyCfg) = (null, null, null);

    /// <summary>Reads its row and starts counting anew.</summary>
    protected virtual void OnInit(int id) { }
}
