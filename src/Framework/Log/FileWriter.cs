namespace Vexa.Framework;

/// <summary>A text file that others may read while it grows; every entry is on disk at once.</summary>
public sealed class FileWriter
{
    /// <summary>More would fill the disk when something fails in every frame of a long night.</summary>
    private const long LargestFile = 32 << 20;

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
                if (_writer?.BaseStream.Length > LargestFile)
                    End("This file is full: what follows is not kept.");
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

    private void End(string lastLine)
    {
        _writer!.WriteLine(lastLine);
        _writer.Dispose();
        _writer = null;
    }
}
