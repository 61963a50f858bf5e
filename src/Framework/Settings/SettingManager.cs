/*
 * Stands between the callers and the store: the For methods check helper, type and name, then
 * return the helper that the call goes to. The helper is first looked up in the scene and can be
 * replaced through SetSettingHelper, which SettingComponent does when it loads. Errors from the
 * helper reach the caller, except in the generic GetObject with a default, which saves the raw
 * text to a file and returns the default.
 */
using Common;
using Vexa.Engine;
using VexaAOT;

namespace Vexa.Framework;

/// <summary>Checks what is asked of the settings store and passes it on to the helper that keeps the values.</summary>
public sealed class SettingManager : BehaviourSingleton<SettingManager>, ISettingHelper
{
    /// <summary>The scene may bring one that keeps the values by itself; <see cref="SetSettingHelper"/> replaces it.</summary>
    private ISettingHelper? m_SettingHelper = GameRun.Scene.Find<PrefsSettingHelper>();

    public int Count => Values.Count;

    /// <summary>
    /// Turns a missing helper into a FrameworkException with a clear message instead of a null
    /// reference further on.
    /// </summary>
    private ISettingHelper Values => m_SettingHelper ?? throw new FrameworkException("Setting helper is invalid.");

    /// <summary>
    /// Values are not carried over from the previous helper; later calls simply go to the new one.
    /// </summary>
    public void SetSettingHelper(ISettingHelper settingHelper) =>
        m_SettingHelper = settingHelper ?? throw new FrameworkException("Setting helper is invalid.");

    public bool Load() => Values.Load();
    public bool Save() => Values.Save();
    public string[] GetAllSettingNames() => Values.GetAllSettingNames();
    public void GetAllSettingNames(List<string> results) => Values.GetAllSettingNames(results);
    public bool HasSetting(string settingName) => For(settingName).HasSetting(settingName);
    public bool RemoveSetting(string settingName) => For(settingName).RemoveSetting(settingName);
    public void RemoveAllSettings() => Values.RemoveAllSettings();
    public bool GetBool(string settingName) => For(settingName).GetBool(settingName);
    public bool GetBool(string settingName, bool defaultValue) => For(settingName).GetBool(settingName, defaultValue);
    public void SetBool(string settingName, bool value) => For(settingName).SetBool(settingName, value);
    /// <summary>
    /// A stored text that is no number throws through to the caller, even in the overload with a
    /// default, which covers only a missing name.
    /// </summary>
    public int GetInt(string settingName) => For(settingName).GetInt(settingName);
    public int GetInt(string settingName, int defaultValue) => For(settingName).GetInt(settingName, defaultValue);
    public void SetInt(string settingName, int value) => For(settingName).SetInt(settingName, value);
    public float GetFloat(string settingName) => For(settingName).GetFloat(settingName);
    public float GetFloat(string settingName, float defaultValue) => For(settingName).GetFloat(settingName, defaultValue);
    public void SetFloat(string settingName, float value) => For(settingName).SetFloat(settingName, value);
    public string? GetString(string settingName) => For(settingName).GetString(settingName);
    public string? GetString(string settingName, string? defaultValue) => For(settingName).GetString(settingName, defaultValue);
    public void SetString(string settingName, string? value) => For(settingName).SetString(settingName, value);
    public T? GetObject<T>(string settingName) => For(settingName).GetObject<T>(settingName);
    public object? GetObject(Type objectType, string settingName) => For(objectType, settingName).GetObject(objectType, settingName);
    /// <summary>
    /// Has no catch, so a record that cannot be read throws here, while the generic overload
    /// returns its default.
    /// </summary>
    public object? GetObject(Type objectType, string settingName, object? defaultObj) =>
        For(objectType, settingName).GetObject(objectType, settingName, defaultObj);
    public void SetObject<T>(string settingName, T obj) => For(settingName).SetObject(settingName, obj);
    public void SetObject(string settingName, object? obj) => For(settingName).SetObject(settingName, obj);

    /// <summary>A record, or the given one when there is none. What cannot be read is kept in a file before anybody writes over it.</summary>
    public T? GetObject<T>(string settingName, T? defaultObj)
    {
        // Stays outside the try, so a missing helper or an empty name throws and is not mistaken
        // for an unreadable record.
        var values = For(settingName);
        try
        {
            return values.GetObject(settingName, defaultObj);
        }
        catch (Exception error)
        {
            Log.Fatal("--[[SettingManager]]-- GetObject Failed settingName : {0} Message : {1}", settingName, error.Message);
            // Fetches the raw text once more, because the failed read returned nothing. It must
            // happen before the return: the caller goes on with the default and may soon store it
            // under the same name.
            KeepUnreadable(settingName, values.GetString(settingName, "")!);
            return defaultObj;
        }
    }

    /// <summary>
    /// Uses the field and not Values, so ending without a helper does nothing instead of throwing.
    /// </summary>
    public override void Destroy() => m_SettingHelper?.Save();

    private static void KeepUnreadable(string settingName, string text)
    {
        // Replaces signs that could break a file name, so "Hero/1" becomes "Hero-1". Different
        // settings can end up with the same name; the piece of the text's hash in the path tells
        // their files apart when the texts differ.
        var name = string.Concat(settingName.Select(static sign => char.IsLetterOrDigit(sign) || sign == '_' ? sign : '-'));
        var path = $"{FileSystem.PersistentDataPath}/Unreadable/{name}.{CommonFun.StringToMD5(text)[..8]}.json";
        try
        {
            // The same setting with the same text leads to the same path, so repeated failed reads
            // write one file.
            if (!File.Exists(path))
                SafeFile.WriteText(path, text);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // A full disk or a refused access is only logged, so GetObject can still return its
            // default.
            Log.Error("The unreadable setting {0} could not be kept: {1}", settingName, error.Message);
        }
    }

    private ISettingHelper For(string settingName)
    {
        // Read before the name is checked, so a missing helper is reported first when both are
        // wrong.
        var values = Values;
        return string.IsNullOrEmpty(settingName) ? throw new FrameworkException("Setting name is invalid.") : values;
    }

    private ISettingHelper For(Type objectType, string settingName)
    {
        // Keeps the order of complaints: helper, then type, then name.
        _ = Values;
        return objectType is null ? throw new FrameworkException("Object type is invalid.") : For(settingName);
    }
}
