namespace Vexa.Forge;

/// <summary>What checks ask of lists.</summary>
internal static class Lists
{
    public static bool Rises<T>(IReadOnlyList<T> list, Func<T, int> number) =>
        list.Zip(list.Skip(1)).All(pair => number(pair.First) < number(pair.Second));

    public static bool Distinct<T>(IEnumerable<T> values) => values.GroupBy(static value => value).All(static same => same.Count() == 1);

    /// <summary>Equal values stand side by side.</summary>
    public static bool Together<T>(IEnumerable<T> values)
    {
        var list = values.ToArray();
        return Distinct(list.Where((value, place) => place == 0 || !Equals(list[place - 1], value)));
    }
}
