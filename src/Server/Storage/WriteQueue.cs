/*
 * Funnels database changes from any number of callers onto one thread, which alone runs them on
 * the connection. Run puts a change in the channel and awaits its task; the Write loop gathers
 * what is waiting, Commit carries it out in one transaction, and only then are the tasks
 * completed. Dispose lets the queue run empty, so the connection must stay open until it returns.
 */
using System.Threading.Channels;
using Microsoft.Data.Sqlite;

namespace Vexa.Server;

/// <summary>
/// One writer for all changes. Changes that wait together go to disk together, and none is answered before it is there.
/// </summary>
internal sealed class WriteQueue : IDisposable
{
    private const int MostTogether = 64;

    private readonly Channel<Change> changes = Channel.CreateUnbounded<Change>(new UnboundedChannelOptions { SingleReader = true });
    private readonly SqliteConnection connection;
    private readonly Func<bool> makeRoom;
    private readonly Task writer;

    /// <summary>What cannot be written on a full disk is tried once more when <paramref name="makeRoom"/> has found some.</summary>
    public WriteQueue(SqliteConnection connection, Func<bool> makeRoom)
    {
        this.connection = connection;
        this.makeRoom = makeRoom;
        // The loop blocks while it waits, so it asks for a thread of its own rather than holding
        // one of the pool's.
        writer = Task.Factory.StartNew(Write, TaskCreationOptions.LongRunning);
    }

    private sealed record Change(Func<SqliteConnection, object?> Apply, TaskCompletionSource<object?> Done)
    {
        public object? Result { get; set; }
        public Exception? Error { get; set; }
    }

    public async Task<T> Run<T>(Func<SqliteConnection, T> change)
    {
        // Without this option a caller's continuation could run inside SetResult, on the writer's
        // thread, and hold up later changes.
        var done = new TaskCompletionSource<object?>(TaskCreationOptions.RunContinuationsAsynchronously);
        await changes.Writer.WriteAsync(new Change(connection => change(connection), done));
        return (T)(await done.Task)!;
    }

    public void Dispose()
    {
        changes.Writer.TryComplete();
        writer.Wait();
    }

    private void Write()
    {
        var batch = new List<Change>();
        while (changes.Reader.WaitToReadAsync().AsTask().GetAwaiter().GetResult())
        {
            // Takes what is there without waiting for more: of 100 waiting changes, 64 go first
            // and the other 36 with the next round.
            while (batch.Count < MostTogether && changes.Reader.TryRead(out var change))
                batch.Add(change);
            Commit(batch);
            batch.Clear();
        }
    }

    private void Commit(List<Change> batch)
    {
        try
        {
            try
            {
                Write(batch);
            }
            catch (SqliteException error) when (error.SqliteErrorCode == SQLitePCL.raw.SQLITE_FULL)
            {
                if (!makeRoom())
                    throw;
                // The failed transaction was rolled back on disposal, so each change runs again
                // from the start and must bear being run twice.
                Write(batch);
            }
        }
        catch (Exception error)
        {
            // A change that broke a constraint keeps its own error; the others get the one that
            // stopped the batch.
            foreach (var change in batch)
                change.Error ??= error;
        }
        foreach (var change in batch)
        {
            if (change.Error is { } error)
                change.Done.SetException(error);
            else
                change.Done.SetResult(change.Result);
        }
    }

    private void Write(List<Change> batch)
    {
        using var transaction = connection.BeginTransaction();
        foreach (var change in batch)
            Apply(change);
        transaction.Commit();
    }

    /// <summary>A change that fails takes back what it did and leaves the others alone.</summary>
    private void Apply(Change change)
    {
        Execute("SAVEPOINT change");
        change.Error = null;
        try
        {
            change.Result = change.Apply(connection);
        }
        catch (SqliteException error) when (error.SqliteErrorCode == SQLitePCL.raw.SQLITE_CONSTRAINT)
        {
            change.Error = error;
            Execute("ROLLBACK TO change");
        }
        // ROLLBACK TO leaves the savepoint open, so it is released after a failure too.
        Execute("RELEASE change");
    }

    private void Execute(string sql)
    {
        using var command = connection.CreateCommand();
        command.CommandText = sql;
        command.ExecuteNonQuery();
    }
}
