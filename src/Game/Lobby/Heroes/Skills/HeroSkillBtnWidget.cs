/*
 * Shows what a hero has equipped at one position, or that the slot is locked or empty. Display
 * must run first, as it stores the hero and skill that a tap then opens.
 */
namespace Vexa.Game.Lobby;

/// <summary>A slot for one of a hero's skills. It leads to all that he can learn.</summary>
public sealed partial class HeroSkillBtnWidget : UIWindowWidget
{
    private int heroId;
    private int skillId;

    public void Display(int pos, int heroId)
    {
        this.heroId = heroId;
        var hero = GameDataManager.Instance.HeroModule.GetHeroInfo(heroId);
        // Skill 0 stands for an empty slot and also for a hero who has not joined; the lock and
        // empty marks tell the two apart.
        skillId = hero?.equipActiveSkills.GetValueOrDefault(pos) ?? 0;
        // The hint concerns the hero as a whole, so it appears on the first slot alone.
        m_go_redot.Active = pos == 1 && hero is not null && HeroModule.HasSkillPoint(hero);
        m_go_lock.Active = hero is null;
        m_go_empty.Active = hero is not null && skillId == 0;
        m_img_skill_icon.Node.Active = m_go_level.Active = skillId > 0;
        if (skillId == 0)
            return;
        m_img_skill_icon.Sprite = IconMgr.Instance.Skill.Get(TableManager.Instance.Config.TbHeroActiveSkill[skillId].IconID);
        // A skill above was found through the hero, so he is not null here. An equipped skill must
        // also be in activeSkillDic, or this lookup throws.
        m_text_level.Text = GameUITool.FormatLevel(hero!.activeSkillDic[skillId]);
    }

    protected override void OnRegisterEvent() => m_btn_Skill.Clicked.Add(() =>
    {
        var (skill, hero) = (skillId, heroId);
        UIManager.Instance.ShowWindow<LandscapeHeroActiveSkill2View>(view => view.SetHeroId(hero));
        // Opened after the list of skills, and only for a filled slot.
        if (skill > 0)
            UIManager.Instance.ShowWindow<LandscapeHeroActiveSkillDescView>(view => view.SetId(skill, hero));
    });
}
