/*
 * Wraps one World, which it creates itself, and forwards each call to it or to the pool of the
 * record type asked for. It keeps no records of its own, so changes made through Inner and through
 * these methods meet in the same world.
 */
using Vexa.Engine.Entities;

namespace Vexa.Game.Battle;

/// <summary>A world of entities with a name, and short ways to its records.</summary>
public sealed class VexaEcsWorld(string name, WorldSizes sizes = default)
{
    private readonly World world = new(sizes);

    public string Name { get; } = name;

    public World Inner => world;

    public int NewEntity() => world.NewEntity();

    public void Delete(int entity) => world.Delete(entity);

    public void Destroy() => world.Destroy();

    public ref T GetComponent<T>(int entity) where T : struct => ref world.Pool<T>().Get(entity);

    public ref T GetOrNewComponent<T>(int entity) where T : struct => ref world.Pool<T>().GetOrAdd(entity);

    public ref T NewComponent<T>(int entity) where T : struct => ref world.Pool<T>().Add(entity);

    public ref T NewComponentEntity<T>() where T : struct => ref NewComponentEntity<T>(out _);

    public ref T NewComponentEntity<T>(out int entity) where T : struct
    {
        // The record needs an entity to belong to, so that is made first and its number handed
        // out.
        entity = world.NewEntity();
        return ref world.Pool<T>().Add(entity);
    }

    public bool TryGetComponent<T>(int entity, out T t) where T : struct => world.Pool<T>().TryGet(entity, out t);

    /// <summary>The record that the world has one of, made at the first call.</summary>
    public ref T GetOrNewSingletonComponent<T>() where T : struct
    {
        var pool = world.Pool<T>();
        // Returns at the first entity found; the loop ends without one only if the pool is empty.
        // A record made below is found by later calls as long as it stays in the pool, and after
        // its removal the next call makes a new one.
        foreach (var entity in pool.All)
            return ref pool.Get(entity);
        return ref NewComponentEntity<T>();
    }
}
