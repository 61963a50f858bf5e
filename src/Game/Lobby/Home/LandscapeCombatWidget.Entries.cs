using System.Collections;
using GameConfig.Enum;
using Vexa.Engine;
using Vexa.Engine.UI;
using Vexa.Framework;
using Vexa.Game.Flow;
using Vexa.Game.UI;
using FunctionType = Vexa.Game.Lobby.FunctionUnlockMgr.FunctionType;
using RedPathType = Vexa.Game.Lobby.RedotMgr.RedPathType;

namespace Vexa.Game.Lobby;

/// <summary>The small round entries at the edges: each shows once what lies behind it is open to the player.</summary>
public sealed partial class LandscapeCombatWidget
{
    private const double TipPause = 0.5;

    private Entry[] entries = [];

    private static FunctionUnlockMgr Unlocks => FunctionUnlockMgr.Instance;

    private void RegisterEntries()
    {
        entries =
        [
            new(m_btn_Patrol, "LandscapePatrolView", FunctionType.Patrol, RedPathType.PatrolBtn),
            new(m_btn_signIn, "LandscapeMainNewSignInView", FunctionType.Sign, RedPathType.SignInBtn),
            new(m_btn_Task, "LandscapeMainTaskView", FunctionType.Task, RedPathType.TaskBtn),
            new(m_btn_SevenTask, "LandscapeSevenDayView", FunctionType.SevenTask, RedPathType.ActivityBtn),
            new(m_btn_mail, "LandscapeMainMailView", FunctionType.None, RedPathType.MailBtn),
            new(m_btn_recruitsReport, "LandscapeRecruitsReportView", FunctionType.RecruitsReport, RedPathType.RecruitsReportBtn),
            new(m_btn_monthlyCard, "LandscapeMonthlyCardView", FunctionType.MonthlyCard, RedPathType.MonthlyCardBtn),
            new(m_btn_growthFund, "LandscapeGrowthFundView", FunctionType.GrowthFundEntry, RedPathType.GrowthFundBtn),
            new(m_btn_FirstCharge, "LandscapeFirstChargeView", FunctionType.FirstCharge, RedPathType.FirstCharge),
            new(m_btn_limited_pack, "LandscapeSpecialGiftView", FunctionType.LimitedPack, RedPathType.PackLimited),
            new(m_btn_limitedTimeGift, "LimitedTimeGiftView", FunctionType.LimitedTimeGift, RedPathType.LimitedTimeGift),
            new(m_btn_EndlessTreasure, "LandscapeEndlessTreasureView", FunctionType.EndlessTreasure),
            new(m_btn_MonsterBookBtn, "LandscapeMonsterCardView", FunctionType.MonsterAtlasSystem),
            new(m_btn_magicCardCall, "LandscapeMagicCardShopView", FunctionType.ActiveSkill),
            new(m_btn_achievementBtn, "LandscapeRoadView"),
        ];
        foreach (var entry in entries)
            entry.Button.Clicked.Add(() => UIManager.Instance.ShowNamed(entry.Window));
        m_btn_Copy.Clicked.Add(static () => UIManager.Instance.ShowWindow<LandscapeWorldMapView>(static map => map.SetId(false)));
        AddUIEvent(LobbyEventDefine.UpdateRedStateEvent, UpdateBtnState);
        AddUIEvent(ModuleEvent.TaskGroupStateChange, _ => UpdateBtnState());
    }

    private void CreateRed()
    {
        foreach (var entry in entries)
        {
            if (entry.Badge != RedPathType.None)
                RedotMgr.Instance.CreatRedPoint(this, entry.Button.Node, entry.Badge);
        }
    }

    private void UpdateBtnState()
    {
        foreach (var entry in entries)
            entry.Button.Node.Active = UIManager.HasWindow(entry.Window) && (entry.Function == FunctionType.None || Unlocks.IsAction(entry.Function));
        m_btn_limitedTimeGift.Node.Active &= Player.LimitedTimeGiftModule.GetGiftList().Length > 0;
        m_btn_Copy.Node.Active = Unlocks.IsUnlocked(FunctionType.Challenge1);
    }

    private static void Follow(NavigateType target)
    {
        if (target == NavigateType.SpecialGrowth)
            UIManager.Instance.ShowWindow<LandscapeGrowthFundView>();
        else if (target == NavigateType.Patrol)
            UIManager.Instance.ShowWindow<LandscapePatrolView>();
    }

    /// <summary>Names the handicaps of the task battle, one after another.</summary>
    private static IEnumerator ShowContextTips()
    {
        foreach (var effect in Chapter.TaskEntry.Select(Rows.InMapEffect.GetOrDefault))
        {
            if (effect is null)
                continue;
            UIManager.Instance.ShowMessageTip<ContextTipView>(tip => tip.Init(
                IconMgr.Instance.Common.Get(effect.DebuffIcon), LocalizationMgr.Instance.GetTextFormat(effect.Desc, TextSheet.Common, [.. effect.DescValue])));
            yield return Wait.Seconds(TipPause);
        }
    }

    private sealed record Entry(Button Button, string Window, FunctionType Function = FunctionType.None, RedPathType Badge = RedPathType.None);
}
