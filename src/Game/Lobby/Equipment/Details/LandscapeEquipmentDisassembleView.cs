/*
 * Previews and carries out two ways of getting materials back from one piece: taking it apart, or
 * setting it back to level 1. Show picks the piece and the first choice, a change of the toggle
 * rebuilds the preview through Refresh and GetReturn, and confirming hands the choice to the bag.
 * GetReturn only works out what is shown; the change itself is made by the bag.
 */
namespace Vexa.Game.Lobby;

/// <summary>Takes levels off a piece of equipment, or the piece apart, and shows beforehand what comes back.</summary>
public partial class LandscapeEquipmentDisassembleView : DialogView
{
    private int UID;

    private static EquipmentModule Bag => GameDataManager.Instance.EquipmentAndBagModule;

    public void Show(int UID)
    {
        this.UID = UID;
        var cell = WidgetOn<ItemEquipWidget>(m_go_BaseItem);
        cell.ShowItemData(UID, isPlayAnim: false);
        cell.SetWearTag(false);
        // A piece at level 1 has no levels to give back, so the window starts on taking apart;
        // from level 2 on it starts on taking levels off.
        m_toggle_Disassemble.IsOn = Bag.EquipmentInfoDic[UID].Level < 2;
        Refresh();
    }

    protected override void OnRegisterEvent()
    {
        m_btn_Close.Clicked.Add(Close);
        m_btn_Confirm.Clicked.Add(OnConfirmClick);
        m_toggle_Disassemble.Changed.Add(_ => Refresh());
    }

    /// <summary>What the player would get; nothing when that can't be done with this piece.</summary>
    private static List<SettlePropInfo> GetReturn(EquipmentStructInfo piece, bool isApart)
    {
        var type = EquipmentHelper.GetBackpackTypeByID(piece.ID);
        var gains = new List<SettlePropInfo>();
        if (isApart)
        {
            // Without a rule that allows taking apart the list stays empty even for a piece with
            // levels, so their cost is not offered here.
            if (EquipmentHelper.GetSynthesisCfg(piece.Quality, false) is not { Decompose: true } rule)
                return gains;
            gains.Add(new SettlePropInfo(EquipmentHelper.GetSynthesisMatID(type, rule.DecQuality), rule.DecMatCount));
        }
        if (piece.Level < 2)
            return gains;
        // Adds up the steps from level 1 to the present one: a piece at level 5 gives back what 1
        // to 5 has cost.
        var cost = EquipmentHelper.GetUpgradeMaterial(type, 1, piece.Level);
        gains.Add(new SettlePropInfo((int)PropDefine.GoldCoin, (int)cost.GoldCoin));
        gains.AddRange(cost.PropDic.Select(static drawing => new SettlePropInfo(drawing.Key, drawing.Value)));
        return gains;
    }

    private void Refresh()
    {
        var isApart = m_toggle_Disassemble.IsOn;
        // An empty list means that the choice can't be carried out: it hides the gains, disables
        // the button and brings up the reason.
        var gains = GetReturn(Bag.EquipmentInfoDic[UID], isApart);
        m_text_ConfirmBtn.SetLocalText(isApart ? "分解" : "退回等级", TextSheet.UI);
        m_text_Desc.SetLocalText(isApart ? "装备会变成锻造材料，强化花费全部返还。" : "装备回到1级，强化花费全部返还。", TextSheet.UI);
        m_text_LimitTip.SetLocalText(gains.Count > 0 ? "" : isApart ? "史诗以下的装备不能分解，锻造会用到它们。" : "这件装备还没有强化过。", TextSheet.UI);
        m_go_GetItems.Parent!.Active = gains.Count > 0;
        m_btn_Confirm.SetButtonInteractable(gains.Count > 0);
        this.ShowRewards(m_go_GetItems, gains);
    }

    private void OnConfirmClick()
    {
        var isApart = m_toggle_Disassemble.IsOn;
        // Set before the bag is changed, so that whatever reads it during the change finds the
        // right reason.
        Bag.curReason = isApart ? ChangeReason.Disassemble : ChangeReason.Degraded;
        if ((isApart ? Bag.DisassembleEquipment(UID) : Bag.DegradedEquipment(UID)) != ErrorCode.Success)
            return;
        Close();
        UIManager.Instance.CloseWindow<LandscapeEquipmentInfoView>();
        UIManager.Instance.ShowWindow<LandscapePropRewardView>();
    }
}
