using Vexa.Engine;
using Vexa.Framework;

namespace CManager;

/// <summary>An older manager of which there is one, made when first asked for.</summary>
public abstract class Singleton<T> : ManagerBase where T : Singleton<T>, new()
{
    private static readonly Action Forget = static () => (instance, newIndex) = (null, 0);
    private static int newIndex;
    private static T? instance;

    protected Singleton()
    {
        if (++newIndex > 1)
            EngineLog.Error("严重错误，单例不允许直接New！");
    }

    /// <summary>The manager; nothing once somebody has made a second one by hand.</summary>
    public static T Instance => newIndex > 1 ? null! : GetInstance();

    public static T GetInstance()
    {
        if (instance is not null)
            return instance;
        AutoResetHandler.AddAction(Forget);
        try
        {
            return instance = new T();
        }
        catch
        {
            newIndex = 0;
            throw;
        }
    }
}
