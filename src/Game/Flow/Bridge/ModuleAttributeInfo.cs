namespace Vexa.Game.Flow;

/// <summary>What something that the player has gives to his hero.</summary>
public sealed class ModuleAttributeInfo
{
    public AttributeDic AttrDic { get; set; } = [];

    /// <summary>Entries, rows of InSkillExt. They act in this order.</summary>
    public int[] EntryArr { get; set; } = [];

    /// <summary>Talents, rows of InSkillTalent, with the value that each has reached.</summary>
    public Dictionary<int, float> TalentDic { get; set; } = [];

    public static ModuleAttributeInfo operator +(ModuleAttributeInfo left, ModuleAttributeInfo right) => new()
    {
        AttrDic = left.AttrDic + right.AttrDic,
        EntryArr = [.. left.EntryArr, .. right.EntryArr],
        TalentDic = left.TalentDic.Concat(right.TalentDic).DistinctBy(static talent => talent.Key).ToDictionary(),
    };
}
