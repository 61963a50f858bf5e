namespace Vexa.Engine.Entities;

/// <summary>A record with an object behind it that is mostly read along with it, so a walk has both brought in time.</summary>
public interface IFront
{
    object? Behind { get; }
}
