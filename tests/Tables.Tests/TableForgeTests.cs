/*
 * Writes tables and texts as JSON the way authors do, bakes them with TableForge and reads the
 * result with the game's own Tables, so that both sides of the format are tested together. Author
 * and Write fill a temporary folder, Bake runs the forge and loads its output, and the assertions
 * look at finished rows. The later theories expect a ContentException whose message leads the
 * author to file and line.
 */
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
        // Comments and a trailing comma are accepted. Records inside Effect are written as lists
        // whose places stand for fields: ["BUFF", 2, [["VALUE", 1.5]]] fills Type, ID and Params.
        Author("InSkill", """
            [
              // The hero's blade.
              { "ID": 5, "Type": "HERO_ACTIVE", "Anims": ["slash"], "CD": 0.5, "Effect": [["DAMAGE", 1], ["BUFF", 2, [["VALUE", 1.5]]]] },
            ]
            """);
        Author("InBullet", """[{ "ID": 1, "CollisionType": "ENTER|STAY", "ShapeSize": [1, 2], "Res": { "ID": "shot" } }]""");

        var tables = Bake();

        var skill = tables.InSkill[5];
        // AnimScale is not authored, so its 1 is a default that the forge supplies.
        Assert.Equal((SkillType.HERO_ACTIVE, 0.5f, 1f), (skill.Type, skill.CD, skill.AnimScale));
        Assert.Equal((EffectType.BUFF, 2, 1.5f), (skill.Effect[1].Type, skill.Effect[1].ID, skill.Effect[1].Params[0].Value));
        Assert.Equal((CollisionType.ENTER | CollisionType.STAY, "shot"), (tables.InBullet[1].CollisionType, tables.InBullet[1].Res.ID));
        // A table nobody wrote still has to be baked, as an empty one.
        Assert.Empty(tables.TbWing.DataList);
    }

    [Fact]
    public void Makes_rows_by_rule_and_lets_later_entries_change_them()
    {
        // The first name in 'for' runs slowest: area 1 with n 1 to 3, then area 2. Division keeps
        // fractions, so SubArea for n = 2 is floor(0.5) + 1 = 1 and for n = 3 it is 2. The later
        // entry for 102 changes the Title only; the row keeps its place and its other values.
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
    public void Joins_what_authors_split_by_theme()
    {
        // The files are written in another order than they are joined in: the plain InSkill comes
        // first, then Fire, then Ice. Row 3 takes Level and Anims from row 1 in a different file
        // and sets only its own CD.
        Author("InSkill.Ice", """[{ "ID": 3, "like": 1, "CD": 4 }]""");
        Author("InSkill.Fire", """[{ "ID": 2 }]""");
        Author("InSkill", """[{ "ID": 1, "Level": 5, "Anims": ["slash"], "CD": 1 }]""");
        Write("Text/EN.json", """{ "火": "Fire", "好": "OK" }""");
        // A text may stand in two files as long as both give the same reading; a different one is
        // an error, as the next theory shows.
        Write("Text/EN.Ice.json", """{ "冰": "Ice", "好": "OK" }""");
        Write("Text/DE.Ice.json", """{ "冰": "Eis" }""");

        var tables = Bake();

        Assert.Equal([1, 2, 3], tables.InSkill.DataList.Select(static row => row.ID));
        Assert.Equal((5, "slash", 4f), (tables.InSkill[3].Level, Assert.Single(tables.InSkill[3].Anims), tables.InSkill[3].CD));
        Assert.Equal([("Fire", "Fire"), ("OK", "OK"), ("Ice", "Eis")], tables.LocalzationUI.DataList.Select(static row => (row.EN, row.DE)));
    }

    [Theory]
    [InlineData("Tables/InSkill.Ice.json", """[{ "ID": 1 }]""", "Tables/InSkill.Ice.json:1: InSkill already has a row 1 (Tables/InSkill.json, line 2); give this one another ID.")]
    [InlineData("Tables/InSkil.Ice.json", "[]", "Tables/InSkil.Ice.json:1: nothing is called InSkil. Did you mean InSkill")]
    [InlineData("Text/EN.Ice.json", """{ "冰": "Frost" }""", "Text/EN.Ice.json:1: \"冰\" already reads \"Ice\" (Text/EN.json, line 1); leave it out here.")]
    [InlineData("Text/GE.json", "{}", "Text/GE.json:1: nothing is called GE.")]
    public void Names_both_files_when_two_say_the_same(string file, string text, string message)
    {
        Author("InSkill", """
            [
              { "for": { "n": "1..2" }, "ID": "=n" }
            ]
            """);
        Write("Text/EN.json", """{ "冰": "Ice" }""");
        Write(file, text);
        Assert.StartsWith(message, Assert.Throws<ContentException>(Bake).Message);
    }

    [Fact]
    public void Starts_rows_from_others_wherever_they_stand()
    {
        // Starting points are followed through chains and forwards: row 11 starts from 1, which
        // starts from 2 further down, and so gets CD 7 from 2 and the one Anims entry from 1. Row
        // 12 starts from 2 and has no Anims; its second entry adds Pos 3 without losing Level 12.
        // Rows 1 and 2 show the default Level of 1.
        Author("InSkill", """
            [
              { "for": { "n": "11..12" }, "ID": "=n", "like": "=n - 10", "Level": "=n" },
              { "ID": 12, "Pos": 3 },
              { "ID": 1, "like": 2, "Anims": ["slash"] },
              { "ID": 2, "CD": 7 }
            ]
            """);

        Assert.Equal([(11, 7f, 1, 11, 0), (12, 7f, 0, 12, 3), (1, 7f, 1, 1, 0), (2, 7f, 0, 1, 0)],
            Bake().InSkill.DataList.Select(static row => (row.ID, row.CD, row.Anims.Length, row.Level, row.Pos)));
    }

    [Fact]
    public void Lets_a_row_do_without_what_another_has()
    {
        // Leaving WarnRes out inherits it from row 1, while an explicit null removes it.
        Author("InMonster", """[{ "ID": 1, "WarnRes": { "ID": "Roar" } }, { "ID": 2, "like": 1 }, { "ID": 3, "like": 1, "WarnRes": null }]""");
        Assert.Equal(["Roar", "Roar", null], Bake().InMonster.DataList.Select(static row => row.WarnRes?.ID));
    }

    [Fact]
    public void Runs_rules_through_records()
    {
        // A name in 'for' can run over a list of records, whose fields are reached with a dot, or
        // be a formula over the names before it, as id is: 10 + 1 = 11. A formula may also hand on
        // a whole list, even an empty one.
        Author("InSkill", """
            [{
              "for": { "kind": [{ "name": "Slime", "first": 10, "anims": ["hop", "bite"] }, { "name": "Bat", "first": 20, "anims": [] }], "n": "1..2", "id": "=kind.first + n" },
              "ID": "=id", "Icon": "=kind.name + id", "Anims": "=kind.anims"
            }]
            """);

        Assert.Equal([(11, "Slime11", 2), (12, "Slime12", 2), (21, "Bat21", 0), (22, "Bat22", 0)],
            Bake().InSkill.DataList.Select(static row => (row.ID, row.Icon, row.Anims.Length)));
    }

    /// <summary>
    /// Powers group from the right and bind tighter than a leading minus: 2 ^ 9 - -(2 ^ 2) = 512 +
    /// 4 = 516. In the fourth case the left side of '||' is already true, so the unknown name
    /// 'nobody' must not be looked up.
    /// </summary>
    [Theory]
    [InlineData("2 + 3 * 4 ^ 2 / 2", 26)]
    [InlineData("2 ^ 3 ^ 2 - -2 ^ 2", 516)]
    [InlineData("10 % 4 + (1 + 1) * 3", 8)]
    [InlineData("1 < 2 && !(2 <= 1) || nobody ? 3 : 4", 3)]
    [InlineData("1 == 2 || 1 != 1 ? 3 : 2 > 1 && 1 >= 1 ? 5 : 4", 5)]
    [InlineData("1 > 2 ? pick(9, 1) : max(floor(1.9), round(2.5), min(7, 8))", 7)]
    public void Solves_formulas(string formula, float result)
    {
        Author("InSkill", $$"""[{ "ID": 1, "CD": "={{formula}}" }]""");
        Assert.Equal(result, Bake().InSkill[1].CD);
    }

    /// <summary>
    /// A curve is called like a function and runs straight between its points: at 7, halfway from 4
    /// to 10, it gives 5, and at 20 it gives 8 + 10 / 20 = 8.5. Before the first and beyond the
    /// last point it stays at their values. The third item of a point is a remark.
    /// </summary>
    [Theory]
    [InlineData("0", 2)]
    [InlineData("4", 2)]
    [InlineData("10 - 3", 5)]
    [InlineData("10", 8)]
    [InlineData("20", 8.5)]
    [InlineData("99", 9)]
    public void Follows_curves_from_point_to_point(string place, float result)
    {
        Author("Curves", """{ "danger": [[4, 2, "the first step"], [10, 8, "a king"], [30, 9, "the end"]] }""");
        Author("InSkill", $$"""[{ "ID": 1, "CD": "=danger({{place}})" }]""");
        Assert.Equal(result, Bake().InSkill[1].CD);
    }

    /// <summary>
    /// The second case fails because its places go backwards, from 4 to 3.
    /// </summary>
    [Theory]
    [InlineData("""[4, 2]""", "Tables/Curves.json:1: \"danger\" needs points such as")]
    [InlineData("""[[4, 2, ""], [3, 2, ""]]""", "Tables/Curves.json:1: \"danger\" must go from place to place")]
    public void Names_what_is_wrong_with_a_curve(string points, string message)
    {
        Author("Curves", $$"""{ "danger": {{points}} }""");
        Assert.StartsWith(message, Assert.Throws<ContentException>(Bake).Message);
    }

    [Fact]
    public void Falls_back_to_English_for_texts_that_are_not_translated()
    {
        Write("Text/EN.json", """{ "金币": "Gold", "钻石": "Diamonds" }""");
        Write("Text/FR.json", """{ "金币": "Or" }""");

        var tables = Bake();

        // German has no file at all and French lacks one entry; both cases fall back to English.
        // The same texts are found in two localisation tables.
        Assert.Equal(("Or", "Gold"), (tables.LocalzationUI["金币"].FR, tables.LocalzationUI["金币"].DE));
        Assert.Equal("Diamonds", tables.LocalzationMessageTip["钻石"].FR);
    }

    [Fact]
    public void Writes_numbers_into_the_texts_of_all_languages()
    {
        Write("Text/EN.json", """{ "烧{1}秒，{0}%伤害": "{0}% damage, burns for {1} s" }""");
        Write("Text/DE.json", """{ "烧{1}秒，{0}%伤害": "Brennt {1} s, {0} % Schaden" }""");
        // The numbers behind the text fill its places by position, not by where they appear: for n
        // = 2, {0} is 14 and {1} is 1.5.
        Author("InSkill", """[{ "for": { "n": "1..2" }, "ID": "=n", "Desc": ["烧{1}秒，{0}%伤害", "=7 * n", 1.5] }]""");

        var tables = Bake();

        Assert.Equal("烧1.5秒，14%伤害", tables.InSkill[2].Desc);
        // The filled-in sentence is itself the key of the translations, so each row made by the
        // rule needs its own entry. German writes the number with a comma.
        var text = tables.LocalzationCommon[tables.InSkill[2].Desc];
        Assert.Equal(("14% damage, burns for 1.5 s", "Brennt 1,5 s, 14 % Schaden"), (text.EN, text.DE));
    }

    [Fact]
    public void Lets_a_rule_bring_texts_that_need_fewer_numbers_than_others()
    {
        // For n = 1 the picked text has no {1} and the 3 goes unused. That is accepted because a
        // formula chose the text; a fixed text with a number too many is an error in the theory
        // below.
        Author("InSkill", """[{ "for": { "n": "1..2" }, "ID": "=n", "Desc": ["=pick(n, '{0}%伤害', '烧{1}秒，{0}%伤害')", 7, 3] }]""");
        Assert.Equal(["7%伤害", "烧3秒，7%伤害"], Bake().InSkill.DataList.Select(static row => row.Desc));
    }

    /// <summary>
    /// Several cases test the limits of a message: 2 ^ 200 is about 1.6 with 60 digits behind it,
    /// too large for the field, and 'n +' fails at place 4, just behind its last character. Two
    /// rows starting from each other must be reported rather than followed without end.
    /// </summary>
    [Theory]
    [InlineData("""{ "ID": 1, "Spead": 3 }""", "BulletCfg has no field \"Spead\". Did you mean Speed")]
    [InlineData("""{ "ID": "1" }""", "\"ID\": must be a whole number, not \"1\".")]
    [InlineData("""{ "ID": 1, "MoveType": "LINEAR" }""", "\"MoveType\": there is no BulletMoveType 'LINEAR'; there are NONE, WHEEL_FOLLOW")]
    [InlineData("""{ "ID": 1, "MoveType": "LINE|CURVE" }""", "\"MoveType\": must be a single BulletMoveType, not LINE|CURVE.")]
    [InlineData("""{ "ID": 1, "Speed": "=2 ^ 200" }""", "\"Speed\": must be a number, not 1.6")]
    [InlineData("""{ "ID": 1, "Name": ["{0}秒，{0}%伤害", 3, 40] }""", "\"Name\": \"{0}秒，{0}%伤害\" has no place {1} for 40.")]
    [InlineData("""{ "ID": 1, "ShapeSize": [1] }""", "\"ShapeSize\": must be a list of 2 numbers, not [1].")]
    [InlineData("""{ "ID": 1, "Res": ["TEMPLATE", "shot", 1] }""", "\"Res\": a Resource has only Type, ID.")]
    [InlineData("""{ "for": { "n": "1..2" }, "ID": "=m" }""", "\"ID\": nothing is called 'm' here; there are n.")]
    [InlineData("""{ "for": { "n": "1..2" }, "ID": "=n", "Speed": "=m" }""", "\"Speed\": nothing is called 'm' here; there are n.")]
    [InlineData("""{ "for": { "n": "1..2" }, "ID": "=n +" }""", "\"ID\": the formula 'n +' makes no sense from its place 4 on.")]
    [InlineData("""{ "ID": 1 }, { "ID": 1 }""", "InBullet already has a row 1 (Tables/InBullet.json, line 3); give this one another ID.")]
    [InlineData("""{ "ID": 1, "ID": 2 }""", "ID stands twice between the same brackets; keep one.")]
    [InlineData("""{ "ID": 1, "Speed": 1,5 }""", "a number a point: 1.5, not 1,5.")]
    [InlineData("""{ "ID": 1, "Speed" 1 }""", "a name needs a colon behind it")]
    [InlineData("] [", "the last bracket is closed before this; move it to the end.")]
    [InlineData("""{ "Speed": 1 }""", "each row needs its \"ID\".")]
    [InlineData("""{ "ID": 1, "like": 2 }""", "\"like\": InBullet has no row 2.")]
    [InlineData("""{ "ID": 1, "like": 2 }, { "ID": 2, "like": 1 }""", "\"like\": row 1 starts from this one itself.")]
    [InlineData("""{ "ID": 1 } { "ID": 2 }""", "a comma, a quote or a bracket is missing before this.")]
    [InlineData("""{ "ID": 1, "ShapeSize": [1, 2 }""", "a comma, a quote or a bracket is missing before this.")]
    [InlineData("3", "an entry must be a record in curly brackets")]
    public void Tells_the_author_what_is_wrong_and_where(string entry, string message)
    {
        Author("InBullet", $"[\n\n{entry}\n]");
        var told = Assert.Throws<ContentException>(Bake).Message;
        Assert.StartsWith("Tables/InBullet.json:3: ", told);
        Assert.Contains(message, told);
        // A mistake in a rule occurs once for each row it makes, here twice for '=m', but the
        // author should read it once.
        Assert.Distinct(told.Split('\n'));
    }

    private void Author(string table, string text) => Write($"Tables/{table}.json", text);

    private void Write(string file, string text)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.Combine(folder, file))!);
        File.WriteAllText(Path.Combine(folder, file), text);
    }

    private Tables Bake()
    {
        var output = Path.Combine(folder, "baked");
        TableForge.Bake(folder, output);
        // Tables asks for its data by table name, and each name is one .txt file in the forge's
        // output folder.
        return new Tables(name => File.ReadAllText(Path.Combine(output, TableForge.Folder, $"{name}.txt")));
    }
}
