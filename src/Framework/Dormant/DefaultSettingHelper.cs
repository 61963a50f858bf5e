using System.Text;
using Vexa.Framework;

namespace VexaAOT;

/// <summary>Keeps the settings in memory; what outlives a run is the archive's business.</summary>
public sealed class DefaultSettingHelper : SettingHelperBase
{
    private const string SettingFileName = "bn.info";

    private static readonly byte[] Header = [.. "TEG"u8];

    public DefaultSetting Setting { get; } = new();

    /// <summary>Where a file of the settings would lie.</summary>
    public string FilePath => $"{FileSystem.PersistentDataPath}/{SettingFileName}";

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

    /// <summary>Writes all settings as a file, and closes it.</summary>
    public bool Serialize(Stream stream)
    {
        using var writer = new BinaryWriter(stream, Encoding.UTF8);
        writer.Write(Header);
        writer.Write7BitEncodedInt(Setting.Count);
        foreach (var name in Setting.GetAllSettingNames())
        {
            writer.Write(name);
            writer.Write(Setting.GetString(name) ?? "");
        }
        return true;
    }

    /// <summary>Takes the settings of a file in place of all others, and closes it. A broken one changes nothing.</summary>
    public DefaultSetting Deserialize(Stream stream)
    {
        using var reader = new BinaryReader(stream, Encoding.UTF8);
        var header = reader.ReadBytes(Header.Length);
        if (!header.AsSpan().SequenceEqual(Header))
            throw new FrameworkException($"Header is invalid, need '{Encoding.Latin1.GetString(Header)}', current '{Encoding.Latin1.GetString(header)}'.");
        var values = new Dictionary<string, string>();
        for (var count = reader.Read7BitEncodedInt(); count > 0; count--)
            values.Add(reader.ReadString(), reader.ReadString());
        Setting.RemoveAllSettings();
        foreach (var (name, value) in values)
            Setting.SetString(name, value);
        return Setting;
    }
}
