namespace Vexa.Game.Lobby;

/// <summary>A fight was interrupted: on with it, or leave it?</summary>
public partial class LandscapeResumeBattleView : PopupView
{
    /// <summary>It is asked once, and whatever begins next would drop the fight with its energy: so it wants an answer.</summary>
    public override MaskType GetModalType() => MaskType.NormalNoClose;

    protected override void OnRegisterEvent()
    {
        m_btn_Confirm.Clicked.Add(OnConfirmClick);
        m_btn_Cancel.Clicked.Add(OnCloseClick);
        m_btn_Close.Clicked.Add(OnCloseClick);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        var interrupted = OutSideAttributeInfo.Load();
        if (interrupted?.Victory is not null)
        {
            m_text_Title.SetLocalText("胜利！");
            m_text_Words.SetLocalText("上次的战斗你已经赢了！要回去看结果吗？不去，奖励也归你。", TextSheet.UI);
        }
        var heroes = GameDataManager.Instance.HeroModule;
        var fighter = heroes.GetHeroInfo(interrupted?.HeroID ?? 0) ?? heroes.GetCurrentHeroInfo();
        m_go_Hero.Get<HeroStand>()!.ShowHero(fighter.ID);
    }

    private void OnConfirmClick()
    {
        LeaveTown();
        GameDataManager.Instance.ResumeBattle();
    }

    /// <summary>Whoever had won or lost comes home with all that it has earned.</summary>
    private void OnCloseClick()
    {
        if (!AttributeBridgeManager.Instance.GiveUpWaiting())
        {
            Close();
            return;
        }
        LeaveTown();
        EventMgr.Send(GameEnterEvent.OnChangeEnter, GameEnterDefine.Lobby);
    }

    /// <summary>No other window follows this one.</summary>
    private void LeaveTown()
    {
        PopupCallBack = null;
        PopupViewMgr.Instance.UpdateReadViewListOnly();
        Close();
    }
}
