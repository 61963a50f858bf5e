using System.Collections.Concurrent;

namespace Vexa.Forge;

/// <summary>Bakes many things side by side and tells all mistakes at once.</summary>
public static class Workshop
{
    public static T[] MakeAll<TSource, T>(IReadOnlyList<TSource> sources, Func<TSource, T> make)
    {
        var made = new T[sources.Count];
        var mistakes = new ConcurrentBag<string>();
        Parallel.For(0, sources.Count, index =>
        {
            try
            {
                made[index] = make(sources[index]);
            }
            catch (ContentException mistake)
            {
                mistakes.Add(mistake.Message);
            }
        });
        return mistakes.IsEmpty ? made : throw new ContentException(string.Join('\n', mistakes.Order(StringComparer.Ordinal)));
    }
}
