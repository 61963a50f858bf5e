namespace Vexa.Game.Player;

/// <summary>What a module saves. A new record holds what a new player has; fields that an older save lacks keep these values.</summary>
public interface IModuleData
{
    /// <summary>Mends a record that has just been loaded.</summary>
    void OnInit() { }
}
