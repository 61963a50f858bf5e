namespace Vexa.Game.Battle.Rules;

/// <summary>An attribute whatever its value's type.</summary>
public interface AttrInterface : MemoryProgressInterface
{
    /// <summary>Type of the value.</summary>
    Type ValueType { get; }

    /// <summary>Updating it makes a difference.</summary>
    bool HasFormulas { get; }

    /// <summary>Has the formulas run again at the next read.</summary>
    void Dirty();

    /// <summary>Runs the formulas now and tells the listeners of a new result.</summary>
    void UpdateValue();
}
