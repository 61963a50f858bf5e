using GameConfig.Declaring;

namespace Vexa.Game.Player;

/// <summary>A hero that a player owns.</summary>
public sealed class OneHeroData
{
    [Row(nameof(Tables.TbHeroInfo))]
    public int ID { get; set; }

    [Row(nameof(Tables.TbHeroSkin), OrNone = true)]
    public int CurrentSkinId { get; set; }
    public int HeroStar { get; set; }

    /// <summary>Counted from 0; screens show one more.</summary>
    public int HeroLevel { get; set; }

    /// <summary>In old saves the stars, which each brought their levels; 0 in all others.</summary>
    public int Level { get; set; }

    /// <summary>Learnt skills and their levels.</summary>
    [Row(nameof(Tables.TbHeroActiveSkill))]
    public Dictionary<int, int> activeSkillDic { get; set; } = [];

    /// <summary>The skill in each slot; 0 for none.</summary>
    public Dictionary<int, int> equipActiveSkills { get; set; } = [];

    /// <summary>The weapon that he left in the bag when another hero took his place.</summary>
    public int Weapon { get; set; }

    /// <summary>Brings an old save, or one from before the hero started better, up to date.</summary>
    internal void Convert(HeroInfoCfg row)
    {
        HeroLevel = Level switch { 4 => 39, 5 => 79, 6 => 99, _ => HeroLevel };
        HeroStar = Level > 0 ? Math.Max(Level, row.DefaultStar) : HeroStar == 0 ? row.DefaultStar : HeroStar;
        (Level, HeroLevel) = (0, Math.Max(HeroLevel, row.DefaultLevel));
        if (CurrentSkinId < 1)
            CurrentSkinId = row.SkinGroup[0];
        foreach (var slot in equipActiveSkills.Keys.Where(slot => !activeSkillDic.ContainsKey(equipActiveSkills[slot])).ToArray())
            equipActiveSkills[slot] = 0;
    }
}
