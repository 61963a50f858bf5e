namespace Vexa.Game.Lobby;

public sealed partial class PopupViewMgr
{
    /// <summary>When a window is thought of.</summary>
    public enum ViewPopTime { None = 0, FirstGame = 1, DailyLogin = 2, EnterGame = 3, EnterLobby = 4, GuideComplete = 5, BackMain = 6 }

    /// <summary>When a window that was thought of comes.</summary>
    public enum PopCondition { None = 0, BackToHome = 1, BackToBattle = 2, BackToMain = 3 }

    /// <summary>What must hold at the moment in which a window is thought of.</summary>
    public enum PopupShowCondition
    {
        None = 0,
        SignUnlock = 1,
        ResumeBattle = 2,
        RecruitsReportRewards = 3,
        RecruitsReportUnlock = 4,
        LimitedTimeGiftUnlock = 5,
        LimitedTimeGiftUnPop = 6,
        PermanentPrivilege = 7,
        RateUs = 8,
        Activity = 9,
        HeroSale = 10,
    }
}
