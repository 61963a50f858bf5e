/*
 * Shows one group of skills with its title and reports taps through onSelect. OnEnter stores the
 * group ID, which the recommendation button reads when tapped.
 */
namespace Vexa.Game.Lobby;

/// <summary>Skills of one kind, side by side.</summary>
public partial class LandscapeHeroActiveSkill2SlotWidget : UIWindowWidget
{
    private int groupId;

    public void OnEnter(HeroActiveSkillGroupCfg group, int heroId, int chosen, Action<int> onSelect)
    {
        groupId = group.ID;
        m_btn_RecommendBtn.Node.Active = group.Recommend.Length > 0;
        m_text_title_1.SetLocalText(group.Name);
        // IDs of 0 or below are skipped: [12, 0, 15] gives two cells. Each cell passes its own ID
        // to onSelect.
        ShowRow<LandscapeSkillSubSkillWidget, int>(m_go_SkillParent, group.Skills.Where(static id => id > 0),
            (cell, id) => cell.OnEnter(id, heroId, id == chosen, () => onSelect(id)));
    }

    protected override void OnRegisterEvent() =>
        m_btn_RecommendBtn.Clicked.Add(() => UIManager.Instance.ShowWindow<LandscapeRecommendedEquipmentView>(view => view.SetId(groupId)));
}
