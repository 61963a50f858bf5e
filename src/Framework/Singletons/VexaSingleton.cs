namespace Vexa.Framework;

/// <summary>A plain object of which there is one, made when first asked for and released explicitly.</summary>
public abstract class VexaSingleton<T> : SingletonInterface where T : VexaSingleton<T>, new()
{
    private static readonly Action Forget = DestroyInstance;
    private static T? _instance;

    public static T Instance
    {
        get
        {
            if (_instance is { } known)
                return known;
            var made = new T();
            _instance = made;
            AutoResetHandler.AddAction(Forget);
            try
            {
                made.Init();
            }
            catch
            {
                // The next one who asks tries anew.
                _instance = null;
                throw;
            }
            SingletonMamager.Retain(made);
            return made;
        }
    }

    /// <summary>Forgets the instance without releasing it.</summary>
    public static void DestroyInstance() => _instance = null;

    /// <summary>Once, when the instance is made.</summary>
    protected virtual void Init() { }

    /// <summary>The game calls this when the singleton is to start its work.</summary>
    public virtual void Active() { }

    public virtual void Release()
    {
        if (_instance is not { } known)
            return;
        SingletonMamager.Release(known);
        _instance = null;
    }
}
