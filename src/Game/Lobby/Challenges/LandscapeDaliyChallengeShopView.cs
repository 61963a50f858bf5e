/*
 * Lists the goods of the challenge shop, sells them and counts down to the next day. Each cell
 * gets OnBuy and calls it with the id of its goods. A timer runs ShowTime every second, and
 * OnCreate calls it once before, so the countdown has a text from the start.
 */
using GameConfig.Shop;

namespace Vexa.Game.Lobby;

/// <summary>Sells things for challenge points, each once a day.</summary>
public partial class LandscapeDaliyChallengeShopView : DialogView
{
    private static GameDataManager Player => GameDataManager.Instance;

    protected override void OnRegisterEvent() => m_btn_shop_back.Clicked.Add(Close);

    protected override void OnCreate()
    {
        base.OnCreate();
        ShowTime();
        PaintWith(Paint, Player.DaliyChallengeModule);
        AddUITimer(1, ShowTime, isLoop: true);
    }

    private void Paint() => ShowRow<LandscapeDailyChallengeShopCellWidget, ChallengeShop>(
        m_rect_shop_root, TableManager.Instance.Config.TbChallengeShop.DataList, static (cell, goods) => cell.Display(goods, OnBuy));

    /// <summary>The goods are paid for.</summary>
    private static void OnBuy(int id)
    {
        var bag = Player.EquipmentAndBagModule;
        // Gains kept under this reason are dropped before Get; dropped later, this purchase would
        // go with them. A refused purchase opens no reward window.
        bag.ForgetGains(ChangeReason.ChallengeShop);
        if (!Player.DaliyChallengeModule.Get(id))
            return;
        bag.curReason = ChangeReason.ChallengeShop;
        UIManager.Instance.ShowWindow<LandscapePropRewardView>();
    }

    /// <summary>At midnight everything is for sale again.</summary>
    private void ShowTime()
    {
        Player.DaliyChallengeModule.Refresh();
        m_text_time.Text = LocalizationMgr.Instance.GetText("刷新倒计时：", TextSheet.UI) + GameUITool.FormatTime((int)ServerTimeMgr.Instance.GetDayLeftTime().TotalSeconds);
    }
}
