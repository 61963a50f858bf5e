using Vexa.Forge;

namespace GameConfig.Tests;

public sealed class ContentCheckTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("check-").FullName;

    public void Dispose() => Directory.Delete(folder, true);

    [Theory]
    [InlineData("InSkill", """{ "ID": 5, "WeaponID": 7 }""", "InSkill 5: \"WeaponID\": InWeapon has no row 7; add it, or name another.")]
    [InlineData("InSkill", """{ "ID": 5, "Name": "旋风" }""", "\"Name\": nobody has written the text \"旋风\"; add it to Text/EN.json.")]
    [InlineData("InSkill", """{ "ID": 5, "Icon": "blade" }""", "\"Icon\": the atlas Icons/Skill has no sprite \"blade\"; draw it, or name another.")]
    [InlineData("InSkill", """{ "ID": 5, "Effect": [["BUFF", 9]] }""", "\"Effect BUFF\": InEffectBuff has no row 9; add it, or name another.")]
    [InlineData("InSkill", """{ "ID": 5, "Effect": [["SUCK"]] }""", "\"Effect\": SUCK does nothing; take another effect.")]
    [InlineData("InSkill", """{ "ID": 5, "Effect": [["DAMAGE", 1]] }""", "\"Effect\": DAMAGE finds nobody here; let a bullet, a buff or a chain deal it.")]
    [InlineData("InSkill", """{ "ID": 5, "Type": "HERO_ACTIVE", "Anims": ["slash"] }""", "\"SkillLimitTime\" must be above 0, or it never ends.")]
    [InlineData("InBullet", """{ "ID": 5, "Res": { "ID": "shot" } }""", "\"Res\": there is no Prefab/Bullet/shot; make it first, or name another.")]
    [InlineData("InBullet", """{ "ID": 5, "HitSound": "bang" }""", "\"HitSound\": there is no Sound/Battle/bang; make it first, or name another.")]
    [InlineData("InBullet", """{ "ID": 5, "MoveType": "RECT_LASER" }""", "RECT_LASER does not move; take another \"MoveType\".")]
    [InlineData("InEffectConditionTrigger", """{ "ID": 5, "Condition": ["KILLS", 3] }""", "\"Condition KILLS\": InEffectCondKills has no row 3; add it, or name another.")]
    [InlineData("InEffectConditionTrigger", """{ "ID": 5, "Condition": ["WAVE_START"], "TargetEffects": [["KILL_SELF"]] }""", "WAVE_START names no units, so its effects reach nobody")]
    [InlineData("InSkill", """{ "ID": 5, "Desc": "{0}!" }""", "\"Desc\" has more places in braces than \"DescValue\" has numbers.")]
    [InlineData("InBullet", """{ "ID": 5, "HitEffects": [["DAMAGE", 1]], "MaxEffectTimes": 0 }""", "it hits nobody: \"MaxEffectTimes\" must not be 0")]
    [InlineData("InHero", """{ "ID": 1001, "Attributes": [["HP", 100], ["DAMAGE", 5], ["MOVE_SPEED", 3]] }""", "\"Attributes\" need PICK_RANGE: nothing else gives it a start.")]
    [InlineData("InMonster", """{ "ID": 5, "AIType": "BRAINAI" }""", "\"BrainSrc\" must name its brain.")]
    [InlineData("InMap", """{ "ID": 5, "MapFlag": "MAIN|ENDLESS" }""", "\"MapFlag\" is exactly one kind of battle.")]
    [InlineData("InMap", """{ "ID": 5, "MonsterGroups": [["slime", 8]] }""", "\"MonsterGroups.ID\": InMonster has no row 8; add it, or name another.")]
    [InlineData("InSkillGroup", """{ "ID": 5, "RequireGroup": [5] }""", "\"RequireGroup\" counts only for the type HEIGHT.")]
    [InlineData("InHeroUpgrade", """{ "Level": 1, "Exp": 1, "ExpDefence": 1 }, { "Level": 3, "Exp": 1, "ExpDefence": 1, "IsMax": true }""", "InHeroUpgrade 3: the code counts through these rows: this one must be 2.")]
    [InlineData("TbFunctionUnlock", """{ "ID": 1001, "Tpye": [[1], [2]], "Parameter": [[5]] }""", "\"Tpye\" and \"Parameter\" have the same shape.")]
    [InlineData("TbShopPoolOpen", """{ "ID": 1, "PoolType": "EternalPool" }""", "EternalPool needs a row in TbShopPoolInfo, or the game does not start.")]
    [InlineData("TbAreaChapter", """{ "ID": 41, "Area": 1, "Difficulty": 1, "SubArea": 5, "AreaFirst": true }""", "\"ID\" is 500 x (\"Difficulty\" - 1) + 100 x (\"Area\" - 1) + 1 to 40.")]
    [InlineData("TbMessageTip", """{ "ID": 0 }""", "TbMessageTip needs rows 1, 2, 3, 4")]
    [InlineData("TbOthers", """{ "ID": 1, "EnegryStorageMax": 20 }""", "a new player has 30 energy")]
    public void Finds_a_planted_mistake(string table, string rows, string message)
    {
        Write($"Tables/{table}.json", $"[\n{rows}\n]");
        Assert.Contains(ContentCheck.Run(folder, folder), found => found.StartsWith($"Tables/{table}.json:", StringComparison.Ordinal) && found.Contains(message));
    }

    [Theory]
    [InlineData("<GenMonsterAsset><data name='Dragon'/></GenMonsterAsset>", "\"MonsterGroups\" of InMap 1 has no \"Dragon\".")]
    [InlineData("<GenBossAsset><data><boss names='Slime, 77'/></data></GenBossAsset>", "\"MonsterGroups\" of InMap 1 has no \"77\".")]
    [InlineData("<GenWaveMonsterAsset><data index='1'/></GenWaveMonsterAsset>", "the map Field has waves 0 to 0.")]
    [InlineData("<GenBossAsset><data><boss names='Box'/></data></GenBossAsset>", "the fight with \"Box\" never ends: InMonster 9 needs the type of a boss.")]
    [InlineData("<GenFenceAsset><data id='Big'/></GenFenceAsset>", "there is no Prefab/Effect/Fence_Field_Big.")]
    [InlineData("<GenSceneEventAsset><data colliderEventIds='2, 3'/></GenSceneEventAsset>", "the map Field has no trigger with the id 3.")]
    [InlineData("<WaitPlayerToTriggerAsset><data triggerName='gate'/></WaitPlayerToTriggerAsset>", "the map Field has no trigger \"gate\".")]
    public void Finds_what_a_level_names_but_its_map_lacks(string clip, string message)
    {
        Write("Tables/InMap.json", """[ { "ID": 1, "ResourceID": "Field", "TimeLineResourceID": ["Level", "Level", "Level"], "MonsterGroups": [["Slime", 8], ["Box", 9]] } ]""");
        Write("Tables/InMonster.json", """[ { "ID": 9, "Type": "BOX" } ]""");
        Write("Prefab/Map/Field.template", """
            <Node><_MapComponent designSize="5"/><Node name="SceneEventParent"><Node name="chest"><_SceneTriggerHelper id="2"/></Node></Node>
            <Node name="MonsterPointHelper"><_MonsterPointHelper><waves><WaveData/></waves></_MonsterPointHelper></Node></Node>
            """);
        Write("TimeLine/Level.timeline", $"<Timeline><Track name='精英怪&amp;BOSS'>{clip.Replace("<data ", "<data _at='TimeLine/Level.xml:3' ").Replace("<data>", "<data _at='TimeLine/Level.xml:3'>")}</Track></Timeline>");
        Assert.Equal([$"TimeLine/Level.xml:3: {message}"], ContentCheck.Run(folder, folder).Where(static found => found.StartsWith("TimeLine", StringComparison.Ordinal)));
    }

    [Fact]
    public void Finds_a_translation_that_lost_a_place()
    {
        Write("Text/EN.json", "{\n\"第{0}关\": \"Stage\"\n}");
        Assert.Contains("Text/EN.json:2: LocalzationCommon 第{0}关: \"Stage\" must have the same places in braces as its key.", ContentCheck.Run(folder, folder));
    }

    [Fact]
    public void Finds_words_of_a_window_that_are_not_translated()
    {
        Write("Text/EN.json", "{\n\"取消\": \"Cancel\"\n}");
        Write("Templates/Shop.xml", "<Panel>\n<Panel><+Label text='取消'/><+LocalzationText/></Panel>\n<Panel><+Label text='买'/><+LocalzationText/></Panel>\n</Panel>");
        Assert.Equal(
            ["Templates/Shop.xml:3: nobody has written the text \"买\"; add it to Text/EN.json."],
            ContentCheck.Run(folder, folder).Where(static found => found.StartsWith("Templates/", StringComparison.Ordinal)));
    }

    [Fact]
    public void Finds_nothing_in_the_game_itself()
    {
        var root = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(root, "Vexa.slnx")))
            root = Path.GetDirectoryName(root)!;
        var baked = Path.Combine(root, "artifacts", "content");
        Assert.Empty(ContentCheck.Run(Path.Combine(root, "content"), baked));

        var tables = new Tables(name => File.ReadAllText(Path.Combine(baked, TableForge.Folder, $"{name}.txt")));
        Assert.Equal(tables.InHero[1001].ReviveEffects[0].ID, tables.InEffectRevive.DataList[0].ID);
    }

    private void Write(string file, string text)
    {
        var path = Path.Combine(folder, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }
}
