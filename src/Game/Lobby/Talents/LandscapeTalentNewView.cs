/*
 * Runs the talent window, where gold raises the base talents together and talent points raise
 * single stars. OnCreate collects a widget for each star in extraList; RefreshBase and
 * RefreshExtra paint the two halves from TalentNewModule. Draw picks a star by the weights that
 * Display left in the widgets, raises it in the module and starts ShowDraw, which plays the lights
 * and repaints the stars only at its end. The quick button ends the lights through quickSkipAnim.
 */
using System.Collections;
using Vexa.Engine.UI;

namespace Vexa.Game.Lobby;

/// <summary>Talents under the stars: a draw lets one of them shine brighter, gold raises the others together.</summary>
public partial class LandscapeTalentNewView : UIWindow
{
    private const double FlashSeconds = 3;
    private const double LastSeconds = 0.5;
    private const float StarRadius = 62;
    private const float EdgeOfScreen = 12;

    /// <summary>
    /// In the order of the places in the layout, which decides which talent each star gets.
    /// </summary>
    private readonly List<LandscapeTalentExtraWidget> extraList = [];
    private bool quickSkipAnim;

    public override string UIPath => "Lobby/View/";

    public override MaskType GetModalType() => MaskType.NoneType;

    private static TalentNewModule Talents => GameDataManager.Instance.TalentNewModule;

    protected override void OnRegisterEvent()
    {
        m_btn_back.Clicked.Add(Close);
        m_btn_quick.Clicked.Add(() => quickSkipAnim = true);
        m_btn_InfoMaskPanel.Clicked.Add(() => m_go_InfoTip.Active = m_btn_InfoMaskPanel.Node.Active = false);
        m_btn_reset.Clicked.Add(Reset);
        m_btn_AboutBtn.Clicked.Add(static () => UIManager.Instance.ShowWindow<LandscapeCommonTipsView>(static view =>
        {
            var texts = LocalizationMgr.Instance;
            view.SetTipsInfo(texts.GetText("天赋说明:\r\n") + texts.GetText("玩家每升1级可以获得2个天赋点,天赋点可以激活或升级天赋。"));
        }));
        m_btn_level_up.Get<PropCostButton>()!.SetRewardAction(UpgradeBase);
        var draw = m_btn_extra_level_up.Get<PropCostButton>()!;
        draw.SetRewardAction(Draw);
        // Takes the place of the draw when the player lacks the point it costs.
        draw.SetInsufficientAction(OfferWay);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var place in m_rect_extra_root.Children.ToArray())
            extraList.Add(WidgetOn<LandscapeTalentExtraWidget>(place));
        RedotMgr.Instance.CreatRedPoint(this, m_btn_level_up.Node, RedotMgr.RedPathType.TalenBase);
        RedotMgr.Instance.CreatRedPoint(this, m_btn_extra_level_up.Node, RedotMgr.RedPathType.TalenExtra);
        m_btn_quick.Node.Active = m_go_InfoTip.Active = m_btn_InfoMaskPanel.Node.Active = false;
        PaintWith(RefreshBase, GameDataManager.Instance.PlayerModule);
        RefreshExtra();
        GameEventMgr.Instance.Send(GuideModule.NavigateTalentEventID);
    }

    private void RefreshBase()
    {
        ShowRow<LandscapeTalentBaseWidget, Talent>(m_rect_base_root, Talents.GetBaseTalent(), static (row, talent) => row.Display(talent));
        var times = Talents.GetBaseTalentUpgrateTimes();
        m_btn_level_up.Get<PropCostButton>()!.SetPropPerice(Talents.GetUpgradeBaseTalentCost(), PropDefine.GoldCoin);
        m_btn_level_up.Node.Active = times > 0;
        // Three cases: at the top level the text says so, with upgrades left it gives their
        // number, and with none it gives a 0 in the TooLittle tint while the button is hidden.
        if (Talents.IsBaseTalentFull)
            m_text_level_up_times.SetLocalText("满级", TextSheet.UI);
        else
            m_text_level_up_times.SetLocalTextFormat("提升等级获得升级次数,剩余{0}次", TextSheet.UI, times > 0 ? times : GameUITool.GetColorTagStr(Tints.TooLittle, "0"));
        // The module counts levels from 0, so a stored 0 is shown as 1.
        m_text_base_level.Text = $"{LocalizationMgr.Instance.GetText("等级", TextSheet.UI)} {Talents.GetBaseTalentLevel() + 1}";
    }

    private void UpgradeBase()
    {
        Talents.UpgradeBaseTalentLevel();
        // The rows get their new values before they flash, so the effect plays over the new
        // numbers.
        RefreshBase();
        foreach (var row in m_rect_base_root.Children)
            WidgetOn<LandscapeTalentBaseWidget>(row).Flash();
        PlaySound("Lobby/Sound_Talent_BaseTrigger");
    }

    private void RefreshExtra()
    {
        // Zip pairs by position and stops at the shorter list. The lines below read the Talent of
        // the stars, so there must be a talent for each place in the layout.
        foreach (var (star, talent) in extraList.Zip(Talents.GetExtraTalent()))
            star.Display(talent, () => Explain(star));
        // A star at its last level weighs 0, so the button goes once there is nothing left to
        // draw.
        m_btn_extra_level_up.Node.Active = extraList.Any(static star => star.Weight > 0);
        m_btn_reset.Node.Active = extraList.Any(static star => star.Talent.Level > 0);
        m_btn_extra_level_up.Get<PropCostButton>()!.SetPropPerice(1, PropDefine.TalentPoint);
    }

    /// <summary>The talent has its level at once; the lights only tell which one it was.</summary>
    private void Draw()
    {
        // The weights are listed in the order of extraList, so the index that comes back fits it.
        // The button shows only while some weight is above 0.
        var chosen = extraList[MathCommonFunction.RandWeight([.. extraList.Select(static star => star.Weight)])];
        Talents.UpgradeExtraTalent(chosen.Talent.ID);
        StartStepRoutine(ShowDraw(chosen));
    }

    /// <summary>Points come with the player's own levels, and those from the map.</summary>
    private void OfferWay()
    {
        var texts = LocalizationMgr.Instance;
        var question = texts.GetTextFormat("前往主线章节升级玩家获得{0}?", TextSheet.UI, texts.GetText("天赋点"));
        UIManager.Instance.ShowWindow<LandscapeCommonOkCancelView>(view => view.ShowOkCancel(question, () =>
        {
            Close();
            GameEventMgr.Instance.Send(LobbyEventDefine.ChangeLobyWidget, CenterWeigetType.Map, default);
        }));
    }

    private IEnumerator ShowDraw(LandscapeTalentExtraWidget chosen)
    {
        // A skip from the draw before would otherwise end these lights at once.
        quickSkipAnim = false;
        ShowLights(areRunning: true);
        // The weights are still those from before the draw, as only RefreshExtra renews them. So
        // the chosen star is among the candidates even if it has just reached its last level.
        var candidates = extraList.Where(static star => star.Weight > 0).ToArray();
        MathCommonFunction.ShuffleArray(candidates);
        // Three rounds share FlashSeconds: 4 candidates make 12 flashes of 0.25 seconds. A single
        // candidate skips the loop, as there is nothing to choose between, and a skip takes effect
        // after the current wait.
        for (var i = 0; i < 3 * candidates.Length && candidates.Length > 1 && !quickSkipAnim; i++)
        {
            candidates[i % candidates.Length].PlayAnim("talent_flush");
            PlaySound("Lobby/Sound_Talent_Loop");
            yield return Wait.Seconds(FlashSeconds / (3 * candidates.Length));
        }
        // From here on there is nothing left to skip.
        m_btn_quick.Node.Active = false;
        chosen.PlayAnim("trigger");
        PlaySound("Lobby/Sound_Talent_Trigger");
        yield return Wait.Seconds(LastSeconds);
        ShowLights(areRunning: false);
        // The new level shows only now; painted earlier, it would give the result away during the
        // lights.
        RefreshExtra();
        GameEventMgr.Instance.Send(GuideModule.TalentCoinUpgrade);
    }

    /// <summary>The buttons only fade: to one that had come anew the clicks of who draws and skips at one place would not belong.</summary>
    private void ShowLights(bool areRunning)
    {
        var buttons = m_go_Draw.Get<PanelGroup>()!;
        (buttons.Alpha, buttons.TakesHits) = (areRunning ? 0 : 1, !areRunning);
        m_btn_quick.Node.Active = areRunning;
    }

    private void Reset()
    {
        // Read once, so that the check, the question and the payment use the same price.
        var cost = Talents.ResetCost;
        if (!GameDataManager.Instance.EnoughProp((int)PropDefine.Diamonds, cost))
        {
            GameDataManager.ShowPropNotEnoughTip(PropDefine.Diamonds);
            return;
        }
        var question = LocalizationMgr.Instance.GetTextFormat("花{0}颗钻石重置天赋？天赋点全部返还。", TextSheet.UI, cost);
        UIManager.Instance.ShowWindow<LandscapeCommonOkCancelView>(view => view.ShowOkCancel(question, () =>
        {
            // Paid only on consent, and checked again, since the diamonds may have changed while
            // the question was open. The talents are reset only after the payment succeeds.
            if (!GameDataManager.Instance.CostProp((int)PropDefine.Diamonds, cost, ChangeReason.ShopCost))
                return;
            Talents.ResetExtraTalent();
            RefreshExtra();
        }));
    }

    /// <summary>Says what a star does, above it.</summary>
    private void Explain(LandscapeTalentExtraWidget star)
    {
        // A star without a level has nothing to explain yet, so a message takes the place of the
        // tip.
        if (star.Talent.Level == 0)
        {
            GameDataManager.ShowMessageTip(MessageTip.UnLockView);
            return;
        }
        var row = TableManager.Instance.Config.InSkillTalent[star.Talent.Entry];
        m_text_InfoTitle.SetLocalText(row.Name);
        m_text_InfoDesc1.Text = star.Talent.Describe();
        m_text_InfoDesc2.SetLocalText(row.Desc2);
        m_go_InfoTip.Position = star.Node.Position;
        // The tip is first put on the star in world space; its local position is then in the same
        // space as the parent's Area, which Beside needs.
        m_go_InfoTip.LocalPosition = Beside(m_go_InfoTip.LocalPosition);
        m_go_InfoTip.Active = m_btn_InfoMaskPanel.Node.Active = true;
        // Starts from a scale of zero, from which the tween lets it grow.
        m_go_InfoTip.Scale = default;
        Tween.Of(m_go_InfoTip).Scale(m_go_InfoTip, 1, 0.2, Ease.OutBack);
    }

    /// <summary>Where the words about a star are wholly on the screen: above it, or below the highest ones.</summary>
    private Vector3 Beside(Vector3 star)
    {
        // The parent must be a Panel, and at least as wide as the words with both margins, because
        // Math.Clamp throws when its lower bound exceeds the upper.
        var (room, words) = (((Panel)m_go_InfoTip.Parent!).Area, m_go_InfoTip.Size);
        var side = words.X / 2 + EdgeOfScreen;
        // Y is the lower edge of the words. With a top edge at 360, words 100 high and a star at
        // 300, above is 362 and 362 + 100 + 12 is too high, so they go to 300 - 62 - 100 = 138.
        var above = star.Y + StarRadius;
        return star with
        {
            X = Math.Clamp(star.X, room.Min.X + side, room.Max.X - side),
            Y = above + words.Y + EdgeOfScreen <= room.Max.Y ? above : star.Y - StarRadius - words.Y,
        };
    }
}
