namespace Vexa.Game.Lobby;

/// <summary>A card of the collection, which can be looked at closely.</summary>
public sealed partial class LandscapeMagicCardItemSubWidget : UIWindowWidget
{
    public void ShowCard(MagicCardListCfg card, Action open)
    {
        WidgetOn<MagicCardItemWidget>(m_go_Card).ShowCard(card);
        m_go_redot.Active = MagicCards.Module.CanRise(card.ID);
        m_btn_Btn.Clicked.Clear();
        m_btn_Btn.Clicked.Add(open);
    }
}
