/*
 * Draws the skill groups of one job, four slots and the free skill points of the hero who has that
 * job. All of it follows from currSelectJob: OnCreate takes it from the current hero, SetId and
 * Choose change it, and RefreshUI draws from it. Taps on rows and slots end in
 * LandscapeSkillSubWidget.Explain.
 */
namespace Vexa.Game.Lobby;

/// <summary>All skills of a job, and those that its hero takes along.</summary>
public partial class LandscapeSkillView : DialogView
{
    private const int Slots = 4;
    private static readonly Job[] Jobs = [Job.SWORDSMAN, Job.MAGIC, Job.ARCHER, Job.KNIGHT];

    private Job currSelectJob;

    public override UIAnimation DefaultUIAnimation => UIAnimation.None;

    private static HeroModule Heroes => GameDataManager.Instance.HeroModule;

    private static Tables Rows => TableManager.Instance.Config;

    /// <summary>Who has that job, or else who goes into battle now.</summary>
    private int JobHero => HeroOf(currSelectJob)?.ID ?? Heroes.GetCurrentHeroInfo().ID;

    /// <summary>Shows the job of a hero; -1 stays with the present one.</summary>
    public void SetId(int heroId)
    {
        if (heroId != -1)
            currSelectJob = Rows.TbHeroInfo[heroId].JobType;
        RefreshUI();
    }

    public void RefreshUI() => RefreshUI(fromStart: false);

    /// <summary>
    /// Choose passes true, since another job brings another list; a plain refresh passes false.
    /// </summary>
    private void RefreshUI(bool fromStart)
    {
        var hero = JobHero;
        ShowList<LandscapeSkillSubWidget, HeroActiveSkillGroupCfg>(
            m_list_SkillList, Rows.TbHeroActiveSkillGroup.DataList.Where(group => group.Job == currSelectJob && IsShown(group)),
            (row, group) => row.OnEnter(group, hero), fromStart);
        // Positions count from 1, so the cells get 1 to 4.
        ShowRow<LandscapeSkillSlotWidget, int>(m_go_Slot, Enumerable.Range(1, Slots), (cell, pos) =>
            cell.OnEnter(pos, hero, skill => LandscapeSkillSubWidget.Explain(skill, hero)));
        m_text_Num.Text = $"{HeroModule.GetFreeSkillPoints(Heroes.GetHeroInfo(hero))}";
        // With no hero for the job, the rows above fall back to the current hero, but the label
        // keeps its former text.
        if (HeroOf(currSelectJob) is { } first)
            m_text_CurrSelectTag.SetLocalText(first.JobName);
    }

    /// <summary>
    /// Lets a subclass leave out groups; it is asked only about those of the chosen job.
    /// </summary>
    protected virtual bool IsShown(HeroActiveSkillGroupCfg group) => true;

    protected override void OnRegisterEvent()
    {
        m_btn_Back.Clicked.Add(Close);
        m_btn_Reset.Clicked.Add(OnResetClick);
        m_btn_Tag.Clicked.Add(() => ShowTags(!m_go_TagList.Active));
        m_btn_TagListBtn.Clicked.Add(() => ShowTags(false));
        m_btn_About.Clicked.Add(static () => UIManager.Instance.ShowWindow<LandscapeCommonTipsView>(
            static view => view.SetTipsInfo(LocalizationMgr.Instance.GetText(LandscapeHeroActiveSkill2View.Notes))));
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // Must be set before RefreshUI is handed to PaintWith, as the drawing reads it.
        currSelectJob = Rows.TbHeroInfo[Heroes.GetCurrentHeroInfo().ID].JobType;
        // A job without a hero gives null, which OfType drops, so it gets no tag. The others keep
        // the order of Jobs.
        ShowRow<LandscapeMonsterCardTagWidget, HeroInfoCfg>(m_go_Tags, Jobs.Select(HeroOf).OfType<HeroInfoCfg>(),
            (tag, hero) => tag.Show(LocalizationMgr.Instance.GetText(hero.JobName), () => Choose(hero)));
        ShowTags(false);
        PaintWith(RefreshUI, Heroes);
    }

    /// <summary>
    /// If several heroes share a job, the first in the table stands for it.
    /// </summary>
    private static HeroInfoCfg? HeroOf(Job job) => Rows.TbHeroInfo.DataList.FirstOrDefault(hero => hero.JobType == job);

    private void Choose(HeroInfoCfg hero)
    {
        ShowTags(false);
        currSelectJob = hero.JobType;
        RefreshUI(fromStart: true);
    }

    private void ShowTags(bool isOpen)
    {
        m_go_TagList.Active = isOpen;
        m_go_TagArrow.Turn = isOpen ? 90 : -90;
    }

    private void OnResetClick()
    {
        // If the module turns the reset down, nothing is redrawn and no message appears.
        if (!Heroes.ResetHeroActiveSkill(JobHero))
            return;
        RefreshUI();
        GameDataManager.ShowMessageTip("技能点已重置");
    }
}
