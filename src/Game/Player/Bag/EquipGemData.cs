namespace Vexa.Game.Player;

/// <summary>The saved sockets.</summary>
public sealed class EquipGemData : IModuleData
{
    public List<EquipGemInfo> gemList { get; set; } = [];
}

/// <summary>A filled socket: the place's number times 100, and 1 to 4; and the gem in it.</summary>
public readonly record struct EquipGemInfo(int pos, int uid);
