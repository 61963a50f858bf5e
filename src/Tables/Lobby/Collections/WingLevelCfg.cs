namespace GameConfig.External;

/// <summary>Price of a level of wings; the key is the level before.</summary>
public sealed class WingLevelCfg : CollectionLevel;
