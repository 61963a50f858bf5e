namespace Vexa.Game.Battle.Screens;

/// <summary>A place on the lucky wheel: lit while the light stands on it, marked once it is won.</summary>
public sealed partial class Skill3Widget : UIWindowWidget
{
    public SkillGroupType Type { get; set; }

    /// <summary>The light has stopped here.</summary>
    public bool IsWon { get; private set; }

    public bool Light
    {
        set => m_animator_rect.Play(value ? "Openidle" : "Close", 0, 0);
    }

    public int Icon
    {
        set => m_img_icon.Sprite = IconMgr.Instance.Skill.Get(value);
    }

    public int Count
    {
        set => m_text_count.Text = value > 1 ? $"{value}" : "";
    }

    public void Trigger()
    {
        IsWon = true;
        m_go_max.Active = Type.HasFlag(SkillGroupType.HEIGHT);
        m_go_passive.Active = !m_go_max.Active && Type.HasFlag(SkillGroupType.PASSIVE);
        m_go_defualt.Active = !m_go_max.Active && !m_go_passive.Active;
        m_animator_rect.Play("Trigger", 0, 0);
        PlaySound($"Battle/{SoundRes.Sound_Lucky_Trigger}");
    }

    public void Reset()
    {
        IsWon = false;
        m_go_max.Active = m_go_passive.Active = m_go_defualt.Active = false;
        m_animator_rect.Play("Closeidle", 0, 0);
    }
}
