using Vexa.Engine;

namespace Vexa.Framework;

/// <summary>A window of the start-up.</summary>
public abstract class UIBase : Component
{
    /// <summary>What the window was last shown with.</summary>
    protected object? Param { get; private set; }

    public virtual void OnEnter(object param) => Param = param;
}
