/*
 * Checks how WriteQueue and Reserve behave when the disk is full. A cap on the pages of an
 * in-memory SQLite database plays the full disk, and the callback given to the queue either lifts
 * that cap or reports that no room could be made.
 */
using Microsoft.Data.Sqlite;

namespace Vexa.Server.Tests;

public sealed class FullDiskTests
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task A_change_that_finds_no_room_is_written_once_some_was_made(bool isRoom)
    {
        using var connection = new SqliteConnection("Data Source=:memory:");
        connection.Open();
        Execute("CREATE TABLE note (text)");
        // At SQLite's default page size of 4096 bytes, four pages hold 16 KB: too few for the blob
        // of 100,000 bytes, enough for the small row.
        Execute("PRAGMA max_page_count = 4");
        using var queue = new WriteQueue(connection, () =>
        {
            if (isRoom)
                Execute("PRAGMA max_page_count = 1000");
            return isRoom;
        });
        var writing = queue.Run(_ => Execute("INSERT INTO note VALUES (zeroblob(100000))"));
        if (isRoom)
            Assert.Equal(1, await writing);
        else
            await Assert.ThrowsAsync<SqliteException>(() => writing);
        // A failed write must not stop the queue for the next one.
        Assert.Equal(1, await queue.Run(_ => Execute("INSERT INTO note VALUES ('small')")));

        int Execute(string sql)
        {
            using var command = connection.CreateCommand();
            command.CommandText = sql;
            return command.ExecuteNonQuery();
        }
    }

    [Fact]
    public void The_reserve_is_given_up_once()
    {
        var folder = Directory.CreateTempSubdirectory("vexa-reserve").FullName;
        var reserve = new Reserve(folder);
        Assert.Equal(2 << 20, new FileInfo(Assert.Single(Directory.GetFiles(folder))).Length);
        Assert.Equal((true, false), (reserve.GiveUp(), reserve.GiveUp()));
        _ = new Reserve(folder);
        Assert.Single(Directory.GetFiles(folder));
        Directory.Delete(folder, recursive: true);
    }
}
