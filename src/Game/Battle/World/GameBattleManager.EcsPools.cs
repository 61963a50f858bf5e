/*
 * Gathers the component pools of one battle world under fixed names, so that the battle code need
 * not ask the world for them each time. They are fetched once, from the world given to the
 * constructor. What an entity is follows from the pools in which it has an entry: the creating
 * methods add entries, and other code asks with Has or TryGet. Some entries describe a thing, some
 * are bare marks, and some are requests on an entity of their own.
 */
using Vexa.Engine.Entities;

namespace Vexa.Game.Battle;

public sealed partial class GameBattleManager
{
    /// <summary>The pools of the battle's world, made in this order.</summary>
    public sealed class EcsPools(World world)
    {
        /// <summary>
        /// Each waiting call has its own entity and carries either a plain handler or an
        /// entityHandler with the entity to pass to it.
        /// </summary>
        public Pool<DelayExecuteComponent> DelayExecuteCache { get; } = world.Pool<DelayExecuteComponent>();
        public Pool<FrameExecuteComponent> FrameExecuteCache { get; } = world.Pool<FrameExecuteComponent>();
        public Pool<RemoveEventComponent> RemoveCache { get; } = world.Pool<RemoveEventComponent>();
        /// <summary>
        /// An entry makes IsDirty true, so nothing new is tied to the entity. Its refCount is
        /// copied from RefCache at marking; from then on RemoveRef lowers this copy.
        /// </summary>
        public Pool<DirtyComponent> DirtyCache { get; } = world.Pool<DirtyComponent>();
        /// <summary>
        /// Sits on the parent. SetParent only makes sure that the entry exists, while AddRef also
        /// raises the count that a deletion waits for.
        /// </summary>
        public Pool<RefComponent> RefCache { get; } = world.Pool<RefComponent>();
        /// <summary>
        /// A request on a fresh entity, not on the parent; it names the parent whose children are
        /// to be marked.
        /// </summary>
        public Pool<SetDirtyComponent> SetDirtyCache { get; } = world.Pool<SetDirtyComponent>();
        public Pool<DelayDeleteComponent> DelayDeleteCache { get; } = world.Pool<DelayDeleteComponent>();
        /// <summary>
        /// Sits on the child and holds one parent, so a second SetParent replaces the first link.
        /// </summary>
        public Pool<ParentComponent> ParentCache { get; } = world.Pool<ParentComponent>();
        public Pool<FlyTextComponent> TextCache { get; } = world.Pool<FlyTextComponent>();
        public Pool<TransformComponent> TransformCache { get; } = world.Pool<TransformComponent>();
        public Pool<ColorComponent> ColorCache { get; } = world.Pool<ColorComponent>();
        public Pool<SpriteComponent> SpriteCache { get; } = world.Pool<SpriteComponent>();
        /// <summary>
        /// The entry itself hides the entity: SetVisable adds it for false and removes it for true.
        /// </summary>
        public Pool<InvisibleComponet> InvisibleCompoentCache { get; } = world.Pool<InvisibleComponet>();
        public Pool<CameraClampComponent> CameraClampCache { get; } = world.Pool<CameraClampComponent>();
        public Pool<MapClampComponent> MapClampCache { get; } = world.Pool<MapClampComponent>();
        public Pool<MapLimitCompoenet> MapLimitCache { get; } = world.Pool<MapLimitCompoenet>();
        public Pool<FriendComponent> FriendCache { get; } = world.Pool<FriendComponent>();
        public Pool<SpriteAnimationComponent> SpriteAnimCache { get; } = world.Pool<SpriteAnimationComponent>();
        public Pool<SpriteIndexComponent> SpriteIndexCache { get; } = world.Pool<SpriteIndexComponent>();
        public Pool<SpriteNewStateComponent> SpriteNewStateCache { get; } = world.Pool<SpriteNewStateComponent>();
        /// <summary>
        /// CreateInstanceSprite adds this in place of the SpriteCache and ColorCache entries that
        /// CreateSprite makes.
        /// </summary>
        public Pool<SpriteInstanceComponent> SpriteInstanceCache { get; } = world.Pool<SpriteInstanceComponent>();
        public Pool<AnimatorComponent> AnimCache { get; } = world.Pool<AnimatorComponent>();
        public Pool<AnimatorNewStateCompoent> AnimeNewStateCache { get; } = world.Pool<AnimatorNewStateCompoent>();
        public Pool<SceneObjectComponent> SceneObjectCache { get; } = world.Pool<SceneObjectComponent>();
        public Pool<MonsterComponent> MonsterCache { get; } = world.Pool<MonsterComponent>();
        public Pool<MoveDirectionComponent> MonsterDirectionCache { get; } = world.Pool<MoveDirectionComponent>();
        public Pool<ColliderComponent> ColliderCache { get; } = world.Pool<ColliderComponent>();
        /// <summary>
        /// Only a mark beside the body: SetPhyable leaves the RigbodyCache entry, with its mass,
        /// untouched.
        /// </summary>
        public Pool<RigBodyDisableComponent> RigbodyDisableCompoentCache { get; } = world.Pool<RigBodyDisableComponent>();
        public Pool<RigBodyComponent> RigbodyCache { get; } = world.Pool<RigBodyComponent>();
        public Pool<BroadphaseRefComponent> BroadphaseCache { get; } = world.Pool<BroadphaseRefComponent>();
        public Pool<ColorLerpComponent> ColorLerpCache { get; } = world.Pool<ColorLerpComponent>();
        public Pool<ColorChangeComponent> ColorChangeCache { get; } = world.Pool<ColorChangeComponent>();
        public Pool<PlayerComponent> PlayerCache { get; } = world.Pool<PlayerComponent>();
        public Pool<CasterComponent> CasterCache { get; } = world.Pool<CasterComponent>();
        /// <summary>
        /// With a parent below 0 the entry answers for itself. Otherwise GetCollision goes one step
        /// up and gives null when the parent has no entry.
        /// </summary>
        public Pool<CollisionComponent> CollisionCache { get; } = world.Pool<CollisionComponent>();
        public Pool<SKillComponent> SkillCache { get; } = world.Pool<SKillComponent>();
        public Pool<SKillExtComponent> SkillExtCache { get; } = world.Pool<SKillExtComponent>();
        public Pool<VFXComponent> EffectCache { get; } = world.Pool<VFXComponent>();
        public Pool<CharacterBulletComponent> BulletCache { get; } = world.Pool<CharacterBulletComponent>();
        public Pool<BuffEffectComponent> BuffCache { get; } = world.Pool<BuffEffectComponent>();
        public Pool<MoveToComponent> MoveToCache { get; } = world.Pool<MoveToComponent>();
        public Pool<ExtrusionToComponent> ExtrustionToCache { get; } = world.Pool<ExtrusionToComponent>();
        /// <summary>
        /// Attach writes a speed of 0 for displays, while a follower takes its speed from its row.
        /// </summary>
        public Pool<FollowComponent> FollowCache { get; } = world.Pool<FollowComponent>();
        public Pool<ItemComponent> ItemCache { get; } = world.Pool<ItemComponent>();
        /// <summary>
        /// CreateItem stores the squared distance: a hero at (0, 0) and an item at (3, 4) give 25,
        /// not 5.
        /// </summary>
        public Pool<DistanceComponent> DistanceCache { get; } = world.Pool<DistanceComponent>();
        public Pool<ItemDropEffectComponent> ItemDropEffectCache { get; } = world.Pool<ItemDropEffectComponent>();
        /// <summary>
        /// PlaySound makes a new entity for each request, so several sounds can be asked for in one
        /// frame.
        /// </summary>
        public Pool<SoundClipComponent> SoundClipCache { get; } = world.Pool<SoundClipComponent>();
        public Pool<MaterialBlockComponent> MaterialBlockCompoenentCache { get; } = world.Pool<MaterialBlockComponent>();
        public Pool<StateComponent> StateComponentCache { get; } = world.Pool<StateComponent>();
        public Pool<DizzinessComponent> DizzinessComponentCache { get; } = world.Pool<DizzinessComponent>();
        public Pool<FreezeComponent> FreezeComponentCache { get; } = world.Pool<FreezeComponent>();
        public Pool<SleepComponent> SleepComponentCache { get; } = world.Pool<SleepComponent>();
        public Pool<StiffnessComponent> StiffnessComponentCache { get; } = world.Pool<StiffnessComponent>();
        public Pool<AnimHitComponent> AnimHitComponentCache { get; } = world.Pool<AnimHitComponent>();
        public Pool<DieDelayRemoveComponent> DieDelayRemoveCache { get; } = world.Pool<DieDelayRemoveComponent>();
    }
}
