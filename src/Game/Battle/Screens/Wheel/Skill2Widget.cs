/*
 * Fills a prize card from a skill group and a level: the level picks the skill row that gives
 * name, text, quality and lit stars, while icon and type come from the group.
 */
namespace Vexa.Game.Battle.Screens;

/// <summary>A skill that was won, with the level that it brings.</summary>
public sealed partial class Skill2Widget : UIWindowWidget
{
    private const int MostStars = 5;

    /// <param name="level">Counts from 0; past the last one that one stays.</param>
    public void Display(SkillGroupCfg group, int level)
    {
        var rows = TableManager.Instance.Config.InSkill;
        // In a group of 5, level 7 is held at index 4. The group needs at least one entry.
        var skill = rows.Get(group.Group[Math.Min(level, group.Group.Length - 1)]);
        m_text_name.SetLocalText(skill.Name);
        m_text_desc.Text = LandscapeSelectSkillView.Describe(skill);
        m_img_icon.Sprite = IconMgr.Instance.SkillArt.Get(group.Icon);
        m_go_bg.ShowOnly($"{(int)skill.Quality}");
        m_go_plate.ShowOnly($"{(int)skill.Quality}");
        m_go_normal.Active = group.Type.HasFlag(SkillGroupType.NORMAL);
        m_go_passive.Active = group.Type.HasFlag(SkillGroupType.PASSIVE);
        m_rect_star1.Active = group.Type.HasFlag(SkillGroupType.HEIGHT);
        m_rect_star.Active = !m_rect_star1.Active;
        // The group's last row tells how many sockets to show: with 5 there and a skill of level
        // 2, five appear and two are lit.
        var levels = rows.Get(group.Group[^1]).Level;
        for (var i = 1; i <= MostStars; i++)
        {
            var star = m_rect_star.Find($"star_bg{i}")!;
            (star.Active, star.Find("star")!.Active) = (i <= levels, i <= skill.Level);
        }
    }
}
