/*
 * Checks the configuration tables of a battle, from skills, bullets and effects to units and maps,
 * for values that would stop a fight or have no effect. Run calls one method for each field, and
 * these hand their rules to the Inspection: for each row, for a whole table, or for ids that must
 * exist. In a rule, "must" takes the condition that has to hold and the message for when it does
 * not. Many rules look up rows of other tables or search the text of baked art, so a change in one
 * table can break a rule about another. The methods pass no results to each other.
 */
using System.Globalization;
using GameConfig.Chapter;
using GameConfig.Enum;
using GameConfig.External;
using GameConfig.Internal;
using GameConfig.Struct;
using Attribute = GameConfig.Enum.Attribute;

namespace Vexa.Forge;

/// <summary>Finds battle rows that would break a fight or do nothing in it.</summary>
internal static class BattleCheck
{
    private const string EndsNever = "must be above 0, or it never ends";
    private static readonly ChapterFlag[] Battles = [ChapterFlag.MAIN, ChapterFlag.DAILY_CHALLENGE, ChapterFlag.DEFENCE_PLAY, ChapterFlag.AREA_CHAPTER, ChapterFlag.ENDLESS];

    public static void Run(Inspection on)
    {
        Skills(on);
        SkillPicks(on);
        Bullets(on);
        Effects(on);
        Units(on);
        Maps(on);
    }

    private static void Skills(Inspection on)
    {
        on.Each<SkillCfg>((skill, must) =>
        {
            if (skill.Type is SkillType.ANIMATION or SkillType.HERO_ACTIVE or SkillType.LOOP_CHECK_ANIMATION)
            {
                must(skill.Anims.Length > 0, $"a skill of kind {skill.Type} needs \"Anims\"");
                // Only an ANIMATION skill with UseAnimOver may leave the limit at 0. The other two
                // kinds need it even when UseAnimOver is set.
                must(skill.SkillLimitTime > 0 || skill is { Type: SkillType.ANIMATION, UseAnimOver: true }, $"\"SkillLimitTime\" {EndsNever}");
            }
            // Most rules here have this form: the cases that they do not concern pass first,
            // joined by "||", and the demand comes last. Here an ANIMATION skill with a sudden
            // effect must have a SKILL_WARNING among its front effects.
            must(skill.Type != SkillType.ANIMATION || skill.FrontEffect.Any(static effect => effect.Type == EffectType.SKILL_WARNING) || !skill.Effect.Any(effect => IsSudden(on, effect)),
                "it strikes at once, and nobody sees where: \"FrontEffect\" needs a SKILL_WARNING, or its bullet a \"WarningID\"");

            // Types outside this list pass with a CD of 0, so a new type that is cast repeatedly
            // has to be added here.
            must(skill.CD > 0 || skill.Type is not (SkillType.NORMAL or SkillType.WEAPON or SkillType.WEAPON_ENERGY or SkillType.HERO_ACTIVE or SkillType.LOOP_CHECK_ANIMATION),
                "\"CD\" must be above 0, or it is cast once and never again; the type ONCE is for that");
            // Either list is enough: a skill with nothing but ExtraEffects passes. ANIMATION
            // skills are excused.
            must(skill.Type == SkillType.ANIMATION || skill.Effect.Length + skill.ExtraEffects.Length > 0, "it does nothing: \"Effect\" is empty");
            must(skill.Type != SkillType.WEAPON_ENERGY || on.Find<SkillEnergyCfg>(skill.ID) != null,
                $"a weapon that fires in bursts needs a row {skill.ID} in InSkillEnergy");
            // When the first effect is COIN or LUCKY_GOLD, the text may have one place, whatever
            // DescValue holds. Otherwise two numbers allow at most two places; numbers that no
            // place uses are no finding.
            var numbers = skill.Effect is [{ Type: EffectType.COIN or EffectType.LUCKY_GOLD }, ..] ? 1 : skill.DescValue.Length;
            must(TextCheck.Places(skill.Desc).Count <= numbers, "\"Desc\" has more places in braces than \"DescValue\" has numbers");
        });
        // The look-up gives null for an id without a row, and null does not match the pattern, so
        // such an id is no finding of this rule.
        on.Each<EffectModifySkillCfg>((change, must) => must(
            !change.Array.Any(one => one.Type == SkillModifyType.SKILL_MODIFY_EFFECT2 && on.Find<ModifySkillEffectCfg>(one.ID) is { Method: MathMethod.ADD_PARAMS or MathMethod.ADD_TYPE_REPLACE_AND_PARAMS }),
            "extra effects know only the methods ADD and EQUAL"));
        on.Each<ModifySkillCDCfg>((change, must) => must(change.Method is MathMethod.ADD or MathMethod.MUL, "\"Method\" is ADD or MUL here"));
        on.Each<ModifySkillDamageCfg>((change, must) => must(change.Method is MathMethod.ADD or MathMethod.MUL, "\"Method\" is ADD or MUL here"));
        on.Each<ModifySkillNumCfg>((change, must) => must(change.Method is MathMethod.ADD or MathMethod.EQUAL, "\"Method\" is ADD or EQUAL here"));
        on.Needs<SkillExtCfg>("every hero gets both when he is made", 11114, 11115);
        on.Whole<SkillBuffCfg>((cards, must) =>
        {
            // The shop must suffice for somebody who holds every monthly card: with cards of 1 and
            // 2 extra times, free is 1 + 3 = 4.
            var free = 1 + on.All<MonthlyCardCfg>().Sum(static card => card.ExtraMysteriousTimes);
            foreach (var map in on.All<MapCfg>().Select(static map => map.MapFlag).Distinct())
            {
                // A card counts for each kind of offer whose flag it carries, so one card with
                // FREE and ADS helps to meet both numbers.
                int Count(MysteryRewardType offer) => cards.Count(card => card.ChapterFlag.Admits(map) && card.RewardType.HasFlag(offer));
                must(Count(MysteryRewardType.FREE) >= free && Count(MysteryRewardType.ADS) >= 2 && Count(MysteryRewardType.DIAMOND) >= 3,
                    $"on {map} maps the mystery shop needs {free} free cards, 2 for adverts and 3 for diamonds");
            }
        });
    }

    /// <summary>
    /// True only for a line emitter whose bullets all act in a moment, do not move and have no
    /// warning. One bullet with a WarningID, or one without a row, makes it false, and so does a
    /// missing emitter, because null is not true.
    /// </summary>
    private static bool IsSudden(Inspection on, EffetInfo effect) => effect.Type == EffectType.EMI_LINE
        && on.Find<EffectEmitterLineCfg>(effect.ID)?.BulletIDs.All(id => on.Find<BulletCfg>(id) is { Moment: true, MoveType: BulletMoveType.NONE, WarningID: 0 }) == true;

    private static void SkillPicks(Inspection on)
    {
        // Two steps lead to what a run can offer: the rules name pools, and the pools name groups.
        // A group in a pool that no rule opens is therefore not offered. Sets keep the look-up for
        // each group cheap.
        var opened = on.All<SkillRulesCfg>().SelectMany(static rule => rule.SkillPoolData).SelectMany(static choice => choice.PoolID).ToHashSet();
        var offered = on.All<SkillPoolCfg>().Where(pool => opened.Contains(pool.ID)).SelectMany(static pool => pool.SKillInfo).Select(static offer => offer.ID).ToHashSet();
        on.Each<SkillGroupCfg>((group, must) =>
        {
            var grown = group.RequireID.Length + group.RemoveID.Length > 0;
            must(group.Name.Length > 0, "\"Name\" is what the statistics call it");
            // Places count from 0 and levels from 1, so the third skill of a group must have level
            // 3. An id without a row passes here.
            foreach (var (place, skill) in group.Group.Select(id => on.Find<SkillCfg>(id)).Index())
                must(skill == null || skill.Level == place + 1 && skill is { Name.Length: > 0, Desc.Length: > 0, Icon.Length: > 0 },
                    $"who picks InSkill {skill?.ID} sees its \"Name\", \"Desc\" and \"Icon\", and its \"Level\" {place + 1} as stars: all four must be right");
            // Both sides must agree: a group with required or removed ids but without HEIGHT
            // fails, and so does HEIGHT without such ids.
            must(grown == group.Type.HasFlag(SkillGroupType.HEIGHT), "\"RequireID\" or \"RemoveID\" and the type HEIGHT go together");
            must(grown || group.RequireGroup.Length == 0, "\"RequireGroup\" counts only for the type HEIGHT");
            // The mask takes NORMAL and PASSIVE out of the flags. If another flag remains, such as
            // RESUME or HEIGHT, the group needs no pool; a group with only these two must be in an
            // opened one.
            must((group.Type & ~(SkillGroupType.NORMAL | SkillGroupType.PASSIVE)) != 0 || offered.Contains(group.ID),
                "no run offers it: name it in a pool of InSkillPool that InSkillRules opens");
            // This compares the whole value, not a flag: NORMAL together with another flag may
            // have a weight of 0.
            must(group.Weight > 0 || group.Type != SkillGroupType.NORMAL, "\"Weight\" must be above 0, or no run offers it");
            must(group.ChapterFlag == ChapterFlag.MAIN || !group.Group.Select(id => on.Find<SkillCfg>(id)).Any(static skill => skill?.Effect.Any(static effect => effect.Type == EffectType.LUCKY_GOLD) == true),
                "only main chapters have lucky gold: set \"ChapterFlag\" to MAIN");
        });
        // This counts over the whole table, so it cannot be a rule for single rows.
        on.Whole<SkillGroupCfg>((groups, must) => must(groups.Count(static group => group.Type.HasFlag(SkillGroupType.RESUME)) >= 3,
            "three groups must be of type RESUME, or an exhausted run offers nothing"));
        on.Needs<SkillRulesCfg>("a resumed battle asks for it", 1);
        on.Each<SkillRulesCfg>((rule, must) =>
        {
            must(rule.ActiveSkillWeight.All(static step => step.Weight.Any(static weight => weight > 0)), "each step of \"ActiveSkillWeight\" needs a weight above 0");
            // "&&" binds before "||": an empty list passes, any other must both start at 0 and
            // rise. Levels 0, 5, 10 pass; 5, 10 fail at the first step. The length is tested
            // first, so the index is never taken from an empty list.
            must(rule.ActiveSkillWeight.Length == 0 || rule.ActiveSkillWeight[0].Level == 0 && Lists.Rises(rule.ActiveSkillWeight, static step => step.Level),
                "\"ActiveSkillWeight\" begins with level 0 and rises");
        });
    }

    private static void Bullets(Inspection on)
    {
        on.Each<BulletCfg>((bullet, must) =>
        {
            must(bullet.MaxDuration > 0 || bullet.MoveType is not (BulletMoveType.WHEEL_FOLLOW or BulletMoveType.GYRATION),
                $"{bullet.MoveType} needs \"MaxDuration\"");
            // These kinds travel by their own speed. The list serves the next two rules, so a new
            // kind of flight belongs here to be held to both.
            var flies = bullet.MoveType is BulletMoveType.LINE or BulletMoveType.PARABOLA or BulletMoveType.CEN_CURVE or BulletMoveType.SNAKE or BulletMoveType.SPIRAL or BulletMoveType.FOLLOW_ENEMY;
            must(!flies || bullet.Speed > 0 || bullet.Acceleration > 0, $"{bullet.MoveType} needs a \"Speed\"");
            // Without duration and distance, a flying bullet always fails, even with a limit on
            // its hits. One of type NONE passes if MaxEffectTimes is above 0, and the remaining
            // kinds pass here; two of them must have a duration by the rule above.
            must(bullet.MaxDuration > 0 || bullet.MaxDistance > 0 || !flies && (bullet.MoveType != BulletMoveType.NONE || bullet.MaxEffectTimes > 0),
                "it never ends: set \"MaxDuration\" or \"MaxDistance\"");
            // Only exactly 0 is refused, so a negative MaxEffectTimes passes. Bullets without any
            // hit effect are not concerned.
            must(bullet.HitEffects.Length + bullet.TargetHitEffect.Length == 0 || bullet.MaxEffectTimes != 0 && bullet.Shape != CollisionShape.NONE,
                "it hits nobody: \"MaxEffectTimes\" must not be 0, nor \"Shape\" NONE");
            must(bullet.DamageRatio > 0 || !bullet.HitEffects.Any(static effect => effect.Type == EffectType.DAMAGE),
                "\"DamageRatio\" 0 takes all DAMAGE away");
            // The usual art and each random one are tested, as any of them may be shown. The space
            // after "_Box" keeps out longer tag names that merely begin so.
            foreach (var art in bullet.RandomRes.Prepend(bullet.Res).Where(static art => art.Type == ResourceType.TEMPLATE))
                must(on.Assets.Carries($"Prefab/Bullet/{art.ID}", "<_Box "), $"its art {art.ID} needs a Box, the size of its body");
        });
        on.Each<BulletWarningCfg>((marker, must) =>
            must(marker.Type == WarningType.NORMAL || on.Assets.Carries($"Prefab/Effect/{marker.Res.ID}", "WarningComponent"),
                "its art needs a WarningComponent"));
        on.Each<EffectSkillWarningCfg>((marker, must) =>
            must(marker.Type == WarningType.NORMAL || on.Assets.Carries($"Prefab/Effect/{marker.Res.ID}", "WarningComponent"),
                "its art needs a WarningComponent"));
    }

    private static void Effects(Inspection on)
    {
        on.Needs<EffectCureCfg>("every heal of the hero asks for it", 1);
        // Comparing the id first limits a rule to one row; that the row exists at all is demanded
        // by Needs.
        on.Each<EffectCureCfg>((cure, must) => must(cure.ID != 1 || cure.Type == CureType.NORMAL, "every heal of the hero uses it: its \"Type\" is NORMAL"));
        const string Vanishes = "its art vanishes at once: give its TemplateContent a \"druation\", or particles";
        on.Each<EffectReviveCfg>((revive, must) =>
        {
            // Lasts accepts null, so a revival without art gets this message alone and not the
            // next one too.
            must(revive.Res != null, "\"Res\" must show that somebody comes back");
            must(Lasts(on, revive.Res), Vanishes);
        });
        on.Each<EffectDamageCfg>((damage, must) => must(Lasts(on, damage.HurtRes), Vanishes));
        on.Each<EffectResourceCfg>((shown, must) => must(shown.ID != 2 || Lasts(on, shown.Res), Vanishes));
        on.Needs<EffectTeleportCfg>("the gates of a map use it", 1);
        on.Needs<EffectCameraShakeCfg>("the gates of a map use it", 2);
        on.Needs<EffectResourceCfg>("it is shown at every new level", 2);
        on.Each<EffectTeleportCfg>((teleport, must) => must(teleport.ID != 1 || teleport is { UseScenePosById: true, Delay: 0, DisDelay: 0 },
            "the gates' own teleport happens at once"));
        // The comparison is strict: when both are left at 0 the row fails, since every result
        // would be pressed to 0.
        on.Each<EffectModifyAttributeCfg>((change, must) => must(change.IgnorClamp || change.Min < change.Max,
            "the result is held between \"Min\" and \"Max\": set them, or \"IgnorClamp\""));
        on.Each<EffectModifyAttributeWaveCfg>((change, must) => must(change.IgnorClamp || change.Min < change.Max,
            "the result is held between \"Min\" and \"Max\": set them, or \"IgnorClamp\""));
        // This kind has no IgnorClamp to lift the limits, so each row needs a real range.
        on.Each<EffectModifyAttributeGlobalCfg>((change, must) => must(change.Min < change.Max,
            "the result is always held between \"Min\" and \"Max\": set them"));
        // The id leads to a row of effect art, and that row to the template. Without the row there
        // is no template to look into, and the rule passes.
        on.Each<EffectAreaCheckCfg>((area, must) => must(on.Find<EffectResourceCfg>(area.EffectRes) is not { } art || on.Assets.Carries($"Prefab/Effect/{art.Res.ID}", "<_Box "),
            "its art needs a Box, the border of the field"));
        on.Each<EffectBuffCfg>((buff, must) =>
        {
            must(buff.ID != 101, "101 belongs to the teleport; give the buff another id");
            // The timing rules below matter only for buffs that hurt or heal; others may have any
            // interval.
            var ticks = buff.Effects.Any(static effect => effect.Type is EffectType.DAMAGE or EffectType.CURE);
            must(!ticks || buff.Interval != 0 || buff.Immediate,
                "it never harms nor heals: set \"Interval\" for doing so again and again, or \"Immediate\" for once");
            // A Duration of 0 or less is not compared. An Interval equal to Duration passes here,
            // but the next rule catches it.
            must(!ticks || buff.Duration <= 0 || buff.Immediate || buff.Interval <= buff.Duration, "it ends before it acts: \"Interval\" must be shorter than \"Duration\"");
            // IEEERemainder gives the distance to the nearest multiple, negative when just below
            // it, hence Abs. With Interval 1, Duration 3 gives 0 and 2.95 gives -0.05, and both
            // fail because they are within a tenth of the interval; 3.2 gives 0.2 and passes. A
            // Duration shorter than one interval is left out.
            must(!ticks || buff.Interval <= 0 || buff.Duration < buff.Interval || MathF.Abs(MathF.IEEERemainder(buff.Duration, buff.Interval)) > buff.Interval / 10,
                "it ends just when it would act once more, and a frame decides: let \"Duration\" last a little longer");
        });
        on.Each<EffectLinkCfg>((link, must) => must(on.Assets.Carries($"Prefab/Effect/{link.ResName}", "LightningLink"),
            "its art needs a LightningLink"));
        on.Each<EffectChainCfg>((chain, must) => must(on.Assets.Carries($"Prefab/Effect/{chain.ResName}", "LightningBolt"),
            "its art needs a LightningBolt"));
    }

    /// <summary>
    /// Either sign is enough, a duration on the template or particles in it. No art at all passes
    /// too, as nothing can vanish.
    /// </summary>
    private static bool Lasts(Inspection on, Resource? art) =>
        art == null || on.Assets.Carries($"Prefab/Effect/{art.ID}", "druation=") || on.Assets.Carries($"Prefab/Effect/{art.ID}", "<_Particles ");

    private static void Units(Inspection on)
    {
        on.Each<HeroCfg>((hero, must) =>
        {
            foreach (var needed in (Attribute[])[Attribute.HP, Attribute.DAMAGE, Attribute.MOVE_SPEED, Attribute.PICK_RANGE])
                must(hero.Attributes.Any(own => own.Type == needed && own.Value > 0), $"\"Attributes\" need {needed}: nothing else gives it a start");
            must(hero.ReviveEffects.Any(static effect => effect.Type == EffectType.REVIVE),
                "\"ReviveEffects\" need a REVIVE effect, or the hero stays dead");
        });
        // This relies on the order of the enum: PHYSICS must stay below all values that may be a
        // weakness.
        on.Each<MonsterCardCfg>(static (card, must) => must(card.Weakness.All(static element => element > Element.PHYSICS), "\"Weakness\" names elements: nobody is weak to blows"));
        on.Each<MonsterCfg>((monster, must) =>
        {
            // Ids without a row give null and are not counted.
            var cast = monster.Skills.Count(id => on.Find<SkillCfg>(id)?.Type == SkillType.ANIMATION);
            // SMART needs a distance for every skill, BRAINAI only for those of kind ANIMATION.
            // With three skills, one of them ANIMATION, SMART needs three values and BRAINAI one.
            must(monster.AIType != MonsterAIType.SMART || monster.CastSkillDistance.Length >= monster.Skills.Length,
                "\"CastSkillDistance\" needs a value for each skill");
            must(monster.AIType != MonsterAIType.BRAINAI || monster.CastSkillDistance.Length >= cast,
                "\"CastSkillDistance\" needs a value for each skill of kind ANIMATION");
            must(monster.AIType != MonsterAIType.BRAINAI || monster.BrainSrc.Length > 0, "\"BrainSrc\" must name its brain");
            must(monster.AIType is not (MonsterAIType.RUSH or MonsterAIType.REMOTELY) || monster.Distance > 0,
                "\"Distance\" must be above 0, or it ends at once");
            must(Lists.Distinct(monster.Attributes.Select(static own => own.Type)), "\"Attributes\" names one twice, and only the last counts");
            must(Has(Attribute.HP), "\"Attributes\" need HP");
            must(Has(Attribute.MOVE_SPEED) || monster.AIType == MonsterAIType.NONE, "\"Attributes\" need MOVE_SPEED, or it never comes");
            must(Has(Attribute.DAMAGE) || monster.CollisionEffects.All(static effect => effect.Type != EffectType.DAMAGE), "\"Attributes\" need DAMAGE, or its touch does not hurt");
            must(monster.ID != 1002 || monster.Type == MonsterType.BOX, "maps sprinkle monster 1002 as their box: its \"Type\" is BOX");
            // These three types hold a number as text, which must parse and have a row. The nested
            // lists are flattened, so each entry of every list is tested.
            must(monster.SkillReplaceArr.SelectMany(static list => list).All(other => other.Type is not (SkillReplaceType.SKILL_CAST or SkillReplaceType.BULLET_HIT or SkillReplaceType.SCOND_BULLET_HIT)
                || int.TryParse(other.Value, CultureInfo.InvariantCulture, out var id) && on.Find<EffectResourceCfg>(id) != null), "\"SkillReplaceArr\" names pictures by their ids in InEffectResource");
            // These two types hold the name of a bullet template instead of an id, so the baked
            // file itself is looked for.
            foreach (var other in monster.SkillReplaceArr.SelectMany(static list => list).Where(static other => other.Type is SkillReplaceType.BULLET_CAST or SkillReplaceType.SCOND_BULLET_CAST))
                must(on.Assets.Has($"Prefab/Bullet/{other.Value}"), $"\"SkillReplaceArr\": there is no Prefab/Bullet/{other.Value}. Make it first, or name another");

            // A value of 0 or less counts as missing, since it would give the monster nothing.
            bool Has(Attribute kind) => monster.Attributes.Any(own => own.Type == kind && own.Value > 0);
        });
        on.RunFrom<HeroUpgradeCfg>(1);
        on.Whole<HeroUpgradeCfg>((levels, must) =>
        {
            // Each row's flag is compared with whether it is the last, which finds both a missing
            // flag at the end and a stray one before it. On an empty table All runs no test, so
            // the last row is not asked for.
            must(levels.All(level => level.IsMax == (level == levels[^1])), "the last level, and no other, has \"IsMax\"");
            // The list must equal its sorted self: 10, 20, 20 passes, while 10, 30, 20 sorts to
            // 10, 20, 30 and fails.
            must(levels.Select(static level => level.Exp).Order().SequenceEqual(levels.Select(static level => level.Exp)), "no level needs less \"Exp\" than the one before");
        });
    }

    private static void Maps(Inspection on)
    {
        on.Each<MapCfg>((map, must) =>
        {
            // The whole value must be in the list, so two kinds joined as flags fail.
            must(Battles.Contains(map.MapFlag), $"\"MapFlag\" is exactly one kind of battle: {string.Join(", ", Battles)}");
            // Point 1 passes without loading the map. Any other needs a template that exists and a
            // number from 1 to its count of areas, so on a map with three areas 4 fails.
            must(map.BornPoint == 1 || on.Assets.Xml($"Prefab/Map/{map.ResourceID}") is { } field && map.BornPoint > 0 && map.BornPoint <= LevelCheck.AreasOf(field),
                "\"BornPoint\" is 1, or on a map for path finding the number of one of its areas");
            must(map.MapFlag == ChapterFlag.DAILY_CHALLENGE || map.TimeLineResourceID.Length == 3,
                "\"TimeLineResourceID\" needs three timelines: easy, hard and hell");
            must(Lists.Distinct(map.MonsterGroups.Select(static group => group.Name)), "\"MonsterGroups\" uses a name twice");
        });
        on.Each<ItemCfg>((item, must) => must(item.ID != 1005001 || item.Effect.Type == EffectType.INCREASEEXP,
            "maps sprinkle item 1005001 as experience: its effect is INCREASEEXP"));
        // "<=" binds before "==", so this compares two truths: no entries, and no draws. Two
        // entries with RandomTims 0 give false == true and fail. The second part then asks for one
        // weight above 0 where there are entries.
        on.Each<DropCfg>((drop, must) => must(drop.DropRandoms.Length == 0 == drop.RandomTims <= 0
            && (drop.DropRandoms.Length == 0 || drop.DropRandoms.Any(static one => one.Weight > 0)),
            "\"RandomTims\" says how often \"DropRandoms\" are drawn: set both or none, with a weight above 0"));
        on.Each<DailyChallenge>((level, must) =>
        {
            // Both rows are needed for what follows; if one is missing, this level is skipped
            // without a message from here.
            if (on.Find<DaliychallengeMonsterRuleCfg>(level.MonsterRule) is not { } rule || on.Find<MapCfg>(level.MapID) is not { } map)
                return;
            // Range throws on a negative count, so Max turns that into 0, and a level without
            // waves asks for nothing. With Wave 3 the rule must have rows for 1, 2 and 3, in any
            // order.
            must(Enumerable.Range(1, Math.Max(0, level.Wave)).All(wave => rule.Rules.Any(one => one.Wave == wave)), $"monster rule {level.MonsterRule} must describe waves 1 to {level.Wave}");
            // Names from both groups of all waves are joined and made distinct, so an unknown one
            // is reported once for each level.
            foreach (var name in rule.Rules.SelectMany(static wave => wave.MonsterGroupA.Concat(wave.MonsterGroupB)).Select(static monsters => monsters.Name).Distinct())
                must(LevelCheck.Knows(on, map, name), $"monster rule {level.MonsterRule} sends \"{name}\", which \"MonsterGroups\" of InMap {map.ID} does not have");
        });
        on.Each<GameConfig.Internal.WeaponCfg>((weapon, must) =>
        {
            must(weapon.LeftResourceID.Length > 0 || on.Find<SkillCfg>(weapon.SkilGroup)?.Type is not (SkillType.WEAPON or SkillType.WEAPON_ENERGY), "\"LeftResourceID\" must name the weapon that fires");
            // A weapon without an atlas has no sprites to look for, and a side without a name
            // holds nothing.
            foreach (var piece in new[] { weapon.LeftResourceID, weapon.RightResourceID }.Where(piece => weapon.SkinAtlas.Length > 0 && piece.Length > 0))
                Weapon(on, weapon.SkinAtlas, piece, must);
        });
        on.Needs<AttrTypeCfg>("the window with the attributes lists them", 0, 1, 5, 9, 10, 53, 54, 57, 58, 61, 62, 65, 67);
        on.Needs<AttrTypeCfg>("titles, skins, pets, wings or artifacts give them", Promised(on));
        on.Whole<BattleShopCfg>((offers, must) =>
        {
            must(offers.Count >= 4, "the merchant needs at least four offers");
            // The weights are floats, whose sum may miss 100 by a rounding error; 0.01 allows for
            // that, while a sum of 99.9 still fails.
            must(MathF.Abs(offers.Sum(static offer => offer.Widget) - 100) < 0.01f, "the weights are shown as percentages: they add up to 100");
        });
    }

    /// <summary>What somebody holds is drawn in an atlas of weapons.</summary>
    internal static void Weapon(Inspection on, string atlas, string piece, Must must) =>
        must(on.Assets.SpritesOf($"ArtRaw/Skeleton/Weapon/{atlas}/{atlas}").Contains(piece), $"the weapon atlas {atlas} has no \"{piece}\"");

    /// <summary>
    /// Collects each attribute that these five tables give, once and in order, as the number by
    /// which its row in AttrTypeCfg is found. A title has a single attribute, hence Select there
    /// and SelectMany for the rest. Another table that gives attributes must be joined here to be
    /// checked.
    /// </summary>
    private static IEnumerable<int> Promised(Inspection on) =>
        on.All<TitleCfg>().Select(static title => title.Attributes)
            .Concat(on.All<HeroSkinCfg>().SelectMany(static skin => skin.Attributes))
            .Concat(on.All<PetCfg>().SelectMany(static pet => pet.Attributes))
            .Concat(on.All<WingCfg>().SelectMany(static wing => wing.Attributes))
            .Concat(on.All<ArtifactCfg>().SelectMany(static artifact => artifact.Attributes))
            .Select(static one => (int)one.Type).Distinct().Order();
}
