using System.Globalization;
using Vexa.Engine.Drawing;
using Vexa.Game.UI;
using Attribute = GameConfig.Enum.Attribute;

namespace Vexa.Game.Lobby;

/// <summary>An attribute and its value.</summary>
public sealed partial class AttributeRowWidget : UIWindowWidget
{
    public void Show(Attribute attribute, int value, int index)
    {
        UIComonFun.GetAttrStr((int)attribute, value, out var format, out var name, out _, out _);
        m_text_Name.Text = name;
        m_text_Value.Text = string.Format(CultureInfo.CurrentCulture, format, "", value).Replace("+", "").Trim();
        m_img_Stripe.Colour = Colour.White.WithAlpha(index / 2 % 2 == 0 ? 0.14f : 0.07f);
    }
}
