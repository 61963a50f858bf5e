namespace GameConfig.Internal;

/// <summary>Changes something that holds for the whole run; its limits hold always.</summary>
public sealed class EffectModifyAttributeGlobalCfg : AttributeChange<AttributeGlobal>;
