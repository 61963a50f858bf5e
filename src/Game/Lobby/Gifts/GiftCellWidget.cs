namespace Vexa.Game.Lobby;

/// <summary>A gift on a way, such as a day of the calendar. A tap takes it, or says what it is.</summary>
public sealed partial class GiftCellWidget : UIWindowWidget
{
    private Action? tapped;
    private int item;

    public void Show(PropInfo gift, GiftState state, string title, Action? take)
    {
        (item, tapped) = (gift.PropID, state == GiftState.Ready ? take : null);
        WidgetOn<EquipmentItemWidget>(m_go_Cell).ShowItemDate(new SettlePropInfo(gift.PropID, gift.Count));
        m_text_Title.Text = title;
        m_go_Glow.Active = m_go_Ready.Active = state == GiftState.Ready;
        m_go_Taken.Active = state == GiftState.Taken;
        m_go_Locked.Active = state == GiftState.Locked;
    }

    protected override void OnRegisterEvent() => m_btn_Take.Clicked.Add(OnTake);

    private void OnTake()
    {
        if (tapped is null)
            GameDataManager.ShowInfoBubble(m_btn_Take.Node.Position, item);
        else
            tapped();
    }
}
