/*
 * Keeps each secret as a file of its own in the folder, named after the secret. Set writes a
 * temporary file beside it and moves that over the old one, so a reader finds either the old value
 * or the new. Outside Windows, folder and file are created with rights for their owner alone.
 */
namespace Vexa.Engine;

/// <summary>Texts that only this player may read: tokens, identity, keys. They never reach a log.</summary>
public sealed class Secrets(string folder)
{
    /// <summary>The secret of that name; empty when there is none.</summary>
    public string Get(string name)
    {
        var path = PathOf(name);
        return File.Exists(path) ? File.ReadAllText(path) : "";
    }

    public void Set(string name, string value)
    {
        CreateFolder();
        var path = PathOf(name);
        var temporary = path + SafeFile.Unfinished;
        using (var file = new FileStream(temporary, Options()))
        using (var writer = new StreamWriter(file))
        {
            writer.Write(value);
            writer.Flush();
            // The writer's flush only hands its text to the stream; this one brings it to disk,
            // before the move makes it the secret.
            file.Flush(flushToDisk: true);
        }
        File.Move(temporary, path, overwrite: true);
    }

    private void CreateFolder()
    {
        if (OperatingSystem.IsWindows())
            Directory.CreateDirectory(folder);
        else
            Directory.CreateDirectory(folder, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
    }

    private static FileStreamOptions Options()
    {
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        return options;
    }

    private string PathOf(string name)
    {
        // Without separators and dots, a name such as "../x" cannot leave the folder, nor can one
        // match another secret's temporary file.
        if (name.Length == 0 || !name.All(static sign => char.IsAsciiLetterOrDigit(sign) || sign is '_' or '-'))
            throw new ArgumentException("A secret's name has only letters, digits, '_' and '-'.", nameof(name));
        return Path.Combine(folder, name);
    }
}
