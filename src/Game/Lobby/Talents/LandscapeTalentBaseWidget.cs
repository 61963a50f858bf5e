/*
 * Shows one base talent with its name, value, icon and quality; Display paints it and Flash plays
 * its effect after an upgrade.
 */
namespace Vexa.Game.Lobby;

/// <summary>A talent that gold raises.</summary>
public sealed partial class LandscapeTalentBaseWidget : UIWindowWidget
{
    public void Display(Talent talent)
    {
        var rows = TableManager.Instance.Config;
        m_text_name.SetLocalText(rows.InSkillTalent[talent.Entry].Name);
        m_text_value.Text = $"+ {GameUITool.FormatPrecentNum(talent.Value)}";
        m_img_icon.Sprite = IconMgr.Instance.Talent.Get(rows.TbTalentBase[talent.ID].IconSource);
        m_rect_quality.ShowOnly($"{talent.Quality}");
    }

    public void Flash()
    {
        // Switched off first, because an effect that is still on would not start again.
        m_go_effect.Active = false;
        m_go_effect.Active = true;
    }
}
