namespace GameConfig.Internal;

/// <summary>Changes an attribute of a unit for as long as the effect lasts.</summary>
public sealed class EffectModifyAttributeCfg : AttributeChange<Enum.Attribute>;
