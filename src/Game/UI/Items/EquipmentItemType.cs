namespace Vexa.Game.UI;

/// <summary>What the number in a cell's click means.</summary>
public enum EquipmentItemType
{
    /// <summary>A piece of equipment in the bag.</summary>
    Equipment = 0,

    /// <summary>An item.</summary>
    Material = 1,

    /// <summary>A single unit of a stack, as the forge lays them out.</summary>
    OneMat = 2,

    /// <summary>A gem in the bag.</summary>
    Gem = 3,
}

/// <summary>Hears a tap on a cell: what is in it, and where in the world the cell stands.</summary>
public delegate void EquipmentItemClick(int uid, EquipmentItemType type, Vector3 position);
