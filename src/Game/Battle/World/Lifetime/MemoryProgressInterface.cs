namespace Vexa.Game.Battle;

/// <summary>Something that was taken from the memory pool and goes back there.</summary>
public interface MemoryProgressInterface : IMemory
{
    void Release();
}
