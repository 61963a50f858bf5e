namespace GameConfig.Internal;

/// <summary>Changes an attribute of a unit by the value times the wave.</summary>
public sealed class EffectModifyAttributeWaveCfg : AttributeChange<Enum.Attribute>;
