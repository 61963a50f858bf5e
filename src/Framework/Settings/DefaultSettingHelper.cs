/*
 * Passes the reads and writes of text on to one DefaultSetting object that is made with the
 * component, so the values last no longer than it does. Numbers, flags and records arrive here
 * already turned into text by SettingHelperBase. Load and Save answer false because they move no
 * data, and SettingComponent.ReLoad then logs its notice.
 */
using Vexa.Framework;

namespace VexaAOT;

/// <summary>Keeps the settings in memory; what outlives a run is the archive's business.</summary>
public sealed class DefaultSettingHelper : SettingHelperBase
{
    public DefaultSetting Setting { get; } = new();

    public override int Count => Setting.Count;

    public override bool Load() => false;

    public override bool Save() => false;

    public override string[] GetAllSettingNames() => Setting.GetAllSettingNames();

    public override bool HasSetting(string settingName) => Setting.HasSetting(settingName);

    public override bool RemoveSetting(string settingName) => Setting.RemoveSetting(settingName);

    public override void RemoveAllSettings() => Setting.RemoveAllSettings();

    public override string? GetString(string settingName) => Setting.GetString(settingName);

    public override string? GetString(string settingName, string? defaultValue) => Setting.GetString(settingName, defaultValue);

    public override void SetString(string settingName, string? value) => Setting.SetString(settingName, value);
}
