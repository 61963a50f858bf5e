/*
 * Ties one advert button to the part of the shop that its setting names: the same setting decides
 * whether the button is lit, what a refusal says and what is granted. The base class drives it: it
 * greys the button by IsAvailable, sends a tap to TellWhyNot when nothing is available, and calls
 * Give once the advert was shown, or at once when a card spares it. No state but the setting is
 * kept here.
 */
namespace Vexa.Game.UI;

/// <summary>Gives something of its kind for an advert, wherever in the lobby it stands.</summary>
public sealed class AdsButtonHelper : AdvertButton
{
    [Setting] public AdsShowType AdsShowType { get; set; }

    protected override string Position => AdsShowType.ToString();

    /// <summary>
    /// A kind with no case here, such as Resurrection, is never available, so its button stays grey
    /// and a tap ends in TellWhyNot.
    /// </summary>
    protected override bool IsAvailable => AdsShowType switch
    {
        AdsShowType.AddEnegry => Shop.RewardGetPart.ADGetEnegryAvailable(),
        AdsShowType.PatrolFast => Shop.RewardGetPart.ADGetPatrolFastAvailable(),
        AdsShowType.ShopLowBox => Shop.DrawCardPart.ADGetLowBoxAvailable(),
        AdsShowType.ShopHighBox => Shop.DrawCardPart.ADGetHighBoxAvailable(),
        AdsShowType.ShopGoldCoin => Shop.GoldCoinPart.ADGetGoldCoinAvailable(),
        AdsShowType.ShopDailyDiamonds => Shop.DailyPart.ADGetDiamondsAvailable(),
        AdsShowType.PackLimited => Shop.LimitedPart.ADGetPackAvailable(Shop.LimitedPart.curType),
        _ => false,
    };

    protected override bool IsSpared => GameDataManager.Instance.MonthlyCardModule is var cards
        && (cards.CheckPrivilege(Privilege.RemoveInnerAds) || cards.CheckPrivilege(Privilege.RemoveOutsideAds));

    private static ShopModule Shop => GameDataManager.Instance.ShopModule;

    protected override void TellWhyNot()
    {
        // Reached from a tap while IsAvailable is false; with adverts still left, the refusal is
        // put down to full energy.
        if (AdsShowType == AdsShowType.AddEnegry && Shop.RewardGetPart.GetEngryBuyInfo().ADLeftTimes > 0)
            GameDataManager.ShowMessageTip("体力已满");
        else if (AdsShowType == AdsShowType.ShopDailyDiamonds)
            GameDataManager.ShowMessageTip(MessageTip.ADCD);
        else
            base.TellWhyNot();
    }

    protected override void Give()
    {
        // Asked again, since an advert runs between the tap and the reward, and what was available
        // then may be gone.
        if (!IsAvailable)
            return;
        switch (AdsShowType)
        {
            case AdsShowType.AddEnegry: Shop.RewardGetPart.GetEnegryByAD(); break;
            case AdsShowType.PatrolFast: Shop.RewardGetPart.GetPatrolFastByAD(); break;
            case AdsShowType.ShopLowBox: Shop.DrawCardPart.ADGetLowBox(); break;
            case AdsShowType.ShopHighBox: Shop.DrawCardPart.ADGetHighBox(); break;
            case AdsShowType.ShopGoldCoin: Shop.GoldCoinPart.ADGetGoldCoin(); break;
            case AdsShowType.ShopDailyDiamonds: Shop.DailyPart.ADGetDiamonds(); break;
            case AdsShowType.PackLimited: Shop.LimitedPart.ADGetPackLimited(); break;
        }
        if (AdsShowType is AdsShowType.ShopLowBox or AdsShowType.ShopHighBox)
            LandscapeDrawCardRewardView.Open<LandscapeDrawCardRewardView>();
        else
            LandscapePropRewardView.ShowIf(AdsShowType != AdsShowType.AddEnegry);
    }
}
