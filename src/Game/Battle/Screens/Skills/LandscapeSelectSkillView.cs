using GameConfig;
using GameConfig.Enum;
using GameConfig.Internal;
using Vexa.Engine;
using Vexa.Framework;
using Vexa.Game.Battle.Services;
using Vexa.Game.Flow;
using Vexa.Game.UI;

namespace Vexa.Game.Battle.Screens;

/// <summary>Offers up to three skills, of which the player takes one.</summary>
public sealed partial class LandscapeSelectSkillView : UIWindow
{
    private const int MAX_SELECT = 3;
    private const float SecondsToButtons = 1;
    private const float SecondsToShowChoice = 0.5f;

    private readonly SelectSkillWidget[] groupWidgets = new SelectSkillWidget[MAX_SELECT];
    private readonly int[] recommoendValue = new int[MAX_SELECT];
    private HeldSkills held = null!;
    private List<SkillGroupUnit> selection = [];
    private Routine? handler;
    private bool isContract;

    public override string UIPath => "Battle/";

    private static ServiceCenter Services => GameBattleManager.Instance.SceService;

    private static SkillGroupService Skills => Services.SkillGroupService;

    public override UIWindowType GetWindowType() => UIWindowType.WindowTop;

    public override MaskType GetModalType() => MaskType.NormalNoClose;

    /// <summary>Begins a new pick.</summary>
    /// <param name="isContract">Only pacts are offered.</param>
    public void SetId(bool isContract)
    {
        this.isContract = isContract;
        m_text_UITitleStyle1.SetLocalText(isContract ? "契约交易" : "神明的馈赠", TextSheet.UI);
        handler?.Stop();
        m_go_button.Active = false;
        handler = m_canvas!.After(SecondsToButtons, () => m_go_button.Active = true);
        ShowInfo();
    }

    protected override void OnRegisterEvent() => m_btn_reselect.Clicked.Add(ReSelelct);

    protected override void OnCreate()
    {
        base.OnCreate();
        for (var i = 0; i < MAX_SELECT; i++)
            groupWidgets[i] = WidgetOn<SelectSkillWidget>(m_go_group_root.Find($"#_SelectSkillWidget{i}")!);
        held = new HeldSkills(this, m_go_skill1, m_go_skill2);
    }

    private void ShowInfo()
    {
        selection = Skills.Selector(MAX_SELECT, isContract, out var enableRefresh);
        if (selection.Count == 0)
        {
            // The procedure that has opened this window must be current before it can be left.
            m_canvas!.After(0, Leave);
            return;
        }
        for (var i = 0; i < MAX_SELECT; i++)
        {
            groupWidgets[i].Reset();
            groupWidgets[i].Node.Active = i < selection.Count;
            recommoendValue[i] = i < selection.Count ? ShowOffer(groupWidgets[i], selection[i]) : 0;
            var choice = i;
            groupWidgets[i].Action = () => SelectEffect(choice);
        }
        var best = recommoendValue.Max();
        for (var i = 0; i < MAX_SELECT; i++)
            groupWidgets[i].Recommoend = Skills.EnableRecommend && best > 0 && recommoendValue[i] == best;
        held.Show();
        m_btn_reselect.Node.Active = enableRefresh && Services.HeroService.ReselectCount > 0;
        m_text_reselect.SetLocalTextFormat("重选（{0}）", TextSheet.UI, Services.HeroService.ReselectCount);
        if (GameBattleManager.AutoBattle)
            SelectEffect(best > 0 ? Array.IndexOf(recommoendValue, best) : 0);
    }

    /// <summary>Returns how well it goes with what the hero has.</summary>
    private static int ShowOffer(SelectSkillWidget card, SkillGroupUnit unit)
    {
        var group = unit.Config();
        var rows = TableManager.Instance.Config.InSkill;
        var skill = rows.Get(group.Group[unit.Next]);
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

    private void ReSelelct()
    {
        EventMgr.Send(BattleEvent.OnHeroReSelect);
        Services.HeroService.ReselectCount--;
        ShowInfo();
    }

    /// <summary>Lets the player see what he has taken before he gets it.</summary>
    private void SelectEffect(int selectIndex)
    {
        handler?.Stop();
        m_go_button.Active = false;
        for (var i = 0; i < MAX_SELECT; i++)
            groupWidgets[i].Select(i == selectIndex);
        PlaySound($"Battle/{SoundRes.Sound_Select_Skill}");
        m_canvas!.After(SecondsToShowChoice, () =>
        {
            Skills.Learn(selection[selectIndex]);
            Leave();
        });
    }

    /// <summary>Another pick may follow at once, in this same window.</summary>
    private void Leave()
    {
        Show(false);
        EventMgr.Send(BattleEvent.PopProcedure);
    }
}
