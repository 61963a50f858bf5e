namespace Vexa.Studio;

/// <summary>Finds Studio's own benchmarks, gallery scenes and commands by their interface.</summary>
internal static class Found
{
    public static IReadOnlyList<T> All<T>(Func<T, string> name) where T : class =>
        [.. typeof(Found).Assembly.GetTypes()
            .Where(static type => type is { IsAbstract: false, IsClass: true } && typeof(T).IsAssignableFrom(type))
            .Select(static type => (T)Activator.CreateInstance(type)!)
            .OrderBy(name, StringComparer.Ordinal)];
}
