namespace Vexa.Framework;

/// <summary>The one set of start-up texts.</summary>
public sealed class LoadText : TextMode
{
    public static LoadText Instance { get; } = new();

    /// <summary>Chinese for players whose machine speaks it, else English: the other languages come with the tables, after this.</summary>
    public static string Choose(string chinese, string english) =>
        GameRun.Host.Language.StartsWith("zh", StringComparison.OrdinalIgnoreCase) ? chinese : english;
}
