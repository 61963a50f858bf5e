namespace Vexa.Game.Battle.Rules;

/// <summary>Values by number, without formulas and without listeners.</summary>
public sealed class SimpleAttributes<T>(int count) : IMemory where T : struct
{
    private readonly T[] attributeArray = new T[count];

    public T GetValue(int id) => attributeArray[id];

    public void SetValue(int id, T value) => attributeArray[id] = value;

    public void Clear() => Array.Clear(attributeArray);
}
