/*
 * Builds the typed getters and setters on top of the text methods that derived classes supply. A
 * write formats the value and ends in SetString; a read starts with GetString and parses what
 * comes back. A null text means the setting is missing, whereas a text that cannot be parsed
 * raises an exception that is left to the caller.
 */
using System.Globalization;
using Vexa.Engine;

namespace Vexa.Framework;

/// <summary>Turns numbers and records into texts, the same in every culture; derived classes keep the texts.</summary>
public abstract class SettingHelperBase : Component, ISettingHelper
{
    public abstract int Count { get; }
    public abstract bool Load();
    public abstract bool Save();
    public abstract string[] GetAllSettingNames();
    public abstract bool HasSetting(string settingName);
    public abstract bool RemoveSetting(string settingName);
    public abstract void RemoveAllSettings();
    public abstract string? GetString(string settingName);
    public abstract string? GetString(string settingName, string? defaultValue);
    public abstract void SetString(string settingName, string? value);

    public void GetAllSettingNames(List<string> results)
    {
        if (results is null)
            throw new FrameworkException("Results is invalid.");
        // Old entries are dropped first, so the list ends up with just the current names.
        results.Clear();
        results.AddRange(GetAllSettingNames());
    }

    public bool GetBool(string settingName) => GetInt(settingName) != 0;
    /// <summary>
    /// The default goes through the same number form as a stored flag: true becomes 1, and the
    /// result is compared with 0. A stored "2" also reads as true.
    /// </summary>
    public bool GetBool(string settingName, bool defaultValue) => GetInt(settingName, defaultValue ? 1 : 0) != 0;
    public void SetBool(string settingName, bool value) => SetInt(settingName, value ? 1 : 0);

    /// <summary>
    /// Null gives 0, but an empty text goes to the parser and throws. ToInt cuts towards zero, so
    /// "2.9" gives 2 and "-2.9" gives -2; "3000000000" is beyond int and throws an
    /// OverflowException.
    /// </summary>
    public int GetInt(string settingName) => GetString(settingName) is { } text ? ToInt(text) : 0;
    public int GetInt(string settingName, int defaultValue) => GetString(settingName, null) is { } text ? ToInt(text) : defaultValue;
    public void SetInt(string settingName, int value) => SetString(settingName, value.ToString(CultureInfo.InvariantCulture));

    public float GetFloat(string settingName) => GetString(settingName) is { } text ? ToFloat(text) : 0;
    public float GetFloat(string settingName, float defaultValue) => GetString(settingName, null) is { } text ? ToFloat(text) : defaultValue;
    /// <summary>
    /// The invariant culture keeps the point as decimal sign, so 0.5 is stored as "0.5" on a
    /// machine that would write "0,5".
    /// </summary>
    public void SetFloat(string settingName, float value) => SetString(settingName, value.ToString(CultureInfo.InvariantCulture));

    public T? GetObject<T>(string settingName) => Utility.Json.ToObject<T>(GetString(settingName));

    public object? GetObject(Type objectType, string settingName) => Utility.Json.ToObject(objectType, GetString(settingName) ?? "");

    public T? GetObject<T>(string settingName, T? defaultObj)
    {
        var text = GetString(settingName, null);
        // The default serves for a null or empty text and for one that reads as null. An exception
        // from reading is not caught here, and SettingManager relies on that to keep the bad text.
        return string.IsNullOrEmpty(text) || Utility.Json.Read<T>(text) is not { } record ? defaultObj : record;
    }

    /// <summary>
    /// Only null selects the default here; an empty text still goes to the JSON reader, unlike in
    /// the generic overload.
    /// </summary>
    public object? GetObject(Type objectType, string settingName, object? defaultObj) =>
        GetString(settingName, null) is { } text ? Utility.Json.ToObject(objectType, text) : defaultObj;

    public void SetObject<T>(string settingName, T obj) => SetString(settingName, Utility.Json.ToJson(obj));
    public void SetObject(string settingName, object? obj) => SetString(settingName, Utility.Json.ToJson(obj));

    /// <summary>A number with decimals loses them.</summary>
    private static int ToInt(string text) => checked((int)double.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture));

    /// <summary>
    /// The default number style allows group commas, which ToInt does not: "1,000" is 1000 here and
    /// a FormatException there.
    /// </summary>
    private static float ToFloat(string text) => float.Parse(text, CultureInfo.InvariantCulture);
}
