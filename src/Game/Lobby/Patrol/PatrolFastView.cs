/*
 * Offers a fast patrol for energy or an advert and shows its loot and the tries left today.
 * Refresh paints from the shop and the monthly cards. The window doesn't close itself after
 * paying: it listens to the AllFastPatrol field and closes when that changes. Short of energy, the
 * player is sent to the energy window; a third button leads to the cards.
 */
namespace Vexa.Game.Lobby;

/// <summary>Brings two hours of loot at once, for energy or an advert.</summary>
public sealed partial class PatrolFastView : DialogView
{
    /// <summary>
    /// Kept from OnRegisterEvent so that OnDestroy can take the listener off the same field.
    /// </summary>
    private DataField? patrols;

    private static GameDataManager Player => GameDataManager.Instance;

    protected override void OnRegisterEvent()
    {
        m_btn_Close.Clicked.Add(Close);
        m_btn_buy_card.Clicked.Add(() =>
        {
            // This window and the patrol window behind it both go before the cards are shown.
            Close();
            UIManager.Instance.CloseWindow<LandscapePatrolView>();
            UIManager.Instance.ShowWindow<LandscapeMonthlyCardView>();
        });
        var price = m_btn_Enegry_Get.Get<PropCostButton>()!;
        // The cost button chooses between the two actions: the patrol if the price can be paid,
        // the energy window if not.
        price.SetRewardAction(OnEnergyPaid);
        price.SetInsufficientAction(static () => UIManager.Instance.ShowWindow<LandscapeEnegryBuyingView>());
        patrols = Player.DataFieldModule.AddChangeListener(DataFieldName.AllFastPatrol, OnPatrol);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        m_go_Hero.Get<HeroStand>()!.ShowHero(Player.HeroModule.GetCurrentHeroInfo().ID, animation: "move");
        PaintWith(Refresh, Player.MonthlyCardModule, Player.ShopModule);
    }

    protected override void OnDestroy()
    {
        // The field belongs to the player's data and outlives the window; without this, it would
        // go on calling a window that is gone.
        patrols?.RemoveListener(OnPatrol);
        base.OnDestroy();
    }

    private void Refresh()
    {
        var patrol = Player.ShopModule.RewardGetPart;
        var info = patrol.GetPatrolFastViewInfo();
        m_btn_Enegry_Get.Get<PropCostButton>()!.SetPropPerice(patrol.FastPatrolPrice, PropDefine.Enegry);
        m_text_Enegry_Desc.SetLocalTextFormat("今日剩余次数：{0}", TextSheet.UI, info.EnegryLeftTimes);
        m_text_AD_Desc.SetLocalTextFormat("今日剩余次数：{0}", TextSheet.UI, info.ADLeftTimes);
        m_btn_Enegry_Get.SetButtonInteractable(info.EnegryLeftTimes > 0);
        m_btn_AD_Get.SetButtonInteractable(info.ADLeftTimes > 0);
        this.ShowRewards(m_tf_GetItem, ShopModuleRewardGet.CalPatrolFastReward().Select(static find => new SettlePropInfo(find.Key, find.Value)));
        // Offered only once the cards are unlocked, and no longer to an owner of the pro card.
        m_btn_buy_card.Node.Active = FunctionUnlockMgr.Instance.IsUnlocked(FunctionUnlockMgr.FunctionType.MonthlyCard) && !Player.MonthlyCardModule.IsProCard();
    }

    private static void OnEnergyPaid()
    {
        // The patrol is carried out first, as the reward window is opened without being handed any
        // rewards here.
        Player.ShopModule.RewardGetPart.FastPatrolByProp();
        UIManager.Instance.ShowWindow<LandscapePropRewardView>();
    }

    /// <summary>
    /// The values don't matter: whatever changes the field closes the window.
    /// </summary>
    private void OnPatrol(float value, float old, int reason) => Close();
}
