namespace Vexa.Game.Lobby;

/// <summary>The value of an attribute with its sign.</summary>
public sealed partial class HeroAttributeWidget : UIWindowWidget
{
    public void Display(Attribute type, float value)
    {
        m_img_icon.Sprite = IconMgr.Instance.OfAttribute(type);
        m_text_attribute_value.Text = $"{value:N0}";
    }
}
