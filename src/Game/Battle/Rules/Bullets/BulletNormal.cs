/*
 * Runs the life of one pooled bullet. OnInit takes over the figures and prepares flight and
 * warning; OnUpdate starts the bullet once it is visible, moves it and keeps its counters;
 * IsEnable tells whether it may go on. OnExit gives the closing effects, and Clear hands back
 * flight and warning. All of them share attr, which flights change by reference through Attrs and
 * the hit handling counts up.
 */
using Vexa.Game.Battle.Services;

namespace Vexa.Game.Battle.Rules;

/// <summary>Anything that flies, lies or circles and hits: how long it lasts and what it does to whom it touches.</summary>
[Bullet(BulletType.NORMAL)]
public sealed partial class BulletNormal : CManager.Base, BulletBehaviourInterface
{
    /// <summary>Seconds for which it goes on without its caster.</summary>
    private const float OrphanSeconds = 2;

    /// <summary>Frames in which a bullet of a moment can hit.</summary>
    private const int MomentFrames = 2;

    private BulletAttr attr;
    private BulletMoveActionInterface? bulletMoveAction;
    private int parent;
    private float damageRaito;
    /// <summary>
    /// Runs down only while the caster is gone, and is not refilled before the next OnInit.
    /// </summary>
    private float autoDelTime;
    private float extraPreDruration;
    private float collitionDelayTime;
    private bool running;
    private bool isBegin;
    private bool isMonmentDelete;
    private bool visible;
    private int framesWithBody;

    /// <summary>Its figures; a flight reads and writes them.</summary>
    public ref BulletAttr Attrs => ref attr;

    public BulletCfg Config => attr.Config;

    /// <summary>In whose name it hits.</summary>
    public int CasterEntity { get; private set; }

    /// <summary>The bullet itself.</summary>
    public int Entity { get; private set; }

    /// <summary>Round whom it circles and whom it follows.</summary>
    public int OwnerEntity { get; private set; }

    /// <summary>The marker that shows first where it will strike.</summary>
    public BulletWarning? Warning { get; private set; }

    public Vector2 OwnerPlace => Battle.PlaceOf(OwnerEntity);

    private static GameBattleManager Battle => GameBattleManager.Instance;

    private static ServiceCenter Services => Battle.SceService;

    private bool IsHeros => CasterEntity == Services.HeroService.heroEntity;

    public void OnInit(BulletCfg config, int casterEntity, int entity, int ownerEntity, int parent, float damageRatio, BulletAttr attributes)
    {
        (CasterEntity, Entity, OwnerEntity, this.parent, attr) = (casterEntity, entity, ownerEntity, parent, attributes);
        // Fixed for the whole flight: 1.5 from the figures and 2 from the call make 3, and a later
        // change of DamageRatio does not reach it.
        damageRaito = attr.DamageRatio * damageRatio;
        (autoDelTime, running, isBegin, isMonmentDelete, framesWithBody) = (OrphanSeconds, true, false, false, 0);
        extraPreDruration = IsHeros ? Services.HeroService.HeroAttributes.GetValue(AttrType.EXT_PRE_SKILL_KEEP_TIME) : 0;
        collitionDelayTime = config.EffectDelayTime;
        visible = true;
        if (config.WarningID != 0)
        {
            // The warning has to exist before the flight's OnInit, which may tell it the place,
            // and gets its own Init only after that. Hiding the bullet needs Entity, which is set
            // above.
            Warning = BulletWarning.New();
            IsVisible = false;
        }
        // There may be no action for the type; the bullet is then not moved here, but its time and
        // limits still run.
        bulletMoveAction = Services.BulletService.GetNormalMoveAction(attr.bulletMoveType);
        bulletMoveAction?.OnInit(this);
        Warning?.Init(this, config.WarningID);
    }

    public void OnUpdate(float dt, ref TransformComponent transform)
    {
        // Comes before the check, because a hidden bullet's warning must go on while all the rest
        // stands still.
        Warning?.Update(this, dt);
        if (!visible)
            return;
        // Waits for the first visible update, so skills and the entry sound do not start during
        // the warning.
        if (!isBegin)
            OnStart();
        // Frames in which the game does not run use up nothing of a momentary bullet's chance to
        // hit. TimeBody sets the count back to 0 when a delayed body appears.
        if (GameState.IsRunning)
            framesWithBody++;
        // Adds up the way flown, not the distance from the start, so a circling bullet reaches
        // MaxDistance too.
        var before = transform.position;
        bulletMoveAction?.OnUpdate(dt, ref transform, this);
        attr.distance += Vector2.Distance(before, transform.position);
        attr.druation += dt;
        // A staying hit since the last update sets the full wait, otherwise it runs down: with an
        // EffectInterval of 0.5, staying contacts are refused until 0.5 seconds have been taken
        // off.
        attr.effectInterval = attr.restriction ? attr.EffectInterval : attr.effectInterval - dt;
        attr.restriction = false;
        attr.moveSpeed += Config.Acceleration * dt;
        transform.rotation += attr.RotateSpeed * dt;
        TimeBody(dt);
    }

    /// <summary>
    /// Limits of 0 or less end nothing here, though with MaxEffectTimes at 0 CheckEffectTimes
    /// refuses each hit. With MaxToNotDestory a bullet flies on after its last hit.
    /// </summary>
    public bool IsEnable()
    {
        if (attr.MaxEffectTimes > 0 && !Config.MaxToNotDestory && attr.effectTimes >= attr.MaxEffectTimes)
            return false;
        if (attr.Reflect > 0 && attr.reflectTimes >= attr.Reflect)
            return false;
        if (attr.MaxDistance > 0 && attr.distance >= attr.MaxDistance)
            return false;
        if (attr.MaxDuration > 0 && attr.druation >= GetMaxDuration())
            return false;
        if (Battle.ExistCaster(CasterEntity))
            return running && !Battle.IsDirty(OwnerEntity);
        // Asking costs time: each call without a caster takes a frame off the rest, so a second
        // call in the same frame would shorten it.
        autoDelTime -= GameState.DeltaTime;
        return running && autoDelTime > 0;
    }

    /// <summary>
    /// The extra is a share, not seconds: 4 seconds with 0.25 last 5.
    /// </summary>
    public float GetMaxDuration() => attr.MaxDuration * (1 + extraPreDruration);

    /// <summary>It ends before its next turn.</summary>
    public void Exit() => running = false;

    /// <summary>
    /// Has to run before Clear, which empties attr and with it the effects and sound read here.
    /// </summary>
    public void OnExit()
    {
        // What goes with its skill, or with its caster, leaves nothing behind.
        if (Config.DestroyEffects.Length + attr.ExtraDestroyEffects.Length > 0
            && Battle.ExistCaster(CasterEntity) && !Battle.IsDirty(parent) && !Battle.IsDirty(OwnerEntity))
        {
            EffectParamsInterface[] told = [new EffectParmas.TransformInfo(Battle.PlaceOf(Entity)), GetBulletInfoParmas()];
            Battle.CreateEffects(Config.DestroyEffects, CasterEntity, OwnerEntity, parent, damageRaito, told);
            Battle.CreateEffects(attr.ExtraDestroyEffects, CasterEntity, OwnerEntity, parent, damageRaito, told);
        }
        Battle.PlaySound(Config.RemoveSound);
    }

    public void OnCasterAttrChange(int attribute, float value)
    {
        // A new speed factor starts again from Speed, dropping what acceleration and bounces had
        // added: 8 with a factor of 1.5 gives 12. A scale of 0 or less counts as 1.
        if (attribute == AttrType.EXT_PRE_SKILL_KEEP_TIME)
            extraPreDruration = value;
        else if (attribute == AttrType.BULLET_SPEED)
            attr.moveSpeed = attr.Speed * value;
        else if (attribute == AttrType.BULLET_SIZE)
            Resize(new Vector2((attr.Scale > 0 ? attr.Scale : 1) * value));
    }

    /// <summary>Makes art and body that large.</summary>
    public void Resize(Vector2 scale)
    {
        Battle.EcsCache.TransformCache.Get(Entity).scale = scale;
        if (!Battle.EcsCache.ColliderCache.Has(Entity))
            return;
        // Reckons from the unscaled border, not from the present size, so scaling to 2 twice gives
        // 2 and not 4.
        ref var body = ref Battle.EcsCache.ColliderCache.Get(Entity);
        (body.Size, body.Offset) = (attr.border.Size * scale, attr.border.Offset * scale);
        attr.size = body.Size;
    }

    public void Release() => MemoryPool.Release(this);

    /// <summary>
    /// OnInit sets Warning only if the row has one, so a warning left here would turn up on the
    /// next bullet from the pool. Emptying attr also lets go of the row, modData and userParams.
    /// </summary>
    public void Clear()
    {
        Warning?.Release();
        bulletMoveAction?.Release();
        (Warning, bulletMoveAction, lastInfo, attr) = (null, null, null, default);
    }

    private void OnStart()
    {
        isBegin = true;
        foreach (var skill in attr.Skills)
            Battle.AddSkill(skill, CasterEntity, Entity);
        Battle.PlaySound(Config.EnterSound);
    }
}
