/*
 * Tests how the table manager picks the player's group and loads that group's tables, running
 * against a headless host. The constructor makes a fresh temporary folder and host and begins a
 * game run, and Dispose takes them down again, so one test's preferences and bundles don't reach
 * the next. Tests that need tables call Pack first, which bakes and bundles them into the host's
 * packaged folder before the manager is activated.
 */
using Vexa.Engine.Hosts;
using Vexa.Forge;
using Vexa.Framework;

namespace GameConfig.Tests;

public sealed class TableManagerTests : IDisposable
{
    private const string Group = "__USER_GROUP__";
    private readonly string folder = Directory.CreateTempSubdirectory("manager-").FullName;
    private readonly HeadlessHost host;

    /// <summary>
    /// The host comes first because the run begins on it; Dispose goes the other way and deletes
    /// the folder last, when run and host are done with it.
    /// </summary>
    public TableManagerTests()
    {
        host = new HeadlessHost(new HostSettings { WritableFolder = Path.Combine(folder, "data"), PackagedFolder = Path.Combine(folder, "packaged"), Version = "1.0.0" });
        GameRun.Begin(host);
    }

    public void Dispose()
    {
        GameRun.End();
        host.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void Loads_the_tables_of_the_players_group_and_remembers_it()
    {
        Pack();
        TableManager.Instance.Active();

        Assert.Equal(["GroupA", "GroupA"], [host.Preferences.GetText(Group), SettingComponent.Instance.GetString(Group)!]);
        Assert.Empty(TableManager.Instance.Config.InSkill.DataList);
    }

    /// <summary>
    /// Either place alone is enough for an answer, and the stored spelling doesn't matter: "groupa"
    /// and "GroupZ" both give GroupA. The second assertion shows that asking writes nothing back.
    /// </summary>
    [Theory]
    [InlineData("", "GroupA")]
    [InlineData("groupa", "")]
    [InlineData("GroupZ", "")]
    public void Keeps_a_stored_group_as_it_is(string onMachine, string inSave)
    {
        host.Preferences.Set(Group, onMachine);
        SettingComponent.Instance.SetString(Group, inSave);

        Assert.Equal("GroupA", TableManager.Instance.GetGroup());
        Assert.Equal([onMachine, inSave], [host.Preferences.GetText(Group), SettingComponent.Instance.GetString(Group)!]);
    }

    [Fact]
    public void Has_no_tables_when_one_is_missing()
    {
        Pack(without: "tbtitlecfg");
        Assert.Contains("tbtitlecfg", Assert.Throws<FileNotFoundException>(TableManager.Instance.Active).Message);
        Assert.Null(TableManager.Instance.Config);
    }

    /// <summary>
    /// Bakes into a folder of its own, so that a table can be deleted between baking and bundling;
    /// the bundle then lacks just that one.
    /// </summary>
    private void Pack(string? without = null)
    {
        var baked = Path.Combine(folder, "baked");
        TableForge.Bake(folder, baked);
        if (without != null)
            File.Delete(Path.Combine(baked, TableForge.Folder, $"{without}.txt"));
        BundleForge.Write(baked, host.PackagedFolder);
        _ = ResourceComponent.Instance;
    }
}
