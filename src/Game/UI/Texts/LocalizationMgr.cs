using System.Globalization;
using Vexa.Engine.Text;

namespace Vexa.Game.UI;

/// <summary>
/// Turns a text's Chinese form, under which it is written everywhere, into the player's language. A text without a translation
/// shows as it is written.
/// </summary>
public sealed partial class LocalizationMgr : VexaSingleton<LocalizationMgr>
{
    public const string LANGUAGE_KEY = "__LANGUAGE_KEY__";

    private static readonly OrderedDictionary<DeviceLanguage, string> Names = new()
    {
        [DeviceLanguage.English] = "en",
        [DeviceLanguage.ChineseSimplified] = "zh-Hans",
        [DeviceLanguage.ChineseTraditional] = "zh-Hant",
        [DeviceLanguage.French] = "fr",
        [DeviceLanguage.Spanish] = "es",
        [DeviceLanguage.Arabic] = "ar",
        [DeviceLanguage.German] = "de",
        [DeviceLanguage.Indonesian] = "id",
        [DeviceLanguage.Russian] = "ru",
        [DeviceLanguage.Portuguese] = "pt",
        [DeviceLanguage.Chinese] = "zh-Hans",
    };

    private ILocalzationText commonText = null!;
    private ILocalzationText uiText = null!;
    private ILocalzationText messageTipText = null!;
    private DeviceLanguage systemLanguage = DeviceLanguage.English;

    /// <summary>What players can choose, in the order of the menu.</summary>
    public IReadOnlyList<DeviceLanguage> LanguageArray { get; } = [.. Names.Keys];

    /// <summary>Starts with the language of an earlier choice, else with the machine's.</summary>
    public override void Active()
    {
        var tables = TableManager.Instance.Config;
        commonText = new CommonText(tables.LocalzationCommon);
        uiText = new UIText(tables.LocalzationUI);
        messageTipText = new MessageTipText(tables.LocalzationMessageTip);
        SetLanguage(OfMachine(GameRun.Host.Language));
        MoviePlayer.Translate = text => GetText(text, TextSheet.UI);
    }

    /// <summary>Proposes a language: a stored choice wins over it, and one that the game does not speak becomes English.</summary>
    public void SetLanguage(DeviceLanguage language)
    {
        var isChosen = Enum.TryParse<DeviceLanguage>(GameRun.Host.Preferences.GetText(LANGUAGE_KEY), out var stored);
        if (isChosen)
            language = stored;
        systemLanguage = LanguageArray.Contains(language) ? language : DeviceLanguage.English;
        Fonts.Language = Names[systemLanguage];
        LanguageNumbers.Use(Fonts.Language);
        if (isChosen)
            LoadText.Language = Fonts.Language;
    }

    /// <summary>Stores the player's choice. What is on the screen already keeps its words.</summary>
    public void ChangeLanguage(DeviceLanguage language)
    {
        GameRun.Host.Preferences.Set(LANGUAGE_KEY, language.ToString());
        SetLanguage(language);
    }

    public bool Equals(DeviceLanguage language) => language == systemLanguage;

    public string GetText(string? content, TextSheet textSheet = TextSheet.Common) =>
        string.IsNullOrEmpty(content) ? content ?? "" : GetText(content, out _, textSheet);

    /// <summary>The same, and whether there is a translation.</summary>
    public string GetText(string? content, out bool isFind, TextSheet textSheet = TextSheet.Common) =>
        SheetOf(textSheet).GetText(content, systemLanguage, out isFind);

    public string GetText(string? content, DeviceLanguage language, TextSheet textSheet = TextSheet.Common) =>
        SheetOf(textSheet).GetText(content, language, out _);

    /// <summary>Translates and fills the places {0}, {1} and so on.</summary>
    public string GetTextFormat(string? content, TextSheet textSheet = TextSheet.Common, params object?[] args) =>
        string.Format(CultureInfo.CurrentCulture, GetText(content, textSheet), args);

    /// <summary>The same for one to four numbers.</summary>
    public string GetTextFormatFloatArgs(string? content, float[] args, TextSheet textSheet = TextSheet.Common) =>
        GetTextFormat(content, textSheet, args.Length is >= 1 and <= 4 ? [.. args.Select(static number => (object)number)] : []);

    /// <summary>The language for a name such as "pt-BR" or "zh-Hant-TW".</summary>
    private DeviceLanguage OfMachine(string name) => LanguageArray.FirstOrDefault(language => Names[language] == LoadText.LanguageOf(name));

    private ILocalzationText SheetOf(TextSheet sheet) => sheet switch
    {
        TextSheet.UI => uiText,
        TextSheet.MessageTip => messageTipText,
        _ => commonText,
    };
}
