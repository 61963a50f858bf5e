/*
 * Plants small mistakes in a temporary folder and checks the words in which ContentCheck.Run tells
 * of them. Write lays down tables, texts, prefabs, levels or source code; Check then runs over
 * that folder and returns the mistakes. Tests that need source code beside the content, or the
 * remarks, use a content subfolder and call Run themselves. A handful of rows can break other
 * rules too, so the tests pick out the findings they are about. The last test turns this round and
 * wants no mistakes in the game's own content.
 */
using GameConfig.Enum;
using Vexa.Engine;
using Vexa.Forge;
using Vexa.Tests;

namespace GameConfig.Tests;

public sealed class ContentCheckTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance for each case, so no case sees the files of another, even when
    /// they run with the same table names.
    /// </summary>
    private readonly string folder = Directory.CreateTempSubdirectory("check-").FullName;

    /// <summary>
    /// The flag deletes the files inside too. Whatever a test opens here must be closed by then, as
    /// an open file can make the deletion fail.
    /// </summary>
    public void Dispose() => Directory.Delete(folder, true);

    /// <summary>
    /// Each case plants rows in one table and gives a piece of the expected message. No other table
    /// is written, so a reference such as WeaponID 7 has nothing to lead to. Cases with "for" build
    /// a normal column first, so that one value can stand out: n from 1 to 9 gives SkillGCD 1 to 9,
    /// and row 10 with 400 lies outside. In TbTalentBaseLevel the costs rise from 10 to 120; a
    /// second row 7 takes the place of the generated one, and its 30 stands between 60 and 80.
    /// </summary>
    [Theory]
    [InlineData("InSkill", """{ "ID": 5, "WeaponID": 7 }""", "InSkill 5: \"WeaponID\": InWeapon has no row 7; add it, or name another.")]
    [InlineData("InSkill", """{ "ID": 5, "Name": "旋风" }""", "\"Name\": nobody has written the text \"旋风\"; add it to Text/EN.json.")]
    [InlineData("InSkill", """{ "ID": 5, "Icon": "blade" }""", "\"Icon\": the atlas Icons/Skill has no sprite \"blade\". Draw it, or name another.")]
    [InlineData("InSkill", """{ "ID": 5, "Effect": [["BUFF", 9]] }""", "\"Effect BUFF\": InEffectBuff has no row 9; add it, or name another.")]
    [InlineData("InSkill", """{ "ID": 5, "Effect": [["SUCK"]] }""", "\"Effect.Type\": SUCK does nothing; take another.")]
    [InlineData("InSkill", """{ "ID": 5, "Effect": [["DAMAGE", 1]] }""", "\"Effect\": DAMAGE finds nobody here; let a bullet, a buff or a chain deal it.")]
    [InlineData("InSkill", """{ "ID": 5, "Type": "HERO_ACTIVE", "Anims": ["slash"] }""", "\"SkillLimitTime\" must be above 0, or it never ends.")]
    [InlineData("InBullet", """{ "ID": 5, "Res": { "ID": "shot" } }""", "\"Res\": there is no Prefab/Bullet/shot. Make it first, or name another.")]
    [InlineData("InBullet", """{ "ID": 5, "DamageRatio": 120 }""", "\"DamageRatio\" is a share from 0 to 100: write 0.2 for 20 percent.")]
    [InlineData("InBullet", """{ "ID": 5, "Speed": -1 }""", "\"Speed\" must be at least 0.")]
    [InlineData("InBulletWarning", """{ "ID": 5, "Duration": 1, "Diffusion": 2 }""", "\"Diffusion\" must not exceed \"Duration\", or the marker goes before the strike comes.")]
    [InlineData("InEffectEmitterLine", """{ "ID": 5, "AngelOffset": [30, -30] }""", "\"AngelOffset\" holds the smaller number first, then the greater.")]
    [InlineData("InEXPCatchingUp", """{ "ID": 5, "Data": [{ "Time": 60 }, { "Time": 30 }] }""", "\"Data\" must stand by rising \"Time\".")]
    [InlineData("InMonsterCard", """{ "ID": 5, "KillRewardLimit": [1, 5, 5] }""", "\"KillRewardLimit\" must rise from entry to entry.")]
    [InlineData("InMap", """{ "ID": 5, "SkillRuleID": [1, 2], "SkillRuleWeight": [1] }""", "\"SkillRuleWeight\" needs an entry for each of \"SkillRuleID\".")]
    [InlineData("InDaliychallengeMonsterRule", """{ "ID": 5, "Rules": [{ "Wave": 1, "AttrRatioA": [["HP", 0]] }] }""", "\"Rules.AttrRatioA.Ratio\" must be above 0.")]
    [InlineData("TbMagicCardFactions", """{ "ID": 1, "Star": [1, 6] }""", "\"Star\" needs 3 entries.")]
    [InlineData("TbMagicCardFactions", """{ "ID": 1, "Star": [1, 6, 1] }""", "\"Star\" must be 0 to 5.")]
    [InlineData("TbExternalPropItem", """{ "ID": 5, "Name": "刀", "Icon": "a" }, { "ID": 6, "Name": "刀" }, { "ID": 7, "Name": "刀", "Icon": "a" }""", "TbExternalPropItem 7: players cannot tell it from row 5: give it another \"Name\" or \"Icon\".")]
    [InlineData("InMonster", """{ "ID": 5, "Res": ["FRAME", "Elite"], "DestroyEffects": [["TRANSFORM", 5]] }""", "nobody can take the shape of InMonster 5: it is drawn in frames")]
    [InlineData("InBullet", """{ "ID": 5, "HitSound": "bang" }""", "\"HitSound\": there is no Sound/Battle/bang. Make it first, or name another.")]
    [InlineData("InBullet", """{ "ID": 5, "MoveType": "RECT_LASER" }""", "\"MoveType\": RECT_LASER does nothing; take another.")]
    [InlineData("InEffectConditionTrigger", """{ "ID": 5, "Condition": ["KILLS", 3] }""", "\"Condition KILLS\": InEffectCondKills has no row 3; add it, or name another.")]
    [InlineData("InEffectConditionTrigger", """{ "ID": 5, "Condition": ["CAST_SKILL", 3] }""", "\"Condition CAST_SKILL\": InEffectCondCastSkill has no row 3; add it, or name another.")]
    [InlineData("InEffectConditionTrigger", """{ "ID": 5, "Condition": ["WAVE_START"], "TargetEffects": [["KILL_SELF"]] }""", "WAVE_START names no target")]
    [InlineData("InSkill", """{ "ID": 5, "Type": "WEAPON" }""", "\"CD\" must be above 0, or it is cast once and never again")]
    [InlineData("InSkill", """{ "ID": 5, "Desc": "{0}!" }""", "\"Desc\" has more places in braces than \"DescValue\" has numbers.")]
    [InlineData("InBullet", """{ "ID": 5, "HitEffects": [["DAMAGE", 1]], "MaxEffectTimes": 0 }""", "it hits nobody: \"MaxEffectTimes\" must not be 0")]
    [InlineData("InBullet", """{ "ID": 5, "MoveType": "LINE", "Speed": 3 }""", "it never ends: set \"MaxDuration\" or \"MaxDistance\".")]
    [InlineData("InHero", """{ "ID": 1001, "Attributes": [["HP", 100], ["DAMAGE", 5], ["MOVE_SPEED", 3]] }""", "\"Attributes\" need PICK_RANGE: nothing else gives it a start.")]
    [InlineData("InMonster", """{ "ID": 5, "AIType": "BRAINAI" }""", "\"BrainSrc\" must name its brain.")]
    [InlineData("InMonster", """{ "ID": 5, "Attributes": [["HP", 30], ["MOVE_SPEED", 1], ["HP", 50]] }""", "\"Attributes\" names one twice, and only the last counts.")]
    [InlineData("InMonster", """{ "ID": 5, "CollisionEffects": [["KILL_SELF"]] }""", "\"CollisionInterval\" must be above 0, or a touch acts in every frame.")]
    [InlineData("InMonster", """{ "ID": 5, "SkillReplaceArr": [[["BULLET_CAST", "Ball"]]] }""", "\"SkillReplaceArr\": there is no Prefab/Bullet/Ball. Make it first, or name another.")]
    [InlineData("InBullet", """{ "ID": 5, "RandomRes": [["FRAME", "Ball"]] }""", "\"RandomRes\": there is no Frame/Bullet/Ball. Make it first, or name another.")]
    [InlineData("InEffectBuff", """{ "ID": 5, "Duration": 3, "Effects": [["DAMAGE", 1]] }""", "it never harms nor heals: set \"Interval\"")]
    [InlineData("InEffectBuff", """{ "ID": 5, "Duration": 3, "Interval": 0.5, "Effects": [["DAMAGE", 1]] }""", "a frame decides: let \"Duration\" last a little longer.")]
    [InlineData("InEffectBuff", """{ "ID": 5, "Duration": 0.3, "Interval": 0.5, "Effects": [["DAMAGE", 1]] }""", "it ends before it acts: \"Interval\" must be shorter than \"Duration\".")]
    [InlineData("InEffectBuff", """{ "ID": 5, "RemoveCondition": ["CALL_FRIEND_LEAVE"] }""", "\"RemoveCondition.Type\": CALL_FRIEND_LEAVE does nothing; take another.")]
    [InlineData("InSkillGroup", """{ "ID": 5 }""", "no run offers it: name it in a pool of InSkillPool that InSkillRules opens.")]
    [InlineData("InSkillPool", """{ "ID": 5 }""", "\"SKillInfo\" must not be empty, or it offers nothing.")]
    [InlineData("InMap", """{ "ID": 5, "BornPoint": 2 }""", "\"BornPoint\" is 1, or on a map for path finding the number of one of its areas.")]
    [InlineData("InDrop", """{ "ID": 5, "RandomTims": 1, "DropRandoms": [[0, 1, 0]] }""", "with a weight above 0.")]
    [InlineData("InDrop", """{ "ID": 5, "DropRandoms": [[0, 1, 5]] }""", "\"RandomTims\" says how often \"DropRandoms\" are drawn")]
    [InlineData("InMap", """{ "ID": 5, "MapFlag": "MAIN|ENDLESS" }""", "\"MapFlag\" is exactly one kind of battle: MAIN")]
    [InlineData("InMap", """{ "ID": 5, "MonsterGroups": [["slime", 8]] }""", "\"MonsterGroups.ID\": InMonster has no row 8; add it, or name another.")]
    [InlineData("InSkillGroup", """{ "ID": 5, "RequireGroup": [5] }""", "\"RequireGroup\" counts only for the type HEIGHT.")]
    [InlineData("InHeroUpgrade", """{ "Level": 1, "Exp": 1, "ExpDefence": 1 }, { "Level": 3, "Exp": 1, "ExpDefence": 1, "IsMax": true }""", "InHeroUpgrade 3: the code counts through these rows: this one must be 2.")]
    [InlineData("TbFunctionUnlock", """{ "ID": 1001, "Tpye": [[1], [2]], "Parameter": [[5]] }""", "\"Tpye\" and \"Parameter\" have the same shape.")]
    [InlineData("TbShopPoolOpen", """{ "ID": 1, "PoolType": "EternalPool" }""", "EternalPool needs a row in TbShopPoolInfo, or the game does not start.")]
    [InlineData("TbAreaChapter", """{ "ID": 41, "Area": 1, "Difficulty": 1, "SubArea": 5, "AreaFirst": true }""", "\"ID\" is 500 x (\"Difficulty\" - 1) + 100 x (\"Area\" - 1) + 1 to 40.")]
    [InlineData("TbAreaChapterInSwitch", """{ "ID": 11, "SubArea": 1, "Group": 1 }""", "\"ChapterIds\" must not be empty.")]
    [InlineData("TbRoadTaskCfg", """{ "ID": 1, "Limit": { "Param": 3 } }""", "\"Limit.Type\" must name one of GUIDE, AREA_CHAPTER")]
    [InlineData("TbRedot", """{ "ID": 1, "RedotPath": ["Shop"] }, { "ID": 2, "RedotPath": ["Shop", "ShopSubBox"] }""", "TbRedot 1: its count would be lost")]
    [InlineData("TbRedot", """{ "ID": 1000000, "RedotPath": ["Shop"] }""", "7000000: code lights these badges.")]
    [InlineData("TbRobot", """{ "ID": 1, "SkinName": ["Knight"] }""", "\"SkinName\": there is no ArtRaw/Skeleton/Hero/Knight/Knight_SkeletonData.")]
    [InlineData("TbGuide", """{ "ID": 2, "TriggerType": "EvnetTrigger", "Parameter": [7] }""", "nobody sends the event 7; there are 1111111")]
    [InlineData("TbGuide", """{ "ID": 2, "CompleteType": "EventComplete" }""", "a player starts in the lobby once this step is complete")]
    [InlineData("TbGuide", """{ "ID": 2, "Group": 1010 }""", "no window comes by itself before group 1020 is complete, so it needs a step.")]
    [InlineData("TbTaskOpen", """{ "ID": 4 }""", "the seven days run once, with \"TriggerType\" Event")]
    [InlineData("TbTaskDetailInfo", """{ "ID": 1, "RewardPropId": [1001002], "NodeInfo": [{ "RewardProp": [5] }] }""", "the first step gives diamonds (1001001) and at most one other thing.")]
    [InlineData("TbActivityChallenge", """{ "ID": 100109 }""", "it leads nowhere: the ways to play are 100101")]
    [InlineData("TbEndlessChallenge", """{ "ID": 1, "MinLayer": 1, "MaxLayer": 10 }""", "each tenth layer has a chest: \"ExpandRewards\" needs its rewards.")]
    [InlineData("TbPackLimitedGoods", """{ "ID": 1, "ADGet": true }""", "day, week and month have one pack each for an advert.")]
    [InlineData("TbEquipment", """{ "ID": 1 }""", "nothing in the game reads TbEquipment; delete this file.")]
    [InlineData("TbExternalDataFieldProp", """{ "ID": 2006001, "FieldName": "WeeklyTaskPoint" }""", "2006001 to 2006003 raise DailyTaskPoint")]
    [InlineData("TbMessageTip", """{ "ID": 0 }""", "TbMessageTip needs rows 1, 2, 3, 4")]
    [InlineData("TbRank", """{ "ID": 1, "RankType": 1, "RankNum": [1, 1], "Reward": [] }, { "ID": 2, "like": 1, "RankNum": [2, 2] }""", "TbRank 2: the back end reads TbRank.json as it stands")]
    [InlineData("TbRankFirstReward", """{ "for": { "n": "1..2" }, "ID": "=n", "RankType": 1, "Source": "=10 * n" }""", "with \"RankType\", \"Source\" in plain numbers and pairs.")]
    [InlineData("TbRank", """{ "ID": 1, "RankType": 1, "RankNum": [1, 1], "Reward": [[1001001]] }""", "with \"RankType\", \"RankNum\", \"Reward\" in plain numbers and pairs.")]
    [InlineData("TbOthers", """{ "ID": 1, "EnegryStorageMax": 20 }""", "\"EnegryStorageMax\" must be at least 30, or a new player's energy does not fit.")]
    [InlineData("InMonster", """{ "for": { "n": "1..9" }, "ID": "=n", "SkillGCD": "=n" }, { "ID": 10, "SkillGCD": 400 }""", "InMonster 10: \"SkillGCD\" is 400, and all others are 1 to 9.")]
    [InlineData("InMonster", """{ "for": { "n": "1..9" }, "ID": "=n", "Attributes": [["HP", "=100 * n"], ["MOVE_SPEED", "=n"]] }, { "ID": 10, "Attributes": [["MOVE_SPEED", 140]] }""", "InMonster 10: \"Attributes.Value MOVE_SPEED\" is 140, and all others are 1 to 9.")]
    [InlineData("InBullet", """{ "for": { "n": "1..9" }, "ID": "=n", "MaxDuration": 2 }, { "ID": 10, "MaxDuration": 0.02 }""", "InBullet 10: \"MaxDuration\" is 0.02, and all others are 2.")]
    [InlineData("TbTalentBaseLevel", """{ "for": { "n": "1..12" }, "ID": "=n", "Cost": "=n * 10" }, { "ID": 7, "Cost": 30 }""", "TbTalentBaseLevel 7: \"Cost\" is 30 and falls out of a column that rises everywhere else.")]
    [InlineData("TbHeroStar", """{ "for": { "h": "0..3", "n": "1..5" }, "ID": "=10 * h + n", "HP": "=n" }, { "ID": 13, "HP": 9 }""", "TbHeroStar 13: \"HP\" is 9 and falls out of a column that rises everywhere else.")]
    [InlineData("TbInnerTask", """{ "ID": 1, "Type": "KILL_MONSTER_AMOUNT", "Target": [150], "DisplayValue": ["50"] }""", "players read a number in \"DisplayValue\" that \"Target\" doesn't ask for.")]
    [InlineData("TbTaskDetailInfo", """{ "ID": 1, "NodeInfo": [[[14]], [[8]], [[3]]] }""", "\"NodeInfo\" must stand by rising \"Conditions\".")]
    public void Finds_a_planted_mistake(string table, string rows, string message)
    {
        // The rows go in as plain text between the brackets, so one case can plant several, parted
        // by commas.
        Write($"Tables/{table}.json", $"[\n{rows}\n]");
        // The start ties the finding to the planted table, since the same words could come from
        // another file. The line number after the colon is left open, and further findings do no
        // harm.
        Assert.Contains(Check(), found => found.StartsWith($"Tables/{table}.json:", StringComparison.Ordinal) && found.Contains(message));
    }

    /// <summary>
    /// Each clip asks for one thing that the map, its row in InMap or the monsters don't have. The
    /// rest of the scene is the same for all cases and must give no finding of its own under
    /// TimeLine.
    /// </summary>
    [Theory]
    [InlineData("<GenMonsterAsset><data name='Dragon' interval='1'/></GenMonsterAsset>", "\"MonsterGroups\" of InMap 1 has no \"Dragon\".")]
    [InlineData("<GenBossAsset><data><boss names='Slime, 77'/></data></GenBossAsset>", "\"MonsterGroups\" of InMap 1 has no \"77\".")]
    [InlineData("<GenWaveMonsterAsset><data index='1'/></GenWaveMonsterAsset>", "the map Field has waves 0 to 0.")]
    [InlineData("<GenBossAsset><data><boss names='Box'/></data></GenBossAsset>", "the fight with \"Box\" never ends: InMonster 9 needs the type of a boss.")]
    [InlineData("<GenBossAsset><data isFence='true' fenceName='Post'><boss/></data></GenBossAsset>", "\"MonsterGroups\" of InMap 1 has no \"Post\".")]
    [InlineData("<GenFriendMonsterAsset><data monsterCfgId='7'/></GenFriendMonsterAsset>", "InMonster has no row 7.")]
    [InlineData("<GenFenceAsset><data id='Big'/></GenFenceAsset>", "there is no Prefab/Effect/Fence_Field_Big.")]
    [InlineData("<GenSceneEventAsset><data colliderEventIds='2, 3'/></GenSceneEventAsset>", "the map Field has no trigger with the id 3.")]
    [InlineData("<WaitPlayerToTriggerAsset><data triggerName='gate'/></WaitPlayerToTriggerAsset>", "the map Field has no trigger \"gate\".")]
    public void Finds_what_a_level_names_but_its_map_lacks(string clip, string message)
    {
        // The level stands here three times, yet its mistake must be told once. Slime, Box and
        // Sheep are the names a clip may use, so of "Slime, 77" only 77 is unknown.
        Write("Tables/InMap.json", """[ { "ID": 1, "ResourceID": "Field", "TimeLineResourceID": ["Level", "Level", "Level"], "MonsterGroups": [["Slime", 8], ["Box", 9], ["Sheep", 10]] } ]""");
        // Row 8, which Slime leads to, is left out; that is a mistake of Tables/InMap.json, which
        // the filter below drops. Row 9 is a BOX, so a boss fight with it has no end.
        Write("Tables/InMonster.json", """[ { "ID": 9, "Type": "BOX" }, { "ID": 10, "Type": "NEUTRAL", "Res": { "ID": "WhiteSheep" } } ]""");
        // The map has one WaveData, hence waves 0 to 0, and one trigger, named chest with the id
        // 2. That is why index 1, id 3 and the name gate are all missing.
        Write("Prefab/Map/Field.template", """
            <Node><_MapComponent designSize="5"/><Node name="SceneEventParent"><Node name="chest"><_SceneTriggerHelper id="2"/></Node></Node>
            <Node name="MonsterPointHelper"><_MonsterPointHelper><waves><WaveData><MonsterPoint monsterName="WhiteSheep"/></WaveData></waves></_MonsterPointHelper></Node></Node>
            """);
        // _at carries the place in the written level, and findings must quote it instead of the
        // .timeline file. The two replacements cover data with and without attributes; a new case
        // with a bare <data/> would match neither and get no place.
        Write("TimeLine/Level.timeline", $"<Timeline><Track name='精英怪&amp;BOSS'>{clip.Replace("<data ", "<data _at='TimeLine/Level.xml:3' ").Replace("<data>", "<data _at='TimeLine/Level.xml:3'>")}</Track></Timeline>");
        var found = Check();
        // Comparing the whole list also catches a second finding, such as the same mistake told
        // again for each of the three uses of the level.
        Assert.Equal([$"TimeLine/Level.xml:3: {message}"], found.Where(static one => one.StartsWith("TimeLine", StringComparison.Ordinal)));
        // The point on the map says WhiteSheep while the group is called Sheep. It is accepted
        // because the neutral monster 10 has WhiteSheep as the ID of its Res.
        Assert.DoesNotContain(found, static one => one.Contains("has no \"WhiteSheep\""));
    }

    /// <summary>
    /// A role that a map no longer has is a mistake of the row that left it out, not of each place
    /// that still sends it.
    /// </summary>
    [Fact]
    public void Tells_of_a_dropped_role_once_and_at_the_map()
    {
        // "like" takes over the fields of another row. Map 2 keeps the level of map 1 but replaces
        // MonsterGroups and so loses Bat; map 3 only inherits that loss and must not be blamed for
        // it.
        Write("Tables/InMap.json", """
            [{ "ID": 1, "ResourceID": "Field", "TimeLineResourceID": ["Level"], "MonsterGroups": [["Slime", 8], ["Bat", 9]] },
            { "ID": 2, "like": 1, "MonsterGroups": [["Slime", 7]] },
            { "ID": 3, "like": 2 }]
            """);
        // Bat stands at two points here and in one clip of the level, which gives three chances to
        // tell the same mistake more than once.
        Write("Prefab/Map/Field.template", "<Node><MonsterPoint monsterName='Bat'/><MonsterPoint monsterName='Bat'/></Node>");
        Write("TimeLine/Level.timeline", "<Timeline><GenMonsterAsset><data name='Bat' interval='1'/></GenMonsterAsset></Timeline>");
        Assert.StartsWith("Tables/InMap.json:2: InMap 2: its level sends \"Bat\"", Assert.Single(Check(), static found => found.Contains("\"Bat\"")));
    }

    /// <summary>
    /// Of three badges just one may be reported, so the test also guards against false alarms.
    /// </summary>
    [Fact]
    public void Finds_a_badge_that_shows_before_its_door_opens()
    {
        Write("Tables/TbFunctionUnlock.json", """[{ "ID": 1001 }, { "ID": 1037 }]""");
        // Hero names its door in FuncID and is in order. Shop and Combat both name none, yet only
        // Shop is a mistake, so a missing FuncID alone must not be enough for a finding.
        Write("Tables/TbRedot.json", """[{ "ID": 1000000, "RedotPath": ["Shop"] }, { "ID": 2040000, "FuncID": [1037], "RedotPath": ["Hero"] }, { "ID": 3000000, "RedotPath": ["Combat"] }]""");
        Assert.Contains("TbRedot 1000000", Assert.Single(Check(), static found => found.Contains("before its door opens")));
    }

    /// <summary>
    /// Bare content with nothing that lasts is a mistake. Either a druation or particles beside it
    /// is enough to clear it.
    /// </summary>
    [Theory]
    [InlineData("<Node><_TemplateContent /></Node>", 1)]
    [InlineData("<Node><_TemplateContent druation=\"0.3\" /></Node>", 0)]
    [InlineData("<Node><_TemplateContent /><_Particles burst=\"6\" /></Node>", 0)]
    public void Finds_art_that_vanishes_at_once(string art, int mistakes)
    {
        // The check comes to the art through a table that uses it: HurtRes names Spark, which
        // stands for Prefab/Effect/Spark.
        Write("Tables/InEffectDamage.json", """[{ "ID": 1, "HurtRes": { "ID": "Spark" } }]""");
        Write("Prefab/Effect/Spark.template", art);
        // Counting serves both outcomes, 1 for the bad art and 0 for the good, and shows a finding
        // that is told twice.
        Assert.Equal(mistakes, Check().Count(static found => found.Contains("its art vanishes at once")));
    }

    /// <summary>
    /// Both tables share the ids 2 and 12, but only 12 may be reported. The test holds that 2 is
    /// let through; it doesn't say where the limit lies.
    /// </summary>
    [Fact]
    public void Finds_an_id_of_two_effect_tables()
    {
        Write("Tables/InEffectDamage.json", """[{ "ID": 2 }, { "ID": 12 }]""");
        Write("Tables/InEffectCure.json", """[{ "ID": 2 }, { "ID": 12 }]""");
        // The finding stands at the second table and names the first, so one clash gives one
        // message and not one from each side.
        Assert.Contains("InEffectCure 12: InEffectDamage has", Assert.Single(Check(), static found => found.Contains("has this id too")));
    }

    /// <summary>
    /// The promise is Count in TbShopDiamonds, and ShopID leads to the row of TbShopSkus that says
    /// what is really given.
    /// </summary>
    [Fact]
    public void Finds_a_pack_that_gives_other_than_it_promises()
    {
        Write("Tables/TbShopDiamonds.json", """[{ "ID": 1, "ShopID": 5, "Count": 200 }, { "ID": 2, "ShopID": 6, "Count": 800 }]""");
        // Prop 1001001 is diamonds. Row 5 gives 160 where 200 are promised; row 6 gives the
        // promised 800 and must stay out of the findings.
        Write("Tables/TbShopSkus.json", """[{ "ID": 5, "Props": [[1001001, 160]] }, { "ID": 6, "Props": [[1001001, 800]] }]""");
        Assert.Contains("promised 200 diamonds, but TbShopSkus 5 gives 160", Assert.Single(Check(), static found => found.Contains("promised")));
    }

    /// <summary>
    /// Follows a level of a hero's skill through three tables to the skill it improves, which must
    /// be one that the hero casts.
    /// </summary>
    [Fact]
    public void Finds_levels_that_improve_another_skill()
    {
        Write("Tables/InEffectModifySkill.json", """[{ "ID": 12, "Group": [101] }, { "ID": 13, "Group": [201] }]""");
        // Level 1 names row 3, which leads to modifier 13 and group 201, the skill that is cast.
        // Level 2 names row 2, which leads to modifier 12 and group 101, a stranger. Only the
        // second is a mistake.
        Write("Tables/InSkillExt.json", """[{ "ID": 2, "Effect": ["MOD_SKILL", 12] }, { "ID": 3, "Effect": ["MOD_SKILL", 13] }]""");
        Write("Tables/TbHeroActiveSkill.json", """[{ "ID": 5, "InSkills": [201, 202, 203, 204, 205], "HitEffectsLv1": [3], "HitEffectsLv2": [2] }]""");
        Assert.Contains("improve InSkill 101, but 201 is cast", Assert.Single(Check(), static found => found.Contains("of a level improve")));
    }

    /// <summary>
    /// Effects may start other effects, across tables too. Here buff 11 starts queue 12, which
    /// starts buff 11 again.
    /// </summary>
    [Fact]
    public void Finds_an_effect_that_leads_back_to_itself()
    {
        Write("Tables/InEffectBuff.json", """[{ "ID": 11, "Effects": [["QUEUE", 12]] }]""");
        Write("Tables/InEffectQueue.json", """[{ "ID": 12, "Effects": [["BUFF", 11]] }]""");
        // The message spells out the whole round, with the first effect repeated at its end, so
        // that a reader sees where to cut it.
        Assert.Contains(Check(), static found => found.Contains("it leads back to itself and never ends: InEffectBuff 11, InEffectQueue 12, InEffectBuff 11."));
    }

    [Fact]
    public void Rules_tell_a_mistake_once()
    {
        // The rule makes five rows, 1 to 5, all with the same wrong WeaponID. It is written once,
        // so it has to be told once and not five times.
        Write("Tables/InSkill.json", """[{ "for": { "n": "1..5" }, "ID": "=n", "WeaponID": 7 }]""");
        Assert.Single(Check(), static found => found.Contains("InWeapon has no row 7"));
    }

    /// <summary>
    /// Each case plants one French text that disagrees with its Chinese key: a lost {0}, a key that
    /// English doesn't have, lost tags, and 30 in place of 3.
    /// </summary>
    [Theory]
    [InlineData("第{0}关", "Niveau", "\"Niveau\" must have the same places in braces as its key.")]
    [InlineData("第{0}官", "Niveau {0}", "English has no \"第{0}官\", so nobody reads this: mend the Chinese, or write the English too.")]
    [InlineData("<b>好</b>", "Bien", "\"Bien\" must have the same tags in angle brackets as its key.")]
    [InlineData("每3秒", "Toutes les 30 s", "\"Toutes les 30 s\" has other numbers than its key.")]
    public void Finds_a_spoilt_translation(string key, string french, string message)
    {
        // The last text must pass: 万 is ten thousand, so 10万 and 100,000 are the same number
        // although their digits differ. Comparing digits alone would report it and break every
        // case.
        Write("Text/EN.json", """{ "第{0}关": "Stage {0}", "<b>好</b>": "<b>Good</b>", "每3秒": "Every 3 s", "10万金币": "100,000 gold" }""");
        Write("Text/FR.json", $"{{\n\"{key}\": \"{french}\"\n}}");
        // The full list is compared, so keys that French leaves out must give no mistake either.
        Assert.Equal([$"Text/FR.json:2: {message}"], Check().Where(static found => found.StartsWith("Text/", StringComparison.Ordinal)));
    }

    /// <summary>
    /// Remarks are kept apart from mistakes: they tell of things that are there but unused. Each
    /// kind is planted beside a used one that must not be named.
    /// </summary>
    [Fact]
    public void Remarks_on_what_waits_for_a_use()
    {
        // Skill 5 uses the drawing slash, and skill 6 uses the text 刀. That leaves 弓 in the texts
        // and slsh among the drawings without a use.
        Write("content/Tables/InSkill.json", """
            [
              { "ID": 5, "Icon": "slash", "Type": "WEAPON", "CD": 1, "ExtraEffects2": [["DAMAGE", 1]] },
              { "ID": 6, "Name": "刀" }
            ]
            """);
        Write("content/Text/EN.json", """{ "刀": "Blade", "弓": "Bow" }""");
        Write("content/Art/SpriteAtlas/Icons/slash.svg", "");
        Write("content/Art/SpriteAtlas/Icons/slsh.svg", "");
        Write("content/Art/SpriteAtlas/Icons/hammer.svg", "");
        // No table asks for hammer by name; it counts as used because "also" hands it out as 5.
        Write("content/Art/SpriteAtlas/Icons/atlas.json", """{ "also": { "5": "hammer" } }""");
        Write("content/Sound/Lobby/Bell.sound", "");
        Write("content/Sound/Lobby/Gong.sound", "");
        Write("content/Sound/Lobby/hero2_create.sound", "");
        // Bell is named in full. The second sound has a hole in its name, which must match
        // hero2_create whatever the code in the braces is, brackets and comma included. Gong fits
        // neither.
        Write("src/Game/Shop.cs", "PlaySound(\"Lobby/Bell\"); PlaySound($\"Lobby/hero{Math.Max(job, 1)}_create\");");

        // The set holds the enum values that the game has a class for. With NORMAL alone in it,
        // the type WEAPON of skill 5 becomes a mistake.
        var (mistakes, remarks) = ContentCheck.Run(Path.Combine(folder, "content"), folder, new HashSet<System.Enum> { SkillType.NORMAL });
        Assert.Contains("Tables/InSkill.json:2: InSkill 5: \"Type\": no class of the game does WEAPON.", mistakes);
        // The order counts here: tables, texts, sounds, then drawings. A change in the order of
        // the checks breaks this test even when the remarks stay the same.
        Assert.Equal(
            [
                "Tables/InSkill.json:2: InSkill 5: nothing reads \"ExtraEffects2\"; leave it out.",
                "Text/EN.json:1: nothing shows \"弓\".",
                "Sound/Lobby/Gong.sound:1: nothing asks for it.",
                "Art/SpriteAtlas/Icons/slsh.svg:1: nothing asks for it.",
            ],
            remarks);
    }

    /// <summary>
    /// 取消 has its English and 买 has none. A label needs both a translation and a LocalzationText
    /// that applies it. Other cases hide 买 behind a bar, inside the hole of an interpolated string,
    /// or after a good text on the same line; text for Log.Error is not for players and needs no
    /// English.
    /// </summary>
    [Theory]
    [InlineData("content/Templates/Shop.xml", "<Panel><+Label text='买'/><+LocalzationText/></Panel>", "Templates/Shop.xml:2: nobody has written the text \"买\"; add it to Text/EN.json.")]
    [InlineData("content/Templates/Shop.xml", "<Panel><+Label text='取消'/></Panel>", "Templates/Shop.xml:2: everybody reads \"取消\" in Chinese; give it a <+LocalzationText/>.")]
    [InlineData("content/Templates/Shop.xml", "<Panel><+Keeper says='取消|买'/></Panel>", "Templates/Shop.xml:2: nobody has written the text \"买\"; add it to Text/EN.json.")]
    [InlineData("src/Game/Shop.cs", "PlaySound(\"Lobby/Bell\");", "../src/Game/Shop.cs:2: there is no Sound/Lobby/Bell. Make it first, or name another.")]
    [InlineData("src/Game/Shop.cs", "Log.Error(\"没有\");", "")]
    [InlineData("src/Game/Shop.cs", "Show($\"{Text(\"买\")}!\");", "../src/Game/Shop.cs:2: nobody has written the text \"买\"; add it to Text/EN.json, or write \"// not shown\" beside it.")]
    [InlineData("src/Game/Shop.cs", "Show(\"取消\"); Tell(\"买\");", "../src/Game/Shop.cs:2: nobody has written the text \"买\"; add it to Text/EN.json, or write \"// not shown\" beside it.")]
    public void Finds_words_and_sounds_that_nobody_has_made(string file, string line, string message)
    {
        Write("content/Text/EN.json", """{ "取消": "Cancel" }""");
        Write(file, file.EndsWith(".xml", StringComparison.Ordinal) ? $"<Panel>\n{line}\n</Panel>" : $"\n{line}");
        // Joining all findings about Shop means that an extra one fails the case too. Code lies
        // outside the content folder, hence the ../ in its place.
        Assert.Equal(message, string.Join('\n', ContentCheck.Run(Path.Combine(folder, "content"), folder).Mistakes.Where(static found => found.Contains("Shop."))));
    }

    /// <summary>
    /// The skill needs two casts, 0 for Effect and 1 for ExtraEffects, within its limit of 1
    /// second. The figure has no jump; idle casts nothing; spit casts just number 0; roar casts
    /// both, but the second comes at 1.5 seconds.
    /// </summary>
    [Theory]
    [InlineData("jump", "its figure cannot play \"jump\", which InSkill 5 asks for.")]
    [InlineData("idle", "InSkill 5 waits for the event DoCast 0 of the clip \"idle\".")]
    [InlineData("spit", "InSkill 5 waits for the event DoCast 1 of the clip \"spit\".")]
    [InlineData("roar", "InSkill 5 is over before the last DoCast of the clip \"roar\"")]
    public void Finds_casts_that_a_figure_cannot_do(string anim, string message)
    {
        Write("Tables/InSkill.json", $$"""[{ "ID": 5, "Type": "ANIMATION", "Anims": ["{{anim}}"], "SkillLimitTime": 1, "Effect": [["KILL_SELF"]], "ExtraEffects": [["KILL_SELF"]] }]""");
        // The monster is what brings skill and figure together, so the finding is told of
        // InMonster 1 and not of the skill or the art.
        Write("Tables/InMonster.json", """[{ "ID": 1, "Res": { "ID": "Toad" }, "Skills": [5] }]""");
        Write("Prefab/Monster/Toad.template", "<Node><_Figure data=\"ArtRaw/Toad\"/></Node>");
        Clip[] clips = [Casting("idle"), Casting("spit", 0.5f), Casting("roar", 0.5f, 1.5f), .. new[] { "move", "hit", "Null", "die" }.Select(static name => Casting(name))];
        // File.Create makes no folders. Writing an empty file first creates ArtRaw, and the real
        // data then replaces it.
        Write("ArtRaw/Toad.figure", "");
        // The braceless using closes the file at the end of this statement. Check reads it right
        // after, and would find it locked or half written otherwise.
        using (var file = File.Create(Path.Combine(folder, "ArtRaw/Toad.figure")))
            FigureDataFile.Write(new FigureData { Name = "Toad", Atlas = "", Clips = [.. clips] }, file);

        Assert.Contains(Check(), found => found.Contains($"InMonster 1: {message}"));

        // The position of a moment becomes the number of its DoCast: 0.5 and 1.5 give DoCast 0 and
        // DoCast 1. Without moments the clip has no events.
        static Clip Casting(string name, params float[] moments) =>
            new() { Name = name, Length = 2, Events = [.. moments.Select(static (time, number) => new ClipEvent(time, "DoCast", number))] };
    }

    /// <summary>
    /// Guards the real content, so a new rule in ContentCheck can fail here until the tables follow
    /// it.
    /// </summary>
    [Fact]
    public void Finds_nothing_in_the_game_itself()
    {
        // Only the mistakes must be empty; remarks about unused things don't fail the test.
        Assert.Empty(ContentCheck.Run(Path.Combine(Project.Folder, "content"), Project.BakedFolder).Mistakes);

        // Loads the baked tables as text by their names. A table that has no file throws here,
        // before anything is compared.
        var tables = new Tables(name => File.ReadAllText(Path.Combine(Project.BakedFolder, TableForge.Folder, $"{name}.txt")));
        // Checks that a reference survives baking: the first revive effect of hero 1001 must be
        // the first row of InEffectRevive. Another row put before that one breaks the test.
        Assert.Equal(tables.InHero[1001].ReviveEffects[0].ID, tables.InEffectRevive.DataList[0].ID);
    }

    /// <summary>
    /// One folder serves as both the content and the baked folder, so a test can write tables
    /// beside finished .template, .timeline and .figure files. The remarks are dropped.
    /// </summary>
    private IReadOnlyList<string> Check() => ContentCheck.Run(folder, folder).Mistakes;

    /// <summary>
    /// Takes a path relative to the temporary folder and makes the folders on the way. A file that
    /// is already there is overwritten. The text is written as UTF-8, which keeps the Chinese
    /// whole.
    /// </summary>
    private void Write(string file, string text)
    {
        var path = Path.Combine(folder, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }
}
