using Vexa.Engine.UI;
using Vexa.Game.Battle.Services;

namespace Vexa.Game.Battle.Screens;

/// <summary>Offers up to three skills, of which the player takes one; an advert brings other ones, or all of them.</summary>
public partial class LandscapeSelectSkillView : UIWindow
{
    private const int MAX_SELECT = 3;

    /// <summary>Stands for all offers.</summary>
    private const int All = -1;

    /// <summary>From one card to the next, and how much the outer ones lean.</summary>
    private const float Apart = 354, Lean = 2.5f;
    private const float MiddleSize = 1.06f;

    private const float SecondsToButtons = 1;
    private const float SecondsToShowChoice = 0.4f;
    private const double SecondsBetweenCards = 0.05;

    private readonly SelectSkillWidget[] groupWidgets = new SelectSkillWidget[MAX_SELECT];
    private readonly int[] recommoendValue = new int[MAX_SELECT];
    private List<SkillGroupUnit> selection = [];

    /// <summary>What he has just seen and not taken: it comes again only where there is nothing else.</summary>
    private SkillGroupUnit[] turnedDown = [];
    private Routine? handler;
    private bool isContract;
    private bool isRefreshed;
    private bool isChosen;

    /// <summary>Picks that followed each other here, with this one.</summary>
    private int picks;
    private TAData tA = new();

    public override string UIPath => "Battle/";

    private static ServiceCenter Services => GameBattleManager.Instance.SceService;

    private static SkillGroupService Skills => Services.SkillGroupService;

    public override UIWindowType GetWindowType() => UIWindowType.WindowTop;

    public override MaskType GetModalType() => MaskType.NormalNoClose;

    /// <summary>Begins a new pick.</summary>
    /// <param name="isContract">Only pacts are offered.</param>
    public void SetId(bool isContract)
    {
        (picks, turnedDown) = (0, []);
        Begin(isContract);
    }

    protected override void OnRegisterEvent()
    {
        m_btn_reselect.Clicked.Add(ReSelelct);
        m_btn_relselect_ads.Get<AdsButton>()!.AddRewardAction(() =>
        {
            isRefreshed = true;
            ReSelelct();
        });
        m_btn_all.Get<AdsButton>()!.AddRewardAction(LearnAll);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        for (var i = 0; i < MAX_SELECT; i++)
        {
            groupWidgets[i] = WidgetOn<SelectSkillWidget>(m_go_group_root.Find($"#_SelectSkillWidget{i}")!);
            groupWidgets[i].Key = Key.Digit1 + i;
        }
    }

    private void Begin(bool isContract)
    {
        (this.isContract, isRefreshed) = (isContract, false);
        tA = new TAData { level = Services.HeroService.Level, time = (int)Services.MapService.RealTime };
        m_text_UITitleStyle1.SetLocalText(isContract ? "契约交易" : "神明的馈赠", TextSheet.UI);
        var count = ++picks + Services.HeroService.PicksDue;
        m_text_Count.Node.Active = count > 1;
        m_text_Count.Text = $"{picks}/{count}";
        handler?.Stop();
        m_go_button.Active = false;
        handler = m_canvas!.After(SecondsToButtons, () => m_go_button.Active = true);
        ShowInfo();
    }

    private void ShowInfo()
    {
        isChosen = false;
        selection = Skills.Selector(MAX_SELECT, isContract, out var enableRefresh, turnedDown);
        if (selection.Count == 0)
        {
            // The procedure that has opened this window must be current before it can be left.
            m_canvas!.After(0, Leave);
            return;
        }
        for (var i = 0; i < MAX_SELECT; i++)
        {
            groupWidgets[i].Reset();
            Place((Panel)groupWidgets[i].Node, i - (selection.Count - 1) / 2f);
            groupWidgets[i].Node.Active = i < selection.Count;
            recommoendValue[i] = i < selection.Count ? ShowOffer(groupWidgets[i], selection[i]) : 0;
            var choice = i;
            groupWidgets[i].Action = () => SelectEffect(choice);
        }
        var best = recommoendValue.Max();
        for (var i = 0; i < MAX_SELECT; i++)
            groupWidgets[i].Recommoend = Skills.EnableRecommend && best > 0 && recommoendValue[i] == best;
        HeldSkills.Show<SkillWidget>(this, m_go_skill1, m_go_skill2, ShowHeld);
        ShowButtons(enableRefresh);
        if (GameBattleManager.AutoBattle)
            SelectEffect(best > 0 ? Array.IndexOf(recommoendValue, best) : 0);
    }

    /// <param name="side">How many cards right of the middle.</param>
    private static void Place(Panel card, float side)
    {
        card.AnchoredPosition = new(side * Apart, 0);
        card.Turn = -side * Lean;
        card.Scale = new(side == 0 ? MiddleSize : 1);
    }

    private static void ShowHeld(SkillWidget cell, SkillGroupUnit? unit)
    {
        cell.Display = unit is not null;
        if (unit is not null)
            (cell.Icon, cell.Max) = (unit.Config().Icon, unit.Config().Type.HasFlag(SkillGroupType.HEIGHT));
    }

    /// <summary>An advert takes the place of a free change that is used up; a beginner learns to fight first.</summary>
    private void ShowButtons(bool enableRefresh)
    {
        var isFree = enableRefresh && Services.HeroService.ReselectCount > 0;
        m_btn_reselect.Node.Active = isFree;
        m_text_reselect.SetLocalTextFormat("重选（{0}）", TextSheet.UI, Services.HeroService.ReselectCount);
        m_btn_relselect_ads.Node.Active = enableRefresh && !isFree && !isRefreshed
            && (Services.OutSideAttributeInfo.EchoInfo.Index != 1 || Skills.ActiveSkills.Count > 1);
        m_btn_all.Node.Active = selection.Count > 1 && Services.HeroService is { ReviveTimes: < 1, LearnAllCount: > 0 } && HaveRoomForAll();
    }

    /// <summary>Whether the hero could hold all that is offered; of two grown skills, one may use up what the other needs.</summary>
    private bool HaveRoomForAll()
    {
        var fresh = selection.Where(static unit => !unit.IsStore).ToLookup(static unit => unit.Config().Type.HasFlag(SkillGroupType.PASSIVE));
        var (actives, all) = (Skills.ActiveSkills.Count, Skills.Store.Count);
        return actives + fresh[false].Count(static unit => unit.Config().Type.HasFlag(SkillGroupType.NORMAL)) <= m_go_skill1.Children.Count
            && all - actives + fresh[true].Count() <= m_go_skill2.Children.Count
            && fresh.SelectMany(static kind => kind).Count(static unit => unit.Config().Type.HasFlag(SkillGroupType.HEIGHT)) < 2;
    }

    /// <summary>Returns how well it goes with what the hero has.</summary>
    private int ShowOffer(SelectSkillWidget card, SkillGroupUnit unit)
    {
        var group = unit.Config();
        var rows = TableManager.Instance.Config.InSkill;
        var skill = rows.Get(group.Group[unit.Next]);
        tA.show.Add(skill.ID);
        card.Name = skill.Name;
        card.Desc = Describe(skill);
        card.Icon = group.Icon;
        card.Quality = skill.Quality;
        card.MaxLevel = rows.Get(group.Group[^1]).Level;
        card.Level = skill.Level;
        card.Max = group.Type.HasFlag(SkillGroupType.HEIGHT);
        card.IsNormal = group.Type.HasFlag(SkillGroupType.NORMAL);
        card.IsPassive = group.Type.HasFlag(SkillGroupType.PASSIVE);
        card.Fetter = group.Fetters;
        return Recommend(group, skill);
    }

    private static int Recommend(SkillGroupCfg group, SkillCfg skill)
    {
        var fits = group.Fetters.Any(Skills.HasStoreSkill);
        if (fits && group.Type.HasFlag(SkillGroupType.NORMAL))
            return skill.Level * 10;
        if (fits && group.Type.HasFlag(SkillGroupType.PASSIVE) && skill.Level == 1)
            return 10;
        return group.Type.HasFlag(SkillGroupType.HEIGHT) ? 100 : 0;
    }

    /// <summary>What gives gold says how much; the others have their values in their rows.</summary>
    public static string Describe(SkillCfg skill)
    {
        float[] values = skill.Effect.FirstOrDefault() switch
        {
            { Type: EffectType.COIN, Params: [var coins, ..] } => [coins.Value],
            { Type: EffectType.LUCKY_GOLD } gold => [Services.MapService.GetChapterCoin(gold.ID)],
            _ => skill.DescValue,
        };
        return LocalizationMgr.Instance.GetTextFormat(
            skill.Desc, TextSheet.Common, [.. values.Select(static value => GameUITool.GetColorTagStr("B03A12", $"{value:0.##}"))]);
    }

    /// <summary>An advert may end when the choice is made already.</summary>
    private void ReSelelct()
    {
        if (isChosen)
            return;
        EventMgr.Send(BattleEvent.OnHeroReSelect);
        Services.HeroService.ReselectCount = Math.Max(0, Services.HeroService.ReselectCount - 1);
        tA.refreshType = RefreshType.Talent;
        turnedDown = [.. selection];
        ShowInfo();
    }

    private void LearnAll()
    {
        if (isChosen)
            return;
        Services.HeroService.LearnAllCount--;
        SelectEffect(All);
    }

    /// <summary>Lets the player see what he has taken before he gets it.</summary>
    private void SelectEffect(int selectIndex)
    {
        isChosen = true;
        handler?.Stop();
        m_go_button.Active = false;
        for (var i = 0; i < MAX_SELECT; i++)
            groupWidgets[i].Select(selectIndex == All || i == selectIndex);
        PlaySound($"Battle/{SoundRes.Sound_Select_Skill}");
        m_canvas!.After(SecondsToShowChoice, () =>
        {
            // The service keeps one list of offers, which it may fill anew.
            SkillGroupUnit[] taken = selectIndex == All ? [.. selection] : [selection[selectIndex]];
            tA.select = selectIndex == All ? All : taken[0].Config().Group[taken[0].Next];
            Array.ForEach(taken, Skills.Learn);
            Report();
            // Whoever closes the game before the first monster comes has chosen these.
            if (Services.MapService.IsAtStart)
                Services.Save();
            turnedDown = [.. turnedDown.Union(selection).Except(taken)];
            if (Services.HeroService.TakePick())
                DealAnew();
            else
                Leave();
        });
    }

    /// <summary>The next pick comes at once, in this same window.</summary>
    private void DealAnew()
    {
        // Whoever clicks on at one place means what lay there before: each card has to come anew.
        foreach (var card in groupWidgets)
            card.Node.Active = false;
        Begin(isContract: false);
        for (var i = 0; i < MAX_SELECT; i++)
            groupWidgets[i].Deal(i * SecondsBetweenCards);
    }

    private void Report()
    {
        var run = Services.OutSideAttributeInfo;
        TAMgr.Track(TAEventName.card_select,
            (TAPropertyName.fight_id, run.FightId), (TAPropertyName.skill_show, tA.show), (TAPropertyName.skill_select, tA.select),
            (TAPropertyName.hero_level, tA.level), (TAPropertyName.combat_time, tA.time), (TAPropertyName.reload_type, $"{tA.refreshType}"),
            (TAPropertyName.map_id, Services.MapService.Config.ID), (TAPropertyName.battle_type, GameBattleSetting.Instance.SceneCfg.MapFlag),
            (TAPropertyName.battle_mode, run.EchoInfo.Tag), (TAPropertyName.chapter_id, run.EchoInfo.Index));
    }

    private void Leave()
    {
        Show(false);
        EventMgr.Send(BattleEvent.PopProcedure);
    }

    private enum RefreshType { None, Talent }

    /// <summary>What is reported of a pick.</summary>
    private sealed class TAData
    {
        public List<int> show { get; } = [];
        public int select { get; set; }
        public int level { get; init; }
        public int time { get; init; }
        public RefreshType refreshType { get; set; }
    }
}
