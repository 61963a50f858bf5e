/*
 * Runs a crowd fight on the battle's pools and systems. The constructor seeds chance, binds the
 * battle manager to its World, starts two groups of systems and then adds hero, monsters and
 * shots. Each frame calls Update and then UpdateLate, which also brings the camera and the
 * collision bounds to the hero. The systems receive the arena itself and can call AddMonster,
 * AddFallen and AddShot. The manager, the random source and the bounds are static, so End one
 * arena before making the next.
 */
using System.Numerics;
using Vexa.Engine;
using Vexa.Engine.Entities;
using Vexa.Framework;
using Vexa.Game.Battle;
using Vexa.Game.Battle.Rules;

namespace Vexa.Studio;

/// <summary>
/// A fight on the battle's own systems but without its rules: monsters chase the hero and push each other, and he shoots
/// in all directions. Whoever falls is replaced, so the numbers stay.
/// </summary>
internal sealed class Arena
{
    public const float HalfHeight = 8;

    /// <summary>
    /// Half the ground's size: the corners lie at plus and minus this, which makes it 80 by 48.
    /// </summary>
    private static readonly Vector2 Field = new(40, 24);

    private readonly SystemGroup update;
    private readonly SystemGroup late;
    private readonly Scene scene;
    private readonly Node camera;
    private readonly float monsterHealth;
    private readonly int[] monsterFrames;
    private readonly Template shot = Baked.Find<Template>("Prefab/Bullet/IceShard");

    public Arena(Scene scene, int monsters, float monsterHealth, int shots, uint seed = 1)
    {
        (this.scene, this.monsterHealth) = (scene, monsterHealth);
        // Seeded before anything is placed, since heading, distance, look and age are all drawn
        // from here. Equal seeds and counts then give equal starts, which comparing hashes depends
        // on.
        MathCommonFunction.random.Seed(seed);
        MathCommonFunction.General = new Chance((int)seed);
        // Must come before any use of Pools, which reads the manager's pools.
        GameBattleManager.Instance.Active(World);
        // Only there so that Follow has bounds to update; they get their real size at the end of
        // the constructor.
        BroadphaseHelper.WorldBounds = AABB.New(Vector2.Zero, Vector2.Zero);
        // The corners go round the edge in order: (-40, -24), (-40, 24), (40, 24), (40, -24).
        PathFindingManager.Instance.RefreshMapBoxVectors([-Field, new Vector2(-Field.X, Field.Y), Field, new Vector2(Field.X, -Field.Y)]);
        monsterFrames = ArenaArt.LoadFrames();
        camera = ArenaArt.Furnish(scene, Field);
        // Hero and monsters are steered ahead of the physics and shots are handled after it; keep
        // that order when adding a system.
        update = new SystemGroup(World, this)
            .Add(new ArenaHeroSystem()).Add(new FirstRunSystem()).Add(new DelaySystem()).Add(new SpriteAnimationSystem()).Add(new SpriteAnimationJobSystem())
            .Add(new TweenSystem()).Add(new MoveDirctionJobSystem()).Add(new ArenaMonsterSystem()).Add(new Physic2DSystem())
            .Add(new ArenaShotSystem());
        // Matrices come before drawing, and deletion comes last, so that what is marked for
        // removal is still whole for the systems ahead of it.
        late = new SystemGroup(World, this)
            .Add(new MapBoxJobSystem()).Add(new MatrixSystem()).Add(new DrawObjectSystem())
            .Add(new DrawSpriteInstanceSystem()).Add(new DrawSpriteSingleSystem()).Add(new DeleteEntitySystem());
        update.Init();
        late.Init();
        // The hero goes first because monsters and shots are placed around HeroPlace, which looks
        // up his entity.
        Hero = AddHero();
        for (var i = 0; i < monsters; i++)
            AddMonster();
        // Ages are spread from 0 to a full life, so the first shots do not all end in the same
        // frame.
        for (var i = 0; i < shots; i++)
            AddShot(MathCommonFunction.random.NextFloat() * ArenaShot.Life);
        Follow();
    }

    public World World { get; } = new();

    public Input Input => scene.Input;

    public int Hero { get; }

    public Vector2 HeroPlace => Pools.TransformCache.Get(Hero).position;

    private static GameBattleManager.EcsPools Pools => GameBattleManager.Instance.EcsCache;

    public void Update() => update.Run();

    public void UpdateLate()
    {
        late.Run();
        Follow();
    }

    /// <summary>A number that two fights share only if they went alike, to the last bit of every place and health.</summary>
    public ulong Hash()
    {
        // The start value and multiplier of 64-bit FNV-1a, applied to 32 bits at a time instead of
        // bytes. The multiplication is meant to overflow.
        var hash = 14695981039346656037UL;
        // Only hero and monsters have a caster entry; shots and fallen monsters are left out. The
        // order of the pool counts as well.
        foreach (var entity in Pools.CasterCache.All)
        {
            var place = Pools.TransformCache.Get(entity).position;
            // Takes the raw bits, so even 0 and -0 give different results.
            foreach (var value in (ReadOnlySpan<float>)[entity, place.X, place.Y, Pools.CasterCache.Get(entity).attributes!.GetValue(AttrType.HP)])
                hash = (hash ^ BitConverter.SingleToUInt32Bits(value)) * 1099511628211;
        }
        return hash;
    }

    public void End()
    {
        update.Destroy();
        late.Destroy();
        World.Destroy();
        GameBattleManager.Instance.Release();
    }

    /// <summary>
    /// Places a monster 14 to 30 units from the hero in any direction. The order of the random
    /// draws is part of what a seed means: swapping them changes the whole fight.
    /// </summary>
    public void AddMonster()
    {
        var heading = MathCommonFunction.random.NextFloat(0, MathF.Tau);
        var place = HeroPlace + MathCommonFunction.Direction(heading) * MathCommonFunction.random.NextFloat(14, 30);
        var frames = MathCommonFunction.RandArrayElement(monsterFrames);
        var entity = AddUnit(place, "Monster", SpriteFrameManager.Instance.GetFrameConent(frames).GetBorder(), monsterHealth, speed: 1.6f);
        Pools.MonsterDirectionCache.Add(entity);
        Pools.MapLimitCache.Add(entity);
        AddFrames(entity, frames, "move");
    }

    /// <summary>Leaves a monster's end to be seen where it stood.</summary>
    public void AddFallen(in TransformComponent transform, int frames)
    {
        // A new entity with neither body nor attributes, so it blocks nobody and is not hashed. It
        // is deleted after 0.6 seconds.
        var entity = World.NewEntity();
        Pools.TransformCache.Add(entity) = transform;
        AddFrames(entity, frames, "die");
        Pools.DelayDeleteCache.Add(entity).time = 0.6f;
    }

    public void AddShot(float age = 0)
    {
        var direction = MathCommonFunction.Direction(MathCommonFunction.random.NextFloat(0, MathF.Tau));
        // An aged shot starts where it would have flown by now: at age 0 it is 0.9 from a point
        // just above the hero's origin, and each second adds ArenaShot.Speed.
        var start = HeroPlace + new Vector2(0, 0.4f) + direction * (0.9f + age * ArenaShot.Speed);
        var entity = AddBody(start, "HeroBullet", new ContentBorder(new Vector2(0.12f), default));
        Pools.TransformCache.Get(entity).rotation = MathCommonFunction.Angle(direction);
        Pools.RigbodyCache.Get(entity).TryMoveNoSqrt(direction, ArenaShot.Speed);
        World.Pool<ArenaShot>().Add(entity) = new ArenaShot { Age = age, HitsLeft = 3 };
        // The node comes from the pool, hence usePool; the hero's own node does not, and his view
        // leaves it unset.
        ref var view = ref Pools.SceneObjectCache.Add(entity);
        (view.sceneObject, view.layer, view.usePool) = (ObjectSourcePool.Instance.Get(shot), (int)RenderLayer.Bullet, true);
    }

    private int AddHero()
    {
        var node = ArenaArt.MakeHero(scene);
        var hero = AddUnit(Vector2.Zero, "Hero", node.Get<TemplateContent>()!.GetBorder(), health: 1000, speed: 5);
        Pools.MapLimitCache.Add(hero);
        Pools.PlayerCache.Add(hero).id = 1;
        ref var view = ref Pools.SceneObjectCache.Add(hero);
        (view.sceneObject, view.layer) = (node, (int)RenderLayer.Character);
        return hero;
    }

    /// <summary>
    /// Hero and monsters share damage, armour and critical rate; only health and speed differ.
    /// Health also becomes the maximum, so units start whole.
    /// </summary>
    private int AddUnit(Vector2 place, string layer, ContentBorder border, float health, float speed)
    {
        var entity = AddBody(place, layer, border);
        var attributes = Attrs.New();
        attributes.AddAttribute(AttrType.HP, health);
        attributes.AddAttribute(AttrType.MAX_HP, health);
        attributes.AddAttribute(AttrType.IS_LIVE, true, CharAttrFormula.AttrIsLive);
        attributes.AddAttribute(AttrType.TotalDAMAGE, 12f);
        attributes.AddAttribute(AttrType.ARMOR, 2f);
        attributes.AddAttribute(AttrType.CRIT_RATE, 0.1f);
        attributes.AddAttribute(AttrType.MOVE_SPEED, speed, CharAttrFormula.AttrCalculateMoveSpeed);
        Pools.CasterCache.Add(entity).attributes = attributes;
        return entity;
    }

    private int AddBody(Vector2 place, string layer, ContentBorder border)
    {
        var entity = World.NewEntity();
        Pools.TransformCache.Add(entity).position = place;
        ref var collider = ref Pools.ColliderCache.Add(entity);
        (collider.Size, collider.Offset, collider.Layer) = (border.Size, border.Offset, GameCollision.Instance!.GetLayerIndexByName(layer));
        Pools.RigbodyCache.Add(entity);
        return entity;
    }

    /// <summary>
    /// The frame set must have a state named by clip; callers use "move" for the living and "die"
    /// for the fallen.
    /// </summary>
    private static void AddFrames(int entity, int frames, string clip)
    {
        Pools.SpriteCache.Add(entity);
        Pools.ColorCache.Add(entity);
        Pools.SpriteAnimCache.Add(entity);
        Pools.SpriteIndexCache.Add(entity).index = frames;
        ref var request = ref Pools.SpriteNewStateCache.Add(entity);
        (request.state, request.force) = (SpriteFrameManager.Instance.GetFrameConent(frames).GetAnimStateByName(clip), true);
    }

    private void Follow()
    {
        // The bounds move with the hero and measure 32 by 16 for a HalfHeight of 8.
        camera.LocalPosition = new Vector3(HeroPlace, 0);
        BroadphaseHelper.WorldBounds!.Update(new Vector2(HalfHeight * 2, HalfHeight) * 2, HeroPlace);
    }
}
