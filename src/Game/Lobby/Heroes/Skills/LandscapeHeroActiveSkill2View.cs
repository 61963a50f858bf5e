/*
 * Lets the player browse a hero's skills by group, equip them and spend or reset points. Two
 * fields hold the state: the hero and the selected skill. SetHeroId and SetSkillDescId change them
 * and call RefreshUI, which hands both down to the rows, the slots and the detail panel; taps
 * there come back through the same two methods.
 */
namespace Vexa.Game.Lobby;

/// <summary>Where a hero's skill points go, and which of his skills come along into battle.</summary>
public sealed partial class LandscapeHeroActiveSkill2View : DialogView
{
    private const int Slots = 5;
    private const string PointsColour = "FFE14D";
    internal const string Notes = "技能说明:\r\n1.玩家每升1级可获得1个技能点数。\r\n2.技能点可以重置后重新分配，不需要消耗材料。";

    private int currheroId;
    /// <summary>
    /// -1 means nothing is selected yet; RefreshUI then replaces it with the first skill of the
    /// first group.
    /// </summary>
    private int currSelectSkillId = -1;

    private static HeroModule Heroes => GameDataManager.Instance.HeroModule;

    private static Tables Rows => TableManager.Instance.Config;

    public void SetHeroId(int heroId)
    {
        currheroId = heroId;
        // Groups depend on the hero's job, so a selection kept from the previous hero might not be
        // among the new one's skills.
        currSelectSkillId = -1;
        RefreshUI();
    }

    public void SetSkillDescId(int skillId)
    {
        currSelectSkillId = skillId;
        RefreshUI();
    }

    protected override void OnRegisterEvent()
    {
        m_btn_Back.Clicked.Add(Close);
        m_btn_Reset.Clicked.Add(OnResetClick);
        m_btn_About.Clicked.Add(static () => UIManager.Instance.ShowWindow<LandscapeCommonTipsView>(
            static view => view.SetTipsInfo(LocalizationMgr.Instance.GetText(Notes))));
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // Set before PaintWith gets RefreshUI, which looks up the job by this ID.
        currheroId = Heroes.GetCurrentHeroInfo().ID;
        PaintWith(RefreshUI, Heroes);
    }

    private void RefreshUI()
    {
        var job = Rows.TbHeroInfo[currheroId].JobType;
        var groups = Rows.TbHeroActiveSkillGroup.DataList.Where(group => group.Job == job).ToArray();
        // Needs a group for this job with at least one skill, or the index throws. HasSkills keeps
        // heroes whose job has no group out of the row above the list.
        if (currSelectSkillId == -1)
            currSelectSkillId = groups[0].Skills[0];
        ShowRow<HeroSelectWidget, HeroInfoCfg>(m_go_TagList, Rows.TbHeroInfo.DataList.Where(HasSkills), (cell, hero) =>
        {
            cell.Display(hero, false, () => SetHeroId(hero.ID));
            cell.SetSelect(hero.ID == currheroId);
        });
        // Arrange yields one or two groups per row, so a list entry here is an array of groups.
        ShowList<HeroSkillGroupsWidget, HeroActiveSkillGroupCfg[]>(m_list_SkillList, HeroSkillGroupsWidget.Arrange(groups),
            (row, groups) => row.OnEnter(groups, currheroId, currSelectSkillId, SetSkillDescId), fromStart: false);
        // Positions run from 1 to 5, not from 0.
        ShowRow<LandscapeSkillSlotWidget, int>(m_go_Slot, Enumerable.Range(1, Slots), (cell, pos) => cell.OnEnter(pos, currheroId, SetSkillDescId));
        var points = GameUITool.GetColorTagStr(PointsColour, $"{HeroModule.GetFreeSkillPoints(Heroes.GetHeroInfo(currheroId))}");
        m_text_Num.Text = $"{LocalizationMgr.Instance.GetText("技能点：", TextSheet.UI)} {points}";
        WidgetOn<HeroActiveSkillWidget>(m_go_Skill).Show(currSelectSkillId, currheroId);
    }

    private static bool HasSkills(HeroInfoCfg hero) => Rows.TbHeroActiveSkillGroup.DataList.Any(group => group.Job == hero.JobType);

    private void OnResetClick()
    {
        if (!Heroes.ResetHeroActiveSkill(currheroId))
            return;
        // Goes through SetHeroId rather than RefreshUI, so the selection also returns to the first
        // skill.
        SetHeroId(currheroId);
        GameDataManager.ShowMessageTip("技能点已重置");
    }
}
