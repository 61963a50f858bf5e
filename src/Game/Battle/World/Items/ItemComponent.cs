namespace Vexa.Game.Battle;

/// <summary>Something on the ground that can be picked up.</summary>
public struct ItemComponent
{
    public int id;
    public InItemType type;
    public int entity;

    /// <summary>On its way to the hero.</summary>
    public bool isAbsorb;
    public bool isAutoPick;
    public bool hasTips;
    public bool canHandPic;

    /// <summary>Battle time before which nobody can have it.</summary>
    public float pickProtectTime;

    /// <summary>What a packed piece of equipment yields.</summary>
    public EquipmentGetParam? equpmentGet;
}
