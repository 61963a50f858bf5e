using GameConfig;
using GameConfig.Enum;
using GameConfig.External;

namespace Vexa.Game.Player;

public sealed partial class HeroModule
{
    private static Tables Rows => TableManager.Instance.Config;

    /// <summary>What a hero can do by himself at a level, as far as all its kinds are asked for.</summary>
    public static List<int> GetHeroSkills(int heroId, int level, HeroSkillType types)
    {
        var found = new List<int>();
        foreach (var id in Rows.TbHeroInfo[heroId].SkillGroup)
        {
            var skill = Rows.TbHeroSkill[id];
            if ((skill.SkillType & ~types) != 0)
                continue;
            if (Array.FindLast(skill.Skill, stage => stage.UnlockLevel <= level + 1 && stage.ID.Length > 0) is { } stage)
                found.AddRange(stage.ID);
        }
        return found;
    }

    public List<int> GetCurrentHeroSkills(HeroSkillType types)
    {
        var hero = GetCurrentHeroInfo();
        return GetHeroSkills(hero.ID, hero.HeroLevel, types);
    }

    /// <summary>What the battle casts for each skill that the current hero has learned.</summary>
    public List<int> GetHeroAllActiveSkills() => [.. LearnedSkills().Select(static skill => skill.Row.InSkills[0])];

    /// <summary>What the levels of these skills add.</summary>
    public List<int> GetHeroAllActiveExtSkills() => [.. LearnedSkills().SelectMany(static skill => skill.Level switch
    {
        1 => skill.Row.HitEffectsLv1,
        2 => skill.Row.HitEffectsLv2,
        3 => skill.Row.HitEffectsLv3,
        4 => skill.Row.HitEffectsLv4,
        _ => skill.Row.HitEffectsLv5,
    })];

    private IEnumerable<(HeroActiveSkillCfg Row, int Level)> LearnedSkills() =>
        from learned in GetCurrentHeroInfo().activeSkillDic
        let row = Rows.TbHeroActiveSkill[learned.Key]
        where row is { Active: true, InSkills.Length: > 0 }
        select (row, learned.Value);
}
