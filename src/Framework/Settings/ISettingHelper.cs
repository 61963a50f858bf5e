/*
 * Sets the contract between the code that asks for settings and the code that keeps them.
 * SettingHelperBase implements it for stores, and SettingManager implements it too, checking
 * arguments before it hands a call to the store it holds. The getters come in pairs: without a
 * default, the store decides what a missing name gives.
 */
namespace Vexa.Framework;

/// <summary>Keeps named values for the settings store.</summary>
public interface ISettingHelper
{
    /// <summary>
    /// May be -1 where the store cannot count, as in PrefsSettingHelper, so don't size an array
    /// with it unchecked.
    /// </summary>
    int Count { get; }
    bool Load();
    bool Save();
    string[] GetAllSettingNames();
    void GetAllSettingNames(List<string> results);
    bool HasSetting(string settingName);
    bool RemoveSetting(string settingName);
    void RemoveAllSettings();
    bool GetBool(string settingName);
    bool GetBool(string settingName, bool defaultValue);
    void SetBool(string settingName, bool value);
    int GetInt(string settingName);
    int GetInt(string settingName, int defaultValue);
    void SetInt(string settingName, int value);
    float GetFloat(string settingName);
    float GetFloat(string settingName, float defaultValue);
    void SetFloat(string settingName, float value);
    string? GetString(string settingName);
    string? GetString(string settingName, string? defaultValue);
    void SetString(string settingName, string? value);
    T? GetObject<T>(string settingName);
    object? GetObject(Type objectType, string settingName);
    T? GetObject<T>(string settingName, T? defaultObj);
    object? GetObject(Type objectType, string settingName, object? defaultObj);
    void SetObject<T>(string settingName, T obj);
    void SetObject(string settingName, object? obj);
}
