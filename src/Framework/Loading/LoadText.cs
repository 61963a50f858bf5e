using Newtonsoft.Json;
using Vexa.Engine;

namespace Vexa.Framework;

/// <summary>The one set of start-up texts.</summary>
public sealed class LoadText : TextMode
{
    public static LoadText Instance { get; } = new();

    /// <summary>Takes other words from a file that names those it changes.</summary>
    public void InitConfigData(TextAsset? asset)
    {
        if (asset is not null)
            JsonConvert.PopulateObject(asset.Text, this);
    }

    /// <summary>Chinese for players whose machine speaks it, else English: the other languages come with the tables, after this.</summary>
    public static string Choose(string chinese, string english) =>
        GameRun.Host.Language.StartsWith("zh", StringComparison.OrdinalIgnoreCase) ? chinese : english;
}
