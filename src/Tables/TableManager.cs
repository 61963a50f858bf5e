namespace GameConfig;

/// <summary>Owns the configuration: loaded once at the start, read everywhere.</summary>
public sealed class TableManager
{
    public static TableManager Instance { get; } = new();

    /// <summary>All tables; none before the load.</summary>
    public Tables Config { get; private set; } = null!;

    /// <summary>Reads all tables. The loader gets a file's name without ending and returns its text.</summary>
    public void Load(Func<string, string> readText) => Config = new Tables(readText);
}
