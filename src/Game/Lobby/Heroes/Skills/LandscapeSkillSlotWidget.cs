/*
 * Fills one skill slot of a hero: an equipped skill shows its icon and level and reports its id
 * when tapped, an empty slot shows the add mark and answers a tap with a tip.
 */
namespace Vexa.Game.Lobby;

/// <summary>A place for a skill that comes along into battle.</summary>
public sealed partial class LandscapeSkillSlotWidget : UIWindowWidget
{
    public void OnEnter(int position, int heroId, Action<int> onSelect)
    {
        var hero = GameDataManager.Instance.HeroModule.GetHeroInfo(heroId);
        // An unknown hero and an empty position both give 0, which counts as no skill below.
        var skillId = hero?.equipActiveSkills.GetValueOrDefault(position) ?? 0;
        m_go_Add.Active = skillId == 0;
        m_img_Icon.Node.Active = skillId > 0;
        m_text_SkillLv.Text = skillId > 0 ? $"{hero!.activeSkillDic[skillId]}" : "";
        // OnEnter can run again on the same widget, so the old handler must go or one tap would
        // call both.
        m_btn_Slot.Clicked.Clear();
        if (skillId > 0)
        {
            m_img_Icon.Sprite = IconMgr.Instance.Skill.Get(TableManager.Instance.Config.TbHeroActiveSkill[skillId].IconID);
            m_btn_Slot.Clicked.Add(() => onSelect(skillId));
        }
        else
        {
            m_btn_Slot.Clicked.Add(static () => GameDataManager.ShowMessageTip("此槽位没有技能！"));
        }
    }
}
