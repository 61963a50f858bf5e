namespace Vexa.Game.Player;

/// <summary>The weapon collection of a player.</summary>
public sealed class WeaponData : IModuleData
{
    private const int First = 24101;

    /// <summary>Stars of the weapons that he has.</summary>
    public Dictionary<int, int> unlockWeapons { get; set; } = new() { [First] = 1 };

    /// <summary>The level that all of them share.</summary>
    public int commonWeaponLv { get; set; } = 1;

    public int equipWeapon { get; set; } = First;

    /// <summary>Levels of the common skills, by the shared level that opened each.</summary>
    public Dictionary<int, int> commonSkillUnlock { get; set; } = [];

    /// <summary>Which weapon lies in which place; 0 stands for none.</summary>
    public Dictionary<int, int> resonance { get; set; } = new() { [1] = 0, [2] = 0, [3] = 0 };
}
