/*
 * Checks what a hero needs from the first game on: rows for a new player, stars, skins, levels,
 * and skills with their improvements. Run holds all rules and compares tables with each other,
 * since a hero is spread over several that refer to him by "HeroId" or through lists of ids.
 * ImprovedBy follows the effects of a skill's level to the battle skills that they change, so that
 * Run can tell whether the skill that is cast gains anything.
 */
using GameConfig.Enum;
using GameConfig.External;
using GameConfig.Internal;
using Attribute = GameConfig.Enum.Attribute;

namespace Vexa.Forge;

/// <summary>Finds heroes that could not be shown, raised or taken into battle.</summary>
internal static class HeroCheck
{
    public static void Run(Inspection on)
    {
        on.Needs<HeroInfoCfg>("a new player has this hero", 1001);
        on.Needs<JobCfg>("a new player has this job", 1);
        on.Whole<GameConfig.External.WeaponCfg>(static (weapons, must) => must(weapons.Any(static star => star is { MountId: 24101, Star: 1 }), "a new player has the first star of weapon 24101"));
        on.Needs<BattleSkillCfg>("it is the heroes' only skill in actor battles", 1001);
        on.Each<HeroInfoCfg>((hero, must) =>
        {
            var stars = on.All<HeroStarCfg>().Where(star => star.HeroId == hero.ID).ToArray();
            must(on.Find<HeroCfg>(hero.ID) != null, "a hero needs a row in InHero");
            // The rows of a hero must already stand in this order: stars 1, 3 fail for the gap,
            // and 2, 1 for the order.
            must(stars.Length > 0 && stars.Select(static star => star.StarLv).SequenceEqual(Enumerable.Range(1, stars.Length)),
                "a hero needs rows in TbHeroStar for stars 1, 2, 3 and so on");
            // Only the first entry of "SkinGroup" is the hero's own; the rule doesn't mind if
            // later ones are shared.
            must(hero.SkinGroup.Length == 0 || !on.All<HeroInfoCfg>().Any(other => other.ID != hero.ID && other.SkinGroup.Contains(hero.SkinGroup[0])),
                "no other hero may have this one's own skin");
            must(hero.SkinGroup.Length == 0 || on.Find<HeroSkinCfg>(hero.SkinGroup[0]) is null or { Active: true, AutoUnlock: true },
                "the hero's own skin needs \"Active\" and \"AutoUnlock\", or he has nothing to wear");
            must(on.All<HeroActiveSkillCfg>().Any(skill => skill.HeroId == hero.ID && skill is { Active: true, Pos.Length: > 0, InSkills.Length: > 0 }),
                "a hero needs a first skill: a row in TbHeroActiveSkill with \"Active\", a \"Pos\" and \"InSkills\"");
        });
        on.Each<HeroStarCfg>((star, must) =>
        {
            must(star.DamageType.Type is Attribute.ICE_PRO or Attribute.FIRE_PRO or Attribute.FLASH_PRO or Attribute.POISON_PRO or Attribute.SACRED_PRO,
                "\"DamageType\" raises ICE_PRO, FIRE_PRO, FLASH_PRO, POISON_PRO or SACRED_PRO");
            // The highest star of a hero has nothing after it and may leave the price empty.
            must(star.UpgradeProps.Length > 0 || !on.All<HeroStarCfg>().Any(next => next.HeroId == star.HeroId && next.StarLv > star.StarLv),
                "\"UpgradeProps\" needs the price of the next star");
        });
        // Neighbouring spans share their border: 1 to 10 is followed by 10 to 20, and a span that
        // begins with 11 would fail.
        on.Whole<HeroLevelCfg>((spans, must) => must(spans[0].Area.X == 1 && spans.Zip(spans.Skip(1)).All(static pair => pair.First.Area.Y == pair.Second.Area.X),
            "\"Area\" begins with 1, and each span ends where the next begins"));
        on.Each<HeroSkinCfg>((skin, must) => must(skin.AutoUnlock || skin.ActivateProp.Length == 1, "a skin that is not there from the start has one price in \"ActivateProp\""));
        // The kind of skill decides in which table its ids are looked up, so an id that exists
        // only in the other one counts as missing.
        on.Each<HeroSkillCfg>((skill, must) =>
            must(skill.Skill.SelectMany(static stage => stage.ID).All(id => skill.SkillType == HeroSkillType.PASSIVE ? on.Find<SkillExtCfg>(id) != null : on.Find<SkillCfg>(id) != null),
                $"its stages name rows of {(skill.SkillType == HeroSkillType.PASSIVE ? "InSkillExt" : "InSkill")}, and one is missing"));
        on.Each<HeroActiveSkillCfg>((skill, must) =>
        {
            int[][] levels = [skill.HitEffectsLv1, skill.HitEffectsLv2, skill.HitEffectsLv3, skill.HitEffectsLv4, skill.HitEffectsLv5];
            must(skill.InSkills.Length is 0 or 5, "\"InSkills\" has an entry for each of five levels, or none");
            // As lengths never fall from one level to the next, the limit on the fifth list holds
            // for all five.
            must(levels.Zip(levels.Skip(1)).All(static pair => pair.First.Length <= pair.Second.Length) && levels[4].Length <= 3,
                "the lists of \"HitEffects\" never get shorter and hold at most three");
            // Adds up the "DescValue" entries of a level's rows; an id without a row counts as
            // one. Rows with 1 and 2 entries bring 3 numbers, enough for three places in "Desc"
            // but not for four. A level without effects brings 0 and fails.
            must(skill.InSkills.Length == 0 || levels.Select(level => level.Sum(id => on.Find<SkillExtCfg>(id)?.DescValue.Length ?? 1)).All(numbers => numbers is >= 1 and <= 3 && TextCheck.Places(skill.Desc).Count <= numbers),
                "\"HitEffects\" of each level bring one to three numbers, which fill the places of \"Desc\"");
            // Levels that improve no skill are fine; those that do must reach the first of
            // "InSkills". The empty list for skills without "InSkills" keeps the index 0 from
            // being read there.
            foreach (var improved in skill.InSkills.Length == 0 ? [] : levels.Select(level => ImprovedBy(on, level)).Where(improved => improved.Length > 0 && !improved.Contains(skill.InSkills[0])))
                must(false, $"\"HitEffects\" of a level improve InSkill {string.Join(", ", improved)}, but {skill.InSkills[0]} is cast, the first of \"InSkills\"");
        });
        on.Each<HeroActiveSkillGroupCfg>((group, must) => must(group.Skills is [> 0, ..], "the first place of \"Skills\" is never empty"));
        // Values of an enum come in ascending order, so Skip(1) leaves out the lowest job, which
        // needs no group.
        on.Whole<HeroActiveSkillGroupCfg>((groups, must) => must(System.Enum.GetValues<Job>().Skip(1).All(job => groups.Any(group => group.Job == job)),
            "each job needs a group"));
    }

    /// <summary>
    /// Takes the main and the extra effects of each row, keeps those of kind MOD_SKILL and joins
    /// the groups that their rows name. Ids without a row add nothing, so the result may be empty.
    /// </summary>
    private static int[] ImprovedBy(Inspection on, int[] level) =>
        [.. level.Select(id => on.Find<SkillExtCfg>(id)).OfType<SkillExtCfg>().SelectMany(static row => row.ExtraEffects.Prepend(row.Effect))
            .Where(static effect => effect.Type == EffectType.MOD_SKILL).SelectMany(effect => on.Find<EffectModifySkillCfg>(effect.ID)?.Group ?? [])];
}
