using Vexa.Framework;

namespace Vexa.Game.Battle;

/// <summary>Something that goes back to where it was taken from.</summary>
public interface MemoryProgressInterface
{
    void Release();
}

/// <summary>An attribute whatever its value's type.</summary>
public interface AttrInterface : MemoryProgressInterface, IMemory
{
    /// <summary>Type of the value.</summary>
    Type ValueType { get; }

    /// <summary>When its formulas have to run.</summary>
    AttrWork Work { get; }

    /// <summary>Has the formulas run again at the next read.</summary>
    void Dirty();

    /// <summary>Runs the formulas now and tells the listeners of a new result.</summary>
    void UpdateValue();
}
