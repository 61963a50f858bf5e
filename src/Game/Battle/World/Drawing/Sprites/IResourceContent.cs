namespace Vexa.Game.Battle;

/// <summary>What the battle asks of anything that it can show.</summary>
public interface IResourceContent
{
    ContentBorder GetBorder();

    /// <summary>Seconds that it plays; a display that is shown once ends after them.</summary>
    float GetDuration();
}
