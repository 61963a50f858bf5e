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

    /// <summary>The node goes back to the pool when the entity ends; otherwise it is destroyed.</summary>
    public bool usePool;

    public void AutoReset()
    {
        var (shown, isFromPool) = (sceneObject, usePool);
        this = default;
        if (!shown.Exists())
            return;
        if (isFromPool)
            ObjectSourcePool.Instance.Push(shown);
        else
            shown.Destroy();
    }
}
