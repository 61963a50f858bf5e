namespace Vexa.Game.Battle.Rules;

/// <summary>A marker on the ground that says where a bullet will strike, and lets it come when it has filled.</summary>
public sealed class BulletWarning : MemoryProgressInterface
{
    private int warnVFX = -1;
    private BulletWarningCfg cfg = null!;
    private WarningComponent? warningComponent;
    private float duration;

    /// <summary>Where it lies; left alone, where the bullet starts.</summary>
    public Vector2? Position { get; set; }

    /// <summary>Where it points; left alone, up, or where the bullet does if the marker shows a direction.</summary>
    public Vector2? Direction { get; set; }

    private static GameBattleManager Battle => GameBattleManager.Instance;

    public static BulletWarning New() => MemoryPool.Acquire<BulletWarning>();

    public void Init(BulletNormal bullet, int id)
    {
        cfg = TableManager.Instance.Config.InBulletWarning[id];
        var direction = Direction ?? (cfg.Type == WarningType.DIRECTION ? bullet.Attrs.direction : MathCommonFunction.up2);
        warnVFX = Battle.CreateResContent(cfg.Res, ResPath.Effect, Position ?? bullet.Attrs.position, out var content);
        var size = SizeOf(bullet, content);
        ref var place = ref Battle.EcsCache.TransformCache.Get(warnVFX);
        (place.scale, place.rotation) = (size, MathCommonFunction.Angle(direction));
        if (cfg.Type == WarningType.DIRECTION)
            place.position += direction * size.Y / 2;
        if (cfg.Type == WarningType.NORMAL || Battle.NodeOf(warnVFX) is not { } node)
            return;
        warningComponent = node.GetOrAdd<WarningComponent>();
        warningComponent.Set(cfg.Type, Battle.EcsCache.CasterCache.TryGet(bullet.CasterEntity, out var caster) ? caster.camp : CharacterCamp.MONSTER);
    }

    public void Update(BulletNormal bullet, float dt)
    {
        if (warnVFX < 0)
            return;
        duration += dt;
        if (duration < cfg.Diffusion)
            warningComponent.OrNone()?.UpdateOutLine(duration / cfg.Diffusion);
        // The bullet comes at the latest when its marker goes.
        var isOver = duration >= cfg.Duration;
        if ((isOver || duration >= cfg.Diffusion) && !bullet.IsVisible)
            bullet.IsVisible = true;
        if (isOver)
            Remove();
    }

    public void Release() => MemoryPool.Release(this);

    public void Clear()
    {
        Remove();
        (Position, Direction, duration) = (null, null, 0);
    }

    private void Remove()
    {
        if (warnVFX >= 0)
            Battle.Delete(warnVFX);
        (warnVFX, warningComponent) = (-1, null);
    }

    private Vector2 SizeOf(BulletNormal bullet, IResourceContent content)
    {
        if (cfg.IsOriginSize)
            return Vector2.One;
        return cfg.Size is { X: not 0, Y: not 0 } ? cfg.Size : bullet.Attrs.size / content.GetBorder().Size;
    }
}
