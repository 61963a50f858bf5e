namespace Vexa.Game.Player;

/// <summary>What the parts of a player's things agree on.</summary>
public static class ModuleDefine
{
    /// <summary>The places where equipment is worn, in the order of every screen.</summary>
    public static readonly IReadOnlyList<BackpackType> EquipmentPosType =
        [BackpackType.Weapons, BackpackType.Clothes, BackpackType.Necklace, BackpackType.Belt, BackpackType.Glove, BackpackType.Shose];
}
