namespace Vexa.Game.Battle;

/// <summary>A behaviour that hears of its end and then goes back to its pool.</summary>
public interface BehaviourInterfce : MemoryProgressInterface
{
    void OnExit();
}
