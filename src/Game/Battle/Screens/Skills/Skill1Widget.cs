using Vexa.Game.UI;

namespace Vexa.Game.Battle.Screens;

/// <summary>A skill that the hero holds, with its stars, or its empty socket.</summary>
public sealed partial class Skill1Widget : UIWindowWidget
{
    private const int MostStars = 5;

    public bool Display
    {
        set => m_go_root.Active = value;
    }

    public int Icon
    {
        set => m_img_icon.Sprite = IconMgr.Instance.Skill.Get(value);
    }

    public int Level
    {
        set
        {
            for (var i = 1; i <= MostStars; i++)
                m_rect_star.Find($"star_bg{i}")!.Active = i <= value;
        }
    }

    /// <summary>Grown out of others: it has no levels.</summary>
    public bool Max
    {
        set => (m_rect_star.Active, m_rect_star1.Active) = (!value, value);
    }
}
