namespace Vexa.Game.Battle.Screens;

/// <summary>A skill that the hero has brought along, by its slot; nothing for an empty one.</summary>
public sealed partial class LandscapeMainBattleSubSkillWidget : UIWindowWidget
{
    public void OnEnter(int slotId)
    {
        var skill = GameDataManager.Instance.HeroModule.GetCurrentHeroInfo().equipActiveSkills.GetValueOrDefault(slotId);
        Node.Active = skill > 0;
        if (skill > 0)
            m_img_Icon.Sprite = IconMgr.Instance.Skill.Get(TableManager.Instance.Config.TbHeroActiveSkill[skill].IconID);
    }
}
