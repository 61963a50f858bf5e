using Microsoft.Data.Sqlite;
using Vexa.Engine;

namespace Vexa.Server;

/// <summary>The players' data as it was when a back end last started or ended: it takes the place of what can no longer be read.</summary>
internal sealed class SpareCopy(string folder)
{
    private readonly string path = Path.Combine(folder, "spare.db");

    public bool Exists => File.Exists(path);

    /// <summary>Without room for a new one, the former stays.</summary>
    public void Renew(SqliteConnection players)
    {
        var unfinished = path + SafeFile.Unfinished;
        try
        {
            File.Delete(unfinished);
            using var command = players.CreateCommand();
            command.CommandText = "VACUUM INTO $path";
            command.Parameters.AddWithValue("$path", unfinished);
            command.ExecuteNonQuery();
            File.Move(unfinished, path, overwrite: true);
        }
        catch (Exception error) when (error is SqliteException or IOException or UnauthorizedAccessException)
        {
            File.Delete(unfinished);
        }
    }

    /// <summary>False when there is none. It is used up, so that a damaged one cannot come back for ever.</summary>
    public bool TakePlaceOf(string damaged)
    {
        if (!Exists)
            return false;
        File.Move(path, damaged);
        return true;
    }
}
