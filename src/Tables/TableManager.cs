using Vexa.Engine;
using Vexa.Framework;

namespace GameConfig;

/// <summary>Owns the configuration: loaded once at the start, read everywhere.</summary>
public sealed class TableManager : VexaSingleton<TableManager>
{
    private const string GroupSetting = "__USER_GROUP__";

    private static readonly string[] active_gruop = ["GroupA"];
    private static readonly string[] test_group = ["GroupA"];

    private string jsonPath = "Text/ConfigJson/Main/";

    /// <summary>All tables; none before the load, nor after one that failed.</summary>
    public Tables Config { get; private set; } = null!;

    /// <summary>Remembers one of the groups that players are spread over.</summary>
    public static void SetGroup(int index)
    {
        if (index < 0 || index >= test_group.Length)
            return;
        GameRun.Host.Preferences.Set(GroupSetting, test_group[index]);
        GameRun.Host.Preferences.Save();
        SettingComponent.Instance.SetString(GroupSetting, test_group[index]);
        SettingComponent.Instance.Save();
    }

    /// <summary>The player's group: from this machine, else from his save, else drawn now. One that is no longer offered counts as the first.</summary>
    public string GetGroup()
    {
        var stored = GameRun.Host.Preferences.GetText(GroupSetting);
        if (stored.Length == 0)
            stored = SettingComponent.Instance.GetString(GroupSetting, "")!;
        if (stored.Length > 0)
            return active_gruop.Contains(stored) ? stored : test_group[0];
        var drawn = Chance.Shared.Below(test_group.Length);
        SetGroup(drawn);
        return test_group[drawn];
    }

    /// <summary>Reads all tables. A mistake in any of them ends the load and leaves none.</summary>
    public override void Active()
    {
        jsonPath = $"Text/ConfigJson/{GetGroup()}/";
        Load(Loader);
    }

    /// <summary>Reads all tables from elsewhere. The loader gets a file's name without ending and returns its text.</summary>
    public void Load(Func<string, string> readText) => Config = new Tables(readText);

    private string Loader(string file)
    {
        var path = $"{jsonPath}{file}.txt";
        return ResMgr.Instance.GetStringFromAsset(path) ?? throw new FileNotFoundException($"There is no table file {path}.", path);
    }
}
