/*
 * Reads and writes text directly in the host's preferences and holds no copy of its own. Load
 * therefore has nothing to fetch and just answers true, while Save asks the preferences to save.
 */
using Vexa.Engine;
using Vexa.Framework;

namespace VexaAOT;

/// <summary>Keeps the settings in this machine's preferences. They outlive a run, but cannot be listed, so no archive can hold them.</summary>
public sealed class PrefsSettingHelper : SettingHelperBase
{
    /// <summary>
    /// Stands for "unknown", in keeping with GetAllSettingNames, which warns and returns an empty
    /// array.
    /// </summary>
    public override int Count => -1;

    private static Preferences Values => GameRun.Host.Preferences;

    public override bool Load() => true;

    public override bool Save()
    {
        Values.Save();
        return true;
    }

    public override string[] GetAllSettingNames()
    {
        Log.Warning("GetAllSettingNames is not supported.");
        return [];
    }

    public override bool HasSetting(string settingName) => Values.Has(settingName);

    public override bool RemoveSetting(string settingName)
    {
        // Asked before the deletion, since afterwards the answer would be lost.
        var isThere = Values.Has(settingName);
        Values.Delete(settingName);
        return isThere;
    }

    public override void RemoveAllSettings() => Values.DeleteAll();

    public override string? GetString(string settingName) => GetString(settingName, null);

    public override string? GetString(string settingName, string? defaultValue) => Values.Has(settingName) ? Values.GetText(settingName) : defaultValue;

    /// <summary>
    /// Null is passed on as an empty text; it does not delete the name.
    /// </summary>
    public override void SetString(string settingName, string? value) => Values.Set(settingName, value ?? "");
}
