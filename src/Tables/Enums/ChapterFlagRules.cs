namespace GameConfig.Enum;

/// <summary>Reads a set of battle kinds.</summary>
public static class ChapterFlagRules
{
    /// <summary>Whether a row with this set works on a map: the empty set works everywhere, any other must hold every flag of the map.</summary>
    public static bool Admits(this ChapterFlag set, ChapterFlag map) => set == ChapterFlag.ALL || (map & ~set) == 0;
}
