namespace Vexa.Studio;

/// <summary>Finds Studio's own benchmarks, gallery scenes and commands by their interface.</summary>
internal static class Found
{
    public static IReadOnlyList<T> All<T>(Func<T, string> name) where T : class =>
        [.. typeof(Found).Assembly.GetTypes()
            .Where(static type => type is { IsAbstract: false, IsClass: true } && typeof(T).IsAssignableFrom(type))
            .Select(static type => (T)Activator.CreateInstance(type)!)
            .OrderBy(name, StringComparer.Ordinal)];

    /// <summary>All, or the one that the first argument names; none, with a complaint, when there is no such one.</summary>
    public static IReadOnlyList<T> Chosen<T>(string[] arguments, Func<T, string> name) where T : class
    {
        var all = All(name);
        if (arguments.Length == 0)
            return all;
        IReadOnlyList<T> chosen = [.. all.Where(one => name(one) == arguments[0])];
        if (chosen.Count == 0)
            Console.Error.WriteLine($"There is no '{arguments[0]}'. There are: {string.Join(", ", all.Select(name))}.");
        return chosen;
    }
}
