namespace Vexa.Game.UI;

/// <summary>Languages of the machines that the game runs on; their names are stored among the preferences.</summary>
public enum DeviceLanguage
{
    Unknown,
    English,
    ChineseSimplified,
    ChineseTraditional,
    French,
    Spanish,
    Arabic,
    German,
    Indonesian,
    Russian,
    Portuguese,
    Chinese,
}
