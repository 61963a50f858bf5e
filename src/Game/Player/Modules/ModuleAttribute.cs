namespace Vexa.Game.Player;

/// <summary>Enters a module into the player's data. Modules are made, loaded, started and saved in the order of their places.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ModuleAttribute(int place) : System.Attribute
{
    public int Place { get; } = place;
}
