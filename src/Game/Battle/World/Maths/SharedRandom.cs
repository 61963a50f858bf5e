namespace Vexa.Game.Battle;

/// <summary>
/// The generator that all rules draw from. Every draw uses the state before it moves on, so that the order of
/// the draws decides the fight.
/// </summary>
public sealed class SharedRandom(uint seed)
{
    /// <summary>Never 0, from which the generator could not move on.</summary>
    public uint State { get; private set; } = Valid(seed);

    public void Seed(uint seed) => State = Valid(seed);

    public uint Next()
    {
        var drawn = State;
        var next = drawn ^ (drawn << 13);
        next ^= next >> 17;
        State = next ^ (next << 5);
        return drawn;
    }

    /// <summary>A whole number from 0 up to, but without, the bound.</summary>
    public int NextInt(int bound) => (int)((ulong)bound * Next() >> 32);

    /// <summary>From 0 up to, but without, 1.</summary>
    public float NextFloat() => BitConverter.UInt32BitsToSingle(0x3F80_0000 | Next() >> 9) - 1;

    public float NextFloat(float from, float to) => from + (to - from) * NextFloat();

    /// <summary>From 0 up to, but without, 1, made of two draws.</summary>
    public double NextDouble()
    {
        ulong high = Next();
        ulong low = Next();
        return BitConverter.UInt64BitsToDouble(0x3FF0_0000_0000_0000 | high << 20 ^ low) - 1;
    }

    private static uint Valid(uint seed) => seed == 0 ? 1 : seed;
}
