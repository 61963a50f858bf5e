/*
 * Shows an item in a cell whose images, labels and nodes are settings of the template. SetItemData
 * looks the item up among what the player owns and passes it to ShowEquipmentData or
 * ShowPropItemData, which paint through one shared ItemMarks and then write the texts. Set states
 * and tags after that, since showing an item removes the merge mark and decides the better mark
 * anew. Taps go from OnItemClick to the hearers with the ID and type that SetItemData kept last.
 */
using System.Globalization;
using Vexa.Engine.Drawing;
using Vexa.Engine.Text;
using Vexa.Engine.UI;

namespace Vexa.Game.UI;

/// <summary>An item's cell as a component: for templates that hold one, where no widget is made.</summary>
public sealed class EquipmentItem : Component
{
    private ItemMarks? marks;
    /// <summary>
    /// The template's own picture, shown for a piece of equipment whose icon is missing.
    /// </summary>
    private Sprite? firstIcon;
    private EquipmentItemType itemType;

    private event EquipmentItemClick? OnItemClickEvent;

    [Setting] public Image BgImg { get; private set; } = null!;
    [Setting] public Image ItemIcon { get; private set; } = null!;
    [Setting] public Image GradeBg { get; private set; } = null!;
    [Setting] public Node Super { get; private set; } = null!;
    [Setting] public Image PosBg { get; private set; } = null!;
    [Setting] public Image PosIcon { get; private set; } = null!;
    [Setting] public Node GradeObj { get; private set; } = null!;
    [Setting] public Node WearTagObj { get; private set; } = null!;
    [Setting] public Node SynTagObj { get; private set; } = null!;
    [Setting] public Node MaskObj { get; private set; } = null!;
    [Setting] public Node MaskPosObj { get; private set; } = null!;
    [Setting] public Node MaskGradeObj { get; private set; } = null!;
    [Setting] public Node SelTagObj { get; private set; } = null!;
    [Setting] public Node LockTagObj { get; private set; } = null!;
    [Setting] public Label GradeTxt { get; private set; } = null!;
    [Setting] public Label LevelTxt { get; private set; } = null!;
    [Setting] public Label CountTxt { get; private set; } = null!;
    [Setting] public Label NameTxt { get; private set; } = null!;

    public int ItemID { get; private set; }

    public bool ShowEquip => Marks.ShowsEquipment;

    private static EquipmentModule equipmentModule => GameDataManager.Instance.EquipmentAndBagModule;

    private ItemMarks Marks => marks ??= MakeMarks();

    public void Init(EquipmentItemClick itemClick) => OnItemClickEvent += itemClick;

    /// <summary>Tells one of the hearers of taps nothing any more, or all of them.</summary>
    public void ClearEvent(EquipmentItemClick? itemClick = null)
    {
        if (itemClick is null)
            OnItemClickEvent = null;
        else
            OnItemClickEvent -= itemClick;
    }

    /// <summary>The template's button calls this.</summary>
    public void OnItemClick() => OnItemClickEvent?.Invoke(ItemID, itemType, Node.Position);

    /// <summary>Shows something that the player owns, and names it in taps.</summary>
    public void SetItemData(int ID, EquipmentItemType type)
    {
        (ItemID, itemType) = (ID, type);
        // ItemID and itemType are already set here, so an ID that is not found, or the type Gem,
        // changes what taps name but leaves the picture. For OneMat the ID is the key of the unit,
        // while the item painted is unit.ID.
        if (type == EquipmentItemType.Equipment && equipmentModule.EquipmentInfoDic.TryGetValue(ID, out var piece))
            ShowEquipmentData(piece);
        else if (type == EquipmentItemType.Material && equipmentModule.EquipmentPropDic.TryGetValue(ID, out var count))
            ShowPropItemData(ID, count);
        else if (type == EquipmentItemType.OneMat && equipmentModule.OneMatInfoDic.TryGetValue(ID, out var unit))
            ShowPropItemData(unit.ID, 1);
    }

    public void ShowEquipmentData(EquipmentStructInfo info)
    {
        if (Marks.PaintEquipment(info.ID, info.Quality, info.RandomPro, info.Level) is not { } item)
            return;
        if (ItemIcon.Sprite is null)
            ItemIcon.Sprite = firstIcon;
        CountTxt.Node.Active = false;
        ShowName(item);
    }

    public void ShowPropItemData(int ID, int Count)
    {
        if (PaintProp(ID) is not { } item)
            return;
        ShowCount(Count);
        ShowName(item);
    }

    /// <summary>Shows an item with the grade of a quality.</summary>
    public void ShowItem(int ID, PropQuality quality)
    {
        if (PaintProp(ID) is not { } item)
            return;
        // PaintProp has just switched the grade off, so this must follow it.
        Marks.PaintGrade(quality);
        ShowCount(1);
        ShowName(item);
    }

    /// <summary>Shows a reward of any kind.</summary>
    public void ShowItemDate(SettlePropInfo info)
    {
        // The piece is made only to be painted, and ItemID stays as it was.
        if (ItemMarks.IsEquipment(info.PropID))
            ShowEquipmentData(new EquipmentStructInfo(0, info.PropID, 1, info.Quality, Chance.Shared.Below(100)));
        else
            ShowPropItemData(info.PropID, info.PropCount);
    }

    public void SetSynState(SynItemState state, bool withCount = true)
    {
        // PaintState must go first, because it clears the masks that PaintMasks sets. With
        // SynItemState.Mask the first call turns the cell's mask off and the second turns it on;
        // with SynTip the second does nothing.
        Marks.PaintState(state);
        Marks.PaintMasks(state, hasGrade: true);
        // The text stays empty until ShowCount writes it again; a later call with withCount true
        // does not bring it back.
        if (!withCount)
            CountTxt.Text = "";
    }

    public void SetSynTag(bool active) => SynTagObj.Active = active;

    public void SetWearTag(bool active) => WearTagObj.Active = active;

    protected override void OnCreated() => _ = Marks;

    protected override void OnDestroyed() => ClearEvent();

    private ItemMarks MakeMarks()
    {
        // Read before the first item is painted: painting goes through Marks, which calls this at
        // its first use.
        firstIcon = ItemIcon.Sprite;
        return new ItemMarks
        {
            Frame = BgImg, Icon = ItemIcon, Super = Super, Better = WearTagObj, Mergeable = SynTagObj,
            Grade = GradeObj, GradeFrame = GradeBg, GradeValue = GradeTxt, GradeMask = MaskGradeObj,
            MarkerBack = PosBg, Marker = PosIcon, MarkerMask = MaskPosObj,
            Mask = MaskObj, Selected = SelTagObj, Locked = LockTagObj,
        };
    }

    /// <summary>An item without a picture of its own leaves the one that is there.</summary>
    private PropItem? PaintProp(int id)
    {
        // Painting sets the icon to none when there is no sprite for it, so the old one is kept
        // here and put back.
        var icon = ItemIcon.Sprite;
        var item = Marks.PaintProp(id);
        ItemIcon.Sprite ??= icon;
        return item;
    }

    private void ShowCount(int count)
    {
        CountTxt.Node.Active = true;
        // 9999 is written in full as X 9999, and from 10000 on GetSimpleNumber shortens it.
        CountTxt.Text = $"X {(count > 9999 ? GameUITool.GetSimpleNumber(count) : count.ToString(CultureInfo.InvariantCulture))}";
    }

    private void ShowName(PropItem item)
    {
        // Runs for equipment too, so a piece's level is not shown.
        LevelTxt.Text = "";
        NameTxt.SetLocalText(item.Name);
        SetSynTag(false);
    }
}
