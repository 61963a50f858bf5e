using GameConfig;
using GameConfig.Enum;
using Vexa.Engine;
using Vexa.Engine.Text;
using Vexa.Engine.UI;
using Vexa.Framework;
using Vexa.Game.Flow;
using Vexa.Game.Lobby;
using Vexa.Game.Online;
using Vexa.Game.Player;
using Vexa.Game.UI;
using Vexa.Samples;
using MonthlyCardType = Vexa.Game.Player.MonthlyCardModule.MonthlyCardType;

namespace Vexa.Game.Tests.UI;

/// <summary>What a player does at home, through the windows: he takes, buys, draws, and is asked.</summary>
public sealed class HomeWindowsTests : UIFixture
{
    /// <summary>Rows of TbPopup; the card comes first.</summary>
    private const int RoyalCard = 2;
    private const int RateUs = 3;

    private readonly List<string> report = [];

    public HomeWindowsTests()
    {
        EngineLog.Written += Keep;
        TableManager.Instance.Active();
        LocalizationMgr.Instance.Active();
        IconMgr.Instance.Active();
        SavedPlayers.Enter(SavedPlayers.Middle, ServerTimeMgr.Instance.GetNowTime());
        GameDataManager.Instance.InitData();
    }

    private static GameDataManager Player => GameDataManager.Instance;

    public override void Dispose()
    {
        EngineLog.Written -= Keep;
        base.Dispose();
    }

    [Fact]
    public void The_sack_of_the_patrol_is_emptied_once()
    {
        var window = Open<LandscapePatrolView>();
        var gold = Player.GetPropCount((int)PropDefine.GoldCoin);
        Press(window, "m_btn_Receive");
        Assert.True(Player.GetPropCount((int)PropDefine.GoldCoin) > gold);
        gold = Player.GetPropCount((int)PropDefine.GoldCoin);
        Assert.NotNull(Manager.GetWindow<LandscapePropRewardView>());
        Press(window, "m_btn_Receive");
        Assert.Equal(gold, Player.GetPropCount((int)PropDefine.GoldCoin));
    }

    [Fact]
    public void A_chest_takes_a_key_and_shows_its_find()
    {
        var window = Open<LandscapeShopView>();
        var (keys, opened) = (Player.GetPropCount(2001001), Player.DataFieldModule.GetDataField(DataFieldName.OpenChest));
        Press(window, "m_btn_Buy");
        Assert.Equal((keys - 1, opened + 1), (Player.GetPropCount(2001001), Player.DataFieldModule.GetDataField(DataFieldName.OpenChest)));
        var find = Manager.GetWindow<LandscapeDrawCardRewardView>()!;
        Assert.NotEqual("", find.Node.GetAll<Label>().First(static label => label.Node.Name == "m_text_Name").Text);
    }

    [Fact]
    public void A_card_is_sold_through_the_store_and_pays_every_day()
    {
        PayMgr.Instance.Active();
        var window = Open<LandscapeMonthlyCardView>();
        Press(window, "m_btn_buy");
        Press(Manager.GetWindow<TestStoreView>()!, "m_btn_Buy");
        Host.StepSeconds(3);
        Assert.False(Player.MonthlyCardModule.IsOverdue(MonthlyCardType.Norm));
        var diamonds = Player.GetPropCount((int)PropDefine.Diamonds);
        Press(window, "m_btn_claim");
        Assert.Equal(diamonds + 60, Player.GetPropCount((int)PropDefine.Diamonds));
        Press(window, "m_btn_claim");
        Assert.Equal(diamonds + 60, Player.GetPropCount((int)PropDefine.Diamonds));
        Assert.Equal("", string.Join("\n", report.Where(static line => line.Contains("Exception", StringComparison.Ordinal))));
    }

    [Fact]
    public void Offers_come_home_one_after_the_other()
    {
        var popups = PopupViewMgr.Instance;
        popups.AddViewToPoPuList(RateUs);
        popups.AddViewToPoPuList(RoyalCard);
        Host.StepSeconds(1);
        Assert.Equal((null, null, false), (Manager.GetWindow<PermanentPrivilegeView>(), Manager.GetWindow<RateUSView>(), popups.IsHadPopupView));
        GameEventMgr.Instance.Send(ModuleEvent.BackToHomeTrigger);
        Host.StepSeconds(1);
        Assert.Null(Manager.GetWindow<RateUSView>());
        Manager.GetWindow<PermanentPrivilegeView>()!.Close();
        Host.StepSeconds(1);
        Assert.True(popups.IsHadPopupView);
        Manager.GetWindow<RateUSView>()!.Close();
        Host.StepSeconds(1);
        Assert.False(popups.IsHadPopupView);
    }

    /// <summary>Presses the first button of that name which can be seen, as a finger would.</summary>
    private void Press(UIWindow window, string name)
    {
        window.Node.GetAll<Button>(includeHidden: false).FirstOrDefault(button => button.Node.Name == name && button.Interactable)?.Click();
        Host.StepSeconds(1);
    }

    private void Keep(LogKind kind, string text, string stack) => report.Add($"{text}\n{stack}");
}
