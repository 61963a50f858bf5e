/*
 * Runs BindingForge.Write over small project trees in a temporary folder and checks the C# it
 * writes, which gives window classes fields for the named nodes of their XML templates. Each test
 * puts templates under content/Templates and classes under src/Game, calls Write, and reads the
 * result through Output or compares the message of a ContentException. The folder is the only
 * state; xUnit builds a new instance, and so a new folder, for each test case.
 */
using Vexa.Forge;

namespace Vexa.Tables.Tests;

public sealed class ForgeBindingTests : IDisposable
{
    private readonly string root = Directory.CreateTempSubdirectory("vexa-bindings-").FullName;

    public void Dispose() => Directory.Delete(root, true);

    /// <summary>
    /// The style gives both children of Bg an Image and a Button, so the prefix m_btn_ or m_img_
    /// decides the type. Cell has a class of its own, so using it yields one Panel field and its
    /// label stays in Cell's file; Part has none, so its m_img_Part becomes a field of Shop.
    /// </summary>
    [Fact]
    public void Nodes_become_fields_of_what_they_carry()
    {
        Put("content/Templates/Styles.xml", "<Styles><Panel style-name='button'><+Image/><+Button/></Panel></Styles>");
        Put("content/Templates/Cell.xml", "<Panel><Panel name='m_text_Name'><+Label/></Panel></Panel>");
        Put("content/Templates/Part.xml", "<Panel><Panel name='m_img_Part'><+Image/></Panel></Panel>");
        Put("content/Templates/Shop/Shop.xml", """
            <Panel>
              <Panel name="Bg"><Panel name="m_btn_Buy" style="button"/><Panel name="m_img_Buy" style="button"/></Panel>
              <Use template="Cell" name="m_go_Cell"/>
              <Use template="Part" name="Part"/>
              <Node name="m_tf_Place"/>
            </Panel>
            """);
        Put("src/Game/Lobby/Shop.cs", "namespace Vexa.Game.Lobby;\n\npublic sealed partial class Shop(int size) : UIWindow;");
        Put("src/Game/Lobby/Cell.cs", "namespace Vexa.Game.Lobby;\n\npublic sealed partial class Cell : UIWindowWidget { }");
        BindingForge.Write(root);

        var shop = File.ReadAllText(Output("Shop"));
        Assert.Contains("namespace Vexa.Game.Lobby;", shop);
        // From 'private Button m_btn_Buy = null!;' the range cuts the 8 characters of 'private '
        // and the 9 of ' = null!;', leaving type and name.
        Assert.Equal(
            ["Button m_btn_Buy", "Image m_img_Buy", "Panel m_go_Cell", "Image m_img_Part", "Node m_tf_Place"],
            shop.Split('\n').Where(static line => line.Contains("private ")).Select(static line => line.Trim()[8..^9]));
        Assert.Contains("m_btn_Buy = Bound<Button>(\"Bg/m_btn_Buy\");", shop);
        Assert.Contains("private Label m_text_Name", File.ReadAllText(Output("Cell")));

        // The date is set back and read again so that the comparison uses what the file system
        // stored. The second Write must leave Shop.cs untouched, as its text stays the same, and
        // delete Cell.cs, as that template has no named node left.
        File.SetLastWriteTimeUtc(Output("Shop"), new DateTime(2020, 1, 1));
        var old = File.GetLastWriteTimeUtc(Output("Shop"));
        Put("content/Templates/Cell.xml", "<Panel/>");
        BindingForge.Write(root);
        Assert.Equal(old, File.GetLastWriteTimeUtc(Output("Shop")));
        Assert.False(File.Exists(Output("Cell")));
    }

    /// <summary>
    /// Wide's field is protected because Tall derives from it; Cell in the next test is unsealed
    /// too, but has no heir and keeps private fields. Tall declares no m_go_A and only fills the
    /// inherited one from its own path.
    /// </summary>
    [Fact]
    public void A_twin_shares_the_fields_of_its_base()
    {
        Put("content/Templates/Wide.xml", "<Panel><Panel name='m_go_A'/></Panel>");
        Put("content/Templates/Tall.xml", "<Panel><Panel name='Bg'><Panel name='m_go_A'/></Panel><Panel name='m_go_B'/></Panel>");
        Put("src/Game/Wide.cs", "namespace Vexa.Game;\npublic partial class Wide : UIWindow { }");
        Put("src/Game/Tall.cs", "namespace Vexa.Game;\npublic sealed partial class Tall : Wide { }");
        BindingForge.Write(root);
        Assert.Contains("protected Panel m_go_A", File.ReadAllText(Output("Wide")));
        var tall = File.ReadAllText(Output("Tall"));
        Assert.DoesNotContain("Panel m_go_A =", tall);
        Assert.Contains("m_go_A = Bound<Panel>(\"Bg/m_go_A\");", tall);
    }

    /// <summary>
    /// FlatCell names Cell as its class, so both templates fill one set of fields. m_text_Name
    /// occurs in both and is bound with both paths; m_go_Star occurs in one, so it is nullable and
    /// uses BoundOrNone. Hud may have its own m_text_Name, since the one inside FlatCell belongs to
    /// Cell.
    /// </summary>
    [Fact]
    public void Several_templates_of_a_class_share_its_fields_and_what_some_lack_may_be_null()
    {
        Put("content/Templates/Lobby/Cell.xml", "<Panel><Panel name='m_text_Name'><+Label/></Panel><Panel name='m_go_Star'/></Panel>");
        Put("content/Templates/Lobby/FlatCell.xml", "<Panel class='Cell'><Panel name='Bg'><Panel name='m_text_Name'><+Label/></Panel></Panel></Panel>");
        Put("content/Templates/Battle/Hud.xml", "<Panel><Use template='Lobby/FlatCell' name='m_go_Cell'/><Panel name='m_text_Name'><+Label/></Panel></Panel>");
        Put("src/Game/Cell.cs", "namespace Vexa.Game;\npublic partial class Cell : UIWindowWidget { }");
        Put("src/Game/Hud.cs", "namespace Vexa.Game;\npublic partial class Hud : UIWindow { }");
        BindingForge.Write(root);
        var cell = File.ReadAllText(Output("Cell"));
        Assert.Contains("private Label m_text_Name = null!;", cell);
        Assert.Contains("m_text_Name = Bound<Label>(\"m_text_Name\", \"Bg/m_text_Name\");", cell);
        Assert.Contains("private Panel? m_go_Star;", cell);
        Assert.Contains("m_go_Star = BoundOrNone<Panel>(\"m_go_Star\");", cell);
        Assert.Contains("\"Cell\" => \"Lobby/Cell\"", File.ReadAllText(Output("TemplatePaths")));

        // m_go_Star is now a Node here but a Panel in Cell.xml, and m_text_Name no longer carries
        // a Label, so the templates disagree about fields they share.
        Put("content/Templates/Lobby/FlatCell.xml", "<Panel class='Cell'><Panel name='m_text_Name'><+Image/><+Text/></Panel><Node name='m_go_Star'/></Panel>");
        Assert.Contains("both fill one field of Cell", Assert.Throws<ContentException>(() => BindingForge.Write(root)).Message);
    }

    /// <summary>
    /// The lack reaches back to the base: m_go_B turns nullable in Wide although Wide's own
    /// template has it.
    /// </summary>
    [Fact]
    public void A_twin_may_have_fewer_nodes_than_its_base()
    {
        Put("content/Templates/Wide.xml", "<Panel><Panel name='m_go_A'/><Panel name='m_go_B'/></Panel>");
        Put("content/Templates/Tall.xml", "<Panel><Panel name='m_go_A'/></Panel>");
        Put("src/Game/Wide.cs", "namespace Vexa.Game;\npublic partial class Wide : UIWindow { }");
        Put("src/Game/Tall.cs", "namespace Vexa.Game;\npublic sealed partial class Tall : Wide { }");
        BindingForge.Write(root);
        Assert.Contains("protected Panel? m_go_B;", File.ReadAllText(Output("Wide")));
        Assert.DoesNotContain("m_go_B", File.ReadAllText(Output("Tall")));
    }

    /// <summary>
    /// The markup lands on the only line of Shop.xml, hence ':1:'. The parameter partial brings its
    /// own trailing space, so that an empty string still yields a well-formed class.
    /// </summary>
    [Theory]
    [InlineData("<Panel name='m_btn_Buy'><+Image/></Panel>", "partial ", "Shop.xml:1: m_btn_Buy needs a Button; it has Image.")]
    [InlineData("<Panel name='m_go_A'/><Panel name='B'><Panel name='m_go_A'/></Panel>", "partial ", "another node is called m_go_A already")]
    [InlineData("<Panel name='m_go_A (1)'/>", "partial ", "m_go_A (1) cannot be the name of a field")]
    [InlineData("<Panel name='m_go_A'/>", "", "write 'partial class Shop'")]
    public void Mistakes_name_the_place(string inside, string partial, string complaint)
    {
        Put("content/Templates/Shop.xml", $"<Panel>{inside}</Panel>");
        Put("src/Game/Shop.cs", $"namespace Vexa.Game;\npublic {partial}class Shop : UIWindow {{ }}");
        Assert.Contains(complaint, Assert.Throws<ContentException>(() => BindingForge.Write(root)).Message);
    }

    private string Output(string name) => Path.Combine(root, "artifacts", "bindings", name + ".cs");

    /// <summary>
    /// Overwrites an existing file, which the tests use to change a template between two calls of
    /// Write.
    /// </summary>
    private void Put(string path, string text)
    {
        var file = Path.Combine(root, path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }
}
