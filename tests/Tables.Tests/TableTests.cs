/*
 * Tests how a table reads rows from JSON text, what it tolerates, what it refuses and how rows are
 * then found. Most tests start from the one good row in Good and swap a piece of its text, so each
 * case differs from a working row in a single point. Read wraps one row in a list and ReadFile
 * hands the text to a table named "Sample", which is why that name opens the messages. The
 * expected messages also count lines, so the line break inside Good is part of the tests.
 */
using System.Numerics;
using System.Runtime.Serialization;
using System.Text.Json.Serialization;
using GameConfig.Declaring;
using GameConfig.Enum;
using GameConfig.Struct;
using Vexa.Tests;

namespace GameConfig.Tests;

/// <summary>What several kinds of rows have in common.</summary>
public abstract class SampleSheet : BeanBase
{
    /// <summary>
    /// The key is declared on the base class, so these tests also cover attributes that a row type
    /// inherits.
    /// </summary>
    [Key]
    public int ID { get; init; }
    /// <summary>
    /// Names in the file are matched by exact case, as the "id" case below shows, so this
    /// lower-case name needs its attribute.
    /// </summary>
    [JsonPropertyName("speed")]
    public float Speed { get; init; }
}

/// <summary>A row with one field of each kind.</summary>
public sealed class SampleCfg : SampleSheet
{
    public double[][] Steps { get; init; } = [];
    public bool Loud { get; init; }
    public string Name { get; init; } = "";
    public PropQuality Quality { get; init; }
    public Vector2 Size { get; init; }
    public PropInfo[] Price { get; init; } = [];
    /// <summary>
    /// May be absent, as in Good, or null; both leave the property null. A null for Name, in
    /// contrast, is refused.
    /// </summary>
    [Optional]
    public PropInfo? Gift { get; init; }
}

public class TableTests
{
    /// <summary>
    /// The digit 7 stands here only once, as the key, and the tests that replace "7" rely on that.
    /// "刀" checks text beyond ASCII, and the empty first list in Steps checks that inner lists may
    /// be empty.
    /// </summary>
    private const string Good = """
        {"ID": 7, "speed": 1.5, "Steps": [[], [1, 2.5]], "Loud": true, "Name": "刀", "Quality": 3,
         "Size": {"x": 1, "y": 2}, "Price": [{"PropID": 1001001, "Count": 5}]}
        """;

    [Fact]
    public void A_type_keeps_its_number() => Assert.Equal(
        (-596336827, -1764877482, 221873353),
        (new Chapter.ChapterMain().GetTypeId(), new Common.LocalzationCommonCfg().GetTypeId(), new External.RandomProp().GetTypeId()));

    [Fact]
    public void Reads_every_kind_of_value()
    {
        var row = Read(Good).Get(7);

        Assert.Equal(1.5f, row.Speed);
        Assert.Equal([[], [1, 2.5]], row.Steps);
        Assert.True(row.Loud);
        Assert.Equal("刀", row.Name);
        Assert.Equal(PropQuality.Purple, row.Quality);
        Assert.Equal(new Vector2(1, 2), row.Size);
        Assert.Equal(5, Assert.Single(row.Price).Count);
        Assert.Null(row.Gift);
    }

    /// <summary>
    /// Fractions are cut towards zero, so 7.9 gives 7 and -7.9 gives -7. Unknown fields are skipped
    /// with all they hold: the ID of 1 inside "New" doesn't become the key. A number that the enum
    /// doesn't name, such as 99, still loads.
    /// </summary>
    [Theory]
    [InlineData("\"ID\": 7", "\"ID\": 7.9", 7)]
    [InlineData("\"ID\": 7", "\"ID\": -7.9", -7)]
    [InlineData("\"ID\": 7", "\"New\": {\"ID\": 1}, \"ID\": 7", 7)]
    [InlineData("\"Quality\": 3", "\"Quality\": 99", 7)]
    [InlineData("\"ID\": 7", "\"Gift\": null, \"ID\": 7", 7)]
    [InlineData("\"y\": 2", "\"y\": 2, \"z\": []", 7)]
    public void Takes_what_is_merely_unusual(string usual, string unusual, int key) =>
        Assert.Equal(key, Assert.Single(Read(Good.Replace(usual, unusual)).DataMap).Key);

    [Theory]
    [InlineData("\"ID\": 7", "\"id\": 7", "Sample, row 1: \"ID\" is missing (line 2).")]
    [InlineData("\"ID\": 7", "\"ID\": \"7\"", "Sample, row 1 (7), field \"ID\": must be a number, not a text (line 1).")]
    [InlineData("\"ID\": 7", "\"ID\": 3000000000", "Sample, row 1 (3000000000), field \"ID\": must lie between -2147483648 and 2147483647 (line 1).")]
    [InlineData("true", "1", "Sample, row 1 (7), field \"Loud\": must be true or false, not a number (line 1).")]
    [InlineData("\"刀\"", "null", "Sample, row 1 (7), field \"Name\": must be a text, not null (line 1).")]
    [InlineData("[1, 2.5]", "1", "Sample, row 1 (7), field \"Steps[1]\": must be a list, not a number (line 1).")]
    [InlineData(", \"y\": 2", "", "Sample, row 1 (7), field \"Size\": \"y\" is missing (line 2).")]
    [InlineData("\"Count\": 5", "\"Count\": []", "Sample, row 1 (7), field \"Price[0].Count\": must be a number, not a list (line 2).")]
    [InlineData("\"ID\": 7", "\"Gift\": 1, \"ID\": 7", "Sample, row 1, field \"Gift\": must be a record, not a number (line 1).")]
    public void Refuses_what_is_wrong_and_says_where(string right, string wrong, string message)
    {
        var text = Good.Replace(right, wrong);
        // Replace returns the text unchanged when it finds nothing, so this catches a case whose
        // search text no longer occurs in Good.
        Assert.NotEqual(Good, text);
        Assert.Equal(message, Assert.Throws<SerializationException>(() => Read(text)).Message);
    }

    /// <summary>
    /// For the two texts that aren't complete JSON only the table's name is compared, so the rest
    /// of the message is left open.
    /// </summary>
    [Theory]
    [InlineData("{}", "Sample: must be a list of rows, not a record (line 1).")]
    [InlineData("[1]", "Sample, row 1: must be a record, not a number (line 1).")]
    [InlineData("[", "Sample")]
    [InlineData("", "Sample")]
    public void Refuses_a_file_that_holds_no_rows(string text, string message) =>
        Assert.StartsWith(message, Assert.Throws<SerializationException>(() => ReadFile(text)).Message);

    [Fact]
    public void Refuses_a_key_that_stands_twice()
    {
        var fault = Assert.Throws<SerializationException>(() => ReadFile($"[{Good}, {Good}]"));
        Assert.Contains("row 2 (7): the key 7 stands in the file twice", fault.Message);
    }

    [Fact]
    public void Keeps_file_order_and_finds_by_key()
    {
        // The three rows have keys 7, 3 and 5, an order that is neither rising nor falling, so
        // sorting by key would show. The row at index 1 is therefore the one with key 3.
        var table = ReadFile($"[{Good}, {Good.Replace("7", "3")}, {Good.Replace("7", "5")}]");

        Assert.Equal([7, 3, 5], table.DataList.Select(row => row.ID));
        Assert.Equal([7, 3, 5], table.DataMap.Keys);
        Assert.Same(table.DataList[1], table[3]);
        Assert.Null(table.GetOrDefault(4));
        Assert.Contains("Sample has no row 4", Assert.Throws<KeyNotFoundException>(() => table.Get(4)).Message);
    }

    [Fact]
    public void Finds_without_allocating()
    {
        // Both ways of looking up run once before the measurement, so that what happens only on a
        // first call isn't counted. Key 8 is absent, which covers a miss as well as a hit.
        var table = Read(Good);
        _ = table.Get(7);
        _ = table.GetOrDefault(8);
        Assert.Equal(0, Memory.AllocatedBy(() =>
        {
            _ = table.Get(7);
            _ = table[7];
            _ = table.GetOrDefault(8);
        }));
    }

    [Fact]
    public void Prints_a_row_on_one_line() =>
        Assert.Equal("{ PropID:1001001,Count:5,}", Read(Good).Get(7).Price[0].ToString());

    private static Table<int, SampleCfg> Read(string row) => ReadFile($"[{row}]");

    /// <summary>
    /// The loader ignores the name it is asked for and returns the given text. Reading happens
    /// within the constructor, so faults surface here and not at the first lookup.
    /// </summary>
    private static Table<int, SampleCfg> ReadFile(string text) => new("Sample", _ => text);
}
