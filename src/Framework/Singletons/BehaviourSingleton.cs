namespace Vexa.Framework;

/// <summary>A plain object of which there is one, called every frame from the first use to the end of the run.</summary>
public abstract class BehaviourSingleton<T> : BaseBehaviourSingleton where T : BehaviourSingleton<T>, new()
{
    private static readonly Action Forget = static () => sInstance = null;
    private static T? sInstance;

    public static T Instance
    {
        get
        {
            if (sInstance is { } known)
                return known;
            BehaviourSingleSystem.Instance.CheckInstance();
            var made = new T();
            sInstance = made;
            AutoResetHandler.AddAction(Forget);
            try
            {
                made.Awake();
            }
            catch
            {
                // The next one who asks tries anew.
                sInstance = null;
                throw;
            }
            RegSingleton(made);
            return made;
        }
    }

    public static void RegSingleton(BaseBehaviourSingleton singleton) => BehaviourSingleSystem.Instance.RegSingleton(singleton);
}
