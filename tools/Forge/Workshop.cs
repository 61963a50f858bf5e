using System.Collections.Concurrent;

namespace Vexa.Forge;

/// <summary>Bakes many things side by side and tells all mistakes at once.</summary>
public static class Workshop
{
    /// <summary>Left alone, the pool begins more and more long pieces of work at once, and each holds large pictures.</summary>
    private static readonly ParallelOptions OneACore = new() { MaxDegreeOfParallelism = Environment.ProcessorCount };

    public static T[] MakeAll<TSource, T>(IReadOnlyList<TSource> sources, Func<TSource, T> make)
    {
        var made = new T[sources.Count];
        var mistakes = new ConcurrentBag<string>();
        Parallel.For(0, sources.Count, OneACore, index =>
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
