/*
 * Shows one timed offer with its rewards, its clock and either a buy button or an advert button.
 * Init stores the item, and the later steps read it from there: the timer, the row of pieces and
 * the claim after an advert. Where the offer lets the player choose a piece, the choice is kept in
 * Gifts.PickIndex, which belongs to the module and not to this cell.
 */
namespace Vexa.Game.Lobby;

/// <summary>A gift with its clock: for an advert, or for money.</summary>
public sealed partial class limitedGiftItem : UIWindowWidget
{
    private const int ForMoney = 2;

    private LimitedTimeGiftViewItem _item;

    private static LimitedTimeGiftModule Gifts => GameDataManager.Instance.LimitedTimeGiftModule;

    public void Init(LimitedTimeGiftViewItem item)
    {
        _item = item;
        // A gift without pieces to pick shows its fixed panel, one with pieces the row of choices;
        // never both.
        m_go_Gift.Active = item.Gift.PickEquipment.Length == 0;
        m_tf_ItemGroup_pick.Active = !m_go_Gift.Active;
        ShowPicks();
        m_text_DescTitle.SetLocalText(item.Gift.Title, TextSheet.UI);
        this.ShowRewards(m_tf_Rewards, SettlePropInfo.Of(item.Gift.Reward));
        m_btn_buy.Node.Active = item.Gift.Type == ForMoney;
        m_btn_AdClaim.Node.Active = item.Gift.Type != ForMoney;
        m_btn_buy.Get<ProductButton>()!.SetProductId(item.Gift.ShopId);
        UpdateTime();
    }

    /// <summary>
    /// The action is added once, but reads _item only when it runs, so it claims the gift of the
    /// latest Init.
    /// </summary>
    protected override void OnRegisterEvent() =>
        m_btn_AdClaim.Get<AdsButton>()!.AddRewardAction(() => LandscapePropRewardView.ShowIf(Gifts.ClaimReward(_item.TriggerId, _item.Gift.Id)));

    protected override void OnCreate()
    {
        base.OnCreate();
        AddUITimer(1, UpdateTime, isLoop: true);
    }

    private void ShowPicks() =>
        ShowRow<EquipmentItemWidget, (int Place, EquipmentGetParam Piece)>(m_tf_ItemGroup_pick, _item.Gift.PickEquipment.Index(), ShowPick);

    private void ShowPick(EquipmentItemWidget cell, (int Place, EquipmentGetParam Piece) choice)
    {
        cell.ShowEquipmentData(choice.Piece.ID, choice.Piece.Level, choice.Piece.Quality);
        cell.SetSynState(choice.Place == Gifts.PickIndex ? SynItemState.Selected : SynItemState.Normal);
        cell.ClearEvent();
        cell.Init((_, _, _) =>
        {
            Gifts.PickIndex = choice.Place;
            // Draws the pieces again, so that the mark moves from the old choice to the new one;
            // the rest of the cell doesn't depend on it.
            ShowPicks();
            ShowPropMgr.Instance.ShowProp(ShowPropType.EquipmentShow, choice.Piece.ID, choice.Piece.Quality, choice.Piece.Level);
        });
    }

    /// <summary>
    /// Measured against server time, not the clock of the device. The cast drops parts of a second,
    /// so 59.9 seconds read as 59.
    /// </summary>
    private void UpdateTime() =>
        m_text_overTime.Text = GameUITool.FormatTime((int)(_item.EndTime - ServerTimeMgr.Instance.GetNowTime()).TotalSeconds, isFull: true, isDay: true);
}
