using Vexa.Engine;
using Vexa.Engine.Entities;

namespace Vexa.Game.Battle;

/// <summary>The node that shows the entity.</summary>
public struct SceneObjectComponent : IAutoReset
{
    public Node? sceneObject;

    /// <summary>Value of the render layer.</summary>
    public int layer;

    /// <summary>Already placed below the battle's root.</summary>
    public bool isAttach;
    public bool usePool;

    public void AutoReset()
    {
        var shown = sceneObject;
        this = default;
        if (shown.Exists())
            shown.Destroy();
    }
}
