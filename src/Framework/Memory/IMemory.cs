namespace Vexa.Framework;

/// <summary>An object that a pool may reset and hand out again.</summary>
public interface IMemory
{
    /// <summary>Brings the object back to its fresh state.</summary>
    void Clear();
}
