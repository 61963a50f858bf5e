namespace GameConfig.Common;

/// <summary>A text of the short tips; the key is the Chinese text.</summary>
public sealed class LocalzationMessageTipCfg : TranslatedText;
