/*
 * Shows one active skill of a hero as learned, not yet activated or locked, and passes a tap on to
 * the caller.
 */
namespace Vexa.Game.Lobby;

/// <summary>A skill that a hero has learned or could learn.</summary>
public partial class LandscapeSkillSubSkillWidget : UIWindowWidget
{
    public void OnEnter(int skillId, int heroId, bool isChosen, Action onSelect)
    {
        var skill = TableManager.Instance.Config.TbHeroActiveSkill[skillId];
        var hero = GameDataManager.Instance.HeroModule.GetHeroInfo(heroId);
        var level = hero?.activeSkillDic.GetValueOrDefault(skillId) ?? 0;
        // The && binds first: without a hero the skill is locked, and a learned one is open
        // whatever the player's level. With level 0 and a limit of 10, player level 9 locks it,
        // while 10 shows it as not activated.
        var isLocked = hero is null || level == 0 && GameDataManager.Instance.PlayerModule.Level.Value < skill.UnlockLimitPlayerLv;
        m_img_SkillIcon.Sprite = IconMgr.Instance.Skill.Get(skill.IconID);
        m_img_SkillIcon.Material = level == 0 ? ButtonExtension.GetGrayMat() : null;
        m_text_SkillName.SetLocalText(skill.Name);
        m_go_Lock.Active = isLocked;
        if (isLocked)
            m_text_SkillLv.Text = GameUITool.FormatLevel(skill.UnlockLimitPlayerLv);
        else if (level > 0)
            m_text_SkillLv.Text = $"{level}/{HeroModule.MaxSkillLevel}";
        else
            m_text_SkillLv.SetLocalText("未激活");
        m_img_HeightLight.Node.Active = isChosen;
        // Drops the handler of an earlier OnEnter, which would otherwise fire along with the new
        // one.
        m_btn_ClickBtn.Clicked.Clear();
        m_btn_ClickBtn.Clicked.Add(onSelect);
    }
}
