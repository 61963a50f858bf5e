using Vexa.Engine.Drawing;

namespace Vexa.Game.Battle.Screens;

/// <summary>What a skill or a card has of the damage.</summary>
public sealed partial class HurtWidget : UIWindowWidget
{
    private static readonly Colour Hardest = Colour.Parse("#FFB52E");
    private static readonly Colour Other = Colour.Parse("#A9A0E8");

    public string Name
    {
        set => m_text_name.SetLocalText(value);
    }

    public Sprite? Icon
    {
        set => m_img_icon.Sprite = value;
    }

    /// <summary>Stands out from the others.</summary>
    public bool IsHardest
    {
        set => m_img_progress.Colour = value ? Hardest : Other;
    }

    /// <summary>From 0 to 1.</summary>
    public float Progress
    {
        set
        {
            m_img_progress.FillAmount = value;
            m_text_value.Text = $"{value:P0}";
        }
    }

    public float CurrValue
    {
        set => m_text_DmgValue.Text = GameUITool.GetSimpleNumber(MathF.Round(value));
    }
}
