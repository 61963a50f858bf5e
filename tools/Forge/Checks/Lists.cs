/*
 * Compares neighbours for strict rising, so 1, 2, 2 fails, and groups values to find doubles;
 * empty lists pass.
 */
namespace Vexa.Forge;

/// <summary>What checks ask of lists.</summary>
internal static class Lists
{
    public static bool Rises<T>(IReadOnlyList<T> list, Func<T, int> number) =>
        list.Zip(list.Skip(1)).All(pair => number(pair.First) < number(pair.Second));

    public static bool Distinct<T>(IEnumerable<T> values) => values.GroupBy(static value => value).All(static same => same.Count() == 1);
}
