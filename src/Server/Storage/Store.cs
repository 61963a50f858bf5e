using System.Security.Cryptography;
using System.Text;
using Microsoft.Data.Sqlite;

namespace Vexa.Server;

/// <summary>What a login comes to.</summary>
internal sealed record Login(int Player, string Token, bool IsNew);

/// <summary>Accounts, tokens, archives and scores in one file. Device ids and tokens are kept as digests only.</summary>
internal sealed class Store : IDisposable
{
    private const string FileName = "players.db";
    private const int WeeksToFetchPrizes = 4;

    /// <summary>What is new gets tables of its own: then a file of an earlier version grows them, and earlier versions can still write into a later file.</summary>
    private const string Schema = """
        PRAGMA synchronous = FULL;
        -- "Vexa", written at each start: a file that cannot be written is noticed now, not at the first save.
        PRAGMA application_id = 0x56657861;
        CREATE TABLE IF NOT EXISTS player (id INTEGER PRIMARY KEY AUTOINCREMENT, device BLOB NOT NULL UNIQUE, made INTEGER NOT NULL);
        CREATE TABLE IF NOT EXISTS token (digest BLOB PRIMARY KEY, player INTEGER NOT NULL, number INTEGER NOT NULL) WITHOUT ROWID;
        CREATE INDEX IF NOT EXISTS token_of_player ON token (player, number);
        CREATE TABLE IF NOT EXISTS archive (player INTEGER PRIMARY KEY, settings BLOB NOT NULL, saved INTEGER NOT NULL);
        CREATE TABLE IF NOT EXISTS damaged (player INTEGER NOT NULL, settings BLOB NOT NULL, saved INTEGER NOT NULL);
        CREATE TABLE IF NOT EXISTS score (board INTEGER, player INTEGER, points INTEGER NOT NULL, description TEXT NOT NULL,
          time INTEGER NOT NULL, PRIMARY KEY (board, player)) WITHOUT ROWID;
        CREATE TABLE IF NOT EXISTS first (board INTEGER, mark INTEGER, player INTEGER NOT NULL, PRIMARY KEY (board, mark)) WITHOUT ROWID;
        CREATE TABLE IF NOT EXISTS week (number INTEGER PRIMARY KEY);
        CREATE TABLE IF NOT EXISTS place (player INTEGER, week INTEGER, board INTEGER, place INTEGER NOT NULL, PRIMARY KEY (player, week, board)) WITHOUT ROWID;
        CREATE TABLE IF NOT EXISTS read_letter (player INTEGER, letter INTEGER, PRIMARY KEY (player, letter)) WITHOUT ROWID;
        """;

    private readonly string source;
    private readonly SqliteConnection writing;
    private readonly WriteQueue queue;
    private readonly SpareCopy spare;

    public Store(string folder)
    {
        Directory.CreateDirectory(folder);
        var reserve = new Reserve(folder);
        source = new SqliteConnectionStringBuilder { DataSource = Path.Combine(folder, FileName), Pooling = true }.ToString();
        spare = new SpareCopy(folder);
        writing = OpenWhole();
        // Whoever has a copy has played before: his data was lost.
        if (!HasPlayers && spare.Exists)
        {
            Close();
            PutAside(folder);
            writing = OpenWhole();
        }
        RenewSpare();
        queue = new WriteQueue(writing, reserve.GiveUp);
    }

    private bool HasPlayers => Read(writing, "SELECT 1 FROM player LIMIT 1") is not null;

    public static bool IsDamage(Exception error) =>
        error is SqliteException { SqliteErrorCode: SQLitePCL.raw.SQLITE_CORRUPT or SQLitePCL.raw.SQLITE_NOTADB };

    /// <summary>Makes way for the next start; tells whether that will go on from a copy.</summary>
    public static bool PutAside(string folder)
    {
        var aside = Path.Combine(folder, $"damaged-{DateTime.UtcNow:yyyyMMdd-HHmmss-fffffff}");
        Directory.CreateDirectory(aside);
        foreach (var file in Directory.GetFiles(folder, FileName + "*"))
            File.Move(file, Path.Combine(aside, Path.GetFileName(file)));
        return new SpareCopy(folder).TakePlaceOf(Path.Combine(folder, FileName));
    }

    /// <param name="run">A game that has no answer asks again, and its first question may come last: all of one run bring the same token.</param>
    /// <param name="hasOnePlayer">There is one player only: whoever comes with another device has lost his old identity.</param>
    public Task<Login?> Login(string device, string run, bool mayCreate, bool hasOnePlayer)
    {
        var token = Convert.ToHexStringLower(run.Length > 0 ? Digest($"{device} {run}") : RandomNumberGenerator.GetBytes(32));
        var digest = Digest(device);
        return queue.Run(connection =>
        {
            var player = Read(connection, "SELECT id FROM player WHERE device = $a", digest) ?? (hasOnePlayer ? Read(connection, """
                UPDATE player SET device = $a WHERE id = (SELECT id FROM player LEFT JOIN archive ON player = id ORDER BY saved DESC, id LIMIT 1) RETURNING id
                """, digest) : null);
            if (player is null && !mayCreate)
                return null;
            var id = (int)(long)(player ?? Read(connection,
                "INSERT INTO player (device, made) VALUES ($a, unixepoch()) RETURNING id", digest))!;
            // A game that was left open elsewhere must not save over what he does from now on. Earlier versions number his tokens.
            Execute(connection, "DELETE FROM token WHERE player = $b; INSERT INTO token VALUES ($a, $b, 1)", Digest(token), id);
            return (Login?)new Login(id, token, player is null);
        });
    }

    /// <summary>The player to whom a token was given; none for any other text.</summary>
    public int? FindPlayer(string token)
    {
        if (token.Length != 64)
            return null;
        using var connection = Open();
        return (int?)(long?)Read(connection, "SELECT player FROM token WHERE digest = $a", Digest(token));
    }

    public byte[] ReadArchive(int player)
    {
        using var connection = Open();
        return Read(connection, "SELECT settings FROM archive WHERE player = $a", player) as byte[] ?? [];
    }

    /// <summary>When a player joined, and the letters that he has read.</summary>
    public (long Joined, HashSet<long> Letters) ReadLetters(int player)
    {
        using var connection = Open();
        var letters = Read(connection, "SELECT group_concat(letter) FROM read_letter WHERE player = $a", player) as string ?? "";
        return ((long)Read(connection, "SELECT made FROM player WHERE id = $a", player)!, [.. letters.Split(',', StringSplitOptions.RemoveEmptyEntries).Select(long.Parse)]);
    }

    public Task SaveReadLetter(int player, long letter) => queue.Run(connection =>
    {
        Execute(connection, "INSERT OR IGNORE INTO read_letter VALUES ($a, $b)", player, letter);
        return true;
    });

    /// <summary>Notes who stood where when the last week ended. A clock that was wrong once costs nobody his prizes.</summary>
    /// <param name="former">Points that no longer count.</param>
    public Task BeginWeek(int week, IEnumerable<(int Board, int Player, int Place)> places, IEnumerable<Score> former) => queue.Run(connection =>
    {
        var known = Read(connection, "SELECT max(number) FROM week") as long?;
        if (known is not null && known != week)
        {
            foreach (var (board, player, place) in places)
                Execute(connection, "INSERT OR IGNORE INTO place VALUES ($a, $b, $c, $d)", player, week - 1, board, place);
        }
        Execute(connection, """
            DELETE FROM week;
            INSERT INTO week VALUES ($a);
            DELETE FROM place WHERE week NOT IN (SELECT DISTINCT week FROM place ORDER BY abs(week - $a) LIMIT $b);
            """, week, WeeksToFetchPrizes);
        foreach (var score in former)
            Execute(connection, "DELETE FROM score WHERE board = $a AND player = $b AND time = $c", score.Board, score.Player, score.Time);
        return true;
    });

    /// <summary>The places that a player had in the last weeks.</summary>
    public IReadOnlyList<(int Week, int Board, int Place)> ReadPlaces(int player) =>
        ReadThree("SELECT week, board, place FROM place WHERE player = $a", player);

    /// <summary>Who was first at each mark of a board.</summary>
    public Dictionary<(int Board, int Mark), int> ReadFirsts() =>
        ReadThree("SELECT board, mark, player FROM first").ToDictionary(static row => (row.Item1, row.Item2), static row => row.Item3);

    public Task SaveFirst(int board, int mark, int player) => queue.Run(connection =>
    {
        Execute(connection, "INSERT OR REPLACE INTO first VALUES ($a, $b, $c)", board, mark, player);
        return true;
    });

    public Task SaveArchive(int player, byte[] settings, IReadOnlyList<Score> scores) => queue.Run(connection =>
    {
        Execute(connection, """
            INSERT INTO archive VALUES ($a, $b, unixepoch())
            ON CONFLICT (player) DO UPDATE SET settings = excluded.settings, saved = excluded.saved
            """, player, settings);
        foreach (var score in scores)
            Save(connection, score);
        return true;
    });

    public Task PutArchiveAside(int player) => queue.Run(connection =>
    {
        Execute(connection, """
            INSERT INTO damaged SELECT player, settings, saved FROM archive WHERE player = $a;
            DELETE FROM archive WHERE player = $a;
            """, player);
        return true;
    });

    public Task SaveScore(Score score) => queue.Run(connection =>
    {
        Save(connection, score);
        return true;
    });

    public IReadOnlyList<Score> ReadScores()
    {
        using var connection = Open();
        using var command = connection.CreateCommand();
        command.CommandText = "SELECT board, player, points, description, time FROM score";
        using var rows = command.ExecuteReader();
        var result = new List<Score>();
        while (rows.Read())
            result.Add(new Score(rows.GetInt32(0), rows.GetInt32(1), rows.GetInt32(2), rows.GetString(3), rows.GetInt64(4)));
        return result;
    }

    public void Dispose()
    {
        queue.Dispose();
        RenewSpare();
        Close();
    }

    private List<(int, int, int)> ReadThree(string sql, params ReadOnlySpan<object> values)
    {
        using var connection = Open();
        using var command = Prepare(connection, sql, values);
        using var rows = command.ExecuteReader();
        var result = new List<(int, int, int)>();
        while (rows.Read())
            result.Add((rows.GetInt32(0), rows.GetInt32(1), rows.GetInt32(2)));
        return result;
    }

    private static void Save(SqliteConnection connection, Score score) => Execute(connection, score.Points == 0 ? "DELETE FROM score WHERE board = $a AND player = $b" : """
        INSERT INTO score VALUES ($a, $b, $c, $d, $e) ON CONFLICT (board, player)
        DO UPDATE SET points = excluded.points, description = excluded.description, time = excluded.time
        """, score.Board, score.Player, score.Points, score.Description, score.Time);

    private static byte[] Digest(string text) => SHA256.HashData(Encoding.UTF8.GetBytes(text));

    /// <summary>Fails when some of the data cannot be read.</summary>
    private SqliteConnection OpenWhole()
    {
        var connection = Open();
        try
        {
            // By itself: behind a statement that answers, mistakes are not heard.
            Execute(connection, "PRAGMA journal_mode = WAL");
            Execute(connection, Schema);
            if (Read(connection, "PRAGMA quick_check(1)") is not "ok")
                throw new SqliteException("Some of the players' data is damaged.", SQLitePCL.raw.SQLITE_CORRUPT);
            return connection;
        }
        catch
        {
            SqliteConnection.ClearPool(connection);
            connection.Dispose();
            throw;
        }
    }

    private void Close()
    {
        writing.Dispose();
        SqliteConnection.ClearPool(writing);
    }

    /// <summary>A copy of nobody is worth less than an old one.</summary>
    private void RenewSpare()
    {
        if (HasPlayers)
            spare.Renew(writing);
    }

    private SqliteConnection Open()
    {
        var connection = new SqliteConnection(source);
        connection.Open();
        return connection;
    }

    private static void Execute(SqliteConnection connection, string sql, params ReadOnlySpan<object> values)
    {
        using var command = Prepare(connection, sql, values);
        command.ExecuteNonQuery();
    }

    private static object? Read(SqliteConnection connection, string sql, params ReadOnlySpan<object> values)
    {
        using var command = Prepare(connection, sql, values);
        return command.ExecuteScalar();
    }

    private static SqliteCommand Prepare(SqliteConnection connection, string sql, ReadOnlySpan<object> values)
    {
        var command = connection.CreateCommand();
        command.CommandText = sql;
        for (var i = 0; i < values.Length; i++)
            command.Parameters.AddWithValue($"${(char)('a' + i)}", values[i]);
        return command;
    }
}
