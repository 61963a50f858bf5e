namespace Vexa.Game.Battle.Rules;

/// <summary>What a fulfilled condition sets off: gets the happening, a bonus on the chance, the unit that it is about, and its change.</summary>
public delegate void ConditionAction(object? data, float modifyAddProbability, int targetEntity, EffectModifyConditionParamCfg? modify);

/// <summary>Watches one kind of happening.</summary>
public interface EffectConditionInterface : MemoryProgressInterface
{
    void OnInit(int id, EffectConditionType type, ConditionAction? action);

    /// <summary>Whether what was tracked fulfils it.</summary>
    bool IsTrigger();

    void OnTrack(object? data, int targetEntity);

    void OnTriiger();

    int GetId();

    void ModifyParam(EffectModifyConditionParamCfg? modifyCfg);

    EffectConditionType GetCondType();
}
