using System.Net;
using System.Net.Sockets;
using GameConfig;
using Microsoft.Data.Sqlite;
using Newtonsoft.Json.Linq;
using Vexa.Engine;
using Vexa.Framework;
using Vexa.Game.Lobby;
using Vexa.Game.Online;
using Vexa.Game.Player;
using Vexa.Tests;
using Vexo;

namespace Vexa.Journeys;

/// <summary>A player starts the game, signs in, and finds everything as he left it, whatever happens to the back end.</summary>
public sealed class StartJourneys : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("vexa-journey").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    private string PlayerFolder => Path.Combine(folder, "player");

    private ServerProcess StartServer(int port = 0) => new(Path.Combine(folder, "server"), port);

    private Traveller StartGame(string address) => new(PlayerFolder, address, ServerProcess.Key);

    private static int Diamonds() => GameDataManager.Instance.GetPropCount((int)PropDefine.Diamonds);

    private static void SignIn(Traveller player)
    {
        player.Tap("Guest");
        player.EnterTown();
    }

    private void ChangeDatabase(string sql)
    {
        using var database = new SqliteConnection($"Data Source={Path.Combine(folder, "server", "players.db")};Pooling=false");
        database.Open();
        using var command = database.CreateCommand();
        command.CommandText = sql;
        command.ExecuteNonQuery();
    }

    /// <summary>A first run, after which the back end knows of a setting.</summary>
    private void LeavePlums(string address)
    {
        using var player = StartGame(address);
        SignIn(player);
        SettingComponent.Instance.SetString("Favourite", "plums");
        player.Quit();
    }

    /// <summary>The next run, on a machine that remembers nothing, finds that setting.</summary>
    private void AssertStored(ServerProcess server, string favourite)
    {
        File.Delete(Path.Combine(PlayerFolder, "Unsent.json"));
        using var again = StartGame(server.Address);
        SignIn(again);
        Assert.Equal(favourite, SettingComponent.Instance.GetString("Favourite"));
    }

    [Fact]
    public void A_setting_changed_in_one_run_is_there_in_the_next()
    {
        using var server = StartServer();
        using (var player = StartGame(server.Address))
        {
            SignIn(player);
            Assert.False(SettingComponent.Instance.HasSetting("Favourite"));
            SettingComponent.Instance.SetString("Favourite", "凌霄 & \"plums\"");
            // A part of the game that cannot save itself does not cost the others their changes.
            ArchiveMgr.Instance.Collecting += static () => throw new InvalidOperationException("This part cannot save itself.");
            player.Quit();
        }
        using (var player = StartGame(server.Address))
        {
            SignIn(player);
            Assert.Equal("凌霄 & \"plums\"", SettingComponent.Instance.GetString("Favourite"));
        }
    }

    [Fact]
    public void An_archive_that_cannot_be_fetched_is_not_overwritten()
    {
        using var server = StartServer();
        LeavePlums(server.Address);
        using (var player = StartGame(server.Address))
        {
            player.See("Guest");
            GameEventMgr.Instance.AddEventListener(LoginPayDefine.OnLoginSuccess, ForgetToken);
            player.Tap("Guest");
            player.Read(LoadText.Instance.Label_Archive_Missing);
            ArchiveMgr.Instance.SaveArchive();
            Assert.False(ArchiveMgr.Instance.IsWorking());
            GameEventMgr.Instance.RemoveEventListener(LoginPayDefine.OnLoginSuccess, ForgetToken);
            player.Tap("Package");
            player.EnterTown();
            Assert.Equal("plums", SettingComponent.Instance.GetString("Favourite"));
        }

        static void ForgetToken() => GameRun.Host.Secrets.Set("Token", "");
    }

    [Fact]
    public void A_damaged_archive_is_set_aside_and_the_player_begins_anew()
    {
        using var server = StartServer();
        LeavePlums(server.Address);
        ChangeDatabase("UPDATE archive SET settings = substr(settings, 1, 9)");
        using var again = StartGame(server.Address);
        again.Tap("Guest");
        again.Read(LoadText.Instance.Label_Archive_Damaged);
        again.Tap("Update");
        again.EnterTown();
        Assert.False(SettingComponent.Instance.HasSetting("Favourite"));
    }

    [Fact]
    public void A_record_that_cannot_be_read_stops_the_start_and_stays_as_it_is()
    {
        using var server = StartServer();
        using (var player = StartGame(server.Address))
        {
            SignIn(player);
            ArchiveMgr.Instance.Collecting += static () => SettingComponent.Instance.SetString("ModuleData_PlayerModule", "{ cut");
            player.Quit();
        }
        for (var start = 0; start < 2; start++)
        {
            using var player = StartGame(server.Address);
            player.Tap("Guest");
            player.Read(LoadText.Instance.Label_Record_Unreadable);
            player.Quit();
        }
    }

    [Fact]
    public void A_game_with_another_key_than_the_server_says_so()
    {
        using var server = StartServer();
        using var player = new Traveller(PlayerFolder, server.Address, "another key");
        player.Tap("Guest");
        player.Read(LoadText.Instance.Label_Key_Refused);
    }

    [Fact]
    public void After_a_sleep_the_back_end_tells_the_time_again()
    {
        using var server = StartServer();
        using var player = StartGame(server.Address);
        SignIn(player);
        player.Host.Scene.Clocks.Real.Scale = 1e6;
        player.Host.Step();
        player.Host.Scene.Clocks.Real.Scale = 1;
        Assert.False(IsRight());
        Thread.Sleep(2100);
        Assert.True(player.Host.StepUntil(IsRight));
        // What was saved when the clock was ahead does not stop the next save.
        var saves = 0;
        ArchiveMgr.Instance.Collecting += () => saves++;
        ArchiveMgr.Instance.SetDirty(false);
        player.Host.StepSeconds(61);
        Assert.NotEqual(0, saves);

        static bool IsRight() => (ServerTimeMgr.Instance.GetNowTime() - DateTime.UtcNow).Duration() < TimeSpan.FromMinutes(1);
    }

    [Fact]
    public void Who_has_no_room_for_a_new_identity_is_told_and_can_try_again()
    {
        using var server = StartServer();
        using var player = StartGame(server.Address);
        var secrets = Path.Combine(PlayerFolder, "Secrets");
        File.WriteAllText(secrets, "");
        player.Tap("Guest");
        player.Read(LoadText.Instance.Label_Login_NoRoom);
        File.Delete(secrets);
        player.Tap("Guest");
        player.EnterTown();
    }

    [Fact]
    public void A_server_killed_in_the_middle_of_a_save_costs_nothing()
    {
        var port = FreePort();
        using var first = StartServer(port);
        using (var player = StartGame(first.Address))
        {
            SignIn(player);
            SettingComponent.Instance.SetString("Favourite", "plums");
            ArchiveMgr.Instance.SetDirty(true);
            player.Host.StepUntil(() => ArchiveMgr.Instance.State == ArchiveState.Save);
            first.Kill();
            // Should its answer have been quicker, there is more to save.
            ArchiveMgr.Instance.SetDirty(true);
            player.Host.StepSeconds(3);
            Assert.Equal(ArchiveState.Save, ArchiveMgr.Instance.State);
            using var second = StartServer(port);
            Assert.True(player.Host.StepUntil(ArchiveMgr.Instance.IsWorking));
        }
        using var third = StartServer(port);
        using var again = StartGame(third.Address);
        SignIn(again);
        Assert.Equal("plums", SettingComponent.Instance.GetString("Favourite"));
    }

    [Fact]
    public void What_changes_in_every_frame_of_a_fight_is_written_down_once_in_a_while()
    {
        using var server = StartServer();
        using var player = StartGame(server.Address);
        SignIn(player);
        var times = 0;
        ArchiveMgr.Instance.Collecting += () => times++;
        for (var frame = 0; frame < 200; frame++)
        {
            ArchiveMgr.Instance.SetDirty(false);
            player.Host.Step();
        }
        Assert.InRange(times, 0, 5);
    }

    [Fact]
    public void A_player_who_is_earlier_than_the_server_is_told_and_gets_in_once_it_is_there()
    {
        var port = FreePort();
        using var player = StartGame($"http://127.0.0.1:{port}");
        player.Tap("Guest");
        player.Read(LoadText.Instance.Label_Net_Error);
        using var server = StartServer(port);
        player.EnterTown();
        Assert.False(player.Host.Scene.Find("UILoadTip(Clone)").Exists());
    }

    [Fact]
    public void An_answer_from_somebody_else_is_no_answer()
    {
        var port = FreePort();
        using var player = StartGame($"http://127.0.0.1:{port}");
        using (var stranger = new HttpListener())
        {
            stranger.Prefixes.Add($"http://127.0.0.1:{port}/");
            stranger.Start();
            var answering = Task.Run(() =>
            {
                var answer = stranger.GetContext().Response;
                answer.KeepAlive = false;
                answer.Close("<html>Please accept our terms.</html>"u8.ToArray(), willBlock: true);
            });
            Assert.True(player.Host.StepUntil(() => answering.IsCompleted));
            player.Host.StepSeconds(0.2);
        }
        using var server = StartServer(port);
        SignIn(player);
    }

    [Fact]
    public void A_change_that_the_server_never_got_is_there_in_the_next_run()
    {
        var port = FreePort();
        using var first = StartServer(port);
        LeavePlums(first.Address);
        using (var player = StartGame(first.Address))
        {
            SignIn(player);
            Assert.True(player.Host.StepUntil(ArchiveMgr.Instance.IsWorking));
            first.Kill();
            SettingComponent.Instance.RemoveSetting("Favourite");
            SettingComponent.Instance.SetString("Drink", "tea");
            player.Quit();
        }
        using var second = StartServer(port);
        using (var player = StartGame(second.Address))
        {
            SignIn(player);
            Assert.Equal((false, "tea"), (SettingComponent.Instance.HasSetting("Favourite"), SettingComponent.Instance.GetString("Drink")));
            SettingComponent.Instance.SetString("Drink", "milk");
            player.Quit();
        }
        using var again = StartGame(second.Address);
        SignIn(again);
        Assert.Equal("milk", SettingComponent.Instance.GetString("Drink"));
    }

    /// <summary>He takes what is in his first letter, and the power fails.</summary>
    [Fact]
    public void A_game_that_dies_over_a_letter_costs_no_gift_and_doubles_none()
    {
        using var server = StartServer();
        var had = 0;
        for (var run = 0; run < 3; run++)
        {
            using var player = StartGame(server.Address);
            SignIn(player);
            if (run == 0)
            {
                Assert.True(player.Host.StepUntil(static () => MailMgr.Instance.GetMailList().Count > 0));
                had = Diamonds() + 100;
                LandscapeMainMailView.Take(MailMgr.Instance.GetMailList()[0]);
                player.Host.Step(2);
            }
            else
            {
                player.Host.StepSeconds(2);
            }
            Assert.Equal((had, 1, true), (Diamonds(), MailMgr.Instance.GetMailList().Count, MailMgr.Instance.GetMailList()[0].IsCheck));
        }
    }

    [Fact]
    public void What_was_gained_seconds_before_the_power_failed_is_there_in_the_next_run()
    {
        using var server = StartServer();
        var had = 0;
        using (var player = StartGame(server.Address))
        {
            SignIn(player);
            player.Host.StepSeconds(2);
            had = Diamonds() + 100;
            GameDataManager.Instance.AddProp(PropDefine.Diamonds, 100);
            player.Host.StepSeconds(4);
        }
        using var again = StartGame(server.Address);
        SignIn(again);
        Assert.Equal(had, Diamonds());
    }

    /// <summary>The back end has the first save, whatever its answer looked like, and not the second.</summary>
    [Fact]
    public void What_was_gained_while_the_net_went_from_bad_to_worse_is_there_in_the_next_run()
    {
        using var net = new WeatherNet(Path.Combine(folder, "server"), DateTimeOffset.UtcNow);
        using (var player = StartGame(net.Address))
        {
            SignIn(player);
            foreach (var (weather, fruit) in new[] { (Weather.Strange, "plums"), (Weather.Away, "pears") })
            {
                Assert.True(player.Host.StepUntil(ArchiveMgr.Instance.IsWorking));
                net.Turn(weather, 1000);
                SettingComponent.Instance.SetString("Favourite", fruit);
                ArchiveMgr.Instance.SetDirty(true);
                Assert.True(player.Host.StepUntil(static () => !ArchiveMgr.Instance.IsWorking()));
            }
            player.Host.StepSeconds(1);
        }
        net.Turn(Weather.Fair, 0);
        using var again = StartGame(net.Address);
        SignIn(again);
        Assert.Equal("pears", SettingComponent.Instance.GetString("Favourite"));
    }

    [Fact]
    public void Who_leaves_with_a_full_disk_can_make_room_and_try_again()
    {
        using var server = StartServer();
        LeavePlums(server.Address);
        using (var player = StartGame(server.Address))
        {
            SignIn(player);
            SettingComponent.Instance.SetString("Favourite", "pears");
            ChangeDatabase("CREATE TRIGGER full BEFORE UPDATE ON archive BEGIN SELECT RAISE(ABORT, 'full'); END");
            player.Host.Quit();
            for (var attempt = 0; attempt < 2; attempt++)
            {
                player.Read(LoadText.Instance.Label_Save_Failed);
                player.Host.StepSeconds(10);
                player.Tap("Package");
            }
            player.Read(LoadText.Instance.Label_Save_Failed);
            ChangeDatabase("DROP TRIGGER full");
            player.Tap("Package");
            Assert.True(player.Host.StepUntil(() => player.Host.IsOver));
        }
        AssertStored(server, "pears");
    }

    [Fact]
    public void Who_left_before_the_store_had_answered_is_shown_his_goods_in_town()
    {
        using var server = StartServer();
        var had = 0;
        using (var player = StartGame(server.Address))
        {
            SignIn(player);
            had = Diamonds();
            GameRun.Host.Preferences.Set("TestStoreOrders", $"order {PayMgr.GetProductIDByShopId(TableManager.Instance.Config.TbShopDiamonds[1].ShopID)}");
            player.Quit();
        }
        using var again = StartGame(server.Address);
        SignIn(again);
        Assert.Equal(had, Diamonds());
        again.See("m_btn_BottomClose");
        Assert.Equal(had + 2 * TableManager.Instance.Config.TbShopDiamonds[1].Count, Diamonds());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_has_gone_on_at_another_machine_loses_nothing_to_the_game_that_he_left_open(bool isLoading)
    {
        using var server = StartServer();
        LeavePlums(server.Address);
        using (var player = StartGame(server.Address))
        {
            player.Tap("Guest");
            if (isLoading)
                Assert.True(player.Host.StepUntil(ArchiveMgr.Instance.IsWorking));
            else
                player.EnterTown();
            var isIn = false;
            HttpManager.SendCommand("Login", new JObject { ["deviceId"] = PlatformManager.GetDeviceID() }, _ => isIn = true);
            Assert.True(player.Host.StepUntil(() => isIn));
            SettingComponent.Instance.SetString("Favourite", "pears");
            ArchiveMgr.Instance.SetDirty(true);
            player.Host.StepSeconds(10);
            player.Read(LoadText.Instance.Label_Played_Elsewhere, 0);
            player.Tap("Update");
            Assert.True(player.Host.StepUntil(() => player.Host.IsOver));
        }
        AssertStored(server, "plums");
    }

    [Fact]
    public void A_server_that_goes_before_the_sign_in_leaves_no_frozen_bar()
    {
        var port = FreePort();
        using var first = StartServer(port);
        using var player = StartGame(first.Address);
        Assert.True(player.Host.StepUntil(ServerTimeMgr.Instance.IsWorking));
        first.Kill();
        player.Tap("Guest");
        player.Read(LoadText.Instance.Label_Net_Error);
        using var second = StartServer(port);
        player.EnterTown();
        Assert.False(player.Host.Scene.Find("UILoadTip(Clone)").Exists());
    }

    [Fact]
    public void Quitting_at_any_moment_of_the_start_harms_nothing()
    {
        using var server = StartServer();
        LeavePlums(server.Address);
        foreach (var steps in (int[])[0, 1, 2, 4, 8, 16, 40, 90, 150, 220])
        {
            using var player = StartGame(server.Address);
            if (steps > 1)
                player.Tap("Guest");
            player.Host.Step(steps);
            player.Quit();
        }
        using var last = StartGame(server.Address);
        SignIn(last);
        Assert.Equal("plums", SettingComponent.Instance.GetString("Favourite"));
    }

    [Fact]
    public void A_game_without_its_tables_says_so_and_lets_the_player_out()
    {
        var packaged = Path.Combine(folder, "packaged");
        foreach (var file in Directory.EnumerateFiles(Traveller.Packaged, "*", SearchOption.AllDirectories))
        {
            var copy = Path.Combine(packaged, Path.GetRelativePath(Traveller.Packaged, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            if (!file.EndsWith("text_configjson_groupa", StringComparison.Ordinal))
                File.CreateSymbolicLink(copy, file);
        }
        using var server = StartServer();
        using var player = new Traveller(PlayerFolder, server.Address, ServerProcess.Key, packaged);
        player.Tap("Guest");
        player.Read(LoadText.Instance.Label_Load_Incomplete);
        player.Tap("Update");
        Assert.True(player.Host.StepUntil(() => player.Host.IsOver));
    }

    /// <summary>A port below those that the system gives to outgoing connections: it stays free while the server is away.</summary>
    private static int FreePort()
    {
        while (true)
        {
            using var listener = new TcpListener(IPAddress.Loopback, Random.Shared.Next(10_000, 30_000));
            try
            {
                listener.Start();
                return ((IPEndPoint)listener.LocalEndpoint).Port;
            }
            catch (SocketException)
            {
            }
        }
    }
}
