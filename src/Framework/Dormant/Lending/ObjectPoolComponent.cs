namespace Vexa.Framework;

/// <summary>Has the pools look after their objects while the game runs.</summary>
public sealed class ObjectPoolComponent : SceneSingleton<ObjectPoolComponent>
{
    public ObjectPoolManager Pools { get; } = new();

    public override void OnUpdate(float elapseSeconds, float realElapseSeconds) => Pools.Update(realElapseSeconds);

    protected override void OnDestroyed()
    {
        Pools.Shutdown();
        base.OnDestroyed();
    }
}
