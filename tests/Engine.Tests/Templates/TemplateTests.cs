/*
 * Reads templates from XML text held in memory and checks the nodes and components they make, or
 * the message a mistake gives. A test puts styles and parts into the file table first, then Read
 * stores the main text, unfolds its styles, uses and repeats, and resolves it into a template;
 * Make then builds that in the scene. The component, enum and record declared first exist to be
 * filled in by these templates, with one setting for each kind of value.
 */
using System.Numerics;

namespace Vexa.Engine.Tests;

/// <summary>
/// Settings are written in templates with a small first letter, such as volume for Volume; Click
/// gives its name itself. Renaming a field here changes the names that the texts and expected
/// messages below rely on.
/// </summary>
public sealed class DoorBell : Component
{
    [Setting] public float Volume = 1;
    [Setting] public Vector2 Size;
    [Setting] public List<string> Tunes = [];
    [Setting] public List<Melody> Melodies = [];
    [Setting] public DoorBell? Other;
    [Setting] public List<Node> Lamps = [];
    [Setting("click")] public BoundCall? Click;
    [Setting] public SoundOfBell Sound;
    /// <summary>
    /// Carries no Setting, so templates can't set it; it only shows that the bound call reached
    /// this bell.
    /// </summary>
    public int Rings;
    public void Ring() => Rings++;
}

public enum SoundOfBell { Ding, Dong }

public sealed class Melody
{
    /// <summary>
    /// These defaults are what an empty item keeps: the second melody in the first test is (0,
    /// "none").
    /// </summary>
    [Setting] public int Length;
    [Setting] public string Name = "none";
}

public sealed class TemplateTests : IDisposable
{
    private readonly Scene scene = new();
    /// <summary>
    /// Keys are template paths without ".xml". A path that is absent reads as null, which is how a
    /// missing template is staged.
    /// </summary>
    private readonly Dictionary<string, string> files = new() { ["Door"] = "<Node><Node name=\"Knob\"/></Node>" };

    public void Dispose() => scene.Dispose();

    /// <summary>
    /// Everything but the making happens here, so bad references, method names and values must
    /// throw before any node exists. A new TemplateText each time picks up what the test has just
    /// put into the table.
    /// </summary>
    private Template Read(string text)
    {
        files["Main"] = text;
        return new TemplateReader(new AssetFinder(static _ => null)).Read("Main", new TemplateText(files.GetValueOrDefault).Unfold("Main"));
    }

    [Fact]
    public void A_template_sets_values_lists_records_references_and_calls()
    {
        // Numbers may be parted by blanks or commas, and enum names ignore case. "#Back" finds a
        // node by name, "Back/Lamp" by path, ".." is the parent and "." the node itself. The bell
        // names nodes that come later in the text, so references can't be resolved while reading
        // straight down.
        var template = Read("""
            <Node name="House" position="1 2 3" clock="Battle">
              <+DoorBell volume="0.5" size="3, 4" sound="dong" tunes="up, down" other="#Back" click="DoorBell.Ring" lamps="Back/Lamp, .">
                <melodies><item length="3" name="long"/><item/></melodies>
              </+DoorBell>
              <Node name="Back" active="false" mirror="true"><+DoorBell on="false" other=".."/><Node name="Lamp"/></Node>
            </Node>
            """);
        var house = template.Make(scene);
        var bell = house.Get<DoorBell>()!;
        var back = house.Find("Back")!;
        Assert.Equal(new Vector3(1, 2, 3), house.LocalPosition);
        Assert.Same(scene.Clocks.Battle, house.Clock);
        Assert.Equal((0.5f, new Vector2(3, 4), SoundOfBell.Dong), (bell.Volume, bell.Size, bell.Sound));
        Assert.Equal(["up", "down"], bell.Tunes);
        Assert.Equal([(3, "long"), (0, "none")], bell.Melodies.Select(melody => (melody.Length, melody.Name)));
        Assert.Same(back.Get<DoorBell>(), bell.Other);
        Assert.Same(bell, back.Get<DoorBell>()!.Other);
        Assert.Equal([back.Find("Lamp")!, house], bell.Lamps);
        Assert.False(back.Get<DoorBell>()!.On);
        bell.Click!.Invoke();
        Assert.Equal(1, bell.Rings);
    }

    [Fact]
    public void Styles_and_nested_templates_are_refined_by_what_uses_them()
    {
        // Three layers meet here: the style gives volume 9 and size 1 2, the part adds Knob with
        // its tag, and the user sets volume 2, size 3 4 and Knob's layer.
        files[TemplateText.StyleFile] = """
            <Styles><Node style-name="loud" layer="3"><+DoorBell volume="9" sound="Dong"><size>1 2</size></+DoorBell><Node name="Lamp" layer="1"/></Node></Styles>
            """;
        files["Parts/Door"] = """<Node name="Door" style="loud"><Node name="Knob" tag="brass"/></Node>""";
        var door = Read("""
            <Node name="House"><Use template="Parts/Door" name="Front">
              <+DoorBell volume="2"><size>3 4</size></+DoorBell><Node name="Knob" layer="7"/><Repeat times="2"><Node name="Mat"/></Repeat>
            </Use></Node>
            """).Make(scene).Find("Front")!;
        // The nearest user wins and what it leaves alone stays: volume is 2, sound is still Dong,
        // and Knob has both its tag and its new layer. Children come in the order style, part,
        // user. Mat is new to the part and is accepted because it comes from a Repeat; a plain
        // unknown node such as Knbo is refused below.
        Assert.Equal(["Lamp", "Knob", "Mat", "Mat"], door.Children.Select(child => child.Name));
        Assert.Equal((2f, SoundOfBell.Dong), (door.Get<DoorBell>()!.Volume, door.Get<DoorBell>()!.Sound));
        Assert.Equal(new Vector2(3, 4), door.Get<DoorBell>()!.Size);
        Assert.Equal((7, "brass", 3), (door.Find("Knob")!.Layer, door.Find("Knob")!.Tag, door.Layer));
    }

    [Fact]
    public void Repeated_elements_count_and_take_their_values_in_turn()
    {
        var house = Read("""
            <Node><Repeat who="Ann|Bo" loud="1|2"><Node name="{who}{n}"><+DoorBell volume="{loud}" tunes="{0}, {who}"/></Node></Repeat><Repeat times="2"><Node name="Lamp{n}"/></Repeat></Node>
            """).Make(scene);
        // {n} counts from 1 and starts again in each Repeat. {0} is no known name and stays as
        // written.
        Assert.Equal(["Ann1", "Bo2", "Lamp1", "Lamp2"], house.Children.Select(static child => child.Name));
        Assert.Equal([(1f, "{0}|Ann"), (2f, "{0}|Bo")], house.Children.Take(2).Select(static child => child.Get<DoorBell>()!).Select(static bell => (bell.Volume, string.Join('|', bell.Tunes))));
    }

    /// <summary>
    /// Each row pairs a text with a piece of the message it must give; where a line is given, it is
    /// that of the faulty element. Some rows guard against lenient parsing: "1,5" must not pass as
    /// a number, nor "1" as an enum value, which Enum.Parse would take.
    /// </summary>
    [Theory]
    [InlineData("<Node>\n<Repeat><Node/></Repeat></Node>", "Main.xml:2: <Repeat> needs")]
    [InlineData("<Node><Repeat who=\"Ann|Bo\" loud=\"1\"><Node/></Repeat></Node>", "loud has 1 values for 2 turns")]
    [InlineData("<Node>\n<+DoorBel/></Node>", "Main.xml:2: there is no component 'DoorBel'. Did you mean DoorBell")]
    [InlineData("<Node><+DoorBell volum=\"1\"/></Node>", "DoorBell has no setting 'volum'. Did you mean Volume")]
    [InlineData("<Node><+DoorBell volume=\"loud\"/></Node>", "volume=\"loud\" is no Single: \"loud\" is not a number.")]
    [InlineData("<Node><+DoorBell volume=\"1,5\"/></Node>", "is no Single: \"1,5\" is not a number.")]
    [InlineData("<Node layer=\"1.5\"/>", "is no Int32: \"1.5\" is not a whole number.")]
    [InlineData("<Node><+DoorBell size=\"3 wide\"/></Node>", "is no Vector2: \"wide\" is not a number.")]
    [InlineData("<Node><+DoorBell sound=\"Bim\"/></Node>", "is no SoundOfBell: it can be Ding, Dong.")]
    [InlineData("<Node><+DoorBell on=\"no\"/></Node>", "on=\"no\" is no Boolean: write true or false.")]
    [InlineData("<Node>\n<+DoorBell></Node>", "'+DoorBell'")]
    [InlineData("<Node>\n\n<+DoorBell other=\"#Nobody\"/></Node>", "Main.xml:3: there is no node '#Nobody'")]
    [InlineData("<Node><+DoorBell click=\"DoorBell.Rong\"/></Node>", "DoorBell has no method Rong()")]
    [InlineData("<Node><Node name=\"A\"/><Node name=\"A\"/><+DoorBell lamps=\"#A\"/></Node>", "two nodes are called 'A'")]
    [InlineData("<Node style=\"nice\"/>", "there is no style 'nice'")]
    [InlineData("<Node><Use template=\"Door\"><Node name=\"Knbo\" layer=\"2\"/></Use></Node>", "there is no part 'Knbo' here to be changed. Did you mean Knob?")]
    [InlineData("<Node><Use template=\"Gone\"/></Node>", "There is no template Gone.xml")]
    [InlineData("<Node><Use template=\"Main\"/></Node>", "the template contains itself")]
    [InlineData("<Node><+DoorBell sound=\"1\"/></Node>", "is no SoundOfBell: it can be Ding, Dong.")]
    [InlineData("<Node>\n<Node></Node>", "Main.xml:2: ")]
    public void A_mistake_names_file_line_and_what_to_do(string text, string message) =>
        Assert.Contains(message, Assert.Throws<TemplateException>(() => Read(text)).Message);

    [Theory]
    [InlineData("<Node style=\"odd\"/>", "there is no style 'odd'")]
    [InlineData("<Node style=\"loud\"/>", "Styles.xml:1: the style 'loud' contains itself")]
    public void A_mistake_in_a_part_is_told_to_each_template_that_uses_it(string part, string message)
    {
        // The style loud uses itself in its child Lamp, so unfolding it would never end unless the
        // circle is noticed.
        files[TemplateText.StyleFile] = """<Styles><Node style-name="loud"><Node name="Lamp" style="loud"/></Node></Styles>""";
        files["Part"] = part;
        files["First"] = files["Second"] = """<Node><Use template="Part"/></Node>""";
        var text = new TemplateText(files.GetValueOrDefault);
        // Both paths go through the same TemplateText, so a part that failed for First must fail
        // for Second with the same message, not come back half unfolded.
        Assert.All<string>(["First", "Second"], path => Assert.Contains(message, Assert.Throws<TemplateException>(() => text.Unfold(path)).Message));
    }
}
