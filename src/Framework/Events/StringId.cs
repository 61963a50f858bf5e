namespace Vexa.Framework;

/// <summary>Gives every event name a number that holds for this run of the process.</summary>
public static class StringId
{
    private static readonly Dictionary<string, int> Ids = [];
    private static readonly List<string> Names = [""];

    public static int StringToHash(string val)
    {
        if (Ids.TryGetValue(val, out var id))
            return id;
        id = Names.Count;
        Ids.Add(val, id);
        Names.Add(val);
        return id;
    }

    /// <summary>The name behind a number; empty when no name has it.</summary>
    public static string HashToString(int hash) => hash > 0 && hash < Names.Count ? Names[hash] : "";
}
