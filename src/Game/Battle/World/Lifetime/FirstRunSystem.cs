using Vexa.Engine.Entities;

namespace Vexa.Game.Battle;

/// <summary>Passes marks for deletion on to the children.</summary>
public sealed class FirstRunSystem : IRunSystem
{
    private readonly Filter<SetDirtyComponent> requests = new();
    private readonly Filter<ParentComponent> children = new();
    private readonly World world = null!;

    public void Run()
    {
        foreach (var request in requests)
        {
            var (parent, autoDelete) = (requests.First(request).parent, requests.First(request).autoDelete);
            foreach (var child in children)
            {
                if (children.First(child).parent == parent)
                    GameBattleManager.Instance.SetDirty(child, autoDelete);
            }
            world.Delete(request);
        }
    }
}
