/*
 * Shows the finds of a finished draw, either as magic cards or as plain rewards, with a button to
 * draw again. Show fills everything in, and the opener calls it from its ShowWindow callback.
 */
namespace Vexa.Game.Lobby;

/// <summary>All finds of a large draw side by side, and the same draw again.</summary>
public partial class LandscapeDrawCardRewardResultView : UIWindow
{
    private const float Pause = 0.1f;
    private const float PopTime = 0.2f;

    public override string UIPath => "Lobby/View/";

    public override bool IsFullScreen => false;

    public override UIWindowType GetWindowType() => UIWindowType.WindowTop;

    public override MaskType GetModalType() => MaskType.NormalNoClose;

    public void Show(int poolId, IReadOnlyList<SettlePropInfo> finds)
    {
        // OfType drops the nulls of finds that are no cards, so an empty array means plain
        // rewards.
        var cards = finds.Select(static find => MagicCards.OfItem(find.PropID)).OfType<MagicCardListCfg>().ToArray();
        // Cards have words to read, and take all the room.
        m_go_Title.Active = m_tf_ItemGroup.Active = cards.Length == 0;
        m_tf_CardItemGroup.Active = cards.Length > 0;
        if (cards.Length > 0)
            ShowRow<MagicCardItemWidget, (int Place, MagicCardListCfg Card)>(m_tf_CardItemGroup, cards.Index(), ShowCard);
        else
            this.ShowRewards(m_tf_ItemGroup, finds);
        var again = WidgetOn<DrawCardBtnWidget>(m_go_Again);
        // Rank 1 is the pool's second price, counted from 0; the widget takes its number of draws
        // from it.
        again.Show(poolId, 1);
        again.Drawn = Close;
        // Comes after Show on the widget, which has to know the pool before it can count its
        // draws.
        ShowLeftTimes();
        AddUIEvent(ModuleEvent.NextDayTrigger, ShowLeftTimes);
        PlaySound($"Lobby/{(cards.Length > 0 ? SoundRes.Sound_Ad_Card_10 : SoundRes.Sound_Chest_Open10)}");
    }

    private void ShowLeftTimes() => m_text_leftTimes.Text = WidgetOn<DrawCardBtnWidget>(m_go_Again).GetLeftTimesStr();

    /// <summary>One after the other they spring up.</summary>
    private static void ShowCard(MagicCardItemWidget cell, (int Place, MagicCardListCfg Card) find)
    {
        cell.ShowCard(find.Card);
        cell.Node.Scale = Vector2.Zero;
        // The first card starts at once and the tenth after 0.9 seconds, each growing for 0.2
        // seconds.
        Tween.Of(cell.Node).Wait(find.Place * Pause).Scale(cell.Node, 1, PopTime, Ease.OutBack);
    }

    protected override void OnRegisterEvent() => m_btn_Close.Clicked.Add(Close);
}
