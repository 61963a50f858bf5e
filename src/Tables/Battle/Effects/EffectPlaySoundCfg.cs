/*
 * Names one battle sound; SoundName fills {0} in the asset path, so "hit" gives Sound/Battle/hit.
 */
namespace GameConfig.Internal;

/// <summary>Plays a sound.</summary>
public sealed class EffectPlaySoundCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>The sound.</summary>
    [Asset("Sound/Battle/{0}")]
    [Filled(Or = "nobody hears it")]
    public string SoundName { get; init; } = "";
}
