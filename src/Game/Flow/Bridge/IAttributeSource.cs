namespace Vexa.Game.Flow;

/// <summary>A module that makes the player's hero stronger: equipment, talents, pets …</summary>
public interface IAttributeSource
{
    /// <summary>Entries act in the order of these: equipment 1, talents 2, heroes 3, pets 4, wings 5, artifacts 6.</summary>
    int AttributePlace { get; }

    ModuleAttributeInfo GetAttributeInfo();
}
