/*
 * Carries a monster through its life. OnInit fills the object from its row, the first OnUpdate
 * settles birthplace and direction and then calls OnStart, and later turns run down the two
 * contact timers. Enter and stay contacts both end in OnCollision, which picks effects by layer
 * name. When the attributes say that it is dead, IsEnable keeps it for a moment longer, OnDie
 * tells the others and may leave effects behind, and OnExit decides how long the body remains.
 * Subclasses steer by overriding these steps, and rely on the base for the timers and the
 * birthplace.
 */
using Vexa.Game.Battle.Services;

namespace Vexa.Game.Battle.Rules;

/// <summary>What all monsters have in common: they touch, are hit and fall. By itself it stands there, like a box.</summary>
[Mind(MonsterAIType.NONE)]
public class MonsterBase : MonsterBehaviourInterface
{
    /// <summary>Seconds for which the dead still stand.</summary>
    private const float DeathSeconds = 0.1f;
    /// <summary>
    /// Goes into destroyTime of the entity that LeaveBehind makes, so effects that last longer than
    /// this lose their caster.
    /// </summary>
    private const float LegacySeconds = 10;
    private const int PuffArt = 3;

    /// <summary>
    /// Minus one means that there is no flag; 0 counts as a real entity, which is why OnExit tests
    /// for &gt;= 0.
    /// </summary>
    private int flagEntity = -1;
    /// <summary>
    /// Seconds until bullets set off the hit effects again. It runs on below zero, and anything
    /// &lt;= 0 means ready.
    /// </summary>
    private float hitInterval;
    private float collisionInterval;
    private float deathDelay;
    private bool isStart;
    /// <summary>
    /// True unless SetKillType says otherwise. It decides both whether DestroyEffects are left
    /// behind and whether the death is played.
    /// </summary>
    private bool isPlayerKill;

    /// <summary>
    /// Config, Attrs and Entity hold nothing usable before OnInit.
    /// </summary>
    public MonsterCfg Config { get; private set; } = null!;

    public Attrs Attrs { get; private set; } = null!;

    public int Entity { get; private set; }

    /// <summary>Where it came into the world.</summary>
    protected Vector2 bronPosition { get; private set; }

    protected static GameBattleManager Battle => GameBattleManager.Instance;

    protected static ServiceCenter Services => Battle.SceService;

    protected static HeroService Hero => Services.HeroService;

    protected static Tables Rows => TableManager.Instance.Config;

    protected bool IsLive => Attrs.IsLive;

    protected float Speed => Attrs.GetValue(GameConfig.Enum.Attribute.MOVE_SPEED);

    /// <summary>
    /// The object comes from a pool and keeps its fields, so whatever an earlier life changed must
    /// be set again here. The touch timer starts full: with a CollisionInterval of 0.5 the first
    /// half second of touching the hero does nothing.
    /// </summary>
    public virtual void OnInit(MonsterCfg config, int entity, Attrs attributes)
    {
        (Config, Entity, Attrs) = (config, entity, attributes);
        // Some come out of those who have just fallen before the hero's feet.
        (isStart, isPlayerKill, deathDelay, hitInterval, collisionInterval) = (false, true, 0, 0, config.CollisionInterval);
        flagEntity = config.FlagResID >= 1 ? Battle.CreateBoundEffectDisplay(config.FlagResID, entity) : -1;
    }

    public virtual void OnUpdate(float dt, ref TransformComponent transform, ref RigBodyComponent rigbody)
    {
        // OnInit is given no transform, so what depends on the place waits for the first turn. It
        // comes before OnStart, so that skills and effects begun there already find a direction.
        if (!isStart)
        {
            isStart = true;
            bronPosition = transform.position;
            // A direction given beforehand is kept; only a zero one is replaced by the way to the
            // hero.
            if (Attrs.GetValue<Vector2>(AttrType.DIRECTION) == Vector2.Zero)
                Attrs.SetValue(AttrType.DIRECTION, MathCommonFunction.Direction(Hero.HeroPosition, bronPosition));
            OnStart();
        }
        hitInterval -= dt;
        collisionInterval -= dt;
    }

    public virtual bool IsEnable()
    {
        if (IsLive)
            return true;
        // The first question after death starts the clock, with 0 meaning not started: asked at
        // 20, it sets 20.1 and answers true until then.
        if (deathDelay == 0)
            deathDelay = GameState.Now + DeathSeconds;
        return GameState.Now < deathDelay;
    }

    public void SetKillType(bool isPlayerKill) => this.isPlayerKill = isPlayerKill;

    public void OnEnterCollision(int other, string layerName, in ContactInfo contact) => OnCollision(other, layerName, contact);

    public void OnStatyCollision(int other, string layerName, in ContactInfo contact) => OnCollision(other, layerName, contact);

    /// <summary>
    /// The touch timer is left alone here, so stepping away and back does not bring the next touch
    /// any sooner.
    /// </summary>
    public void OnExitCollision(int other, string layerName) { }

    /// <summary>
    /// The event goes out for each death, the effects only for a kill by the player. The entity
    /// must still have its caster component and its place, since LeaveBehind reads both.
    /// </summary>
    public virtual void OnDie()
    {
        GameEventMgr.Instance.Send(BattleEvent.OnMonsterDie, Entity, Config.ID);
        if (Config.DestroyEffects.Length > 0 && isPlayerKill)
            LeaveBehind();
    }

    public virtual void OnExit()
    {
        if (flagEntity >= 0)
            Battle.Delete(flagEntity);
        // Forgotten at once, so that a second call can't delete an entity that no longer belongs
        // to this monster.
        flagEntity = -1;
        Battle.EcsCache.CasterCache.Get(Entity).destroyTime = isPlayerKill ? ShowDeath() : Config.DieDeletDelay;
    }

    public void Release() => MemoryPool.Release(this);

    public virtual void Clear() { }

    public bool IsHeld() => Battle.IsHeld(Entity);

    /// <summary>Neither stunned nor frozen nor asleep.</summary>
    public bool StateIsCanMove() => Battle.GetAllState(Entity) is not { Count: > 0 } states || !GameBattleManager.IsAway(states);

    public bool StateIsCanUseSkill() => StateIsCanMove();

    /// <summary>Any state that keeps it from acting.</summary>
    public bool CheckLimit() => Battle.GetAllState(Entity) is { Count: > 0 };

    /// <summary>Its first turn: casts what needs no clip, and takes on what it always has.</summary>
    protected virtual void OnStart()
    {
        foreach (var skill in Config.Skills)
        {
            // An ANIMATION skill is a single cast that ends by itself, so it is not begun at
            // birth. SmartMonster adds its chosen skill anew for each cast.
            if (Rows.InSkill[skill].Type != SkillType.ANIMATION)
                Battle.AddSkill(skill, Entity, -1, ReplacementsOf(skill));
        }
        Do(Config.DefAddEffects);
    }

    /// <summary>Other art for one of its skills.</summary>
    protected SkillReplaceParams? ReplacementsOf(int skill) =>
        Config.SkillReplaceArr.ElementAtOrDefault(Array.IndexOf(Config.Skills, skill)) is { Length: > 0 } art
            ? new SkillReplaceParams { SkillReplaceArr = art }
            : null;

    protected void Do(EffetInfo[] effects, params EffectParamsInterface[] told) => Battle.CreateEffects(effects, Entity, Entity, Entity, 1, told);

    /// <summary>
    /// Stay contacts come here too, so a lasting touch repeats at the pace of its interval. With a
    /// HitInterval of 0.2, bullets within 0.2 seconds of a counted one set off nothing; with 0 each
    /// contact counts.
    /// </summary>
    private void OnCollision(int other, string layerName, in ContactInfo contact)
    {
        // The dead stand a little longer, but must no longer hurt or react.
        if (!IsLive)
            return;
        if (layerName == "HeroBullet" && (hitInterval <= 0 || Config.HitInterval <= 0))
        {
            if (Config.HitEffects.Length > 0)
                Do(Config.HitEffects, new EffectParmas.TransformInfo(contact.HitPoint));
            hitInterval = Config.HitInterval;
        }
        else if (layerName == "Hero" && (Attrs.GetValue(AttrType.DLINDNESS) > 0 || Attrs.GetValue<bool>(AttrType.IN_VISIBLE)))
        {
            // Whoever shows himself again leaves time to step aside before he touches.
            collisionInterval = Config.CollisionInterval;
        }
        else if (layerName == "Hero" && (collisionInterval <= 0 || Config.CollisionInterval <= 0))
        {
            if (Config.CollisionEffects.Length > 0)
                Do(Config.CollisionEffects, new EffectParmas.HitInfo(contact.HitPoint, layerName), new EffectParmas.TargetInfo(other, Entity));
            collisionInterval = Config.CollisionInterval;
        }
    }

    /// <summary>What it does where it fell needs somebody who does it.</summary>
    private void LeaveBehind()
    {
        // The fallen entity is about to go, so a new one takes over its camp and place, gets
        // attributes from the same row, and is caster, owner and target of the effects.
        var heir = Battle.theEcsWorld.NewEntity();
        ref var unit = ref Battle.EcsCache.CasterCache.Add(heir);
        unit.camp = Battle.EcsCache.CasterCache.Get(Entity).camp;
        unit.attributes = Services.MonsterService.NewAttributes(Config, null, Config.ID, isRealCreateMonser: false);
        Battle.EcsCache.TransformCache.Add(heir).position = Battle.PlaceOf(Entity);
        Battle.CreateEffects(Config.DestroyEffects, heir, heir, heir);
        // Fetched again and not reused from above: effects have run in between, and a ref held
        // over code that may add casters can go stale if the cache moves its storage.
        ref var virtualUnit = ref Battle.EcsCache.CasterCache.Get(heir);
        (virtualUnit.isVirtual, virtualUnit.destroyTime) = (true, LegacySeconds);
    }

    /// <summary>Plays its end; answers with the seconds that it takes.</summary>
    private float ShowDeath()
    {
        // Frame art changes to its "die" state and answers with the length of that clip. Art with
        // an actor plays "die" but takes its time from the row, as does art that has neither.
        if (Config.Res.Type == ResourceType.FRAME)
        {
            var frames = (Frame)Battle.GetSpriteCollection(Entity);
            var state = frames.GetAnimStateByName("die");
            Battle.ChangeFrameState(Entity, state);
            Battle.CreateDisplay(PuffArt, Battle.PlaceOf(Entity));
            return frames.GetClipsByState(state).during;
        }
        if (Battle.ActorOf(Entity) is { } actor)
        {
            // A cast may have changed the clip speed and still be playing on layer 1, where
            // ActorSkill puts its clips. Both are undone, so that "die" on layer 0 runs at normal
            // speed and is not covered.
            actor.SetAnimScale(1, 1);
            actor.StopLayerNoCross(1);
            actor.Get<Animator>()!.Play("die", 0, 0);
        }
        return Config.DieDeletDelay;
    }
}
