namespace Vexa.Game.Battle.Rules;

/// <summary>One step of a formula chain: reads the base value and the result so far, and may replace the result.</summary>
public delegate void FormulaFuncion<T>(T baseValue, ref T value);

/// <summary>A formula that also reads other attributes of the set.</summary>
public interface FormulaInterface<T>
{
    void InvokeFormula(Attrs attributies, T baseValue, ref T value);
}

/// <summary>A formula that works on the whole set, once a frame.</summary>
public interface IFormula
{
    void InvokeFormula(Attrs attributies, float dt);
}
