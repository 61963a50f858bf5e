using GameConfig.Enum;
using Vexa.Forge;

namespace GameConfig.Tests;

public sealed class TableForgeTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("tables-").FullName;

    public void Dispose() => Directory.Delete(folder, true);

    [Fact]
    public void Bakes_what_differs_into_full_files_that_the_game_reads()
    {
        Author("InSkill", """
            [
              // The hero's blade.
              { "ID": 5, "Type": "HERO_ACTIVE", "Anims": ["slash"], "CD": 0.5, "Effect": [["DAMAGE", 1], ["BUFF", 2, [["VALUE", 1.5]]]] },
            ]
            """);
        Author("InBullet", """[{ "ID": 1, "CollisionType": "ENTER|STAY", "ShapeSize": [1, 2], "Res": { "ID": "shot" } }]""");

        var tables = Bake();

        var skill = tables.InSkill[5];
        Assert.Equal((SkillType.HERO_ACTIVE, 0.5f, 1f), (skill.Type, skill.CD, skill.AnimScale));
        Assert.Equal((EffectType.BUFF, 2, 1.5f), (skill.Effect[1].Type, skill.Effect[1].ID, skill.Effect[1].Params[0].Value));
        Assert.Equal((CollisionType.ENTER | CollisionType.STAY, "shot"), (tables.InBullet[1].CollisionType, tables.InBullet[1].Res.ID));
        Assert.Empty(tables.TbWing.DataList);
    }

    [Fact]
    public void Makes_rows_by_rule_and_lets_later_entries_change_them()
    {
        Author("TbAreaChapter", """
            [
              { "for": { "area": "1..2", "n": "1..3" }, "ID": "=100 * (area - 1) + n", "Area": "=area", "SubArea": "=floor((n - 1) / 2) + 1",
                "AreaFirst": "=n % 2 == 1", "Title": "=pick(area, 'Meadow ', 'Woods ') + n", "Task": ["=n", 7] },
              { "ID": 102, "Title": "Clearing" }
            ]
            """);

        var rows = Bake().TbAreaChapter.DataList;

        Assert.Equal([1, 2, 3, 101, 102, 103], rows.Select(row => row.ID));
        Assert.Equal(["Meadow 1", "Meadow 2", "Meadow 3", "Woods 1", "Clearing", "Woods 3"], rows.Select(row => row.Title));
        Assert.Equal([1, 1, 2, 1, 1, 2], rows.Select(row => row.SubArea));
        Assert.Equal([true, false, true, true, false, true], rows.Select(row => row.AreaFirst));
        Assert.Equal([3, 7], rows[^1].Task);
    }

    [Fact]
    public void Falls_back_to_English_for_texts_that_are_not_translated()
    {
        Directory.CreateDirectory(Path.Combine(folder, "Text"));
        File.WriteAllText(Path.Combine(folder, "Text/EN.json"), """{ "金币": "Gold", "钻石": "Diamonds" }""");
        File.WriteAllText(Path.Combine(folder, "Text/FR.json"), """{ "金币": "Or" }""");

        var tables = Bake();

        Assert.Equal(("Or", "Gold"), (tables.LocalzationUI["金币"].FR, tables.LocalzationUI["金币"].DE));
        Assert.Equal("Diamonds", tables.LocalzationMessageTip["钻石"].FR);
    }

    [Fact]
    public void Writes_numbers_into_the_texts_of_all_languages()
    {
        Directory.CreateDirectory(Path.Combine(folder, "Text"));
        File.WriteAllText(Path.Combine(folder, "Text/EN.json"), """{ "烧{1}秒，{0}%伤害": "{0}% damage, burns for {1} s" }""");
        File.WriteAllText(Path.Combine(folder, "Text/DE.json"), """{ "烧{1}秒，{0}%伤害": "Brennt {1} s, {0} % Schaden" }""");
        Author("InSkill", """[{ "for": { "n": "1..2" }, "ID": "=n", "Desc": ["烧{1}秒，{0}%伤害", "=7 * n", 1.5] }]""");

        var tables = Bake();

        Assert.Equal("烧1.5秒，14%伤害", tables.InSkill[2].Desc);
        var text = tables.LocalzationCommon[tables.InSkill[2].Desc];
        Assert.Equal(("14% damage, burns for 1.5 s", "Brennt 1.5 s, 14 % Schaden"), (text.EN, text.DE));
    }

    [Theory]
    [InlineData("""{ "ID": 1, "Spead": 3 }""", "BulletCfg has no field \"Spead\". Did you mean Speed")]
    [InlineData("""{ "ID": "1" }""", "\"ID\": must be a whole number, not \"1\".")]
    [InlineData("""{ "ID": 1, "MoveType": "LINEAR" }""", "\"MoveType\": there is no BulletMoveType 'LINEAR'; there are NONE, WHEEL_FOLLOW")]
    [InlineData("""{ "ID": 1, "ShapeSize": [1] }""", "\"ShapeSize\": must be a list of 2 numbers, not [1].")]
    [InlineData("""{ "ID": 1, "Res": ["TEMPLATE", "shot", 1] }""", "\"Res\": a Resource has only Type, ID.")]
    [InlineData("""{ "for": { "n": "1..2" }, "ID": "=m" }""", "\"ID\": nothing is called 'm' here.")]
    [InlineData("""{ "for": { "n": "1..2" }, "ID": "=n", "Speed": "=m" }""", "\"Speed\": nothing is called 'm' here.")]
    [InlineData("""{ "for": { "n": "1..2" }, "ID": "=n +" }""", "\"ID\": the formula 'n +' makes no sense from its place 4 on.")]
    [InlineData("""{ "ID": 1 }, { "ID": 1 }""", "InBullet already has a row 1; give this one another ID.")]
    [InlineData("""{ "ID": 1, "ID": 2 }""", "Property with the name 'ID' already exists")]
    [InlineData("""{ "ID": 1 } { "ID": 2 }""", "a comma, a quote or a bracket is missing before this.")]
    [InlineData("""{ "ID": 1, "ShapeSize": [1, 2 }""", "a comma, a quote or a bracket is missing before this.")]
    [InlineData("3", "an entry must be a record in curly brackets")]
    public void Tells_the_author_what_is_wrong_and_where(string entry, string message)
    {
        Author("InBullet", $"[\n\n{entry}\n]");
        var told = Assert.Throws<ContentException>(Bake).Message;
        Assert.StartsWith("Tables/InBullet.json:3: ", told);
        Assert.Contains(message, told);
        Assert.Distinct(told.Split('\n'));
    }

    private void Author(string table, string text)
    {
        Directory.CreateDirectory(Path.Combine(folder, "Tables"));
        File.WriteAllText(Path.Combine(folder, "Tables", $"{table}.json"), text);
    }

    private Tables Bake()
    {
        var output = Path.Combine(folder, "baked");
        TableForge.Bake(folder, output);
        return new Tables(name => File.ReadAllText(Path.Combine(output, TableForge.Folder, $"{name}.txt")));
    }
}
