namespace GameConfig.Common;

/// <summary>A text of the game at large; the key is the Chinese text.</summary>
public sealed class LocalzationCommonCfg : TranslatedText;
