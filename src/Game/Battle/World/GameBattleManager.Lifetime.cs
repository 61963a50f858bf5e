using Vexa.Engine.Entities;

namespace Vexa.Game.Battle;

public sealed partial class GameBattleManager
{
    /// <summary>Makes the parent wait for the child before it is deleted.</summary>
    public void AddRef(int parent, int child)
    {
        if (parent < 0 || child < 0)
            return;
        SetParent(parent, child, false);
        EcsCache.RefCache.Get(parent).count++;
    }

    public void SetParent(int parent, int child, bool syncTransform)
    {
        ref var link = ref EcsCache.ParentCache.GetOrAdd(child);
        (link.parent, link.syncTransform) = (parent, syncTransform);
        EcsCache.RefCache.GetOrAdd(parent);
    }

    /// <summary>The child is done with its parent.</summary>
    public void RemoveRef(int parent, int child)
    {
        if (parent < 0 || child < 0)
            return;
        if (EcsCache.DirtyCache.Has(parent))
            EcsCache.DirtyCache.Get(parent).refCount--;
        else if (EcsCache.RefCache.Has(parent))
            EcsCache.RefCache.Get(parent).count--;
    }

    /// <summary>Marks an entity for deletion: at the end of the frame, or by its own system once its children are done.</summary>
    public void SetDirty(int entity, bool autoDelete)
    {
        if (IsDirty(entity))
            return;
        var references = !autoDelete && EcsCache.RefCache.TryGet(entity, out var held) ? held.count : 0;
        ref var dirty = ref EcsCache.DirtyCache.Add(entity);
        (dirty.autoDelete, dirty.refCount) = (autoDelete, references);
    }

    /// <summary>Whether an entity is to be deleted or has been already, so that nothing may be tied to it any more.</summary>
    public bool IsDirty(int entity) => entity >= 0 && (EcsCache.DirtyCache.Has(entity) || !theEcsWorld.IsAlive(entity));

    /// <summary>Marks all direct children at the start of the next frame.</summary>
    public void SetAllChildDirty(int parent, bool autoDelete)
    {
        if (!EcsCache.RefCache.Has(parent))
            return;
        ref var request = ref EcsCache.SetDirtyCache.Add(theEcsWorld.NewEntity());
        (request.parent, request.autoDelete) = (parent, autoDelete);
    }

    public void SetAllDirty(int entity, bool autoDelete)
    {
        SetDirty(entity, autoDelete);
        SetAllChildDirty(entity, autoDelete);
    }

    /// <summary>Deletes an entity at once.</summary>
    public void Delete(int entity) => theEcsWorld.Delete(entity);

    /// <summary>Deletes all direct children at once.</summary>
    public void RemoveAllChild(int parent)
    {
        foreach (var child in EcsCache.ParentCache.All)
        {
            if (EcsCache.ParentCache.Get(child).parent == parent)
                Delete(child);
        }
    }

    /// <summary>Calls back after some battle seconds, at the earliest in the next frame; nothing is taken on once the battle is over.</summary>
    public void DelayExe(Action? action, float delay)
    {
        if (GameState.IsOver)
            return;
        ref var waiting = ref EcsCache.DelayExecuteCache.Add(theEcsWorld.NewEntity());
        (waiting.handler, waiting.delayTime) = (action, delay);
    }

    /// <summary>The same for something that happens to many entities.</summary>
    public void DelayExe(Action<int> action, int entity, float delay)
    {
        if (GameState.IsOver)
            return;
        ref var waiting = ref EcsCache.DelayExecuteCache.Add(theEcsWorld.NewEntity());
        (waiting.entityHandler, waiting.entity, waiting.delayTime) = (action, entity, delay);
    }

    /// <summary>Calls a function every frame with the battle time, until it answers true.</summary>
    public void FrameExe(Func<float, bool> action)
    {
        if (!GameState.IsOver)
            EcsCache.FrameExecuteCache.Add(theEcsWorld.NewEntity()).handler = action;
    }

    /// <summary>Shows or hides an entity.</summary>
    public void SetVisable(bool var, int entity) => SetMark(EcsCache.InvisibleCompoentCache, entity, !var);

    /// <summary>Switches an entity's body on or off.</summary>
    public void SetPhyable(bool var, int entity) => SetMark(EcsCache.RigbodyDisableCompoentCache, entity, !var);

    /// <summary>Who answers for the entity's contacts.</summary>
    public CollisionInterface? GetCollision(int entity)
    {
        if (!EcsCache.CollisionCache.TryGet(entity, out var own))
            return null;
        return own.parent < 0 ? own.collision
            : EcsCache.CollisionCache.TryGet(own.parent, out var parent) ? parent.collision : null;
    }

    private static void SetMark<T>(Pool<T> marks, int entity, bool isMarked) where T : struct
    {
        if (isMarked)
            marks.GetOrAdd(entity);
        else
            marks.Remove(entity);
    }
}
