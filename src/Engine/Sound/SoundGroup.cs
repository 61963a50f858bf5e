namespace Vexa.Engine.Sound;

/// <summary>Sounds of one kind, made louder or quieter together.</summary>
public sealed class SoundGroup(string name)
{
    /// <summary>From here down, a group is silent; its sounds run on unheard.</summary>
    public const float Silence = -80;

    public string Name { get; } = name;

    /// <summary>0 leaves the sounds as they are.</summary>
    public float Decibels { get; set; }

    internal float Factor => Decibels > Silence ? MathF.Pow(10, Decibels / 20) : 0;
}
