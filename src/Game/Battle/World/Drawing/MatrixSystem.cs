/*
 * Each run copies the parent's matrix into the child's transform and sets useMatrix, so that the
 * child's own position counts relative to the parent.
 */
using Vexa.Engine.Entities;

namespace Vexa.Game.Battle;

/// <summary>Gives children that move along with their parent its place.</summary>
public sealed class MatrixSystem : IRunSystem
{
    private readonly Filter<ParentComponent> children = new Filter<ParentComponent>().With<TransformComponent>().Without<DirtyComponent>();
    private readonly Pool<TransformComponent> transforms = null!;

    public void Run()
    {
        foreach (var entity in children)
        {
            var link = children.First(entity);
            // A child whose parent has no transform is left untouched and keeps the matrix it got
            // last.
            if (!link.syncTransform || !transforms.Has(link.parent))
                continue;
            ref var transform = ref transforms.Get(entity);
            (transform.matrix, transform.useMatrix) = (transforms.Get(link.parent).ToMatrix(), true);
        }
    }
}
