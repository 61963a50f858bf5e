namespace Vexa.Framework;

/// <summary>A text file that others may read while it grows; every entry is on disk at once.</summary>
public sealed class FileWriter
{
    private readonly Lock gate = new();
    private StreamWriter? _writer;

    public bool OpenFile(string path)
    {
        try
        {
            _writer = new StreamWriter(new FileStream(path, FileMode.Create, FileAccess.ReadWrite, FileShare.Read));
            return true;
        }
        catch (Exception error)
        {
            TLogger.LogException(error.ToString());
            return false;
        }
    }

    /// <summary>Adds an entry; a failure closes the file for good, silently, since reporting it would write again.</summary>
    public void Write(string msg)
    {
        if (string.IsNullOrWhiteSpace(msg))
            return;
        lock (gate)
        {
            try
            {
                _writer?.WriteLine(msg);
                _writer?.Flush();
            }
            catch (Exception)
            {
                _writer = null;
            }
        }
    }

    public void Flush()
    {
        lock (gate)
        {
            try
            {
                _writer?.Flush();
            }
            catch (Exception error)
            {
                _writer = null;
                TLogger.LogException(error.ToString());
            }
        }
    }

    public void Shutdown()
    {
        lock (gate)
        {
            var open = _writer;
            _writer = null;
            try
            {
                open?.Dispose();
            }
            catch (Exception error)
            {
                TLogger.LogException(error.ToString());
            }
        }
    }
}
