namespace GameConfig.External;

/// <summary>Price of a pet's level; the key is the level before.</summary>
public sealed class PetLevelCfg : CollectionLevel;
