using GameConfig;
using GameConfig.Enum;
using Vexa.Game.Flow;
using Vexa.Game.Player;
using Vexa.Game.UI;

namespace Vexa.Game.Lobby;

/// <summary>The town's first page: who I am, what I have, and the way out to the next chapter.</summary>
public sealed partial class LandscapeMainLobbyView : UIWindow
{
    public override string UIPath => "Lobby/View/";

    private static GameDataManager Player => GameDataManager.Instance;

    /// <summary>Somebody who has never fought begins with the opening battle.</summary>
    private static int NextChapter => Player.DataFieldModule.GetDataField(DataFieldName.PartakeMainLine) == 0 ? 0 : Player.AreaChapterModule.GetUnLockChapterId();

    public override MaskType GetModalType() => MaskType.NoneType;

    protected override void OnRegisterEvent()
    {
        base.OnRegisterEvent();
        AddUIEvent(LobbyEventDefine.PropChange, (_, _, _) => Refresh());
        m_btn_Start.Clicked.Add(OnStart);
    }

    /// <summary>What the last battle earned arrives here.</summary>
    protected override void OnVisible()
    {
        base.OnVisible();
        AttributeBridgeManager.Instance.TrySettle();
        Refresh();
        EventMgr.Send(GuideModule.BackToHomeEventID);
        if (AttributeBridgeManager.TryResumeBattle())
            UIManager.Instance.ShowWindow<LandscapeResumeBattleView>();
    }

    private void Refresh()
    {
        var chapter = TableManager.Instance.Config.TbAreaChapter[NextChapter];
        m_text_UserName.SetLocalTextFormat("欢迎，{0}！", TextSheet.UI, Player.PlayerModule.PlayerName);
        m_text_Level.Text = $"Lv.{Player.PlayerModule.CurrencyDic[PlayerCurrencyType.Level].Value}";
        m_text_Energy.Text = $"{Player.GetPropCount((int)PropDefine.Enegry)}";
        m_text_Diamonds.Text = GameUITool.GetSimpleNumber(Player.GetPropCount((int)PropDefine.Diamonds));
        m_text_GoldCoin.Text = GameUITool.GetSimpleNumber(Player.GetPropCount((int)PropDefine.GoldCoin));
        m_text_Title.SetLocalText(chapter.Title, TextSheet.Common);
        m_text_EnegryCount.Text = $"{chapter.Enegry}";
    }

    private void OnStart()
    {
        var chapter = TableManager.Instance.Config.TbAreaChapter[NextChapter];
        if (chapter.Enegry > 0 && !Player.CostProp((int)PropDefine.Enegry, chapter.Enegry))
            GameDataManager.ShowPropNotEnoughTip((int)PropDefine.Enegry);
        else
            Player.StartAreaChapterBattle(chapter.ID, BattleType.Task, BattleDiff.Dif1);
    }
}
