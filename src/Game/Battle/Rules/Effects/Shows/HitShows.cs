/*
 * Gives short feedback for the eye: a twitch, a shaken camera, a stop in time. The twitch counts
 * its own time and takes back on exit what it set on entry. The other two exit at once and hand
 * the rest on, to a frame callback or to the time scale manager, so nothing here has to stay alive
 * for them.
 */
namespace Vexa.Game.Battle.Rules;

/// <summary>The short twitch of whoever was hit.</summary>
[Effect(EffectType.ANIM_HIT)]
public sealed class AnimHitShow : BaseShow
{
    private const float duration = 0.3f;

    private float currTime;

    public override void OnInit()
    {
        currTime = 0;
        Battle.AddOrRemoveAnimHit(Caster, GetInstanceId(), isAdd: true, GameState.Now + duration);
    }

    public override void OnUpdate(float dt)
    {
        base.OnUpdate(dt);
        currTime += dt;
        if (currTime >= duration)
            Exit();
    }

    /// <summary>
    /// Passes the same instance id as OnInit, so that it takes off this twitch and not another one
    /// on the same caster.
    /// </summary>
    public override void OnExit() => Battle.AddOrRemoveAnimHit(Caster, GetInstanceId(), isAdd: false, GameState.Now + duration);
}

/// <summary>Shakes the view; the shaking outlasts the effect.</summary>
[Effect(EffectType.CAMERA_SHAKE)]
public sealed class CameraShakeShow : BaseShow
{
    private const float Power = 3;
    private const float Reach = 0.1f;
    private const float Pace = 25;
    private const float Turn = 0.02f;
    private const float TurnPace = 30;
    private const float Zoom = 0.02f;
    private const float ZoomPace = 40;

    protected override void OnStart()
    {
        Exit();
        if (!Battle.Vibration)
            return;
        var (config, time) = (Rows.InEffectCamera.Get(Id), 0f);
        Battle.FrameExe(dt =>
        {
            time += dt;
            return Shake(config, time);
        });
    }

    private static bool Shake(EffectCameraShakeCfg config, float time)
    {
        var camera = Services.CameraService;
        // Falls evenly from 1 to 0: with a Duration of 0.5, 0.25 seconds in give 0.5. The negated
        // test below also ends it for a Duration of 0, where 0 / 0 is not a number.
        var strength = 1 - time / config.Duration;
        if (!(strength > 0))
        {
            (camera.Shake, camera.Tilt, camera.Zoom) = (Vector2.Zero, 0, 1);
            camera.ChangeChromaticAberration(false);
            return true;
        }
        var noise = new Vector2(Chance.Noise(time * Pace, 100), Chance.Noise(time * Pace, 200));
        // Noise of 0.5 means no shift. At full strength, 0.75 gives 0.5 * 0.1 * 3 = 0.15.
        camera.Shake = (2 * noise - Vector2.One) * Reach * Power * strength;
        camera.Tilt = (2 * Chance.Noise(time * TurnPace, 0) - 1) * Turn * Power * strength;
        camera.ChangeChromaticAberration(true);
        if (config.SizeAnim)
            camera.Zoom = 1 + MathF.Sin(time * ZoomPace) * Zoom * strength;
        return false;
    }
}

/// <summary>The world holds its breath for a blink.</summary>
[Effect(EffectType.CARNIVOROUSMEAT)]
public sealed class CarnivorousMeatShow : BaseShow
{
    public override void OnInit()
    {
        TimeScaleMgr.Instance.Play(Rows.InEffectCarnivorousMeat.Get(Id).Time, 0, igornCd: false);
        Exit();
    }
}
