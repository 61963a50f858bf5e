namespace Vexa.Engine.Entities;

/// <summary>A record with a fresh state of its own; it is put there when its place is first used and whenever it is removed.</summary>
public interface IAutoReset
{
    void AutoReset();
}
