/*
 * Draws what a ForgeChoice holds and passes taps on to it. Tap changes the choice, and Refresh
 * redraws from it: the list, the buttons and, once a base is chosen, the preview with its material
 * slots. Forge goes ahead only with a full choice and then opens the result, while forging with
 * one click leaves the selection to the bag. Refresh is also registered with the bag, so a change
 * there redraws the window too.
 */
using Vexa.Engine.UI;

namespace Vexa.Game.Lobby;

/// <summary>The forge: makes a piece of equipment better out of others.</summary>
public partial class LandscapeEquipmentSyntheticView : UIWindow
{
    /// <summary>
    /// Holds all that the player has picked; the window keeps no second record of it in its cells.
    /// </summary>
    private readonly ForgeChoice choice = new();

    public override string UIPath => "Lobby/View/";

    private static EquipmentModule Bag => GameDataManager.Instance.EquipmentAndBagModule;

    private static Tables Rows => TableManager.Instance.Config;

    /// <summary>
    /// A property, because a field initialiser can't reach the buttons of the instance.
    /// </summary>
    private (Button Button, BackpackType Place)[] Filters =>
    [
        (m_btn_Weapons, BackpackType.Weapons), (m_btn_Clothes, BackpackType.Clothes), (m_btn_Necklace, BackpackType.Necklace),
        (m_btn_Belt, BackpackType.Belt), (m_btn_Glove, BackpackType.Glove), (m_btn_Shose, BackpackType.Shose),
    ];

    public override MaskType GetModalType() => MaskType.NormalHaveClose;

    protected override void OnRegisterEvent()
    {
        m_btn_Back.Clicked.Add(Close);
        m_btn_Synthetic.Clicked.Add(OnSyntheticClick);
        m_btn_SynOneClick.Clicked.Add(OnSyntheticOneClick);
        m_btn_Filter.Clicked.Add(() => m_btn_FilterMask.Node.Active = true);
        m_btn_FilterMask.Clicked.Add(() => m_btn_FilterMask.Node.Active = false);
        m_btn_All.Clicked.Add(() => ShowOnly(null));
        foreach (var (button, place) in Filters)
            button.Clicked.Add(() => ShowOnly(place));
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        m_btn_FilterMask.Node.Active = false;
        // These three slots stay the same, so they get their handler once, while the cells of the
        // list get theirs in Refresh. A tap on a filled slot puts back what lies in it.
        foreach (var cell in new[] { m_go_BaseItem, m_go_MatItem1, m_go_MatItem2 }.Select(WidgetOn<ItemEquipWidget>))
            cell.AddEvent((uid, type, _) => Tap(uid, type));
        PaintWith(() => Refresh(), Bag);
    }

    protected override void OnVisible() => PlaySound("Lobby/Sound_Pop_Open");

    protected override void OnDestroy()
    {
        // Drops what RefreshSynInfoDic has gathered for the list.
        Bag.ClearSynInfoDic();
        PlaySound("Lobby/Sound_Pop_Close");
        base.OnDestroy();
    }

    private static void Paint(ItemEquipWidget cell, int uid, EquipmentItemType type, SynItemState stage)
    {
        // The number means two things: a piece is shown by its UID, but for a material it is a key
        // of OneMatInfoDic, which leads to the item ID.
        if (type == EquipmentItemType.Equipment)
            cell.ShowItemData(uid, isPlayAnim: false);
        else
            cell.ShowItemData(Bag.OneMatInfoDic[uid].ID, 1, PropQuality.White);
        // Tap gets uid and type from here, so they must be set each time a cell shows something
        // else.
        cell.SetClickParam(uid, type);
        cell.SetSynState(stage, withCount: false);
    }

    private void ShowOnly(BackpackType? place)
    {
        // Counts only while no base is chosen; after that the list keeps to the place of the base.
        choice.Filter = place;
        m_btn_FilterMask.Node.Active = false;
        Refresh();
    }

    private void Tap(int uid, EquipmentItemType type)
    {
        // Comes from a slot that is still empty, see ShowMaterial, and names no piece.
        if (uid == 0)
            return;
        // Read before the tap, to compare afterwards: choosing or giving up a base changes the
        // whole list, which then starts from the top, while adding or returning a material keeps
        // its position.
        var wasFree = choice.Stage == ForgeStage.Free;
        if (choice.Tap(uid, type) is { } tip)
            GameDataManager.ShowMessageTip(tip);
        else
            Refresh(wasFree != (choice.Stage == ForgeStage.Free));
    }

    private void Refresh(bool fromStart = true)
    {
        // Has to come before GetEntries, which reads from the bag which pieces can be forged.
        Bag.RefreshSynInfoDic();
        var entries = choice.GetEntries();
        ShowList<ItemEquipWidget, ForgeEntry>(m_list_ItemPanel, entries, (cell, entry) =>
        {
            // Without this a cell painted again would call Tap once for each earlier painting, and
            // the second call would undo the first.
            cell.ClearEvent();
            cell.AddEvent((uid, type, _) => Tap(uid, type));
            // What doesn't fit only fades: a lock on each would be all that one sees.
            Paint(cell, entry.UID, entry.Type, entry.Stage == SynItemState.Locked ? SynItemState.Mask : entry.Stage);
        }, fromStart);
        m_go_notInfo.Active = entries.Count == 0;
        m_btn_SynOneClick.SetButtonInteractable(EquipmentHelper.AnySynthesisable(oneClick: true));
        m_btn_Synthetic.SetButtonInteractable(choice.Stage == ForgeStage.Ready);
        var isChosen = choice.Rule is not null;
        m_text_InfoTip.Node.Active = m_btn_Filter.Node.Active = m_go_NoBase.Active = !isChosen;
        m_go_Base.Active = m_go_GetItem.Active = m_go_Gains.Active = m_text_Tip.Node.Active = isChosen;
        // Both go off first, and ShowPreview turns on as many as the rule asks for.
        m_go_MatItem1.Active = m_go_MatItem2.Active = false;
        if (isChosen)
            ShowPreview();
    }

    private void ShowPreview()
    {
        var (piece, rule, texts) = (Bag.EquipmentInfoDic[choice.BaseUID], choice.Rule!, LocalizationMgr.Instance);
        var better = piece.Quality + 1;
        var item = Rows.TbExternalPropItem[piece.ID];
        Paint(WidgetOn<ItemEquipWidget>(m_go_BaseItem), piece.UID, EquipmentItemType.Equipment, SynItemState.Normal);
        m_img_GetItem.Sprite = IconMgr.Instance.EquipArt.Get(EquipmentHelper.GetIconID(piece.ID, better));
        m_img_Light.Colour = UIComonFun.QualityToColor((int)better).WithAlpha(0.6f);
        m_text_Name.Text = EquipmentHelper.GetColorStr(better, texts.GetText(item.Name));
        m_text_Quality.Text = $"{EquipmentHelper.GetColorStr(piece.Quality, super: false)}  →  {EquipmentHelper.GetColorStr(better, super: false)}";
        ShowRow<EquipmentEntryWidget, EquipmentEntryInfo>(m_tf_EntryGroup, EquipmentHelper.GetOneAttribute(piece.ID, 1, better).Entry, (line, entry) =>
        {
            line.Show(entry, better);
            // Marks the entry that the piece would gain with the better quality.
            line.SingleOut(entry.Quality == better);
        });
        // MatID is 0 when the rule wants pieces like the base, and then the empty slots show the
        // base's own item.
        var needed = choice.MatID > 0 ? choice.MatID : item.ID;
        m_text_Tip.SetLocalTextFormat(
            "还需要{0}件{1}品质的{2}", TextSheet.UI, rule.MatCount - choice.Materials.Count,
            texts.GetText(EquipmentHelper.GetQualityShowInfo(rule.MatQuality)!.Name), rule.Similar ? texts.GetText(item.Name) : EquipmentHelper.GetBackpackTypeNameKey(item.BackpackType));
        // Takes back what Refresh has set: once all is chosen, the text would ask for 0 more.
        m_text_Tip.Node.Active = choice.Stage == ForgeStage.FillMat;
        // There are two slots, so with a MatCount of 1 only the first is shown.
        foreach (var (slot, i) in new[] { m_go_MatItem1, m_go_MatItem2 }.Take(rule.MatCount).Select(static (slot, i) => (slot, i)))
            ShowMaterial(slot, i, needed);
    }

    /// <summary>What was chosen, or dark what belongs there.</summary>
    private void ShowMaterial(Engine.Node slot, int index, int needed)
    {
        slot.Active = true;
        var cell = WidgetOn<ItemEquipWidget>(slot);
        if (index < choice.Materials.Count)
        {
            Paint(cell, choice.Materials[index].UID, choice.Materials[index].Type, SynItemState.Normal);
            return;
        }
        cell.ShowItemData(needed, 0, choice.Rule!.MatQuality);
        // The 0 makes Tap pass over this slot until something lies in it.
        cell.SetClickParam(0, EquipmentItemType.Equipment);
        cell.SetSynState(SynItemState.Mask, withCount: false);
    }

    private void OnSyntheticClick()
    {
        // Asks only when an S piece would be used up. The base isn't among GetPieces, as it stays
        // and becomes better.
        if (choice.GetPieces().Any(static uid => EquipmentHelper.GetItemConfigByUID(uid)?.PropType == PropType.EquipmentS))
        {
            UIManager.Instance.ShowWindow<SynthesisConfirmView>(question => question.OnConfirm = Forge);
            return;
        }
        Forge();
    }

    private void Forge()
    {
        // A second tap finds the pieces gone.
        if (choice.Stage != ForgeStage.Ready)
            return;
        // Has to be read before forging raises the quality, from which the result view counts one
        // up, and before Clear sets BaseUID to 0.
        var before = Bag.EquipmentInfoDic[choice.BaseUID];
        if (choice.Forge() != ErrorCode.Success)
        {
            GameDataManager.ShowMessageTip("锻造所需的材料不足");
            return;
        }
        // Only after success; when forging fails the choice stays, so that the player can change
        // it.
        choice.Clear();
        UIManager.Instance.ShowWindow<LandscapeEquipmentSyntheticResultView>(result => result.Show(before));
    }

    private void OnSyntheticOneClick()
    {
        // The bag may use up a piece that was chosen here, and a BaseUID that is gone would fail
        // in ShowPreview.
        choice.Clear();
        // Empties what was noted before, so that the gains of this forging stand alone.
        Bag.ForgetGains(ChangeReason.Add);
        if (Bag.SyntheticEquipmentOneClick() == ErrorCode.Success)
            UIManager.Instance.ShowWindow<SynthesisOneClickView>();
    }
}
