namespace Vexa.Game.Lobby;

/// <summary>Something that a hero can do by himself from a level on.</summary>
public sealed partial class HeroSkillWidget : UIWindowWidget
{
    private Action tapped = static () => { };

    /// <summary>Shows all that a hero learns on his way, in that order.</summary>
    public static void ShowAll(UIWindowBase window, Node row, int heroId, int level)
    {
        var rows = TableManager.Instance.Config;
        var stages = from id in rows.TbHeroInfo[heroId].SkillGroup
            let skill = rows.TbHeroSkill[id]
            from stage in skill.Skill
            orderby stage.UnlockLevel
            select (skill, stage);
        window.ShowRow<HeroSkillWidget, (HeroSkillCfg Skill, HeroSkill Stage)>(row, stages, (cell, entry) => cell.SetSkill(entry.Skill, entry.Stage, level));
    }

    /// <summary>Shows a stage of a skill to a hero of that level.</summary>
    public void SetSkill(HeroSkillCfg skill, HeroSkill stage, int level)
    {
        var isLocked = level < stage.UnlockLevel;
        m_img_icon.Sprite = IconMgr.Instance.Skill.Get(skill.IconID);
        m_img_icon.Material = isLocked ? ButtonExtension.GetGrayMat() : null;
        m_go_lock.Active = isLocked;
        m_text_level.Text = GameUITool.FormatLevel(stage.UnlockLevel);
        m_text_title.SetLocalText(skill.Name);
        tapped = () => UIManager.Instance.ShowWindow<LandscapeHeroSkillDescView>(view => view.Display(skill.ID, level - 1));
    }

    protected override void OnRegisterEvent() => m_btn_Skill.Clicked.Add(() => tapped());
}
