/*
 * Lists the systems for the two phases of a battle's frame, making new ones at each call. A change
 * of place changes behaviour: SpriteAnimationSystem, for instance, stands before
 * SpriteAnimationJobSystem, so a clip just asked for gets its first time step in the same pass.
 */
using Vexa.Engine.Entities;

namespace Vexa.Game.Battle;

/// <summary>The systems of a battle, in the order in which they run: each sees what those before it have done in this frame.</summary>
internal static class BattleSystems
{
    /// <summary>
    /// Defence battles get DefenceSystem at the very place where others get HeroSystem, never both.
    /// </summary>
    public static IEnumerable<ISystem> OfUpdate(bool isDefence) =>
    [
        new FirstRunSystem(),
        new ProceDureSystem(),
        new DelaySystem(),
        new SpriteAnimationSystem(),
        new SpriteAnimationJobSystem(),
        new TweenSystem(),
        new MoveDirctionJobSystem(),
        new MonsterSystem(),
        new Physic2DSystem(),
        isDefence ? (ISystem)new DefenceSystem() : new HeroSystem(),
        new DistanceJobSystem(),
        new ItemSystem(),
        new CollisionEventSystem(),
        new BulletSystem(),
        new EffectSystem(),
        new SkillSystem(),
        new CasterSystem(),
        new FollowSystem(),
        new SoundSystem(),
    ];

    /// <summary>
    /// CameraSystem moves the broadphase bounds in this list, so whatever reads them during
    /// OfUpdate meets those of the last late pass.
    /// </summary>
    public static IEnumerable<ISystem> OfLateUpdate() =>
    [
        new TextSystem(),
        new MapBoxJobSystem(),
        new MapSystem(),
        new MatrixSystem(),
        new DrawObjectSystem(),
        new CameraSystem(),
        new DrawSpriteInstanceSystem(),
        new DrawSpriteSingleSystem(),
        new SkeletonTintColorSystem(),
        new DeleteEntitySystem(),
    ];
}
