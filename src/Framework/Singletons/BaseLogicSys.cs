/*
 * Creates the one instance of a system on first use and gives it empty hooks to override. The
 * statics exist separately for every T, so systems do not share an instance.
 */
namespace Vexa.Framework;

/// <summary>A logic system of which there is one.</summary>
public abstract class BaseLogicSys<T> : ILogicSys where T : BaseLogicSys<T>, new()
{
    /// <summary>
    /// Once this has run, HasInstance is false and the next use of Instance makes a new object and
    /// registers the reset again.
    /// </summary>
    private static readonly Action Forget = static () => m_Instance = null;
    private static T? m_Instance;

    public static T Instance
    {
        get
        {
            if (m_Instance is not null)
                return m_Instance;
            AutoResetHandler.AddAction(Forget);
            return m_Instance = new T();
        }
    }

    public static bool HasInstance => m_Instance is not null;

    public virtual bool OnInit() => Instance is not null;
    public virtual void OnDestroy() { }
    public virtual void OnStart() { }
    public virtual void OnUpdate() { }
    public virtual void OnLateUpdate() { }
    public virtual void OnFixedUpdate() { }
    public virtual void OnPause() { }
    public virtual void OnResume() { }
    public virtual void OnDrawGizmos() { }
    public virtual void OnMapChanged() { }
}
