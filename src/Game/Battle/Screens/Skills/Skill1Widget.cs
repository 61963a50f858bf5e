namespace Vexa.Game.Battle.Screens;

/// <summary>A skill that the hero holds or a card that he has woken, with its stars, or its empty socket.</summary>
public sealed partial class Skill1Widget : UIWindowWidget
{
    private const int MostStars = 5;

    public bool Display
    {
        get => m_go_root.Active;
        set => m_go_root.Active = value;
    }

    public int Icon
    {
        set
        {
            m_img_icon.Sprite = IconMgr.Instance.Skill.Get(value);
            m_img_card.Node.Active = false;
        }
    }

    /// <summary>A magic card that is awake, in place of a skill.</summary>
    public MagicCardListCfg Card
    {
        set
        {
            m_img_icon.Sprite = IconMgr.Instance.Skill.Get((int)value.Quality);
            m_img_card.Sprite = IconMgr.Instance.Equip.Get(value.Icon);
            m_img_card.Node.Active = true;
        }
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
