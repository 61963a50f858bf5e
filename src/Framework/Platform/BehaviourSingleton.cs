using Vexa.Engine;
using Vexa.Framework;

namespace Vexo;

/// <summary>A component of which there is one, on a node named after its class. The first two who ask may do so at the same time.</summary>
public abstract class BehaviourSingleton<T> : Component where T : BehaviourSingleton<T>, new()
{
    private static readonly Lock locker = new();
    private static T? instance;

    public static T Instance
    {
        get
        {
            if (instance.Exists())
                return instance;
            lock (locker)
            {
                if (!instance.Exists())
                    instance = GameRun.Scene.Find<T>() ?? Make();
                return instance;
            }
        }
    }

    private static T Make()
    {
        var node = GameRun.Scene.Add(typeof(T).Name);
        node.SurvivesSceneChange = true;
        return node.Add<T>();
    }
}
