/*
 * Shows the tower chosen by endlessType and lets the player climb it, fetch a waiting chest or
 * visit the shop. SetEndlessPageInfo picks the tower and paints; later Tower.Changed paints again,
 * so the chest's handler only changes the module. ClimbOn is static and takes the type, since the
 * boss window pays and starts its fights through it too. OnCreate sends ChangeCurrentDisplay with
 * EndlessKey, and OnDestroy sends it with -1.
 */
using Common;

namespace Vexa.Game.Lobby;

/// <summary>An endless tower: the layer that comes next, what it gives, and the chest at the end of each ten.</summary>
public sealed partial class LandscapeEndlessChallengeView : UIWindow
{
    /// <summary>The tower of the world map, whose points pay in the shop.</summary>
    public const int ShopTower = 7;

    private const float SecondsToClimb = 0.25f;

    private int endlessType = 1;

    public override string UIPath => "Lobby/View/";

    private static GameDataManager Player => GameDataManager.Instance;

    private static EndlessChallengeModule Tower => Player.EndlessChallengeModule;

    private int Layer => Tower.EndlessPassLayer(endlessType);

    public override UIWindowType GetWindowType() => UIWindowType.WindowTop;

    public void SetEndlessPageInfo(int type)
    {
        endlessType = type;
        RefreshUI();
    }

    /// <summary>While a chest waits, its layer is shown, and it has to be taken before the climb goes on.</summary>
    public void RefreshUI()
    {
        var chest = Tower.GetWaitingChest(endlessType);
        var layer = chest > 0 ? chest : Layer;
        // Each tower is called what its poster says; the one of the world map has none.
        m_text_Title.SetLocalText(TableManager.Instance.Config.TbActivityChallenge.GetOrDefault(LandscapeDefenceChallengeWidget.BeforeTowers + endlessType)?.Title ?? "无尽试炼");
        m_btn_shop.Node.Active = endlessType == ShopTower;
        m_go_HeightLight.Active = m_go_RewardIsGeted.Active = chest > 0;
        m_btn_StartBtn.SetButtonWithChildGray(chest == 0);
        // Title, shop button and chest marks are set by now; without a row for the layer, the rest
        // keeps its old content.
        if (EndlessChallengeModule.GetCfgBylayer(endlessType, layer) is not { } row)
            return;
        m_text_CurrLayer.SetLocalTextFormat("第{0}层", TextSheet.UI, layer);
        // The title is filled with the number of the group, not the layer: with ten layers to a
        // chest, 11 to 20 all give 2.
        m_text_TowerLayer.SetLocalTextFormat(row.Title, TextSheet.UI, (layer - 1) / EndlessChallengeModule.LayersAChest + 1);
        // The attack grows with the layer even within one row: 50 at layer 20 makes 1000.
        m_text_MonsterAtk.Text = CommonFun.ConverK(row.MonsterAtk * layer);
        this.ShowRewards(m_go_RewardParent, row.FixedRewards);
        m_toggle_IsAuto.SetQuietly(Tower.GetIsAuto(endlessType));
        var price = row.CastItem[0];
        m_img_castIcon.Sprite = IconMgr.Instance.Equip.Get(EquipmentHelper.GetIconID(price.PropID, PropQuality.White));
        m_text_CastValue.Text = $"{price.Count}";
        // Steps run from 1 to the full count, never 0: with ten to a chest, layer 20 is step 10
        // and fills the slider, and 21 starts again at 1.
        var step = (layer - 1) % EndlessChallengeModule.LayersAChest + 1;
        m_text_lv.Text = $"{step}/{EndlessChallengeModule.LayersAChest}";
        // Without the cast the division would be one of whole numbers, and the slider would stand
        // at 0 until the last step.
        m_slider_Slider.Get<UISliderChange>()!.NumberChangeToTarget((float)step / EndlessChallengeModule.LayersAChest, SecondsToClimb);
        ShowTimeLeft();
    }

    protected override void OnRegisterEvent()
    {
        m_btn_Back.Clicked.Add(Close);
        m_btn_StartBtn.Clicked.Add(OnStartBtnClick);
        m_btn_ChestBtn.Clicked.Add(OnChestBtnClick);
        m_btn_RankBtn.Clicked.Add(static () => UIManager.Instance.ShowWindow<LandscapeRankView>());
        m_btn_shop.Clicked.Add(static () => UIManager.Instance.ShowWindow<LandscapeDaliyChallengeShopView>());
        m_toggle_IsAuto.Changed.Add(isOn => Tower.SetIsAuto(endlessType, isOn));
        AddUIEvent(Tower.Changed, RefreshUI);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        PlaySound("Lobby/Sound_Pop_Open");
        m_go_Hero.Get<HeroStand>()!.ShowHero(Player.HeroModule.GetCurrentHeroInfo().ID);
        EventMgr.Send(LobbyEventDefine.ChangeCurrentDisplay, (int)PropDefine.EndlessKey);
    }

    protected override void OnDestroy()
    {
        PlaySound("Lobby/Sound_Pop_Close");
        EventMgr.Send(LobbyEventDefine.ChangeCurrentDisplay, -1);
        base.OnDestroy();
    }

    /// <summary>All towers fall with the week.</summary>
    private void ShowTimeLeft()
    {
        var timer = m_text_time.Get<UITimerChange>()!;
        timer.timeFormat = LocalizationMgr.Instance.GetText("重置时间：{0}天{1}时{2}分", TextSheet.UI);
        timer.Follow(ServerTimeMgr.Instance.GetWeekLeftTime);
    }

    private void OnStartBtnClick()
    {
        // Asked again at the click, so a waiting chest stops the climb however the button looks.
        if (Tower.GetWaitingChest(endlessType) == 0)
            ClimbOn(endlessType);
    }

    /// <summary>Pays for the next layer of a tower and goes there, or says what is lacking.</summary>
    public static bool ClimbOn(int type)
    {
        // No row for the next layer means that there is nothing to climb; nothing is paid.
        if (EndlessChallengeModule.GetCfgBylayer(type, Tower.EndlessPassLayer(type)) is not { } row)
            return false;
        var price = row.CastItem[0];
        // Only the first entry of CastItem is charged. The battle starts after the payment has
        // gone through, and true tells the caller that it did.
        if (!Player.CostProp(price.PropID, price.Count, ChangeReason.Normal))
        {
            // Lacking energy opens the window that sells it, and the tip follows as for any other
            // prop.
            if (price.PropID == (int)PropDefine.Enegry)
                UIManager.Instance.ShowWindow<LandscapeEnegryBuyingView>();
            GameDataManager.ShowPropNotEnoughTip(price.PropID);
            return false;
        }
        Player.StartEndlessBattle(row, BattleType.Def);
        return true;
    }

    private void OnChestBtnClick()
    {
        // The same button fetches a waiting chest or, when none waits, only shows in a bubble what
        // a later one holds. If that layer has no row, nothing appears.
        if (Tower.GetWaitingChest(endlessType) is > 0 and var chest)
        {
            Tower.SetRewarded(endlessType, chest);
            return;
        }
        var next = (Layer / EndlessChallengeModule.LayersAChest + 1) * EndlessChallengeModule.LayersAChest;
        if (EndlessChallengeModule.GetCfgBylayer(endlessType, next) is { } row)
            GameDataManager.ShowInfoPropBubble(m_btn_ChestBtn.Node.Position, row.ExpandRewards, new(0, 30, 0));
    }
}
