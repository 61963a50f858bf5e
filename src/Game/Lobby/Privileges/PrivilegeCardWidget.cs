/*
 * Paints one card from its table row and the player's state. Show must come first: it sets the
 * card, lists the gains that Describe finds in the row, and calls UpdateState for the days left,
 * the buttons and the icons. Claiming asks the card module for today's reward; the widget doesn't
 * repaint itself, but relies on its window to call Show again.
 */
using System.Globalization;
using Vexa.Engine.Drawing;
using MonthlyCardState = Vexa.Game.Player.MonthlyCardModule.MonthlyCardState;
using MonthlyCardType = Vexa.Game.Player.MonthlyCardModule.MonthlyCardType;

namespace Vexa.Game.Lobby;

/// <summary>A card for sale: what it brings, how long it still lasts, and the day's diamonds.</summary>
public sealed partial class PrivilegeCardWidget : UIWindowWidget
{
    /// <summary>
    /// The doubled braces survive the interpolation as {0} and {1}, which Describe fills with the
    /// amount and the unit; the colour is put in here.
    /// </summary>
    private const string Gain = $" <color=#{Tints.Good}>+ {{0}}{{1}}</color>";

    private static readonly Colour Green = Colour.Parse("#" + Tints.Good);

    /// <summary>
    /// Read at the click and in UpdateState, so the widget serves whichever card was shown last.
    /// </summary>
    private MonthlyCardType card;

    private static MonthlyCardModule Cards => GameDataManager.Instance.MonthlyCardModule;

    public void Show(MonthlyCardType type)
    {
        card = type;
        var cfg = MonthlyCardModule.GetCfg(type);
        m_text_title.SetLocalText(cfg.Name);
        m_text_card_buy.Text = $"x{cfg.MonthCardBuyGem}";
        m_text_card_reward.Text = $"x{cfg.MonthCardDaliyGem}";
        m_btn_buy.Get<ProductButton>()!.SetProductId(cfg.ShopID);
        ShowRow<PrivilegeLineWidget, string>(m_rect_content_card, Describe(cfg), static (line, text) => line.Show(text));
        UpdateState();
    }

    protected override void OnRegisterEvent() => m_btn_claim.Clicked.Add(() => LandscapePropRewardView.ShowIf(Cards.ClaimTodayReward(card)));

    /// <summary>
    /// Yields one line for each gain above 0, in the order of the array, and one more if the card
    /// removes adverts.
    /// </summary>
    private static IEnumerable<string> Describe(MonthlyCardCfg cfg)
    {
        (string Text, float Value, string Unit)[] gains =
        [
            ("巡逻收益", cfg.PatrolAddtionReward * 100, NumberFormatInfo.CurrentInfo.PercentSymbol),
            ("巡逻累计时间", cfg.PatrolExtraHours, " " + Translate("小时")),
            ("快速巡逻次数", cfg.FastPatrolTimes, ""),
            ("战斗中基础拾取范围", cfg.PickRange * 100, NumberFormatInfo.CurrentInfo.PercentSymbol),
            ("体力上限", cfg.AddtionStength, ""),
            ("神秘宝藏免费获取次数", cfg.ExtraMysteriousTimes, ""),
        ];
        // Shares are stored as fractions: 0.2 becomes 20 and reads "+ 20%" in a culture with that
        // sign. Rounding also removes what the multiplication of floats leaves behind.
        foreach (var (text, value, unit) in gains.Where(static gain => gain.Value > 0))
            yield return Translate(text) + string.Format(null, Gain, MathF.Round(value), unit);
        if (cfg.Privilege.HasFlag(Privilege.RemoveOutsideAds))
            yield return Translate("不再看广告");
    }

    private static string Translate(string text) => LocalizationMgr.Instance.GetText(text, TextSheet.UI);

    private void UpdateState()
    {
        // Below 0 days the card isn't owned, ForEver means that it doesn't run out, and any other
        // number is shown as days left.
        var (state, days) = (Cards.GetMonthlyCardState(card), Cards.GetRemainingDays(card));
        m_text_Desc3.Colour = days < 0 ? Colour.White : Green;
        if (days is < 0 or MonthlyCardModule.ForEver)
            m_text_Desc3.SetLocalText(days < 0 ? "未购买" : "永久有效", TextSheet.UI);
        else
            m_text_Desc3.SetLocalTextFormat("剩余时间:{0}天", TextSheet.UI, days);
        // A card to be renewed shows the buy button again, with another word on it. Of buying,
        // claiming and the claimed text, a state brings up one at most.
        var isForSale = state is MonthlyCardState.UnBuy or MonthlyCardState.Renew;
        m_btn_buy.Node.Active = isForSale;
        m_btn_claim.Node.Active = state == MonthlyCardState.Unclaim;
        m_text_claim.Node.Active = state == MonthlyCardState.Claimed;
        // The first icon marks every card that isn't UnBuy; the daily one needs Claimed or Renew.
        m_tf_monthFristClaimIcon.Active = state != MonthlyCardState.UnBuy;
        m_tf_monthDailyClaimIcon.Active = state is MonthlyCardState.Claimed or MonthlyCardState.Renew;
        // C writes the price as currency in the current culture.
        m_text_buy.Text = $"{Translate(state == MonthlyCardState.Renew ? "续费" : "购买")}  {PayMgr.GetPriceByShopID(MonthlyCardModule.GetCfg(card).ShopID):C}";
    }
}
