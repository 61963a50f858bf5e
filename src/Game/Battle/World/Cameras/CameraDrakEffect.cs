using Vexa.Engine.Drawing;
using Vexa.Game.Battle.Services;

namespace Vexa.Game.Battle;

/// <summary>Night on the battlefield: all that is left is a light round the hero, the smaller the less far he sees.</summary>
public sealed class CameraDrakEffect : Component
{
    [NotCopied] private CameraPass pass = null!;
    [NotCopied] private float current;

    /// <summary>How dark it is when he sees nothing.</summary>
    [Setting] public float Max { get; set; } = 15;

    /// <summary>How dark it is by day.</summary>
    [Setting] public float Min { get; set; }

    private static ServiceCenter Services => GameBattleManager.Instance.SceService;

    protected override void OnCreated()
    {
        pass = Node.Add<CameraPass>();
        (pass.Effect, pass.On) = (CameraPass.Darkness, false);
        GameEventMgr.Instance.AddEventListener(BattleEvent.OnDrakRangeChange, OnDrakRangeChange);
        GameEventMgr.Instance.AddEventListener(BattleEvent.OnCameraSizeChange, OnCameraSizeChange);
        GameEventMgr.Instance.AddEventListener(BattleEvent.OnHeroPositionChange, OnHeroPositionChange);
    }

    protected override void OnDestroyed()
    {
        GameEventMgr.Instance.RemoveEventListener(BattleEvent.OnDrakRangeChange, OnDrakRangeChange);
        GameEventMgr.Instance.RemoveEventListener(BattleEvent.OnCameraSizeChange, OnCameraSizeChange);
        GameEventMgr.Instance.RemoveEventListener(BattleEvent.OnHeroPositionChange, OnHeroPositionChange);
    }

    private void OnDrakRangeChange(float range)
    {
        current = float.Lerp(Max, Min, Math.Clamp(range, 0, 1));
        pass.On = current > 0;
        OnCameraSizeChange(Services.CameraService.Size);
    }

    /// <summary>The light is as large on the field however much of it can be seen.</summary>
    private void OnCameraSizeChange(float size)
    {
        pass.Set("_DrakRange", Services.MapService.HasMap ? current * size / Services.MapService.Component.DesignSize : current);
        pass.Set("_Aspect", Get<Camera>()!.Aspect);
    }

    private void OnHeroPositionChange(Vector2 place)
    {
        if (pass.On)
            pass.Set("_Position", new Vector4(Get<Camera>()!.WorldToPart(place), 0, 0));
    }
}
