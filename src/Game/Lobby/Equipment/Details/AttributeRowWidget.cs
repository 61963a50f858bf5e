/*
 * Fills a row with an attribute's icon, name and value.
 */
namespace Vexa.Game.Lobby;

/// <summary>An attribute and its value.</summary>
public sealed partial class AttributeRowWidget : UIWindowWidget
{
    public void Show(Attribute attribute, int value)
    {
        UIComonFun.GetAttrStr((int)attribute, value, out var format, out var name, out _, out _);
        m_text_Name.Text = name;
        // Slot 0 stays empty since the name has its own label: "{0} +{1}" with 12 becomes "12".
        m_text_Value.Text = string.Format(null, format, "", $"{value:N0}").Replace("+", "").Trim();
        m_img_Icon.Sprite = IconMgr.Instance.OfAttribute(attribute);
    }
}
