/*
 * Shows the bag as a list of rows under the tabs for equipment, gems and materials. Refresh builds
 * the rows for the chosen tab and gives the list their number; SampleOf and Fill then look each
 * row up by index in the same rows field, so the field must be replaced before the list is shown.
 * Refresh is handed to PaintWith for the bag and the gem module, and is called directly after a
 * tap on a tab or the sort button. The sort choices are fields and outlast a change of tab.
 */
using Vexa.Engine.Text;

namespace Vexa.Game.Lobby;

/// <summary>What lies in the bag, beside the hero who could wear it.</summary>
public sealed partial class LandscapeEquipmentWidget : UIWindowWidget
{
    /// <summary>
    /// Name is the label of the sort button while Type is in use. OnSort steps through the entries
    /// in this order and wraps round: 0, 1, 2, then 0 again.
    /// </summary>
    private static readonly (SortType Type, string Name)[] SortTypeList =
        [(SortType.EquipmetnS, "按品质排序"), (SortType.BackPackType, "按部位排序"), (SortType.Level, "按等级排序")];

    private const float ButtonRow = 84;

    private BagRow[] rows = [];
    private int curSortTypeIndex;
    private bool gemSlotUp = true;

    /// <summary>What was taken off lies among the best.</summary>
    private bool goesToTop;

    private static EquipmentModule Bag => GameDataManager.Instance.EquipmentAndBagModule;

    private static Tables Rows => TableManager.Instance.Config;

    protected override void OnRegisterEvent()
    {
        this.OnTab(m_go_Tabs, _ => Refresh(fromStart: true));
        m_btn_Sort.Clicked.Add(OnSort);
        m_btn_Synthetic.Clicked.Add(() => UIManager.Instance.ShowWindow<LandscapeEquipmentSyntheticView>());
        m_btn_Merge.Clicked.Add(() => UIManager.Instance.ShowWindow<LandscapeGemMergeView>());
        // Whatever has happened to a piece, the player wants to see his equipment.
        AddUIEvent(ModuleEvent.EquipmentOnItemChange, (change, _, _, _) =>
        {
            // With |= a change can only switch these on. A mere AttributeChange leaves the tab
            // alone, and a WearChange is remembered until the next Refresh, even if other changes
            // follow it.
            m_toggle_Equip.IsOn |= change != EquipmentChange.AttributeChange;
            goesToTop |= change == EquipmentChange.WearChange;
        });
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        WidgetOn<LandscapeEquipmentWearPanel>(m_go_TopPanel);
        // A row without things is a heading and takes the other sample. Fill relies on this
        // choice: it knows a heading by the missing ItemRowEquipWidget.
        m_list_Bag.SampleOf = index => rows[index].Things.Length > 0 ? nameof(ItemRowEquipWidget) : "EquipmentIntervalItem";
        m_list_Bag.Fill = Fill;
        RedotMgr.Instance.CreatRedPoint(this, m_btn_Synthetic.Node, RedotMgr.RedPathType.EquipMerge);
        RedotMgr.Instance.CreatRedPoint(this, m_toggle_Gem.Node, RedotMgr.RedPathType.EquipGem);
        // The lambda reads goesToTop when it runs, so it sees a WearChange that came after this
        // line.
        PaintWith(() => Refresh(goesToTop), Bag, GameDataManager.Instance.EquipmentGemModule);
    }

    private static IEnumerable<BagRow> Equipment(SortType sort) =>
        BagRow.Of(EquipmentItemType.Equipment, EquipmentHelper.SortEquipmentItem(EquipmentHelper.GetEquipmentItemArray(withoutWear: true), true, sort));

    /// <summary>
    /// Leaves out the gems that sit in sockets. Reverse turns the whole order round, ids included:
    /// ids 5 and 6 of level 1 and 7 of level 2 come out as 7, 6, 5.
    /// </summary>
    private static IEnumerable<BagRow> Gems(bool highestFirst)
    {
        var free = Bag.GemInfoDic.Values.Where(static gem => !GameDataManager.Instance.EquipmentGemModule.GemIsEquip(gem.UID))
            .OrderBy(static gem => Rows.TbEquipGem[gem.ID].Level).ThenBy(static gem => gem.ID);
        return BagRow.Of(EquipmentItemType.Gem, [.. (highestFirst ? free.Reverse() : free).Select(static gem => gem.UID)]);
    }

    private static IEnumerable<BagRow> Materials() =>
    [
        .. BagRow.Of(EquipmentItemType.Material, EquipmentHelper.GetIDArrayByBackpackType(BackpackType.Drawing), "图纸"),
        .. BagRow.Of(EquipmentItemType.Material, EquipmentHelper.GetIDArrayByBackpackType(BackpackType.Material), "通用道具"),
    ];

    /// <summary>
    /// For a material the number is an item id, not a uid, which is why it goes to the info bubble
    /// instead of ShowProp.
    /// </summary>
    private static void OnItemClick(int uid, EquipmentItemType type, Vector3 position)
    {
        if (type == EquipmentItemType.Material)
            GameDataManager.ShowInfoBubble(position, uid);
        else
            ShowPropMgr.Instance.ShowProp(type == EquipmentItemType.Gem ? ShowPropType.Gem : ShowPropType.Equipment, uid);
    }

    /// <summary>
    /// What thing means depends on type: a key of GemInfoDic for a gem, a key of EquipmentPropDic
    /// for a material. SetClickParam passes on the same pair, so that OnItemClick can tell them
    /// apart.
    /// </summary>
    private static void Paint(ItemEquipWidget cell, EquipmentItemType type, int thing)
    {
        if (type == EquipmentItemType.Equipment)
        {
            cell.ShowItemData(thing, isPlayAnim: false);
        }
        else if (type == EquipmentItemType.Material)
        {
            cell.ShowItemData(thing, Bag.EquipmentPropDic[thing], PropQuality.White);
        }
        else
        {
            var gem = Bag.GemInfoDic[thing].ID;
            cell.ShowItemData(gem, 0, PropQuality.White);
            cell.SetPosBg(true, "MarkerBg0");
            cell.SetMarker(true, Rows.TbEquipGem[gem].BackpackType);
        }
        cell.SetClickParam(thing, type);
    }

    private void OnSort()
    {
        if (m_toggle_Gem.IsOn)
            gemSlotUp = !gemSlotUp;
        else
            curSortTypeIndex = (curSortTypeIndex + 1) % SortTypeList.Length;
        Refresh(fromStart: true);
    }

    private void Refresh(bool fromStart)
    {
        var (type, name) = SortTypeList[curSortTypeIndex];
        // Equipment is what remains when neither the gem nor the material toggle is on.
        rows = [.. m_toggle_Gem.IsOn ? Gems(gemSlotUp) : m_toggle_Material.IsOn ? Materials() : Equipment(type)];
        m_list_Bag.Show(rows.Length, fromStart);
        // Cleared after every refresh, so one WearChange sends the list to the top once and later
        // repaints don't ask for it.
        goesToTop = false;
        // Rows leave the text empty. Without rows, the equipment tab says that everything is being
        // worn if something is; any other case says that there is nothing here.
        m_text_Empty.SetLocalText(rows.Length > 0 ? "" : m_toggle_Equip.IsOn && Bag.WearEquipmentDic.Count > 0 ? "你有的都穿在身上了。" : "这里还是空的。去冒险带点什么回来吧！", TextSheet.UI);
        m_text_SortName.SetLocalText(m_toggle_Gem.IsOn ? "按等级排序" : name, TextSheet.UI);
        m_btn_Sort.Node.Active = !m_toggle_Material.IsOn && rows.Length > 0;
        // There are no buttons below the materials.
        m_go_Shelf.OffsetMin = new Vector2(0, m_toggle_Material.IsOn ? -ButtonRow : 0);
        m_btn_Synthetic.Node.Active = m_toggle_Equip.IsOn && !LandscapeEquipmentWearPanel.IsInBattle && FunctionUnlockMgr.Instance.IsAction(FunctionUnlockMgr.FunctionType.ForGing);
        m_btn_Merge.Node.Active = m_toggle_Gem.IsOn && !LandscapeEquipmentWearPanel.IsInBattle;
    }

    private void Fill(int index, Node cell, bool isNew)
    {
        var row = rows[index];
        if (cell.Get<ItemRowEquipWidget>() is not { } cells)
        {
            cell.GetBelow<Label>()!.SetLocalText(row.Title, TextSheet.UI);
            return;
        }
        // Init hands over the click handler, so it runs only for a new node and not each time a
        // node is filled again.
        if (isNew)
            cells.Init(OnItemClick, this);
        // Goes over the full width, not just the things in the row, since a node used before may
        // still show more cells. With two things, cells 0 and 1 are painted and the others hidden.
        for (var i = 0; i < BagRow.Width; i++)
        {
            cells.mItemList[i].Node.Active = i < row.Things.Length;
            if (i < row.Things.Length)
                Paint(cells.mItemList[i], row.Type, row.Things[i]);
        }
    }
}
