/*
 * Carries one lesson step from start to finish. StartGuide closes old windows, moves to the screen
 * the step wants, listens for the completing event if the step names one, and opens a window. The
 * window's callback, the event or AutoComplete leads to CompleteGuide, which counts a step once
 * and then calls CheckReadGuideGroupList. GiveUp drops the current step without counting it, so it
 * can be started again.
 */
using GameConfig.Player;

namespace Vexa.Game.Lobby;

/// <summary>A step opens its window and waits until the player has done what it asks for.</summary>
public sealed partial class GuideModule
{
    private const float SecondsToPoint = 0.5f;

    /// <summary>The steps before it are taken in the first battle.</summary>
    private const int FirstLobbyStep = 3;

    /// <summary>Some steps leave room for the calendar only after this lesson.</summary>
    private const int SignInGroup = 5;

    /// <summary>
    /// Holds, by step ID, the action that takes the step's event listener away; an entry stays only
    /// as long as the listener does.
    /// </summary>
    private readonly Dictionary<int, Action> GuideCompleteEvenDic = [];
    private Guide? current;

    /// <summary>Whoever was quicker than his lesson may have spent already what it asks for.</summary>
    private static bool CanDo(GuideNeed need) => need switch
    {
        GuideNeed.HeroLevel => HeroModule.EnabledUpgradeLevel(GameDataManager.Instance.HeroModule.GetCurrentHeroInfo()),
        GuideNeed.TalentDraw => GameDataManager.Instance.TalentNewModule.HasExtraTalentUpgrade(),
        GuideNeed.PatrolFinds => GameDataManager.Instance.ShopModule.RewardGetPart.CanCollect,
        _ => true,
    };

    private static void CloseViews()
    {
        UIManager.Instance.CloseWindow<UnlockView>();
        UIManager.Instance.CloseWindow<GuideView>();
        UIManager.Instance.CloseWindow<BattleGuideView>();
    }

    private void StartGuide(Guide step)
    {
        CloseViews();
        if (step.BeforeExecute is 1 or 3 or 4)
            UIManager.Instance.ComeBackWidow<LandscapeMainLobbyView>();
        else if (step.BeforeExecute == 2)
            Events.Send(NavigateEvent, NavigateType.CombatSupplies);
        current = step;
        var waitsForEvent = step.CompleteParameter.Length > 0;
        if (waitsForEvent)
            Await(step, (int)step.CompleteParameter[0]);
        // A step that waits for an event gets an empty callback, because tapping the control is
        // not yet the deed; the event completes it instead.
        Action finish = waitsForEvent ? static () => { } : () => CompleteGuide(step);
        switch (step.ViewType)
        {
            case GuideViewType.PlayGuideView:
                UIManager.Instance.ShowWindow<BattleGuideView>(view => view.Init(() => CompleteGuide(step)));
                break;
            // Stands before the two cases below because they need the parameters: UnlockView reads
            // the first one, and GuideView takes them as the path to its control.
            case GuideViewType.UnlockView or GuideViewType.GuideView when step.ViewTypeParameter.Length == 0:
                Log.Error("引导弹窗参数为空");
                RemoeGuideGroup("error");
                return;
            case GuideViewType.UnlockView:
                UIManager.Instance.ShowWindow<UnlockView>(view => view.Init(step.ViewTypeParameter[0], finish, step.Tip));
                break;
            case GuideViewType.GuideView:
                UIManager.Instance.ShowWindow<GuideView>(view =>
                {
                    view.ShowTip(step.Tip, step.TipDuration, step.Offset, step.FreezeSkip);
                    // Pointing starts half a second after the words end, so a tip of 2 seconds
                    // points at 2.5 unless an impatient tap brings it forward.
                    view.GuideAfter(step.TipDuration + SecondsToPoint, step.ViewTypeParameter, finish);
                });
                break;
        }
        if (step.TriggerExecute == 1)
            Events.Send(BattlePopEventID);
        if (step.CompleteType == GuideCompleteType.AutoComplete)
            CompleteGuide(step);
    }

    private void Await(Guide step, int eventId)
    {
        // A step that was interrupted begins anew.
        StopWaiting(step);
        // Kept in one variable so that the listener removed later is the very one that was added.
        Action complete = () => CompleteGuide(step);
        GuideCompleteEvenDic[step.ID] = () => Events.RemoveEventListener(eventId, complete);
        _actionGuideEventIdList.Add(eventId);
        Events.AddEventListener(eventId, complete);
    }

    private void CompleteGuide(Guide step)
    {
        // Comes before the check for repeats, so the listener goes even when the step was counted
        // already. Add returns false the second time, and nothing is reported twice.
        StopWaiting(step);
        if (!_completeGuideId.Add(step.ID))
            return;
        current = null;
        Report(step.Group, Norm, (TAPropertyName.guide_id, step.ID), (TAPropertyName.guide_step, PlaceOf(step.ID < FirstLobbyStep)));
        // With 2 the step invites regardless of earlier lessons, with 1 only once group 5 is among
        // the completed ones, and with other values not at all.
        var invites = step.CompleteExecute == 2 || step.CompleteExecute == 1 && data.CompletetGuideIdList.Contains(SignInGroup);
        if (invites && FunctionUnlockMgr.Instance.IsAction(FunctionUnlockMgr.FunctionType.Sign))
            Events.Send(LobbyEventDefine.GuideCompleteEvent);
        CheckReadGuideGroupList();
    }

    private void StopWaiting(Guide step)
    {
        // Does nothing for a step without an entry, so callers need not know whether it waits for
        // an event.
        if (GuideCompleteEvenDic.Remove(step.ID, out var forget))
            forget();
    }

    private void GiveUp()
    {
        if (current is { } step)
            StopWaiting(step);
        current = null;
        CloseViews();
    }
}
