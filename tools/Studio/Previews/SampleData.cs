using Vexa.Game.UI;

namespace Vexa.Studio;

/// <summary>What windows show in their previews in place of what a caller would give them: a line for each that is empty by itself.</summary>
internal static class SampleData
{
    private static readonly Dictionary<Type, Action<UIWindow>> Fillers = [];

    public static void Fill(UIWindow window)
    {
        if (Fillers.TryGetValue(window.GetType(), out var fill))
            fill(window);
    }

    private static void Add<T>(Action<T> fill) where T : UIWindow => Fillers.Add(typeof(T), window => fill((T)window));
}
