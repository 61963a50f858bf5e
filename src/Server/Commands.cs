/*
 * Answers the game's calls: a command's name and fields come in, and a Reply goes out. Answer
 * takes the general commands, QueryMail and DeleteMail the letters; apart from ServerTime and
 * Login, they look up the player by token first. The store keeps the data and the boards hold the
 * ranking in memory, so a score is saved before it is set on a board. Answer and QueryMail await
 * BeginWeek, so that last week's places are settled before the request is served.
 */
using System.Text.Json.Nodes;
using Common;

namespace Vexa.Server;

/// <summary>The commands that the game knows, each behind the check of the player's token.</summary>
internal sealed class Commands(Store store, Leaderboards boards, TimeProvider time, bool hasOnePlayer)
{
    private const int MaxDeviceIdLength = 256;

    /// <summary>
    /// Guards only the choice of who starts a turn; it is not held while callers await that turn.
    /// </summary>
    private readonly Lock gate = new();

    /// <summary>The week that has begun on all boards; 0 after a start.</summary>
    private int week;
    /// <summary>
    /// The turn that is running or ran last. A failed one counts as completed too, so the next
    /// caller starts another.
    /// </summary>
    private Task beginning = Task.CompletedTask;

    private long Now => time.GetUtcNow().ToUnixTimeSeconds();

    public async Task<Reply> Answer(string command, Fields arguments)
    {
        // Comes before BeginWeek and the token check, so the time is told without touching store
        // or boards.
        if (command == "ServerTime")
            return new Reply(Now);
        await BeginWeek();
        if (command == "Login")
            return await Login(arguments);
        // Comes before the command's name is looked at: an unknown command with an unknown token
        // gets NotLoggedIn, not NotUnderstood.
        if (store.FindPlayer(arguments.Text("token")) is not { } player)
            return new Reply(AnswerCode.NotLoggedIn);
        return command switch
        {
            "GetArchive" => await GetArchive(player),
            "SaveArchive" => await SaveArchive(player, arguments),
            "GetRankDt" => GetRanking(player, arguments),
            "SetRankPoint" => await SetRankPoint(player, arguments),
            "GetFirstRankDt" => new Reply(boards.FirstAchievers()),
            "GetOtherPlayerDt" => GetOtherPlayer(arguments),
            _ => new Reply(AnswerCode.NotUnderstood),
        };
    }

    /// <summary>The letters that a player has not read yet.</summary>
    public async Task<Reply> QueryMail(Fields arguments)
    {
        await BeginWeek();
        if (store.FindPlayer(arguments.Text("Token")) is not { } player)
            return new Reply(AnswerCode.NotLoggedIn);
        return new Reply().With("mails", UnreadLetters(player));
    }

    /// <summary>A letter that was read does not come again.</summary>
    public async Task<Reply> DeleteMail(Fields arguments)
    {
        if (store.FindPlayer(arguments.Text("Token")) is not { } player)
            return new Reply(AnswerCode.NotLoggedIn);
        // The node holds an int and is read as one, then widened to match the longs of Numbers.
        // Ids that are not among the unread letters are skipped, so a client cannot mark a letter
        // before it has come.
        var unread = UnreadLetters(player).Select(static letter => (long)(int)letter!["Id"]!).ToHashSet();
        foreach (var letter in arguments.Numbers("IDs").Where(unread.Contains))
            await store.SaveReadLetter(player, letter);
        return new Reply();
    }

    /// <summary>Before anything of a new week counts, and whoever asks for his prize of the last one. All who come meanwhile wait for the same.</summary>
    private async Task BeginWeek()
    {
        // The clock is read anew each time round. A turn that still found former scores leaves the
        // week unset, so at least one more follows, and the loop ends only once a turn has found
        // none.
        while (Now is var now && CommonFun.GetWeekNumberFromTimestamp(now) != week)
        {
            Task turn;
            lock (gate)
                turn = beginning.IsCompleted ? beginning = BeginWeek(now) : beginning;
            await turn;
        }
    }

    private async Task BeginWeek(long now)
    {
        // The former scores are collected once, and the same array goes to the store and then to
        // the boards. The places are taken while those scores still stand on the boards; if the
        // store fails, the boards stay as they were and the next turn can repeat the work.
        var (current, former) = (CommonFun.GetWeekNumberFromTimestamp(now), boards.Former(now));
        await store.BeginWeek(current, boards.Places(), former);
        boards.Remove(former);
        // Not before nobody is left: a save of the last week may have been on its way.
        if (former.Length == 0)
            week = current;
    }

    private JsonArray UnreadLetters(int player)
    {
        var (joined, read) = store.ReadLetters(player);
        return Letters.For(joined, read, store.ReadPlaces(player));
    }

    private async Task<Reply> Login(Fields arguments)
    {
        var device = arguments.Text("deviceId");
        if (device.Length is 0 or > MaxDeviceIdLength)
            return new Reply(AnswerCode.NotUnderstood);
        if (await store.Login(device, arguments.Text("run"), arguments.Flag("autoCreate"), hasOnePlayer) is not { } login)
            return new Reply(AnswerCode.UnknownPlayer);
        return new Reply().With("token", login.Token).With("isCreate", login.IsNew).With("playerUid", login.Player);
    }

    /// <summary>What can no longer be read is kept aside, so that the player can begin anew.</summary>
    private async Task<Reply> GetArchive(int player)
    {
        var archive = store.ReadArchive(player);
        if (Archive.IsReadable(archive))
            return new Reply(archive);
        await store.PutArchiveAside(player);
        return new Reply(AnswerCode.DamagedArchive);
    }

    private async Task<Reply> SaveArchive(int player, Fields arguments)
    {
        if (Archive.Unwrap(arguments.Bytes("archive"), arguments.Text("archiveMd5")) is not { } archive)
            return new Reply(AnswerCode.DamagedArchive);
        // The scores come from the archive itself, not from separate fields of the request. They
        // are stored together with it and only then ranked.
        var scores = Archive.ReadScores(player, archive, Now);
        await store.SaveArchive(player, archive, scores);
        foreach (var score in scores)
            await Rank(score);
        return new Reply();
    }

    private async Task Rank(Score score)
    {
        // Set answers only with marks that this score has just taken, so a holder who stays above
        // a mark is not saved again.
        foreach (var mark in boards.Set(score))
            await store.SaveFirst(score.Board, mark, score.Player);
    }

    private Reply GetRanking(int player, Fields arguments)
    {
        var board = arguments.Number("rankType");
        // Page looks the board up without a check of its own, so an unknown number has to be
        // turned away here.
        return boards.Has(board)
            ? new Reply(boards.Page(board, arguments.Number("page"), player))
            : new Reply(AnswerCode.NotUnderstood);
    }

    private async Task<Reply> SetRankPoint(int player, Fields arguments)
    {
        var now = Now;
        var board = arguments.Number("rankType");
        var points = Math.Max(0, arguments.Number("source"));
        // A claim may not exceed what the stored archive shows: with 120 earned, 121 is refused
        // while 120 and 90 pass. The archive is read last, only when board and description are
        // good.
        if (!boards.Has(board) || Archive.ReadDescription(arguments.Text("playerDtStr"), player, now) is not { } description || points > EarnedPoints(player, board))
            return new Reply(AnswerCode.NotUnderstood);
        var score = new Score(board, player, points, description, now);
        await store.SaveScore(score);
        await Rank(score);
        return new Reply();
    }

    /// <summary>What the player's own archive tells of them.</summary>
    private int EarnedPoints(int player, int board)
    {
        var archive = store.ReadArchive(player);
        // No archive, an unreadable one or one without a score for this board all count as 0, so
        // only a claim of 0 passes then.
        return archive.Length == 0 || !Archive.IsReadable(archive) ? 0 : Archive.ReadScores(player, archive, Now).FirstOrDefault(score => score.Board == board)?.Points ?? 0;
    }

    private Reply GetOtherPlayer(Fields arguments)
    {
        var target = arguments.Number("targetUid");
        // Rivals have no archive in the store, so their ids are tried first and their records made
        // up on the spot.
        if (Rival.Find(target) is { } rival)
            return new Reply(rival.Records());
        var archive = store.ReadArchive(target);
        return archive.Length == 0 || !Archive.IsReadable(archive) ? new Reply(AnswerCode.UnknownPlayer) : new Reply(Archive.PublicRecords(archive));
    }
}
