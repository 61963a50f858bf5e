namespace GameConfig.Internal;

public sealed class EffectTeleportCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public float Delay { get; init; }

    public float DisDelay { get; init; }

    public bool IsLocked { get; init; }

    public bool UseScenePosById { get; init; }

    public float PosX { get; init; }

    public float PosY { get; init; }

    public EmitterDir Dir { get; init; }

    public float Distance { get; init; }

    public int Vfx { get; init; }
}
