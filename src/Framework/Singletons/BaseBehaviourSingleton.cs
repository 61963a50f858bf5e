namespace Vexa.Framework;

/// <summary>A plain object with the hooks of a component.</summary>
public abstract class BaseBehaviourSingleton
{
    /// <summary>Set once the start hook has been called.</summary>
    public bool IsStart { get; internal set; }

    public virtual void Active() { }
    public virtual void Awake() { }
    public virtual bool IsHaveLateUpdate() => false;
    public virtual bool IsHaveFixedUpdate() => false;
    public virtual void Start() { }
    public virtual void Update() { }
    public virtual void LateUpdate() { }
    public virtual void FixedUpdate() { }
    public virtual void Destroy() { }
    public virtual void OnPause() { }
    public virtual void OnResume() { }
    public virtual void OnDrawGizmos() { }
}
