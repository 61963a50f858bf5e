/*
 * Reacts when the hero walks into or out of a trigger of the map: it fills a gathering ring, shows
 * speech and shop bubbles, teleports him, sets monsters going or ends the level.
 * OnSceneTiggerEnter and OnSceneTiggerOut sort the events by trigger type, and what one opens the
 * other mostly closes. Gathering runs in a loop from Gather to Gathered and back, over the list
 * whose front entry owns the ring; a loss of health breaks it for a moment. The talk button works
 * through the remembered caller, and both ways out of a level must first pass TryWin.
 */
using System.Globalization;

namespace Vexa.Game.Battle.Screens;

/// <summary>The places of a map that the hero walks into: chests, crystals, gates, and whoever has something to say or to sell.</summary>
public sealed partial class LandscapeMainBattleDownWidget
{
    private const int Success = 1;
    private const double SecondsBetweenTeleports = 1;
    /// <summary>
    /// Pause between a hit and the ring starting again from zero.
    /// </summary>
    private const float SecondsToRecover = 0.6f;

    private const int MagicCoin = 4000041;
    private const int WeaponCrate = 4000021;
    private const int CoinsInCage = 10;

    /// <summary>Where the hero stands and can gather, even while somebody keeps him from it: the latest first, then the others.</summary>
    private readonly List<SceneTriggerHelper> gathering = [];

    /// <summary>Whom the talk button belongs to.</summary>
    private SceneTriggerHelper? caller;
    /// <summary>
    /// Engine time of the last jump; negative infinity lets the first gate work at once.
    /// </summary>
    private double teleportLimitTime = double.NegativeInfinity;

    public bool IsCalledOn => caller.OrNone() is { param: nameof(LandscapeInMap2View) };

    /// <summary>The player answers whoever called him.</summary>
    public void BtnTriggerCurrEnterTrigger()
    {
        // Button and bubble go even when nobody is calling. The caller is forgotten before Finish
        // sends its events, so a handler that asks IsCalledOn already gets false.
        View.ChangeChatIconBtnState(false);
        m_go_Chat.Active = false;
        if (caller is not { } place)
            return;
        caller = null;
        Finish(place);
        if (place.triggerType == TriggerType.ChatAndOpenUI)
            PlaceWindows.Open(place.param, isAsked: true);
    }

    /// <summary>A dialogue is over; whoever began it hears whether it went well.</summary>
    public void UserDoHeightLevelUIChatFinish(SceneTriggerHelper speaker, bool isMet)
    {
        // The small bubble closes whatever the outcome; only a dialogue that went well is reported
        // to the level.
        m_go_ChatMini.Active = false;
        if (isMet)
            EventMgr.Send(BattleEvent.OnSceneTiggerFeedBack, speaker, Success);
    }

    private void OnSceneTiggerEnter(SceneTriggerHelper place, int entity)
    {
        switch (place.triggerType)
        {
            case TriggerType.Collect:
                // Taking the place out before putting it in front keeps it in the list once, even
                // if it is entered twice.
                gathering.Remove(place);
                gathering.Insert(0, place);
                Gather();
                break;
            case TriggerType.Teleport:
                Teleport(place);
                break;
            case TriggerType.Dialogue:
                Say(place);
                break;
            case TriggerType.BuyItem:
                PlaceAt(m_go_BuyItem, place);
                m_uiAnimator_BuyItemAnim.Intro();
                break;
            case TriggerType.BackMainProcedure:
                EventMgr.Send(BattleEvent.BackMainProcedure);
                break;
            // TryWin changes the game state while it answers, so it has to stay behind the type
            // check: it runs only for the two triggers that end a level, and the second of them to
            // come finds the level over.
            case TriggerType.BackHome when TryWin():
                BackHome();
                break;
            case TriggerType.OpenUI:
                PlaceWindows.Open(place.param, isAsked: false);
                break;
            case TriggerType.ChatAndOpenUI:
                caller = place;
                View.ChangeChatIconBtnState(true);
                if (place.param2.Length > 0)
                    Say(place);
                break;
            case TriggerType.UIDialogue:
                View.ChangeHeightLevelUIChat(true, place.chatParam, place);
                PlaceAt(m_go_ChatMini, place);
                break;
            case TriggerType.CreateWaveMonster:
                // The record flag is turned round here: isNotDoRecord set means false is passed
                // on.
                Services.MapService.GenWaveMonster(place.WaveMonsterCreateData, !place.WaveMonsterCreateData.isNotDoRecord);
                break;
            case TriggerType.EnterNextArea when TryWin():
                EnterNextArea();
                break;
            case TriggerType.UIDialogueTop:
                View.ChangeHeightLevelUIChatTop(true, place.chatParam);
                break;
            // A negative entity stands for no monster here, so nothing is removed or counted.
            case TriggerType.TowerTeleportMonsterKill when entity >= 0:
                Services.MonsterService.RemoveMonster(entity);
                View.AddTowerMonsterCount();
                break;
        }
    }

    private void OnSceneTiggerOut(SceneTriggerHelper place)
    {
        switch (place.triggerType)
        {
            case TriggerType.Collect when gathering.IndexOf(place) is var turn and >= 0:
                // With A in front and B waiting, leaving B does not touch the ring, while leaving
                // A hides it and starts B from zero. A place that is no longer in the list,
                // because it was gathered, does not match at all.
                gathering.RemoveAt(turn);
                m_go_Gather.Active &= turn > 0;
                if (turn == 0)
                    Gather();
                break;
            case TriggerType.Dialogue:
                m_uiAnimator_ChatAnim.Outro(then: () => m_go_Chat.Active = false);
                break;
            case TriggerType.BuyItem:
                m_uiAnimator_BuyItemAnim.Outro(then: () => m_go_BuyItem.Active = false);
                break;
            // If the hero has walked from one caller into another, leaving the first must not take
            // away the button of the second.
            case TriggerType.ChatAndOpenUI when ReferenceEquals(place, caller):
                caller = null;
                View.ChangeChatIconBtnState(false);
                m_go_Chat.Active = false;
                break;
            case TriggerType.UIDialogue:
                View.ChangeHeightLevelUIChat(false, [], place);
                m_go_ChatMini.Active = false;
                break;
            case TriggerType.UIDialogueTop:
                View.ChangeHeightLevelUIChatTop(false, []);
                break;
        }
    }

    /// <summary>Fills the ring. Who is hit begins anew a moment later, if he still stands there.</summary>
    private void Gather()
    {
        // Places that vanished or were switched off while waiting are dropped first, so the front
        // entry is one that can still be gathered. With none left the ring is not touched; callers
        // have hidden it where needed.
        gathering.RemoveAll(static place => !place.Exists() || !place.Node.Active);
        if (gathering is not [var place, ..])
            return;
        PlaceAt(m_go_Gather, place);
        var ring = m_img_GatherProgress.Get<UIImageSliderChange>()!;
        ring.SetStartFillChange(0);
        ring.StartFillChange(1, place.collectTime, () => Gathered(place));
    }

    private void BreakGathering()
    {
        // Further hits during the pause end here, so they neither add a second wait nor prolong
        // the first.
        if (!m_go_Gather.Active)
            return;
        m_go_Gather.Active = false;
        Tween.Of(Node).Wait(SecondsToRecover).Then(() =>
        {
            // The hero may have entered another place during the pause and begun its ring; that
            // one must not be set back to zero.
            if (!m_go_Gather.Active)
                Gather();
        });
    }

    private void Gathered(SceneTriggerHelper place)
    {
        m_go_Gather.Active = false;
        // The place leaves the list before the last call to Gather, which would otherwise begin
        // with the same one again if it is still active.
        gathering.Remove(place);
        Finish(place);
        GatherSuccessState(place);
        Gather();
    }

    /// <summary>The place has done its part, and the level may have waited for that.</summary>
    private static void Finish(SceneTriggerHelper place)
    {
        EventMgr.Send(BattleEvent.OnSceneTiggerFeedBack, place, Success);
        if (place.backMainProcedure)
            EventMgr.Send(BattleEvent.BackMainProcedure);
    }

    private void GatherSuccessState(SceneTriggerHelper place)
    {
        // The reward depends on the param of the place; one with any other param gives only the
        // feedback that Finish has sent.
        var at = place.Node.Position.AsVector2();
        switch (place.param)
        {
            case "box":
                EventMgr.Send(BattleEvent.PushProcedure, GameProcedureDefine.LevelUp);
                break;
            case "longzi":
                // Each coin lands up to 1.5 steps away on either axis. The trigger named in param2
                // is then opened and entered at once, if there is one.
                for (var i = 0; i < CoinsInCage; i++)
                    Battle.DropItem(at + new Vector2(Chance.Shared.Between(-1.5f, 1.5f), Chance.Shared.Between(-1.5f, 1.5f)), MagicCoin, at);
                Services.MapService.OpenMapTriggerByName(place.param2, resetPosition: false, Vector2.Zero)?.Enter(null);
                break;
            case "wuqijia":
                Battle.DropItem(at + Vector2.UnitX, WeaponCrate, at);
                break;
            case "tower":
                if (place.Node.Find("vfx") is { } light)
                    light.Active = true;
                View.AddActiveCrystal();
                break;
        }
    }

    private void Teleport(SceneTriggerHelper gate)
    {
        var now = Node.Scene.Clocks.Engine.Now;
        // A gate touched within a second of the last jump is ignored, so landing on another gate
        // does not send the hero on immediately.
        if (now - teleportLimitTime <= SecondsBetweenTeleports)
            return;
        teleportLimitTime = now;
        var map = Services.MapService;
        // Here param is the number of the goal and param2 the number to record; both must be whole
        // numbers, or parsing throws. The hero is moved last, after the fence is gone.
        var goal = map.GetSceneTeloporPointById(int.Parse(gate.param, CultureInfo.InvariantCulture));
        map.RemoveFence();
        map.RecordMapTeloport(int.Parse(gate.param2, CultureInfo.InvariantCulture));
        Services.HeroService.TeleportHero(goal);
    }

    private void Say(SceneTriggerHelper speaker)
    {
        PlaceAt(m_go_Chat, speaker);
        m_uiAnimator_ChatAnim.Intro();
        // One of the lines between the bars is picked by chance and used as a key for the text:
        // \"a|b|c\" gives a, b or c. Without a bar the whole string is the one line.
        var lines = speaker.param2.Split('|');
        m_text_ChatText.Get<UITextScrollChange>()!.SetText(LocalizationMgr.Instance.GetText(lines[Chance.Shared.Below(lines.Length)], TextSheet.UI));
    }

    /// <summary>Whoever has found a way out has won, unless the level was over before.</summary>
    private static bool TryWin()
    {
        // Both flags change together, so a second call returns false and the level cannot be
        // settled twice through these triggers.
        if (!GameState.IsStart)
            return false;
        (GameState.IsStart, GameState.IsOver) = (false, true);
        return true;
    }

    private void BackHome()
    {
        // The result is settled before the mask appears; going home is left to the mask as its
        // callback.
        BattleResult.Settle(isPass: true, isQuit: false);
        View.ShowLevelMask(BattleResult.GoHome);
    }

    /// <summary>This chapter is won, and the road goes on with the first one of the next stage. At the end of an area there is only what was won, and the way home.</summary>
    private void EnterNextArea()
    {
        var run = Services.OutSideAttributeInfo.EchoInfo;
        // Counted from the first chapter of the stage, so it does not matter which chapter of it
        // was won. A battle of another type, or a number without a row in the table, leads to the
        // reward instead.
        var next = AreaChapterModule.FirstOfStage(run.Index) + AreaChapterModule.ChaptersAStage;
        if (run.Type != WarType.AreaChapter || TableManager.Instance.Config.TbAreaChapter.GetOrDefault(next) is null)
        {
            EventMgr.Send(BattleEvent.ChangeProcedure, GameProcedureDefine.Reward);
            return;
        }
        BattleResult.Settle(isPass: true, isQuit: false);
        View.ShowLevelMask(() => GameDataManager.Instance.StartAreaChapterBattle(next, BattleType.Def, run.Dif));
    }

    private static void PlaceAt(Node shown, SceneTriggerHelper place)
    {
        // The node is moved before it is shown, so it never appears at its former place. A trigger
        // at (2, 1) with offset (0, 1) gives field point (2, 2), which Place turns into (144,
        // 144).
        Place(shown, place.Node.Position.AsVector2() + place.offsetPos.AsVector2());
        shown.Active = true;
    }
}
