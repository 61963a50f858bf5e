using Vexa.Engine.Entities;

namespace Vexa.Game.Battle;

/// <summary>Gives children that move along with their parent its place.</summary>
public sealed class MatrixSystem : IRunSystem
{
    private readonly Filter<TransformComponent, ParentComponent> children =
        new Filter<TransformComponent, ParentComponent>().Without<DirtyComponent>();
    private readonly Pool<TransformComponent> transforms = null!;

    public void Run()
    {
        foreach (var entity in children)
        {
            var link = children.Second(entity);
            if (!link.syncTransform || !transforms.Has(link.parent))
                continue;
            ref var transform = ref children.First(entity);
            (transform.matrix, transform.useMatrix) = (transforms.Get(link.parent).ToMatrix(), true);
        }
    }
}
