/*
 * Fixes the JSON form in which records are written and the leniency with which they are read. One
 * table of values and expected texts is written, read and written again under a foreign culture.
 * Further tests cover names in another case, missing or repeated members, collections that already
 * have content, texts that look like dates, and broken input. Saved data depends on this form, so
 * a changed expectation here means that existing texts read or look different.
 */
using System.Globalization;

namespace Vexa.Framework.Tests;

public sealed class JsonTests
{
    private enum Kind { Sword = 1, Bow = 2 }

    /// <summary>
    /// Fields are written before properties, so Name comes last in the output although it is
    /// declared third.
    /// </summary>
    private sealed class Record
    {
        public int Level = 1;
        public float Speed;
        public string? Name { get; set; }
        public Kind Kind;
    }

    /// <summary>
    /// Each member starts with content, which would show up if reading added to it rather than
    /// replaced it. Several have no public setter and must be filled nonetheless.
    /// </summary>
    private sealed class Lists
    {
        public List<int> Slots = [1, 2];
        public int[] Fixed = [3];
        public Dictionary<int, float> Counters = new() { [1] = 1 };
        public List<Record> ReadOnly { get; } = [new() { Level = 5 }];
        public int Earned { get; private set; } = 1;
        public Dictionary<string, int> Names { get; } = new(StringComparer.OrdinalIgnoreCase) { ["first"] = 1 };
        public HashSet<string> Tags { get; } = ["a"];
    }

    private sealed class Link
    {
        public int Number;
        public Link? Next;
    }

    /// <summary>
    /// Floating-point numbers keep a decimal point or exponent, so 1 becomes 1.0. An enum is
    /// written as its number when it is a value but as its name when it is a key. Only the UTC time
    /// gets a Z, and byte arrays become Base64.
    /// </summary>
    public static TheoryData<object?, string> Conventions => new()
    {
        { null, "null" },
        { 1f, "1.0" },
        { 0.1f, "0.1" },
        { 1e10f, "1E+10" },
        { 12345678.9, "12345678.9" },
        { 3L, "3" },
        { true, "true" },
        { "名 \"a\" é <b>", "\"名 \\\"a\\\" é <b>\"" },
        { Kind.Bow, "2" },
        { new Record { Speed = 2, Kind = Kind.Sword }, """{"Level":1,"Speed":2.0,"Kind":1,"Name":null}""" },
        { new Dictionary<int, float> { [7] = 1.5f }, """{"7":1.5}""" },
        { new Dictionary<Kind, int> { [Kind.Bow] = 4 }, """{"Bow":4}""" },
        { new DateTime(2026, 1, 2, 3, 4, 5, DateTimeKind.Utc), "\"2026-01-02T03:04:05Z\"" },
        { new DateTime(2026, 1, 2, 3, 4, 5, DateTimeKind.Unspecified), "\"2026-01-02T03:04:05\"" },
        { new byte[] { 1, 2, 3 }, "\"AQID\"" },
        { new Link { Number = 1, Next = new Link { Number = 2 } }, """{"Number":1,"Next":{"Number":2,"Next":null}}""" },
        { new Lists(), """{"Slots":[1,2],"Fixed":[3],"Counters":{"1":1.0},"ReadOnly":[{"Level":5,"Speed":0.0,"Kind":0,"Name":null}],"Earned":1,"Names":{"first":1},"Tags":["a"]}""" },
    };

    [Theory]
    [MemberData(nameof(Conventions), DisableDiscoveryEnumeration = true)]
    public void Records_have_one_written_form_in_every_culture(object? value, string expected)
    {
        var culture = CultureInfo.CurrentCulture;
        // German writes a decimal comma, which would break the numbers if the current culture were
        // used.
        CultureInfo.CurrentCulture = new CultureInfo("de-DE");
        try
        {
            var text = Utility.Json.ToJson(value);
            Assert.Equal(expected, text);
            // Reading and writing again must give the same text. Null is left out because it has
            // no type to read into.
            if (value is not null)
                Assert.Equal(expected, Utility.Json.ToJson(Utility.Json.ToObject(value.GetType(), text)));
        }
        finally
        {
            // The culture belongs to the thread, which other tests may use later.
            CultureInfo.CurrentCulture = culture;
        }
    }

    /// <summary>
    /// Names match regardless of case, and the later of two matching members wins, so 5 and then 6
    /// gives 6. What is missing keeps its initial value, here Level 1.
    /// </summary>
    [Theory]
    [InlineData("""{"speed":3,"unknown":{"a":[1]},"NAME":"x"}""", 1, 3, "x")]
    [InlineData("""{"Level":5,"level":6}""", 6, 0, null)]
    [InlineData("{}", 1, 0, null)]
    public void Reading_forgives_case_and_what_is_unknown_or_missing(string text, int level, float speed, string? name)
    {
        var record = Utility.Json.ToObject<Record>(text)!;
        Assert.Equal((level, speed, name), (record.Level, record.Speed, record.Name));
    }

    [Fact]
    public void What_was_saved_replaces_all_that_a_new_record_starts_with()
    {
        var saved = """{"Slots":[1,2],"Fixed":[3],"Counters":{"2":2.0},"ReadOnly":[{"Level":9,"Speed":0.0,"Kind":0,"Name":null}],"Earned":7,"Names":{"A":1},"Tags":["b"]}""";
        // A second load would reveal content carried over from the first.
        for (var load = 0; load < 2; load++)
        {
            var lists = Utility.Json.ToObject<Lists>(saved)!;
            // Finding a under the saved key A shows that the dictionary kept its case-insensitive
            // comparer while its content was replaced.
            Assert.True(lists.Names.ContainsKey("a"));
            Assert.Equal(saved, Utility.Json.ToJson(lists));
        }
    }

    [Fact]
    public void A_name_that_looks_like_a_date_stays_as_it_is()
    {
        // A reader that turned this string into a date could write it back in another form. The
        // tree, the object dictionary and JsonHelper must each leave it as text.
        const string text = """{"name":"2026-01-02T03:04:05Z"}""";
        Assert.Equal(text, Utility.Json.ToJson(Utility.Json.ToTree(text)));
        Assert.Equal(text, Utility.Json.ToJson(Utility.Json.ToObject<Dictionary<string, object>>(text)));
        Assert.Equal(text, JsonHelper.Instance.Serialize(JsonHelper.Instance.Deserialize(text)));
    }

    [Fact]
    public void An_empty_text_is_nothing_and_a_broken_one_fails_with_its_cause()
    {
        // Empty and null texts give the default of the type, null for a class and 0 for an int.
        // Broken text throws with the parser's exception inside.
        Assert.Null(Utility.Json.ToObject<Record>(""));
        Assert.Equal(0, Utility.Json.ToObject<int>(null));
        var error = Assert.Throws<FrameworkException>(() => Utility.Json.ToObject<Record>("{\"Level\":"));
        Assert.StartsWith("Can not convert to object with exception '", error.Message);
        Assert.NotNull(error.InnerException);
    }
}
