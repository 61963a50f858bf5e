/*
 * Runs a real back end on a temporary folder and speaks to it through sealed requests, as a game
 * client would. Each test has its own folder and server, since xUnit makes a new object for each.
 * Many tests stop the server, change its files or database with Damage or Execute, start it again
 * and look at what a client then gets. A client takes the address when it is made, so a restart
 * calls for a new one, while tokens given out before stay valid. Who stops the server must start
 * one again, because DisposeAsync disposes what is in the field.
 */
using System.Net;
using System.Text;
using System.Text.Json.Nodes;
using Common;
using Microsoft.Data.Sqlite;

namespace Vexa.Server.Tests;

public sealed class BackEndTests : IAsyncLifetime
{
    /// <summary>
    /// Server and clients must share the key, or neither could open what the other has sealed.
    /// </summary>
    private const string Key = "0123456789abcdefghijkl";
    private const int Day = 24 * 60 * 60;
    private readonly string folder = Directory.CreateTempSubdirectory("vexa-server").FullName;
    private BackEnd server = null!;

    public async ValueTask InitializeAsync() => server = await Start();

    public async ValueTask DisposeAsync()
    {
        // The server has to let go of its database before the folder can be deleted.
        await server.DisposeAsync();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// Has no parameter, so that it can be handed as a method to ThrowsAnyAsync; an optional
    /// parameter would not fit the delegate.
    /// </summary>
    private Task<BackEnd> Start() => Start(false);

    private Task<BackEnd> Start(bool hasOnePlayer) => BackEnd.Start(new BackEndOptions { DataFolder = folder, EnvelopeKey = Key, HasOnePlayer = hasOnePlayer });

    private TestClient Client() => new(server.Address, Key);

    /// <summary>
    /// Works on the server's own database, whether the server runs or not. Without pooling the file
    /// is let go with the connection, so it can be replaced or deleted afterwards.
    /// </summary>
    private void Execute(string sql)
    {
        using var connection = new SqliteConnection($"Data Source={Path.Combine(folder, "players.db")};Pooling=false");
        connection.Open();
        using var command = connection.CreateCommand();
        command.CommandText = sql;
        command.ExecuteNonQuery();
    }

    private static long Now => DateTimeOffset.UtcNow.ToUnixTimeSeconds();

    /// <summary>
    /// A record that counts for board 2. With ago 1 it tells of the season before the present one.
    /// </summary>
    private static (string, string) Season(int points, int ago = 0) =>
        ("ModuleData_SeasonModule", $$"""{"point":{{points}},"idx":{{CommonFun.GetSeasonNumberFromTimestamp(Now) - ago}}}""");

    /// <summary>
    /// A record that counts for board 3. Its lastTime says when the layer was reached: weeksAgo 1
    /// puts it 604800 s back, into the former week.
    /// </summary>
    private static (string, string) Tower(int layer, int weeksAgo = 0) =>
        ("ModuleData_EndlessChallengeModule", $$"""{"layer":{"1":{{layer}}},"lastTime":{{Now - 7 * Day * weeksAgo}}}""");

    /// <summary>
    /// Pages count from 0. Of the answer the tests read rankList, the player's own entry meDt, and
    /// meIndex, which is his place from 1 on, or 0 when he has none.
    /// </summary>
    private static async Task<JsonNode> Page(TestClient client, int board, int page) => (await client.Send("GetRankDt", new JsonObject
    {
        ["rankType"] = board, ["playerUid"] = client.Player, ["page"] = page, ["token"] = client.Token,
    }))["Data"]!;

    [Fact]
    public async Task A_device_comes_back_to_its_account_and_its_archive()
    {
        using var first = Client();
        Assert.True((await first.Login("device-1"))["isCreate"]!.GetValue<bool>());
        Assert.Equal("", await first.Load());
        // The second value has a Chinese character, quotes, a control character and a tag, which
        // must come unchanged through JSON, the envelope and the database.
        Assert.Equal(0, await first.Save(("B", "1"), ("A", "叶 \"x\" \u0001 </script>")));
        // After the restart only what is on disk can answer.
        await server.DisposeAsync();
        server = await Start();

        using var again = Client();
        Assert.False((await again.Login("device-1"))["isCreate"]!.GetValue<bool>());
        Assert.Equal(first.Player, again.Player);
        var archive = JsonNode.Parse(await again.Load())!;
        Assert.Equal(("1", "叶 \"x\" \u0001 </script>"), (archive["B"]!.GetValue<string>(), archive["A"]!.GetValue<string>()));

        using var other = Client();
        await other.Login("device-2");
        Assert.Equal("", await other.Load());
    }

    [Theory]
    [InlineData("GetArchive")]
    [InlineData("SaveArchive")]
    [InlineData("GetRankDt")]
    [InlineData("SetRankPoint")]
    [InlineData("GetFirstRankDt")]
    [InlineData("GetOtherPlayerDt")]
    public async Task No_command_works_without_a_token_that_was_given_out(string command)
    {
        // The commands get a board and a target as well, so that a refusal comes from the token
        // and not from a missing field.
        using var client = Client();
        foreach (var token in (string[])["", "x", new string('a', 64)])
        {
            var answer = await client.Send(command, new JsonObject { ["token"] = token, ["rankType"] = 1, ["targetUid"] = 1 });
            Assert.Equal((int)AnswerCode.NotLoggedIn, answer["code"]!.GetValue<int>());
        }
    }

    /// <summary>But not by a sign-in that the same game has sent again.</summary>
    [Theory]
    [InlineData("", "", AnswerCode.NotLoggedIn)]
    [InlineData("first", "second", AnswerCode.NotLoggedIn)]
    [InlineData("first", "first", AnswerCode.Done)]
    public async Task The_former_token_of_a_player_ends(string run, string next, AnswerCode code)
    {
        // Two empty runs do not count as the same game, so the first token ends. It stays only
        // where both logins name the same run.
        using var client = Client();
        await client.Login("device", run: run);
        var first = client.Token;
        await client.Login("device", run: next);
        Assert.Equal((int)code, (await client.Send("GetArchive", new JsonObject { ["token"] = first }))["code"]!.GetValue<int>());
        // The client now holds the token of its second login, which works in all three cases.
        Assert.Equal("", await client.Load());
    }

    [Fact]
    public async Task A_damaged_archive_is_refused_and_the_stored_one_stays()
    {
        using var client = Client();
        await client.Login("device");
        await client.Save(("A", "1"));
        // A checksum of 0 cannot be the MD5 of the archive, so the save is refused, and the load
        // below must still give the former one.
        var answer = await client.Send("SaveArchive", new JsonObject { ["archiveMd5"] = "0", ["archive"] = "eyJBIjoiTVE9PSJ9", ["token"] = client.Token });
        Assert.Equal((int)AnswerCode.DamagedArchive, answer["code"]!.GetValue<int>());
        Assert.Equal("""{"A":"1"}""", await client.Load());
    }

    [Fact]
    public async Task An_archive_that_has_become_unreadable_is_kept_aside_and_the_player_begins_anew()
    {
        using var client = Client();
        await client.Login("device");
        await client.Save(("A", "1"));
        // Cuts the stored JSON off in the middle of a value.
        Execute("UPDATE archive SET settings = CAST('{\"A\":\"' AS BLOB)");
        var request = new JsonObject { ["token"] = client.Token, ["targetUid"] = client.Player };
        // The order matters. Looking at the profile only answers that the player is unknown; the
        // first GetArchive reports the damage, and after it loading gives an empty archive and
        // saving works again.
        Assert.Equal((int)AnswerCode.UnknownPlayer, (await client.Send("GetOtherPlayerDt", request))["code"]!.GetValue<int>());
        Assert.Equal((int)AnswerCode.DamagedArchive, (await client.Send("GetArchive", request))["code"]!.GetValue<int>());
        Assert.Equal("", await client.Load());
        Assert.Equal(0, await client.Save(("A", "2")));
        Assert.Equal("""{"A":"2"}""", await client.Load());
    }

    /// <summary>Whatever a record of the player looks like, his progress is stored.</summary>
    [Theory]
    [InlineData("PlayerModule", """{"Level":1,"Level":2,"Name":"\ud83d"}""", 200)]
    [InlineData("PlayerModule", """{"Level":1e400}""", 0)]
    [InlineData("PlayerModule", """[{"Level":1}]""", 0)]
    [InlineData("PlayerModule", "{", 0)]
    [InlineData("PlayerModule", """{"Level":1,"\ud83dLevel":2}""", 0)]
    [InlineData("EndlessChallengeModule", """{"layer":{"7":4}}""", 3)]
    [InlineData("EndlessChallengeModule", """{"layer":{"1":6,"2":9,"7":4}}""", 5)]
    [InlineData("EndlessChallengeModule", """{"layer":5}""", 0)]
    [InlineData("ChallengeModule", """{"DefenceChallengeInfo":[]}""", 0)]
    public async Task Odd_records_are_stored_and_count_for_what_they_say(string module, string record, int points)
    {
        using var client = Client();
        await client.Login("device");
        // Tower records get the present time as lastTime put in front, so that they count for the
        // running week. Records that do not begin with a layer stay as they are.
        Assert.Equal(0, await client.Save(("ModuleData_" + module, record.Replace("{\"layer", $"{{\"lastTime\":{Now},\"layer"))));
        var board = module switch { "PlayerModule" => 1, "EndlessChallengeModule" => 3, _ => 4 };
        // The tower points expected are one less than the first layer given: 4 gives 3, and 6
        // gives 5 although a 9 follows. A player without an entry has no meDt, which reads as 0
        // here.
        Assert.Equal(points, (await Page(client, board, 0))["meDt"]?["source"]!.GetValue<int>() ?? 0);
    }

    [Fact]
    public async Task What_cannot_be_written_is_answered_and_the_server_goes_on()
    {
        using var client = Client();
        await client.Login("device");
        // The table goes while the server runs, so the next save fails in the database itself.
        Execute("DROP TABLE archive");
        Assert.Equal((int)AnswerCode.NotStored, await client.Save(("A", "1")));
        // Signing in does without that table, so its success shows that the failed write has not
        // stopped the server.
        Assert.Equal(0, (await client.Login("device"))["code"]!.GetValue<int>());
    }

    [Fact]
    public async Task No_start_seems_to_work_with_data_that_cannot_be_written()
    {
        // A privileged process may write in spite of the attribute, and then the start would not
        // fail.
        Assert.SkipWhen(Environment.IsPrivilegedProcess, "Nothing is read-only here.");
        await server.DisposeAsync();
        File.SetAttributes(Path.Combine(folder, "players.db"), FileAttributes.ReadOnly);
        Assert.True(BackEnd.IsStorageFailure(await Assert.ThrowsAnyAsync<Exception>(Start)));
        // The attributes must go before the next start, and before the end too, since some
        // platforms do not delete read-only files.
        foreach (var file in Directory.GetFiles(folder))
            File.SetAttributes(file, FileAttributes.Normal);
        server = await Start();
    }

    [Fact]
    public async Task Damaged_data_is_kept_aside_and_the_player_goes_on_from_its_copy()
    {
        using (var client = Client())
        {
            await client.Login("device");
            await client.Save(("Gold", "12"));
        }
        await server.DisposeAsync();
        // Damage also checks that no start is possible in this state; only PutAside clears the way
        // for the next one.
        await Damage("players.db");
        Assert.True(BackEnd.PutAside(folder));
        server = await Start();
        using (var client = Client())
        {
            await client.Login("device");
            Assert.Equal("12", JsonNode.Parse(await client.Load())!["Gold"]!.GetValue<string>());
        }
        // The damaged file is moved and not deleted: the one new folder holds exactly one file.
        Assert.Single(Directory.GetFiles(Assert.Single(Directory.GetDirectories(folder))));
    }

    [Theory]
    [InlineData(null)]
    [InlineData("")]
    [InlineData("DROP TABLE player")]
    public async Task Lost_data_comes_back_from_its_copy(string? left)
    {
        using (var client = Client())
        {
            await client.Login("device");
            await client.Save(("Gold", "12"));
        }
        await server.DisposeAsync();
        // With null no file is left, with an empty text an empty file, and with SQL a database
        // that lacks its player table. Unlike damaged files these need no PutAside, as Start
        // itself goes back to the copy.
        if (left is { Length: > 0 })
            Execute(left);
        else
            File.Delete(Path.Combine(folder, "players.db"));
        if (left == "")
            File.WriteAllText(Path.Combine(folder, "players.db"), "");
        // The second start shows that the restored data outlasts another restart. Only the first
        // round stops the server, so the last one is left for DisposeAsync.
        for (var start = 0; start < 2; start++)
        {
            server = await Start();
            using var client = Client();
            Assert.False((await client.Login("device"))["isCreate"]!.GetValue<bool>());
            Assert.Equal("""{"Gold":"12"}""", await client.Load());
            if (start == 0)
                await server.DisposeAsync();
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task Only_a_back_end_of_one_player_knows_him_without_his_identity(bool hasOnePlayer)
    {
        await server.DisposeAsync();
        server = await Start(hasOnePlayer);
        using var client = Client();
        Assert.True((await client.Login("device-1"))["isCreate"]!.GetValue<bool>());
        await client.Save(("Gold", "12"));
        // Neither back end has met device-2. The one with a single player gives it the account and
        // gold of device-1; the other makes a new account with an empty archive.
        Assert.Equal(!hasOnePlayer, (await client.Login("device-2"))["isCreate"]!.GetValue<bool>());
        Assert.Equal(hasOnePlayer ? """{"Gold":"12"}""" : "", await client.Load());
        // By now device-2 has an account in either case.
        Assert.False((await client.Login("device-2"))["isCreate"]!.GetValue<bool>());
    }

    [Fact]
    public async Task With_a_damaged_copy_the_player_begins_anew()
    {
        await server.DisposeAsync();
        await Damage("players.db", "spare.db");
        // An empty start takes two rounds. The first PutAside returns true, with the copy still to
        // be tried. Damage without names then checks that a start fails on the copy too, and the
        // second PutAside returns false, as there is nothing left to go on from.
        Assert.True(BackEnd.PutAside(folder));
        await Damage();
        Assert.False(BackEnd.PutAside(folder));
        server = await Start();
        using var client = Client();
        Assert.True((await client.Login("device"))["isCreate"]!.GetValue<bool>());
    }

    /// <summary>No start is possible with files that were once players.</summary>
    private async Task Damage(params string[] files)
    {
        // The server must be stopped before this. Without names nothing is written and only the
        // failing start is checked.
        foreach (var file in files)
            File.WriteAllText(Path.Combine(folder, file), "What once was a file of players and is now something else.");
        Assert.True(BackEnd.IsDamage(await Assert.ThrowsAnyAsync<Exception>(Start)));
    }

    [Fact]
    public async Task A_player_finds_a_place_among_the_rivals()
    {
        using var client = Client();
        await client.Login("device");
        var page = await Page(client, 1, 0);
        // Before his first save the player has no place, though the page shows ten rivals.
        Assert.Equal((10, 0), (page["rankList"]!.AsArray().Count, page["meIndex"]!.GetValue<int>()));

        await client.Save(("ModuleData_PlayerModule", """{"Name":"Ada","Icon":"3","Frame":2,"Level":30.5,"FightValue":5600}"""), Season(99999));
        Assert.Equal(1, (await Page(client, 2, 0))["meIndex"]!.GetValue<int>());
        var own = (await Page(client, 1, 0))["meDt"]!;
        // FightValue alone makes the points of board 1 here; the level of 30.5 adds nothing.
        Assert.Equal(5600, own["source"]!.GetValue<int>());
        Assert.Equal("Ada", JsonNode.Parse(own["playerDt"]!.GetValue<string>())!["name"]!.GetValue<string>());

        var points = new List<int>();
        // Reads on until a page comes back empty, so that the order is also checked from one page
        // to the next.
        for (var number = 0; (page = await Page(client, 1, number))["rankList"]!.AsArray() is { Count: > 0 } entries; number++)
            points.AddRange(entries.Select(entry => entry!["source"]!.GetValue<int>()));
        Assert.Equal(points.OrderDescending(), points);
        // Whoever was there first stays in front.
        await client.Save(("ModuleData_PlayerModule", $$"""{"FightValue":{{points[0]}}}"""));
        Assert.Equal(2, (await Page(client, 1, 0))["meIndex"]!.GetValue<int>());

        // As the player is second now, the first entry must be a rival.
        var rival = (await Page(client, 1, 0))["rankList"]![0]!["playerId"]!.GetValue<int>();
        var records = (await client.Send("GetOtherPlayerDt", new JsonObject { ["targetUid"] = rival, ["token"] = client.Token }))["Data"]!;
        Assert.Contains("HeroList", records["ModuleData_HeroModule"]!.GetValue<string>());
        // His profile and the ranking agree on how strong he is.
        Assert.Equal(points[0], JsonNode.Parse(records["ModuleData_PlayerModule"]!.GetValue<string>())!["FightValue"]!.GetValue<int>());
        records = (await client.Send("GetOtherPlayerDt", new JsonObject { ["targetUid"] = client.Player, ["token"] = client.Token }))["Data"]!;
        Assert.Equal(["ModuleData_PlayerModule"], records.AsObject().Select(record => record.Key));
    }

    [Fact]
    public async Task What_others_see_of_a_player_is_what_he_has_earned_in_the_form_that_they_can_read()
    {
        using var client = Client();
        await client.Login("device");
        await client.Save(("ModuleData_PlayerModule", """{"FightValue":5}"""));
        // The head is a number instead of a text, the frame a text instead of a number, lv a list
        // and time an object, and one field is not known at all. Only playerUid and name should
        // come through as sent; head becomes empty, frame and lv become 0, and the extra field
        // goes.
        var description = $$"""{"playerUid":{{client.Player}},"head":7,"frame":"x","name":"Ada","lv":[3],"time":{},"more":1}""";
        // The 5 is what his own save has earned. The claim of int.MaxValue is refused and leaves
        // the 5 in place.
        foreach (var (points, code) in new[] { (5, AnswerCode.Done), (int.MaxValue, AnswerCode.NotUnderstood) })
        {
            var answer = await client.Send("SetRankPoint", new JsonObject { ["rankType"] = 1, ["source"] = points, ["playerDtStr"] = description, ["token"] = client.Token });
            Assert.Equal((int)code, answer["code"]!.GetValue<int>());
        }
        Assert.Equal(5, (await Page(client, 1, 0))["meDt"]!["source"]!.GetValue<int>());
        var shown = JsonNode.Parse((await Page(client, 1, 0))["meDt"]!["playerDt"]!.GetValue<string>())!.AsObject();
        // The time differs from run to run, so it is only checked to be positive and taken out
        // before the texts are compared.
        Assert.True(shown.Remove("time", out var time) && time!.GetValue<long>() > 0);
        Assert.Equal($$"""{"playerUid":{{client.Player}},"head":"","frame":0,"name":"Ada","lv":0}""", shown.ToJsonString());
    }

    [Fact]
    public async Task A_letter_waits_until_its_own_player_has_read_it()
    {
        using var client = Client();
        await client.Login("device");
        // The steps build on each other: the refused deletion must leave the letter for the first
        // proper query, and after deleting ID 1 none is left. A null stands for an answer without
        // mails.
        foreach (var (route, token, code, letters) in ((string, string, AnswerCode, int?)[])
        [
            ("query-mail", "", AnswerCode.NotLoggedIn, null), ("del-mail", "", AnswerCode.NotLoggedIn, null), ("query-mail", client.Token, AnswerCode.Done, 1),
            ("del-mail", client.Token, AnswerCode.Done, null), ("query-mail", client.Token, AnswerCode.Done, 0),
        ])
        {
            var answer = await client.Open(await client.Post($"/game/latest/{route}", Encoding.UTF8.GetBytes($$"""{"Token":"{{token}}","IDs":[1]}""")));
            Assert.Equal(((int)code, letters), (answer["code"]!.GetValue<int>(), answer["mails"]?.AsArray().Count));
        }
    }

    /// <summary>Also when the season is over by then, after a start with a clock that was years ahead, and after weeks with one.</summary>
    [Theory]
    [InlineData("number - 1")]
    [InlineData("number - 5; UPDATE score SET time = time - 5 * 604800")]
    [InlineData("number + 500")]
    [InlineData("number + 500; INSERT INTO place SELECT 9, number + 1, 1, 1 FROM week UNION SELECT 9, number + 2, 1, 1 FROM week UNION SELECT 9, number + 3, 1, 1 FROM week UNION SELECT 9, number + 4, 1, 1 FROM week")]
    public async Task Each_week_pays_its_places_by_letter_once(string last)
    {
        using var client = Client();
        await client.Login("device");
        await client.Save(Season(99999));
        // Asks to delete the IDs from 1000 plus the week number less 2 up to plus 1 before the pay
        // has come. The pay must arrive all the same.
        await client.Post("/game/latest/del-mail", Encoding.UTF8.GetBytes($$"""{"Token":"{{client.Token}}","IDs":[{{string.Join(',', Enumerable.Range(1000 + Week() - 2, 4))}}]}"""));
        for (var start = 0; start < 2; start++)
        {
            await server.DisposeAsync();
            // The text of the case follows the equals sign, so it can carry further statements
            // after a semicolon. It makes the stored week differ from the present one, which the
            // next start has to settle.
            if (start == 0)
                Execute($"UPDATE week SET number = {last}");
            server = await Start();
            // Only the address is taken from this client; the token is still that of the first
            // one, from before the restart.
            using var player = Client();
            var letters = await Letters(player);
            // In the first round there are two letters, the one a new player finds and the pay,
            // which is then deleted. The second restart changes nothing and must find 2 - 1 = 1,
            // so the week is not paid again.
            Assert.Equal(2 - start, letters.Count);
            if (start > 0)
                break;
            Assert.Equal((1001001, true), (letters[1]!["RewardProp"]![0]!["PropID"]!.GetValue<int>(), letters[1]!["RewardProp"]![0]!["Count"]!.GetValue<int>() > 0));
            await player.Post("/game/latest/del-mail", Encoding.UTF8.GetBytes($$"""{"Token":"{{client.Token}}","IDs":[{{letters[1]!["Id"]}}]}"""));
            Assert.Single(await Letters(player));
        }

        static int Week() => CommonFun.GetWeekNumberFromTimestamp(Now);

        async Task<JsonArray> Letters(TestClient player) =>
            (await player.Open(await player.Post("/game/latest/query-mail", Encoding.UTF8.GetBytes($$"""{"Token":"{{client.Token}}"}"""))))["mails"]!.AsArray();
    }

    /// <summary>Who stays away loses his place, also one from a clock that was ahead. The next save brings it back, unless it tells of former days.</summary>
    [Theory]
    [InlineData(2, 28, -1, 0)]
    [InlineData(2, 28, 0, 1)]
    [InlineData(2, 28, 28 * Day, 0)]
    [InlineData(3, 7, -1, 0)]
    [InlineData(3, 7, 0, 1)]
    [InlineData(3, 7, 7 * Day, 0)]
    public async Task A_season_and_a_week_in_the_towers_begin_with_nobody(int board, int days, int reached, int place)
    {
        const long FirstSeason = 1796601600;
        using var client = Client();
        await client.Login("device");
        await client.Save(Season(99999), Tower(900));
        await server.DisposeAsync();
        // Once FirstSeason has begun, Now less the remainder is the start of the running period of
        // 28 or 7 days. If that was three days ago, a reached of -1 puts the score into the last
        // second of the former period, 0 into the first of this one, and the full length into the
        // first of the next. Setting the week back gives the start a change of week to deal with.
        Execute($"UPDATE week SET number = number - 1; UPDATE score SET time = {Now - (Now - FirstSeason) % (days * Day) + reached}");
        server = await Start();
        using var player = Client();
        await player.Login("device");
        Assert.Equal(place, await Place());
        // Records of the former season and week change nothing, whether he has a place or not.
        await player.Save(Season(99998, ago: 1), Tower(899, weeksAgo: 1));
        Assert.Equal(place, await Place());
        // These are fewer points than he had, but they are from the running period, so he is first
        // again.
        await player.Save(Season(99997), Tower(898));
        Assert.Equal(1, await Place());

        async Task<int> Place() => (await Page(player, board, 0))["meIndex"]!.GetValue<int>();
    }

    [Fact]
    public async Task Who_reaches_a_mark_first_keeps_it_until_his_points_are_gone()
    {
        // Built from board 2 and 6000 points, which gives 60002 as the source of the entry looked
        // for.
        const int Mark = 2 + 10 * 6000;
        using var first = Client();
        using var second = Client();
        await first.Login("device-1");
        await second.Login("device-2");
        Assert.Null(await Holder());
        await first.Save(Season(6000));
        // The second player has more points but comes later, so the mark stays with the first.
        await second.Save(Season(7000));
        Assert.Equal(first.Player, await Holder());
        await server.DisposeAsync();
        server = await Start();
        using var again = Client();
        await again.Login("device-1");
        Assert.Equal(first.Player, await Holder(again));
        await again.Save(Season(0));
        // Without points he loses both the mark and his place. The mark does not pass to the
        // second player, though that one has 7000.
        Assert.Equal((null, 0), (await Holder(again), (await Page(again, 2, 0))["meIndex"]!.GetValue<int>()));

        // Asks through the first client unless told otherwise; after the restart one with the new
        // address has to be passed. A null means that nobody holds the mark.
        async Task<int?> Holder(TestClient? client = null) => (await (client ?? first).Send("GetFirstRankDt", new JsonObject { ["token"] = (client ?? first).Token }))["Data"]!.AsArray()
            .FirstOrDefault(static entry => entry!["source"]!.GetValue<int>() == Mark)?["playerId"]!.GetValue<int>();
    }

    [Fact]
    public async Task Ten_thousand_malformed_requests_leave_it_running()
    {
        using var client = Client();
        await client.Login("device");
        await client.Save(("A", "1"));
        // Eight tasks share this Random, which is not made for that, hence the lock around Spoil.
        // The seed is fixed, but which request gets which bytes still depends on the order of the
        // tasks.
        var chance = new Random(7);
        var whole = Encoding.UTF8.GetBytes(new JsonObject
        {
            ["cmd"] = "GetArchive", ["data"] = new Common.Envelope(Key).Seal($$"""{"token":"{{client.Token}}"}"""),
        }.ToJsonString());
        // Sealed with the right key, so that it can be opened and the wrong types reach the
        // commands themselves.
        var wrongTypes = new Common.Envelope(Key).Seal("""{"token":["a"],"rankType":{},"archive":5,"deviceId":"\ud800","page":1e99}""");
        var statuses = new HashSet<HttpStatusCode>();
        await Parallel.ForAsync(0, 10_000, new ParallelOptions { MaxDegreeOfParallelism = 8 }, async (number, _) =>
        {
            byte[] body;
            lock (chance)
                body = Spoil(number % 7);
            using var answer = await client.Post("PostRequest", body);
            lock (statuses)
                statuses.Add(answer.StatusCode);
        });
        // Both statuses must occur and no other, so no request may end in a server error.
        Assert.Equal([HttpStatusCode.OK, HttpStatusCode.BadRequest], statuses.Order());
        Assert.Equal("""{"A":"1"}""", await client.Load());

        byte[] Spoil(int kind)
        {
            switch (kind)
            {
                case 0:
                    var noise = new byte[chance.Next(400)];
                    chance.NextBytes(noise);
                    return noise;
                case 1:
                    // At least the last two bytes are missing, so the request is never whole.
                    return whole[..chance.Next(whole.Length - 1)];
                case 2:
                    var changed = (byte[])whole.Clone();
                    // The sealed text starts at byte 28, after the command, and ends two bytes
                    // before the end. One bit flipped from byte 30 on therefore changes the
                    // envelope and not the JSON around it.
                    changed[chance.Next(30, changed.Length - 4)] ^= 1;
                    return changed;
                case 3:
                    // Up to 4999 brackets are opened and none is closed, which tries the depth
                    // that the reader allows.
                    return Encoding.UTF8.GetBytes(new string('[', chance.Next(1, 5000)));
                case 4:
                    string[] commands = ["Login", "GetArchive", "SaveArchive", "GetRankDt", "SetRankPoint", "Nothing"];
                    return Encoding.UTF8.GetBytes($$"""{"cmd":"{{commands[chance.Next(commands.Length)]}}","data":"{{wrongTypes}}"}""");
                case 5:
                    // The names of the fields contain half a surrogate pair, which stands for no
                    // character.
                    return Encoding.UTF8.GetBytes("""{"cmd":"GetArchive","\ud83dcmd":"","\udc00data":""}""");
                default:
                    return Encoding.UTF8.GetBytes($$"""{"cmd":{{chance.Next()}},"data":null}""");
            }
        }
    }

    [Fact]
    public async Task A_request_beyond_the_limit_is_refused_unread()
    {
        // Otherwise it sends all after a second, also to a busy machine.
        using var http = new HttpClient(new SocketsHttpHandler { Expect100ContinueTimeout = Timeout.InfiniteTimeSpan });
        // The body has 9 << 20 = 9437184 bytes. With ExpectContinue the client first sends the
        // head alone and waits for leave to go on, so the refusal arrives before any of the body
        // is sent.
        using var request = new HttpRequestMessage(HttpMethod.Post, server.Address + Envelope.HandlerPath + "PostRequest") { Content = new ByteArrayContent(new byte[9 << 20]) };
        request.Headers.ExpectContinue = true;
        using var answer = await http.SendAsync(request);
        Assert.Equal(HttpStatusCode.RequestEntityTooLarge, answer.StatusCode);
    }
}
