namespace Vexa.Game.Lobby;

/// <summary>A card in the group that is being filled, and the way out of it.</summary>
public sealed partial class LandscapeMagicEditorSubItemWidget : UIWindowWidget
{
    public void ShowCard(MagicCardListCfg card, Action open, Action remove)
    {
        m_img_Icon.Sprite = IconMgr.Instance.Equip.Get(card.Icon);
        m_text_name.SetLocalText(card.Name);
        m_text_name.Colour = UIComonFun.QualityToColor((int)card.Quality);
        m_btn_ClickBtn.Clicked.Clear();
        m_btn_ClickBtn.Clicked.Add(open);
        m_btn_RemoveBtn.Clicked.Clear();
        m_btn_RemoveBtn.Clicked.Add(remove);
    }
}
