using Vexa.Engine.Drawing;

namespace Vexa.Game.UI;

/// <summary>A value now and after it has grown. Without an icon it has the sign for growth.</summary>
public sealed partial class CompareWidget : UIWindowWidget
{
    /// <summary>Shows whole numbers and what is between them.</summary>
    public void Show(Sprite? icon, float now, float after) => Show(icon, Whole(now), Whole(after - now), Whole(after));

    /// <summary>Takes shares of 1. They are compared as they are written, so that 20% and 10% more are 30%.</summary>
    public void ShowPercent(Sprite? icon, float now, float after) =>
        Show(icon, Percent((decimal)now), Percent((decimal)after - (decimal)now), Percent((decimal)after));

    public void Show(Sprite? icon, string now, string gain, string after)
    {
        if (icon is not null)
            m_img_icon.Sprite = icon;
        m_text_now.Text = $"{now} ({GameUITool.GetColorTagStr(Tints.Good, "+" + gain)})";
        m_text_after.Text = after;
    }

    private static string Whole(float value) => $"{value:N0}";

    private static string Percent(decimal share) => $"{share:#,0.#%}";
}
