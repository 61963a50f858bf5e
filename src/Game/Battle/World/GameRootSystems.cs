/*
 * Binds a battle's systems to its main and event worlds and runs each list as one group. The base
 * class does all the work, and the two subclasses only supply their lists. Constructing one
 * already initialises its systems; after that Run steps them and Destroy ends them. Defence mode
 * is read once, during construction of UpdateSystems, so the map must have been chosen in
 * GameBattleSetting by then.
 */
using Vexa.Engine.Entities;
using Vexa.Game.Battle.Services;

namespace Vexa.Game.Battle;

/// <summary>Systems of a battle, in the order in which they run: each sees what those before it have done in this frame.</summary>
public abstract class GameRootSystems
{
    protected GameRootSystems(IReadOnlyDictionary<string, VexaEcsWorld> worlds, ServiceCenter services, params IEnumerable<ISystem> systems)
    {
        // The main world is the group's default, while the event world is added under its name;
        // both keys must be in the dictionary, or the lookup throws.
        InnerSystems = new SystemGroup(worlds[CommonDefine.Main].Inner, services);
        foreach (var system in systems)
            InnerSystems.Add(system);
        InnerSystems.AddWorld(CommonDefine.Event, worlds[CommonDefine.Event].Inner);
        // Comes last, so that systems find both worlds and the whole group in place when they are
        // initialised.
        InnerSystems.Init();
    }

    public SystemGroup InnerSystems { get; }

    public void Run() => InnerSystems.Run();

    public void Destroy() => InnerSystems.Destroy();
}

/// <summary>What happens in a frame.</summary>
public sealed class UpdateSystems(IReadOnlyDictionary<string, VexaEcsWorld> worlds, ServiceCenter services) : GameRootSystems(worlds, services,
    new FirstRunSystem(),
    new ProceDureSystem(),
    new DelaySystem(),
    new SpriteAnimationSystem(),
    new SpriteAnimationJobSystem(),
    new TweenSystem(),
    new MoveDirctionJobSystem(),
    new MonsterSystem(),
    new Physic2DSystem(),
    GameBattleSetting.Instance.IsDefenceMode ? new DefenceSystem() : new HeroSystem(),
    new DistanceJobSystem(),
    new ItemSystem(),
    new CollisionEventSystem(),
    new BulletSystem(),
    new EffectSystem(),
    new SkillSystem(),
    new CasterSystem(),
    new FollowSystem(),
    new SoundSystem());

/// <summary>What is shown of it.</summary>
public sealed class LatedUpdateSystems(IReadOnlyDictionary<string, VexaEcsWorld> worlds, ServiceCenter services) : GameRootSystems(worlds, services,
    new TextSystem(),
    new MapBoxJobSystem(),
    new MapSystem(),
    new MatrixSystem(),
    new DrawObjectSystem(),
    new CameraSystem(),
    new DrawSpriteInstanceSystem(),
    new DrawSpriteSingleSystem(),
    new SkeletonTintColorSystem(),
    new DeleteEntitySystem());
