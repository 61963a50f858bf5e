namespace Vexa.Game.Battle;

/// <summary>A sound to play.</summary>
public struct SoundClipComponent
{
    public string? clip;
}
