/*
 * Puts a warning sign into the battle, fills its outline while time runs, and deletes it on exit.
 * The type in the row decides where the sign lies, whether it turns and whether it has an outline
 * at all. OnInit must read the row first, since both the place and every later step depend on it.
 */
namespace Vexa.Game.Battle.Rules;

/// <summary>Shows where a skill will strike.</summary>
[Effect(EffectType.SKILL_WARNING)]
public sealed class SkillWarningShow : BaseShow
{
    private const float Lowered = 0.2f;

    private EffectSkillWarningCfg cfg = null!;
    private WarningComponent? warningComponent;
    private int warningEntity;
    private float duration;

    public override void OnInit()
    {
        (cfg, duration) = (Rows.InEffectSkillWarning.Get(Id), 0);
        warningEntity = Battle.CreateResContent(cfg.Res!, ResPath.Effect, Place(), out _);
        // A reference into the cache: what is written to it below moves the sign itself.
        ref var place = ref Battle.EcsCache.TransformCache.Get(warningEntity);
        var origin = Battle.PlaceOf(ownerEntity);
        var way = GetDir(cfg.Type == WarningType.FACE_DIR ? EmitterDir.FACE : EmitterDir.LOCKED, origin);
        if (cfg.Type is not (WarningType.RANGE_CIRCLE or WarningType.LOCK_HERO))
            place.rotation = MathCommonFunction.Angle(way);
        place.scale = cfg.Size;
        // The sign is placed by its middle, so half its length forward lets it begin at the owner:
        // a Size.Y of 4 moves it by 2.
        if (cfg.Type is WarningType.DIRECTION or WarningType.FACE_DIR)
            place.position += way * cfg.Size.Y / 2;
        place.position.Y -= Lowered;
        warningComponent = cfg.Type == WarningType.NORMAL ? null : Battle.NodeOf(warningEntity)?.GetBelow<WarningComponent>();
        warningComponent.OrNone()?.Set(cfg.Type, Battle.EcsCache.CasterCache.Get(Caster).camp);
    }

    public override void OnUpdate(float dt)
    {
        base.OnUpdate(dt);
        duration += dt;
        // The share grows from 0 towards 1: 0.25 of 0.5 seconds give 0.5. A Diffusion of 0 never
        // gets here, so nothing is divided by it.
        if (duration < cfg.Diffusion)
            warningComponent.OrNone()?.UpdateOutLine(duration / cfg.Diffusion);
        if (duration >= cfg.Duration)
            Exit();
    }

    public override void OnExit()
    {
        Battle.Delete(warningEntity);
        warningComponent = null;
    }

    /// <summary>A skill may have said where; that holds once.</summary>
    private Vector2 Place()
    {
        if (Battle.AttributesOf(Caster) is { } attributes && attributes.Has(AttrType.SKILL_WARNING_POSITION))
        {
            var told = attributes.GetValue<Vector2>(AttrType.SKILL_WARNING_POSITION);
            // Taken away once read, or the caster's next warning would land on the same old spot.
            attributes.RemoveAttribute(AttrType.SKILL_WARNING_POSITION);
            return told + cfg.OffSet;
        }
        return (cfg.Type == WarningType.LOCK_HERO ? Hero.HeroPosition : Battle.PlaceOf(ownerEntity)) + cfg.OffSet;
    }
}
