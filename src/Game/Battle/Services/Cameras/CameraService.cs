using Vexa.Engine.Drawing;

namespace Vexa.Game.Battle.Services;

/// <summary>Knows what can be seen of the battlefield, and throws back what leaves it.</summary>
public sealed class CameraService : ServiceBase
{
    private const float UsualSize = 8;

    private readonly AABB cameraBounds = AABB.New(Vector2.Zero, Vector2.Zero);
    private float designBoundsSize = UsualSize;
    private Camera? camera;
    private CameraPass? colourShift;
    private Vector2 cameraPosition;

    public Camera? Camera
    {
        get => camera;
        set
        {
            camera = value;
            if (camera.Exists())
            {
                colourShift = camera.Node.Add<CameraPass>();
                (colourShift.Effect, colourShift.On) = (CameraPass.ColourShift, false);
                colourShift.Set("amount", 1);
            }
            Show();
        }
    }

    public int CameraEntity { get; set; } = -1;

    /// <summary>Half of what the camera shows. Clamping, bounces, random places and the active part of the field go by it.</summary>
    public Vector2 CameraSize => new(designBoundsSize * (camera.Exists() ? camera.Aspect : 2), designBoundsSize);

    /// <summary>What the camera shows.</summary>
    public AABB CameraBounds => cameraBounds;

    public Vector2 CameraPosition
    {
        get => cameraPosition;
        set
        {
            cameraPosition = value;
            Show();
        }
    }

    /// <summary>Sideways shift of the picture alone, in which it shakes.</summary>
    public Vector2 Shake { get; set; }

    /// <summary>Turn of the picture alone, in radians, in which it shakes.</summary>
    public float Tilt { get; set; }

    /// <summary>Factor on what the camera shows, in which it shakes.</summary>
    public float Zoom { get; set; } = 1;

    /// <summary>Half of what the camera shows from bottom to top.</summary>
    public float Size
    {
        get => designBoundsSize;
        set
        {
            designBoundsSize = value;
            Show();
            GameEventMgr.Instance.Send(BattleEvent.OnCameraSizeChange, value);
        }
    }

    /// <summary>Lets red and blue drift apart, as after a blow, or not.</summary>
    public void ChangeChromaticAberration(bool isOn)
    {
        if (colourShift.Exists())
            colourShift.On = isOn;
    }

    /// <summary>Sees the field through the effect that its map brings. Only gold and light are bright enough to glow.</summary>
    public void UpdateScreenEffect(CameraPass ofMap)
    {
        if (!camera.Exists())
            return;
        var pass = camera.Node.Add<CameraPass>();
        pass.Effect = ofMap.Effect;
        pass.Set("intensity", 0.5f);
        pass.Set("threshold", 0.7f);
    }

    public bool IsOutofCamera(AABB box) => !box.Overlap(cameraBounds);

    /// <summary>Turns a body round that has reached the edge of the view, and brings it back inside.</summary>
    public bool CalculateReflect(ref Vector2 position, Vector2 size, ref Vector2 direction)
    {
        var half = size / 2;
        var isBack = Turn(ref direction.X, position.X, half.X, cameraBounds.Min.X, cameraBounds.Max.X);
        isBack |= Turn(ref direction.Y, position.Y, half.Y, cameraBounds.Min.Y, cameraBounds.Max.Y);
        if (isBack)
            cameraBounds.BoundsPositionFix(ref position, half, Vector2.Zero, axisX: true, axisY: true);
        return isBack;
    }

    /// <summary>Where a ray leaves the view, and in which direction it comes back.</summary>
    public bool CalculateReflect(Vector2 position, ref Vector2 direction, out float distance, out Vector2 hitPoint)
    {
        var way = MathCommonFunction.Normalize(direction);
        var (acrossX, acrossY) = (Reach(position.X, way.X, cameraBounds.Min.X, cameraBounds.Max.X), Reach(position.Y, way.Y, cameraBounds.Min.Y, cameraBounds.Max.Y));
        distance = MathF.Min(acrossX, acrossY);
        if (!float.IsFinite(distance) || distance < 0)
        {
            (distance, hitPoint) = (0, position);
            return false;
        }
        hitPoint = position + way * distance;
        direction = acrossX <= acrossY ? way with { X = -way.X } : way with { Y = -way.Y };
        return true;
    }

    /// <summary>The map is there, and says how much of it is to be seen.</summary>
    public override void OnStart() => Size = GameBattleManager.Instance.SceService.MapService.Component.DesignSize;

    public override void OnDestroy() => cameraBounds.Release();

    private static bool Turn(ref float way, float place, float half, float min, float max)
    {
        if (place + half >= max)
            way = way == 0 ? -1 : -MathF.Abs(way);
        else if (place - half <= min)
            way = way == 0 ? 1 : MathF.Abs(way);
        else
            return false;
        return true;
    }

    private static float Reach(float place, float way, float min, float max) =>
        way == 0 ? float.PositiveInfinity : ((way > 0 ? max : min) - place) / way;

    private void Show()
    {
        cameraBounds.Update(CameraSize, cameraPosition);
        if (!camera.Exists())
            return;
        camera.HalfHeight = designBoundsSize * Zoom;
        camera.Node.LocalPosition = new Vector3(cameraPosition + Shake, 0);
        camera.Node.Turn = float.RadiansToDegrees(Tilt);
    }
}
