namespace GameConfig.Common;

/// <summary>A text of the windows; the key is the Chinese text.</summary>
public sealed class LocalzationUICfg : TranslatedText;
