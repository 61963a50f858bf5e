namespace GameConfig.Internal;

public sealed class EffectPlaySoundCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public string SoundName { get; init; } = "";
}
