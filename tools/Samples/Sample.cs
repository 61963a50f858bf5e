using Vexa.Game.UI;

namespace Vexa.Samples;

/// <summary>What windows and widgets show in previews and tests in place of what a caller would give them: a class for each that is empty by itself.</summary>
internal abstract class Sample
{
    private static readonly Dictionary<Type, Sample> All = typeof(Sample).Assembly.GetTypes()
        .Where(static type => !type.IsAbstract && type.IsSubclassOf(typeof(Sample)))
        .Select(static type => (Sample)Activator.CreateInstance(type)!)
        .ToDictionary(static sample => sample.Subject);

    protected abstract Type Subject { get; }

    public static void Fill(UIWindowBase window)
    {
        // A window for upright screens shows what its wide one does.
        for (var type = window.GetType(); type is not null; type = type.BaseType)
        {
            if (!All.TryGetValue(type, out var sample))
                continue;
            sample.Show(window);
            return;
        }
    }

    /// <summary>All windows and tips of the game.</summary>
    public static IEnumerable<Type> Windows =>
        typeof(UIWindow).Assembly.GetTypes().Where(static type => !type.IsAbstract && type.IsSubclassOf(typeof(UIWindow)));

    protected static string Text(string key) => LocalizationMgr.Instance.GetText(key);

    protected abstract void Show(UIWindowBase window);
}

/// <summary>Fills the windows or widgets of one class.</summary>
internal abstract class Sample<T> : Sample where T : UIWindowBase
{
    protected sealed override Type Subject => typeof(T);

    protected abstract void Fill(T window);

    protected sealed override void Show(UIWindowBase window) => Fill((T)window);
}
