namespace Vexa.Game.Lobby;

/// <summary>Offers the card that stays, unless the player doesn't want to hear of it today.</summary>
public sealed partial class PermanentPrivilegeView : PopupView
{
    private static MonthlyCardModule Cards => GameDataManager.Instance.MonthlyCardModule;

    protected override void OnRegisterEvent()
    {
        m_btn_close.Clicked.Add(Close);
        m_toggle_Silent.Changed.Add(Cards.SetTipPermanentPrivilege);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        m_toggle_Silent.SetQuietly(!Cards.CanTipPermanentPrivilege());
        PaintWith(() => WidgetOn<PrivilegeCardWidget>(m_go_card).Show(MonthlyCardModule.MonthlyCardType.Pro), Cards);
    }
}
