/*
 * Shows an item with its name and its count or level, in a widget whose nodes are handed to one
 * ItemMarks when they are bound. SetItemData looks up what the player owns and ShowItemDate takes
 * a reward; both lead to ShowEquipmentData or ShowPropItemData, which paint first and write the
 * texts only if the item has a row. Init wires taps to the button, and SetItemData decides what
 * those taps name.
 */
using Vexa.Engine.UI;

namespace Vexa.Game.UI;

/// <summary>An item with its name and count: what most rewards, prices and lists show.</summary>
public sealed partial class EquipmentItemWidget : UIWindowWidget
{
    private ItemMarks marks = null!;
    private Action? listener;

    public int ItemID { get; private set; }

    public int PropID => ItemID;

    private EquipmentItemType itemType;

    private static EquipmentModule equipmentModule => GameDataManager.Instance.EquipmentAndBagModule;

    /// <summary>Hears taps from now on.</summary>
    public void Init(EquipmentItemClick itemClick)
    {
        // Reads the fields at the moment of the tap, so it names what SetItemData set last. The
        // delegate is kept so that ClearEvent can take this very one off the button again.
        listener = () => itemClick(ItemID, itemType, Node.Position);
        m_btn_ClickPanel.Clicked.Add(listener);
    }

    /// <summary>Forgets who was told of taps last; the argument does not matter.</summary>
    public void ClearEvent(EquipmentItemClick? itemClick = null)
    {
        if (listener is null)
            m_btn_ClickPanel.Clicked.Clear();
        else
            m_btn_ClickPanel.Clicked.Remove(listener);
        listener = null;
    }

    /// <summary>Shows an item and how many; only diamonds can be counted in full. False when there is no such item.</summary>
    public bool ShowPropItemData(int ID, int Count, bool isAllCount)
    {
        if (marks.PaintProp(ID) is not { } item)
            return false;
        var isExact = isAllCount && ID == (int)PropDefine.Diamonds;
        m_text_Level.Text = "";
        m_text_Count.Node.Active = true;
        // A count below 1 leaves the text empty. Otherwise 12500 diamonds with isAllCount read x
        // 12500, and GetCountText decides in the other cases.
        m_text_Count.Text = Count < 1 ? "" : isExact ? $"x {Count}" : GameUITool.GetCountText(Count);
        ShowName(item.Name);
        return true;
    }

    public void ShowEquipmentData(int ID, int level, PropQuality quality)
    {
        if (marks.PaintEquipment(ID, quality, 0, level) is not { } item)
            return;
        m_text_Level.Text = level > 1 ? GameUITool.FormatLevel(level) : "";
        m_text_Count.Node.Active = false;
        ShowName(item.Name);
    }

    /// <summary>Shows a reward of any kind.</summary>
    public void ShowItemDate(SettlePropInfo info)
    {
        if (ItemMarks.IsEquipment(info.PropID))
            ShowEquipmentData(info.PropID, 1, info.Quality);
        else
            ShowPropItemData(info.PropID, info.PropCount, false);
    }

    /// <summary>Shows something that the player owns, and names it in taps.</summary>
    public void SetItemData(int ID, EquipmentItemType type)
    {
        (ItemID, itemType) = (ID, type);
        // The branches paint without touching ItemID, so for OneMat a tap names the unit's key and
        // not unit.ID.
        if (type == EquipmentItemType.Equipment && equipmentModule.EquipmentInfoDic.TryGetValue(ID, out var piece))
            ShowEquipmentData(piece.ID, piece.Level, piece.Quality);
        else if (type == EquipmentItemType.Material && equipmentModule.EquipmentPropDic.TryGetValue(ID, out var count))
            ShowPropItemData(ID, count, false);
        else if (type == EquipmentItemType.OneMat && equipmentModule.OneMatInfoDic.TryGetValue(ID, out var unit))
            ShowPropItemData(unit.ID, 1, false);
    }

    /// <summary>
    /// Call it after painting, which may show the better mark that PaintState hides. The grade and
    /// marker masks stay off, as PaintMasks is not called.
    /// </summary>
    public void SetSynState(SynItemState state) => marks.PaintState(state);

    public void SetScale(float scale) => Node.Scale = new(scale);

    /// <summary>As large as fits.</summary>
    public void SetScale(float width, float height) => SetScale(MathF.Min(width / transform.Width, height / transform.Height));

    /// <summary>
    /// PaintState sets the same node, so a later SetSynState overrides this.
    /// </summary>
    public void SetRedState(bool isRed) => m_go_Red.Active = isRed;

    public void SetSynTag(bool active) => ItemMarks.SetActive(m_go_SynTag, active);

    public void SetWearTag(bool active) => ItemMarks.SetActive(m_go_WearTag, active);

    /// <summary>
    /// The field is null until this hook has run, so nothing can be painted before the nodes are
    /// bound.
    /// </summary>
    protected override void OnBindMemberProperty() => marks = new ItemMarks
    {
        Frame = m_img_BgQuality, Icon = m_img_ItemIcon,
        Grade = m_go_Grade, GradeFrame = m_img_GradeFrame, GradeValue = m_text_GradeValue, GradeMask = m_go_MaskGrade,
        MarkerBack = m_img_PosBg, Marker = m_img_PosIcon, MarkerMask = m_go_MaskPos,
        Super = m_go_Super, Better = m_go_WearTag, Mergeable = m_go_SynTag,
        Mask = m_go_Mask, Selected = m_go_Selected, Locked = m_go_Locked, LockedTip = m_go_LockedTip, Red = m_go_Red,
    };

    private void ShowName(string name)
    {
        m_text_Name.SetLocalText(name);
        SetSynTag(false);
    }
}
