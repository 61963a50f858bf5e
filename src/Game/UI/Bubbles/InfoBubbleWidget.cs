namespace Vexa.Game.UI;

/// <summary>Explains an item, or a few words, over whatever is open in the lobby.</summary>
public sealed partial class InfoBubbleWidget : TapAwayWidget
{
    /// <summary>Shows an item, with other words than its own on wish. It needs no more room than any screen has.</summary>
    public void Init(float maxWidth, float maxHeight, int ID, Action? callBack = null, string expandStr = "")
    {
        var (title, info) = InfoBubbleView.WordsOf(ID, expandStr);
        Init(maxWidth, maxHeight, info, title, callBack);
        m_rect_ItemParent.Active = true;
        WidgetOn<EquipmentItemWidget>(m_rect_ItemParent.Children[0]).ShowPropItemData(ID, 0, false);
    }

    /// <summary>Takes texts in the player's language.</summary>
    public void Init(float maxWidth, float maxHeight, string info, string title, Action? callBack = null)
    {
        m_rect_ItemParent.Active = false;
        m_text_Title.Text = title;
        m_text_Desc.Text = info;
        ShowUntilTap(callBack);
    }

    protected override void OnRegisterEvent() => m_btn_Mask.Clicked.Add(OnTap);
}
