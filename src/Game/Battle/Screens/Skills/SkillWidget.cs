namespace Vexa.Game.Battle.Screens;

/// <summary>A skill that the hero holds, small, or its empty socket.</summary>
public sealed partial class SkillWidget : UIWindowWidget
{
    public bool Display
    {
        set => m_go_root.Active = value;
    }

    public int Icon
    {
        set => m_img_icon.Sprite = IconMgr.Instance.Skill.Get(value);
    }

    /// <summary>Grown out of others.</summary>
    public bool Max
    {
        set => m_go_max.Active = value;
    }
}
