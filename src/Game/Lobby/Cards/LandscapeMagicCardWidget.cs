namespace Vexa.Game.Lobby;

/// <summary>A row of the collection: the name of a kind, or up to five of its cards.</summary>
public sealed partial class LandscapeMagicCardWidget : UIWindowWidget
{
    public void ShowTitle(MagicGroup kind)
    {
        (m_go_Title.Active, m_go_Item.Active) = (true, false);
        m_img_typeIcon.Sprite = IconMgr.Instance.Common.Get($"card_ele_{(int)kind}");
        m_text_name.SetLocalText(MagicCards.Rows.TbMagicCardFactions[(int)kind].Name);
    }

    public void ShowCards(IEnumerable<MagicCardListCfg> cards, Action<MagicCardListCfg> open)
    {
        (m_go_Title.Active, m_go_Item.Active) = (false, true);
        ShowRow<LandscapeMagicCardItemSubWidget, MagicCardListCfg>(m_go_Item, cards, (cell, card) => cell.ShowCard(card, () => open(card)));
    }
}
