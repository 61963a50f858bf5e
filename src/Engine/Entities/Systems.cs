namespace Vexa.Engine.Entities;

/// <summary>One verb of a world's life; the interfaces below say when it is called.</summary>
public interface ISystem;

/// <summary>Called before any system of its group is initialised.</summary>
public interface IPreInitSystem : ISystem
{
    void PreInit(SystemGroup systems);
}

/// <summary>Called once, when the group starts.</summary>
public interface IInitSystem : ISystem
{
    void Init(SystemGroup systems);
}

/// <summary>Called each time the group runs.</summary>
public interface IRunSystem : ISystem
{
    void Run();
}

/// <summary>Called once, when the group ends.</summary>
public interface IDestroySystem : ISystem
{
    void Destroy();
}
