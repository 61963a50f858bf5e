using System.Reflection;
using Newtonsoft.Json;
using Vexa.Engine;
using Vexa.Engine.Hosts;

namespace Vexa.Framework;

/// <summary>The one set of start-up texts, in the player's language or else in English.</summary>
public sealed class LoadText : TextMode
{
    private const string LanguageSetting = "StartLanguage";

    private static readonly Dictionary<string, FieldInfo> byEnglish =
        typeof(TextMode).GetFields().ToDictionary(static field => (string)field.GetValue(new TextMode())!);

    private static (string Language, LoadText Texts) spoken = ("en", new LoadText());

    public static LoadText Instance
    {
        get
        {
            var language = Language;
            if (language != spoken.Language)
                spoken = (language, Read(language));
            return spoken.Texts;
        }
    }

    /// <summary>The player's choice, such as "de" or "zh-Hant"; without one, the machine's language.</summary>
    public static string Language
    {
        get => Host.CurrentOrNone is { } host ? host.Preferences.GetText(LanguageSetting, LanguageOf(host.Language)) : "en";
        set => GameRun.Host.Preferences.Set(LanguageSetting, value);
    }

    /// <summary>What a template says in English, in the player's language.</summary>
    public string this[string english] => byEnglish.TryGetValue(english, out var field) ? (string)field.GetValue(this)! : english;

    /// <summary>The language of a machine's name for it, such as "pt-BR" or "zh-TW". Only Chinese has two scripts.</summary>
    public static string LanguageOf(string machineName)
    {
        var parts = machineName.Split('-');
        var own = parts[0].ToLowerInvariant();
        if (own != "zh")
            return own;
        return parts.Any(static part => part is "Hant" or "TW" or "HK" or "MO") ? "zh-Hant" : "zh-Hans";
    }

    /// <summary>Takes other words from a file that names those it changes.</summary>
    public void InitConfigData(TextAsset? asset)
    {
        if (asset is not null)
            JsonConvert.PopulateObject(asset.Text, this);
    }

    /// <summary>The languages are part of the program: they have to be there when the game's files are not.</summary>
    private static LoadText Read(string language)
    {
        var texts = new LoadText();
        using var file = typeof(LoadText).Assembly.GetManifestResourceStream($"Start.{language}");
        if (file is null)
            return texts;
        var bytes = new byte[file.Length];
        file.ReadExactly(bytes);
        texts.InitConfigData(new TextAsset(language, bytes));
        return texts;
    }
}
