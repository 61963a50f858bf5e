using Vexa.Engine.Entities;

namespace Vexa.Game.Battle;

/// <summary>The systems of a battle, in the order in which they run: each sees what those before it have done in this frame.</summary>
internal static class BattleSystems
{
    public static IEnumerable<ISystem> OfUpdate(bool isDefence) =>
    [
        new FirstRunSystem(),
        new DelaySystem(),
        new SpriteAnimationSystem(),
        new SpriteAnimationJobSystem(),
        new TweenSystem(),
        new MoveDirctionJobSystem(),
        new MonsterSystem(),
        new Physic2DSystem(),
        new DistanceJobSystem(),
        new CollisionEventSystem(),
        new BulletSystem(),
        new EffectSystem(),
        new SkillSystem(),
        new CasterSystem(),
        new FollowSystem(),
    ];

    public static IEnumerable<ISystem> OfLateUpdate() =>
    [
        new MapBoxJobSystem(),
        new MatrixSystem(),
        new DrawObjectSystem(),
        new DrawSpriteInstanceSystem(),
        new DrawSpriteSingleSystem(),
        new DeleteEntitySystem(),
    ];
}
