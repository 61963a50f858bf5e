using Vexa.Engine;
using Vexa.Engine.Entities;

namespace Vexa.Game.Battle;

/// <summary>The node that shows the entity.</summary>
public struct SceneObjectComponent : IAutoReset
{
    public Node? sceneObject;

    /// <summary>The render layer.</summary>
    public int layer;

    /// <summary>Already placed below the battle's root.</summary>
    public bool isAttach;

    /// <summary>Takes the node back when the entity ends, as a pool does; without one it is destroyed.</summary>
    public Action<Node>? usePool;

    public void AutoReset()
    {
        var (shown, pool) = (sceneObject, usePool);
        this = default;
        if (!shown.Exists())
            return;
        if (pool is not null)
            pool(shown);
        else
            shown.Destroy();
    }
}
