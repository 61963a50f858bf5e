namespace CManager;

/// <summary>What every older manager can be told.</summary>
public abstract class ManagerBase : Base
{
    public virtual void InitManager() => IsActivity = true;
    public virtual void InitManager<T>(T param) => IsActivity = true;
    public virtual void InitManager<T1, T2>(T1 param1, T2 param2) => IsActivity = true;
    public virtual void InitManager<T1, T2, T3>(T1 param1, T2 param2, T3 param3) => IsActivity = true;
    public virtual void InitManager<T1, T2, T3, T4>(T1 param1, T2 param2, T3 param3, T4 param4) => IsActivity = true;
    public virtual void InitManager<T1, T2, T3, T4, T5>(T1 param1, T2 param2, T3 param3, T4 param4, T5 param5) => IsActivity = true;
    public virtual void RecoverManager() => IsActivity = false;

    /// <summary>The place to add handlers to the notification bus.</summary>
    public virtual void RegistEvent() { }

    /// <summary>The place to take them back.</summary>
    public virtual void RemoveEvent() { }
}
