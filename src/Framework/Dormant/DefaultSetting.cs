/*
 * Holds text settings in memory in one sorted map, which every member reads or changes directly;
 * names are compared by character code, so case matters.
 */
namespace Vexa.Framework;

/// <summary>Texts by name, in the order of their names' signs.</summary>
public sealed class DefaultSetting
{
    private readonly SortedDictionary<string, string?> _settings = new(StringComparer.Ordinal);

    public int Count => _settings.Count;

    /// <summary>
    /// A copy, so a caller may remove settings while looping over it.
    /// </summary>
    public string[] GetAllSettingNames() => [.. _settings.Keys];

    public bool HasSetting(string settingName) => _settings.ContainsKey(settingName);

    public bool RemoveSetting(string settingName) => _settings.Remove(settingName);

    public void RemoveAllSettings() => _settings.Clear();

    public string? GetString(string settingName)
    {
        if (_settings.TryGetValue(settingName, out var value))
            return value;
        Log.Warning("Setting '{0}' is not exist.", settingName);
        return null;
    }

    /// <summary>
    /// A stored null comes back as null; the default stands in only for a missing name.
    /// </summary>
    public string? GetString(string settingName, string? defaultValue) => _settings.GetValueOrDefault(settingName, defaultValue);

    public void SetString(string settingName, string? value) => _settings[settingName] = value;
}
