namespace Vexa.Game.Battle;

/// <summary>Something that runs for an owner and ends in order: skills, effects and bullets.</summary>
internal interface IRunningComponent
{
    /// <summary>Who waits for it.</summary>
    int Parent { get; }

    /// <summary>Calls its end, unless that was done.</summary>
    void Leave();
}
