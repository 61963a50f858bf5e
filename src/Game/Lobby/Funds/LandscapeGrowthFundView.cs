/*
 * Shows four growth funds on tabs, each with two lines for sale and a row of steps. Choosing a tab
 * stores its index in place, paints the fund and scrolls to the first gift that can be taken.
 * Paint is also handed to PaintWith together with the fund module, and reads everything anew from
 * place and that module.
 */
using GameConfig.Player;
using Vexa.Engine.UI;
using Grade = Vexa.Game.Player.GrowthFundViewModule.Grade;
using GrowthFundType = Vexa.Game.Player.GrowthFundViewModule.GrowthFundType;

namespace Vexa.Game.Lobby;

/// <summary>A tree that bears gifts with the chapters: one line for everybody, two for gardeners.</summary>
public partial class LandscapeGrowthFundView : UIWindow
{
    /// <summary>
    /// The order is shared: one index picks the fund, its badge, its tab and, added to
    /// FunctionType.GrowthFund, the function that unlocks the tab. A new fund needs its place in
    /// all of them.
    /// </summary>
    private static readonly GrowthFundType[] funds = [GrowthFundType.Growth, GrowthFundType.Elite, GrowthFundType.Expert, GrowthFundType.Epic];
    private static readonly RedotMgr.RedPathType[] badges = [RedotMgr.RedPathType.GrowthBtn, RedotMgr.RedPathType.EliteBtn, RedotMgr.RedPathType.ExpertBtn, RedotMgr.RedPathType.EpicBtn];

    private const float StepsInSight = 6.5f;

    private int place;

    public override string UIPath => "Lobby/View/";

    public override MaskType GetModalType() => MaskType.NoneType;

    private static GrowthFundViewModule Funds => GameDataManager.Instance.GrowthFundViewModule;

    protected override void OnRegisterEvent()
    {
        m_btn_back.Clicked.Add(Close);
        this.OnTab(m_go_Tabs, chosen =>
        {
            place = chosen;
            Paint();
            ScrollToGift();
        });
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        for (var i = 0; i < badges.Length; i++)
        {
            RedotMgr.Instance.CreatRedPoint(this, m_go_Tabs.Children[i], badges[i]);
            // The first fund is open to everybody; the others show their tab only once their
            // function is unlocked.
            m_go_Tabs.Children[i].Active = i == 0 || FunctionUnlockMgr.Instance.IsUnlocked(FunctionType.GrowthFund + i);
        }
        PaintWith(Paint, Funds);
        ScrollToGift();
    }

    /// <summary>Begins with the first gift that can be taken: it may lie far ahead.</summary>
    private void ScrollToGift()
    {
        var steps = GrowthFundViewModule.GetCfgList(funds[place]);
        var first = Array.FindIndex(steps, static step => GrowthFundViewModule.Grades.Any(grade => Funds.IsCanClaim(step.ID, grade)));
        // With 20 steps and the tenth ready, first is 9 and 9 / 13.5 scrolls to 0.67. From index
        // 14 on the quotient passes 1 and is held at the end; with nothing to take, -1 is held at
        // 0, the beginning.
        m_scroll_Steps.HorizontalPosition = Math.Clamp(first / (steps.Length - StepsInSight), 0, 1);
    }

    private void Paint()
    {
        var fund = funds[place];
        // The tree grows from tab to tab: 0.7 for the first fund, 1.0 for the fourth.
        m_go_Tree.Scale = new Vector2(0.7f + 0.1f * place);
        ShowLine(fund, Grade.Primary, m_btn_middle, m_tf_middesc);
        ShowLine(fund, Grade.Medium, m_btn_high, m_tf_highdesc);
        ShowRow<LandscapeGrowthFundItem, GrowthFund>(m_tf_itemContent, GrowthFundViewModule.GetCfgList(fund), static (step, row) => step.Show(row));
    }

    private static void ShowLine(GrowthFundType fund, Grade grade, Button button, Node owned)
    {
        var isOwned = Funds.IsBuy(fund, grade);
        button.Node.Active = !isOwned;
        owned.Active = isOwned;
        button.Get<ProductButton>()!.SetProductId(GrowthFundViewModule.GetShopId(fund, grade));
    }
}
