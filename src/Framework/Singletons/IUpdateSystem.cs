namespace Vexa.Framework;

/// <summary>Something that <see cref="UpdateInstance"/> calls every frame.</summary>
public interface IUpdateSystem
{
    /// <summary>A higher one is called earlier.</summary>
    int GetPriority();

    /// <summary>Game seconds and real seconds since the last frame.</summary>
    void OnUpdate(float elapseSeconds, float realElapseSeconds);
}
