/*
 * Checks that EquipmentItemWidget, ItemEquipWidget and the EquipmentItem component agree on an
 * item's state while writing counts and marks in their own ways, and that a PropCounter falls
 * silent once destroyed. The constructor readies resources, icons and an extra item row before a
 * test body runs. Make and MakeComponent load the real templates, the tests feed them items,
 * states or clicks, and TextOf, IsOn and Shown read the result back from the node tree.
 */
using GameConfig.Enum;
using Vexa.Engine;
using Vexa.Engine.Text;
using Vexa.Engine.UI;
using Vexa.Framework;
using Vexa.Game.Flow;
using Vexa.Game.Tests.Player;
using Vexa.Game.UI;
using VexaAOT;

namespace Vexa.Game.Tests.UI;

/// <summary>The three kinds of cells show the same item alike, and differ in their words.</summary>
public sealed class ItemCellTests : PlayerFixture
{
    private const string Folder = "Prefab/UI/Lobby/Widget/LobbyCenterWidget/Equipment/";
    private const int Key = 2001001;
    private const int Diamonds = 1001001;
    private const int Vest = 9_999_001;

    public ItemCellTests()
    {
        // Make and MakeComponent load through VexaResourcesLoader, so its helper has to be in
        // place before any cell is built.
        VexaResourcesLoader.SetResourceHelper(GameRun.Scene.Add("Resources").Add<DefaultResLoaderHelper>());
        IconMgr.Instance.Active();
        AddRow("TbExternalPropItem", $"{{ \"ID\": {Vest}, \"PropType\": 2, \"BackpackType\": 1 }}", like: Key);
    }

    /// <summary>
    /// Counts are shortened from 10000 on and cut, not rounded: 123456 gives 123.4K although
    /// 123.456 is nearer to 123.5. Zero leaves both widgets blank but reads X 0 on the component.
    /// The flag for full numbers works on both widgets for Diamonds, only on ItemEquipWidget for
    /// Key, and the component does not take it at all.
    /// </summary>
    [Theory]
    [InlineData(Key, 0, false, "", "", "X 0")]
    [InlineData(Key, 9999, false, "x 9999", "x 9999", "X 9999")]
    [InlineData(Key, 10000, false, "x 10K", "x 10K", "X 10K")]
    [InlineData(Key, 12345, true, "x 12.3K", "x 12345", "X 12.3K")]
    [InlineData(Diamonds, 123456, false, "x 123.4K", "x 123.4K", "X 123.4K")]
    [InlineData(Diamonds, 123456, true, "x 123456", "x 123456", "X 123.4K")]
    public void Counts_are_written_as_each_kind_of_cell_does(int id, int count, bool inFull, string named, string plain, string component)
    {
        var (first, second, third) = (Make<EquipmentItemWidget>(), Make<ItemEquipWidget>(), MakeComponent());
        first.ShowPropItemData(id, count, inFull);
        second.ShowPropItemData(id, count, inFull);
        third.ShowPropItemData(id, count);
        Assert.Equal((named, plain, component), (TextOf(first.Node, "m_text_Count"), TextOf(second.Node, "m_text_Count"), third.CountTxt.Text));
    }

    [Fact]
    public void A_cell_keeps_nothing_of_the_item_before()
    {
        var cell = Make<EquipmentItemWidget>();
        cell.ShowEquipmentData(Vest, 5, PropQuality.Blue);
        // These marks must all be on for the equipment and all be off for the prop, hence All in
        // the first check and Any in the second. One mark left over from the first item is enough
        // to fail.
        string[] marks = ["m_img_PosIcon", "m_go_WearTag"];
        Assert.Equal(("Lv. 5", true, false), (TextOf(cell.Node, "m_text_Level"), marks.All(mark => IsOn(cell.Node, mark)), IsOn(cell.Node, "m_text_Count")));
        cell.ShowItemDate(new SettlePropInfo(Key, 3));
        Assert.Equal(("", false, true), (TextOf(cell.Node, "m_text_Level"), marks.Any(mark => IsOn(cell.Node, mark)), IsOn(cell.Node, "m_text_Count")));
    }

    [Fact]
    public void A_counter_whose_window_closes_while_gold_comes_in_is_quiet()
    {
        var mistakes = new List<string>();
        var counter = new Panel("Gold");
        // The label and the image are in place before PropCounter is added, and the whole panel is
        // built before it enters the scene.
        var count = new Panel("Count", counter).Add<Label>();
        new Panel("Icon", counter).Add<Image>();
        counter.Add<PropCounter>();
        GameRun.Scene.Add(counter);
        EngineLog.Written += Keep;
        Player.AddProp(Diamonds, 1);
        // Compared with the player's own count instead of a fixed number, so what the player held
        // beforehand does not matter.
        Assert.Equal($"{Player.GetPropCount(Diamonds)}", count.Text);
        counter.Destroy();
        Player.AddProp(Diamonds, 1);
        // Taken off before the assertion, so a failure there does not leave this test listening to
        // the log.
        EngineLog.Written -= Keep;
        Assert.Empty(mistakes);

        // Keeps messages of every kind, so even a plain note logged after the counter is destroyed
        // fails the test.
        void Keep(LogKind kind, string text, string stack) => mistakes.Add(text);
    }

    /// <summary>
    /// The three strings list the marks left on in the order given to Shown. The kinds differ on
    /// purpose: Mask alone shows nothing on EquipmentItemWidget but two or three marks on the
    /// others, and LockedTip shows only on the first. WearTag is asked for on both widgets yet
    /// expected in no row, so no state may leave it showing.
    /// </summary>
    [Theory]
    [InlineData(SynItemState.SynTip, "SynTag", "SynTag", "Mergeable")]
    [InlineData(SynItemState.Normal, "", "", "")]
    [InlineData(SynItemState.Locked, "Mask Locked", "Mask MaskPos Locked", "Mask MarkerMask GradeMask Locked")]
    [InlineData(SynItemState.Selected, "Mask Selected", "Mask MaskPos Selected", "Mask MarkerMask GradeMask Selected")]
    [InlineData(SynItemState.Mask, "", "Mask MaskPos", "Mask MarkerMask GradeMask")]
    [InlineData(SynItemState.LockedTip, "LockedTip", "", "")]
    [InlineData(SynItemState.Red, "Red", "", "")]
    public void Each_state_has_its_marks(SynItemState state, string named, string plain, string component)
    {
        var (first, second, third) = (Make<EquipmentItemWidget>(), Make<ItemEquipWidget>(), MakeComponent());
        first.ShowEquipmentData(Vest, 1, PropQuality.Blue);
        second.ShowEquipmentData(Vest, 1, PropQuality.Blue, 0);
        third.ShowItemDate(new SettlePropInfo(Vest, 1, PropQuality.Blue));
        // Red is switched on first, so the rows without it prove that the state set afterwards
        // hides it again.
        first.SetRedState(true);
        first.SetSynState(state);
        second.SetSynState(state);
        third.SetSynState(state);
        Assert.Equal((named, plain, component), (
            Shown(first.Node.Children[0], "m_go_", "SynTag", "Mask", "MaskPos", "Locked", "Selected", "LockedTip", "Red", "WearTag"),
            Shown(second.Node.Children[0], "m_tf_", "SynTag", "Mask", "MaskPos", "MaskGrade", "Locked", "Selected", "WearTag", "red"),
            Shown(third.Node, "", "Mergeable", "Mask", "MarkerMask", "GradeMask", "Locked", "Selected", "Better")));
    }

    [Fact]
    public void Taps_reach_all_who_listen_in_their_order()
    {
        var (cell, heard) = (Make<ItemEquipWidget>(), new List<string>());
        cell.SetClickParam(7, EquipmentItemType.Gem);
        cell.AddEvent((uid, type, _) => heard.Add($"first {uid} {type}"));
        cell.AddEvent((_, _, _) => heard.Add("second"));
        cell.Node.GetAll<Button>().First().Click();
        cell.ClearEvent();
        // The second click comes after ClearEvent and must add nothing, so the list still holds
        // one entry from each listener.
        cell.Node.GetAll<Button>().First().Click();
        Assert.Equal(["first 7 Gem", "second"], heard);
    }

    [Fact]
    public void The_end_of_an_opening_is_told_once()
    {
        var (cell, ends) = (Make<ItemEquipWidget>(), 0);
        cell.InitCallBack(() => ends++);
        // The cell is filled three times with one callback registered, so a callback that fired on
        // every fill would give 3.
        for (var i = 0; i < 3; i++)
        {
            cell.ShowPropItemData(Key, 1, false);
            Pass(TimeSpan.Zero);
        }
        Assert.Equal(1, ends);
    }

    /// <summary>
    /// The template is found by the type's own name, so a widget class and its template must be
    /// renamed together. Creation has to succeed before the cell is handed out.
    /// </summary>
    private static T Make<T>() where T : UIWindowWidget, new()
    {
        var cell = new T();
        Assert.True(cell.Create(null, VexaResourcesLoader.Load($"{Folder}{typeof(T).Name}{AssetEndings.Template}")!));
        return cell;
    }

    /// <summary>
    /// Unlike the widgets, this component already sits on the loaded template and is fetched from
    /// it, not created.
    /// </summary>
    private static EquipmentItem MakeComponent() =>
        VexaResourcesLoader.Load($"{Folder}{nameof(EquipmentItem)}{AssetEndings.Template}")!.Get<EquipmentItem>()!;

    private static string TextOf(Node cell, string label) => cell.Children[0].Find(label)!.Get<Label>()!.Text;

    private static bool IsOn(Node cell, string mark) => cell.Children[0].Find(mark)!.Active;

    /// <summary>
    /// Names are joined without the prefix and in the order asked for, not in tree order, so the
    /// expected strings depend on the order of the arguments.
    /// </summary>
    private static string Shown(Node cell, string prefix, params string[] marks) =>
        string.Join(' ', marks.Where(mark => cell.Find(prefix + mark)!.Active));
}
