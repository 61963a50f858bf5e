using Vexa.Engine;
using Vexa.Engine.Text;

namespace Vexa.Framework;

/// <summary>A window of the start-up.</summary>
public abstract class UIBase : Component
{
    /// <summary>What the window was last shown with.</summary>
    protected object? Param { get; private set; }

    public virtual void OnEnter(object param) => Param = param;

    protected override void OnCreated()
    {
        foreach (var label in Node.GetAll<Label>())
            label.Text = LoadText.Instance[label.Text];
    }
}
