using static Common.CommonEnum;

namespace Vexa.Game.Player;

/// <summary>The player's pets; the one that he takes along fights beside him.</summary>
[Module(10)]
public sealed class PetModule : CompanionModule<PetData, PetCfg, PetLevelCfg>
{
    /// <summary>The pet that goes along; 0 for none.</summary>
    public int Current => Worn.GetValueOrDefault(1);

    public override int AttributePlace => 4;

    protected override IReadOnlyList<PetCfg> StarRows => Rows.TbPet.DataList;

    protected override IReadOnlyList<PetLevelCfg> LevelRows => Rows.TbPetLevel.DataList;

    protected override (EventId Star, EventId Level, EventId Worn) News =>
        (LobbyEventDefine.PetStarUp, LobbyEventDefine.PetLevelUp, LobbyEventDefine.PetEquipChange);

    protected override RedPathType Badge => RedPathType.EquipPet;

    public PetCfg? GetPetCfgByStar(int id, int star) => StarRow(id, star);

    public PetLevelCfg? GetPetLevelCfg(int id, int level) => LevelRow(id, level);

    public bool PetIsUnlock(int id) => IsUnlock(id);

    public CommonRet RequestEquipPet(bool isOn, int id, int place) => Wear(isOn, id, place);

    /// <summary>What a pet does in a fight, rows of InSkill; the first one hurts.</summary>
    public static int[] TricksOf(PetCfg row) => row.Entry > 0 ? Rows.InFollower[Rows.InSkillExt[row.Entry].Effect.ID].Skills : [];

    protected override int EntryOf(PetCfg row) => row.Entry;
}
