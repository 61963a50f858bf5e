/*
 * Moves the owner to a place that is chosen in OnInit, before the delay starts, so that the
 * warning and the art can already use it. OnUpdate waits for Delay, writes the position once, and
 * stays for DisDelay before it ends.
 */
namespace Vexa.Game.Battle.Rules;

/// <summary>Puts the owner somewhere else.</summary>
[Effect(EffectType.TELEPORT)]
public sealed class TeleportShow : BaseShow
{
    private const float Margin = 0.5f;
    private const float VfxSeconds = 1;

    private EffectTeleportCfg config = null!;
    private Vector2 position;
    private float delay;
    private float disDlay;
    private bool isExc;

    public override void OnInit()
    {
        config = Rows.InEffectTeleport.Get(Id);
        (isExc, delay, disDlay) = (false, config.Delay, config.DisDelay);
        position = Goal();
        Battle.AttributesOf(Caster)?.SetValue(AttrType.SKILL_WARNING_POSITION, position);
        if (config.Vfx < 1)
            return;
        var entity = Battle.CreateResContent(Rows.InEffectResource.Get(config.Vfx).Res, ResPath.Effect, position, out _);
        Battle.Attach(entity, Caster, Vector2.Zero);
        // The art is deleted by its own timer, whether or not the teleport is over by then.
        Battle.EcsCache.DelayDeleteCache.Add(entity).time = VfxSeconds;
    }

    public override void OnUpdate(float dt)
    {
        base.OnUpdate(dt);
        delay -= dt;
        if (delay > 0)
            return;
        // Guards the single jump: without it the owner would be pinned to the spot until DisDelay
        // is over.
        if (!isExc)
        {
            isExc = true;
            Battle.EcsCache.TransformCache.Get(ownerEntity).position = position;
        }
        disDlay -= dt;
        if (disDlay <= 0)
            Exit();
    }

    /// <summary>
    /// The first rule that fits wins: a place handed over with the effect, a random target in view,
    /// a fixed place from the row, or a distance from where the owner stands. Only the last is
    /// corrected by the map.
    /// </summary>
    private Vector2 Goal()
    {
        if (config.UseScenePosById)
            return Look(GetUserParmas(out EffectParmas.TeleportInfo told) ? told.position : Vector2.Zero);
        if (config.IsLocked)
        {
            GetRandomTargetPosition(Services.CameraService.CameraBounds, out var target);
            return target;
        }
        // One coordinate above 0 is enough, so 0 and 3 is a fixed place; with neither above 0 the
        // relative jump is used.
        if (config.PosX > 0 || config.PosY > 0)
            return Look(new Vector2(config.PosX, config.PosY));
        var origin = Battle.PlaceOf(ownerEntity);
        var goal = origin + GetDir(config.Dir, origin) * config.Distance;
        Services.MapService.PositionFix(ref goal, Margin, Margin);
        return goal;
    }

    /// <summary>The view goes there at once, and the map around it gets ready.</summary>
    private static Vector2 Look(Vector2 place)
    {
        // Runs from OnInit, so the view arrives before the owner does. The position is set first,
        // and the map is refreshed after it.
        Services.CameraService.CameraPosition = place;
        Services.MapService.MapExpandRefresh();
        return place;
    }
}
