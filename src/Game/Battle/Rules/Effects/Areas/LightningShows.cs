/*
 * Draws lightning from an owner to nearby enemies and sets configured effects going on those it
 * strikes. Both kinds call Look to refill the shared list Found, Strike to pass an enemy on as
 * target, and Show to create the art. ChainShow keeps one bolt per possible target and moves them
 * in each update, while LinkShow draws a single line through points fixed at the moment of the
 * strike. OnExit deletes the art entities that they created.
 */
namespace Vexa.Game.Battle.Rules;

/// <summary>Lightning from its owner to the enemies round him.</summary>
public abstract class LightningShow : ComposedShow
{
    protected List<int> Found { get; } = [];

    /// <summary>Finds the enemies round the owner.</summary>
    protected void Look(Vector2 size, bool sort)
    {
        var rotation = Battle.EcsCache.TransformCache.TryGet(ownerEntity, out var place) ? place.rotation : 0;
        var box = AABB.New(size, place.position, rotation: rotation);
        Battle.GetNearestMonster(box, Found, sort);
        // The box serves this one query and is released once Found is filled.
        box.Release();
    }

    protected void Strike(EffetInfo[] effects, int target) =>
        CreateEffects(effects, Caster, ownerEntity, parent, damagePercentage, new EffectParmas.TargetInfo(target, parent));

    protected T? Show<T>(string art, out int entity) where T : Component
    {
        // The entity is handed out even when the component is not found, so that the caller can
        // still delete it.
        entity = Battle.CreateResContent(ResourceType.TEMPLATE, art, ResPath.Effect, Battle.PlaceOf(ownerEntity), out _);
        return Battle.NodeOf(entity)?.GetBelow<T>();
    }
}

/// <summary>A bolt to each of the nearest enemies, which stays with them.</summary>
[Effect(EffectType.CHAIN)]
public sealed class ChainShow : LightningShow
{
    private readonly List<int> boltsEntities = [];
    private readonly List<LightningBolt?> bolts = [];
    private EffectChainCfg config = null!;
    private float interval;

    public override void OnInit()
    {
        (config, interval) = (Rows.InEffectChain.Get(Id), 0);
        // All bolts are made up front and stay blank until an enemy is assigned. A missing
        // component is stored as null, which keeps the indexes in step with Found.
        for (var i = 0; i < config.Count; i++)
        {
            var bolt = Show<LightningBolt>(config.ResName, out var entity);
            bolt.OrNone()?.Clear();
            bolts.Add(bolt);
            boltsEntities.Add(entity);
        }
        Battle.PlaySound(config.EnterSound);
    }

    public override void OnUpdate(float dt)
    {
        base.OnUpdate(dt);
        Look(config.Size, sort: true);
        interval += dt;
        // The first strike comes only after a full interval. Time beyond it is dropped: with an
        // interval of 0.5, reaching 0.52 starts again from 0.
        var isFiring = interval >= config.Interval;
        if (isFiring)
            interval = 0;
        for (var i = 0; i < bolts.Count; i++)
        {
            // Bolt i belongs to the i-th nearest enemy of this update. With three bolts and two
            // enemies the third is blanked.
            if (i >= Found.Count)
            {
                bolts[i].OrNone()?.Clear();
                continue;
            }
            if (isFiring)
                Strike(config.Effects, Found[i]);
            bolts[i].OrNone()?.UpdatePoints(Battle.PlaceOf(ownerEntity), Battle.PlaceOf(Found[i]));
        }
        if (isFiring && Found.Count > 0)
            Battle.PlaySound(config.HitSound);
    }

    public override void OnExit()
    {
        foreach (var bolt in boltsEntities)
            Battle.Delete(bolt);
        // Both lists are emptied together, as OnInit appends to them.
        boltsEntities.Clear();
        bolts.Clear();
    }
}

/// <summary>One bolt that jumps from enemy to enemy, again and again.</summary>
[Effect(EffectType.LINK)]
public sealed class LinkShow : LightningShow
{
    private readonly List<Vector2> points = [];
    private EffectLinkCfg config = null!;
    private LightningLink? light;
    private int botsEntity;
    private float interval;

    public override void OnInit()
    {
        (config, interval, botsEntity) = (Rows.InEffectLink.Get(Id), 0, -1);
        points.Clear();
    }

    public override void OnUpdate(float dt)
    {
        base.OnUpdate(dt);
        interval -= dt;
        // The interval counts down from Interval, so with 2 and a Duration of 0.5 the line
        // vanishes at 1.5. This runs before Emit, which would otherwise lose its new points.
        if (interval <= config.Interval - config.Duration)
            points.Clear();
        if (interval <= 0 && Emit())
            interval = config.Interval;
        if (points.Count == 0)
        {
            light.OrNone()?.Clear();
            return;
        }
        // Only the start follows the owner; the other points stay where the enemies were when
        // struck.
        points[0] = Battle.PlaceOf(ownerEntity);
        // The art is created at the first strike and reused for later ones.
        if (botsEntity < 0)
            light = Show<LightningLink>(config.ResName, out botsEntity);
        light.OrNone()?.UpdatePoints(dt, points);
    }

    public override void OnExit()
    {
        if (botsEntity >= 0)
            Battle.Delete(botsEntity);
        (botsEntity, light) = (-1, null);
    }

    /// <summary>Strikes whoever is near, the way out from the owner; without anybody it looks again in the next frame.</summary>
    private bool Emit()
    {
        Look(config.Size, config.IsSort);
        if (Found.Count == 0)
            return false;
        points.Clear();
        points.Add(Battle.PlaceOf(ownerEntity));
        // Found's order decides who is struck when there are more than Count; the sort below only
        // arranges the line.
        foreach (var target in Found.Take(config.Count))
        {
            points.Add(Battle.PlaceOf(target));
            Strike(config.Effects, target);
        }
        var origin = points[0];
        // The owner's point has distance 0 and so stays in front, which OnUpdate relies on when it
        // overwrites points[0].
        points.Sort((one, other) => Vector2.DistanceSquared(one, origin).CompareTo(Vector2.DistanceSquared(other, origin)));
        Battle.PlaySound(config.HitSound);
        return true;
    }
}
