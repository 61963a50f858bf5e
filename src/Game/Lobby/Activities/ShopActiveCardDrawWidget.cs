/*
 * Show paints the stand from one activity and keeps it in a field, from which the timer, the draw
 * buttons and the preview work later. A draw acts on that activity and then calls Show again, so
 * that counts, buttons and promises are rebuilt together. Once a second the time left is renewed,
 * until the activity is no longer enabled and the stand empties itself.
 */
using Vexa.Engine.Text;

namespace Vexa.Game.Lobby;

/// <summary>The shop's stand with the draws that are there for a short time only.</summary>
public sealed partial class ShopActiveCardDrawWidget : UIWindowWidget
{
    private ActivityLimitCardDraw? activity;

    /// <summary>Hides itself when there is nothing to draw.</summary>
    public void Show(ActivityLimitCardDraw? shown)
    {
        activity = shown;
        Node.Active = shown is not null;
        if (shown is null)
            return;
        var (row, made) = (shown.Config, shown.Data);
        m_text_title.SetLocalText(row.TileText, TextSheet.UI);
        m_text_Desc.SetLocalText(row.DescText, TextSheet.UI);
        m_img_bg.Sprite = IconMgr.Instance.Shop.Get(row.BgRes);
        m_img_banner.Sprite = IconMgr.Instance.Shop.Get(row.BannerRes);
        // What is left, out of what the row allows: 5 allowed and 2 made reads 3/5.
        m_text_leftTimes_ad.Text = $"{row.AdsTimes - made.AdsTimes}/{row.AdsTimes}";
        m_text_leftTimes_gem.Text = $"{row.GemTimes - made.GemTimes}/{row.GemTimes}";
        m_go_ads.Active = shown.HasAdsDraw;
        m_btn_text_icon_prop.Interactable = shown.HasGemDraw;
        m_btn_text_icon_prop.Get<PropCostButton>()!.SetPropPerice(row.GemPrize);
        // The first promise counts down to half of the gem draws, halved as whole numbers, the
        // second to all of them: with 15 allowed and 4 made they say 15 / 2 - 4 = 3 and 15 - 4 =
        // 11.
        ShowPromise(m_text_must1, row.Must1Text, row.GemTimes / 2 - made.GemTimes);
        ShowPromise(m_text_must2, row.Must2Text, row.GemTimes - made.GemTimes);
        ShowTime();
    }

    protected override void OnRegisterEvent()
    {
        m_btn_PreView.Clicked.Add(OnPreViewClick);
        m_btn_text_icon_ad.Get<AdsButton>()!.AddRewardAction(() => Draw(static draws => draws.DrawWithAds()));
        m_btn_text_icon_prop.Get<PropCostButton>()!.SetRewardAction(() => Draw(static draws => draws.DrawWithGem()));
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        AddUITimer(1, ShowTime, isLoop: true);
    }

    /// <summary>
    /// The label goes away once the count reaches 0 or falls below it.
    /// </summary>
    private static void ShowPromise(Label text, string format, int draws)
    {
        text.Node.Active = draws > 0;
        text.SetLocalTextFormat(format, TextSheet.UI, draws);
    }

    private void ShowTime()
    {
        if (activity is null)
            return;
        // Show(null) also clears the field, so later ticks stop at the check above.
        if (activity.Enabled)
            m_text_time.Text = GameUITool.GetEventTime(activity.GetRemainTime());
        else
            Show(null);
    }

    private void Draw(Action<ActivityLimitCardDraw> draw)
    {
        if (activity is null)
            return;
        // Must come before Show, which reads the counts that are left.
        draw(activity);
        Show(activity);
        LandscapeDrawCardRewardView.Open<LandscapeDrawCardRewardSimpleView>();
    }

    private void OnPreViewClick()
    {
        var row = activity!.Config;
        // Every piece gets the count 1, as the preview tells what can be won and not how much; the
        // highest quality comes first.
        var pieces = TableManager.Instance.Config.TbActivityLimitedCardPool.DataList.Where(pool => row.PreviewPool.Contains(pool.ID))
            .SelectMany(static pool => pool.PropWeight).Select(static item => new SettlePropInfo(item.PropID, 1, item.Quality))
            .Distinct().OrderByDescending(static piece => piece.Quality).ToArray();
        UIManager.Instance.ShowWindow<ItemPreView>(window => window.Show(row.TileText, pieces));
    }
}
