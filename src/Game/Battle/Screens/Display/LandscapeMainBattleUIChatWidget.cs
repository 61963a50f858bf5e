/*
 * Walks through a list of lines with currentChatIndex as its place. StartChat goes to the first
 * line, and GoTo shows a line or, past the end, finishes. A click runs the answer's action through
 * DoFunction and then either finishes or goes to another line. Finish tells the owning window how
 * it ended: met when an answer closes the dialogue, not met when the lines or the time run out.
 */
using System.Globalization;

namespace Vexa.Game.Battle.Screens;

/// <summary>A dialogue on the field: somebody speaks, the player has up to two answers, and each can do something.</summary>
public sealed partial class LandscapeMainBattleUIChatWidget : UIWindowWidget
{
    private const float SecondsToWave = 0.1f;

    private IReadOnlyList<ChatInfo> chatParam = [];
    private SceneTriggerHelper trigger = null!;
    private int currentChatIndex;
    /// <summary>
    /// Runs only for a line with a time limit; GoTo and Finish both stop it.
    /// </summary>
    private Routine? closing;

    private static GameBattleManager Battle => GameBattleManager.Instance;

    /// <summary>
    /// Null past the last line, which ends the dialogue in GoTo and makes a late click do nothing.
    /// </summary>
    private ChatInfo? Line => currentChatIndex < chatParam.Count ? chatParam[currentChatIndex] : null;

    public void StartChat(IReadOnlyList<ChatInfo> lines, SceneTriggerHelper trigger)
    {
        (chatParam, this.trigger) = (lines, trigger);
        GoTo(0);
    }

    protected override void OnRegisterEvent()
    {
        m_btn_UIChatOk.Clicked.Add(() => ProcessButtonClick(isOk: true));
        m_btn_UIChatCancal.Clicked.Add(() => ProcessButtonClick(isOk: false));
    }

    private static string Text(string key) => LocalizationMgr.Instance.GetText(key, TextSheet.UI);

    /// <summary>
    /// The action comes first, while the dialogue is still open; only then does it finish or move
    /// on.
    /// </summary>
    private void ProcessButtonClick(bool isOk)
    {
        if (Line is not { } line)
            return;
        if (isOk)
            DoFunction(line.okDoParams, line.okDoParams2);
        else
            DoFunction(line.cancelDoParams, line.cancelDoParams2);
        if (isOk ? line.okToFinish : line.concelToFinish)
        {
            Finish(isMet: true);
            return;
        }
        // Ids count from 1, so a smaller target means the next line: from index 2, target 0 leads
        // to index 3, while target 7 leads to the line whose id is 7.
        var target = isOk ? line.okGoId : line.concelGoId;
        GoTo(target < 1 ? currentChatIndex + 1 : IndexOf(target));
    }

    /// <summary>
    /// The first line with the id wins. An unknown id gives the count, an index past the end, so
    /// GoTo closes the dialogue.
    /// </summary>
    private int IndexOf(int id)
    {
        for (var i = 0; i < chatParam.Count; i++)
        {
            if (chatParam[i].id == id)
                return i;
        }
        return chatParam.Count;
    }

    /// <summary>Shows a line; beyond the last one the dialogue is over.</summary>
    private void GoTo(int index)
    {
        // Otherwise the time limit of the line before could close this one.
        closing?.Stop();
        currentChatIndex = index;
        if (Line is not { } line)
        {
            Finish(isMet: false);
            return;
        }
        m_text_UIChatText.Text = Text(line.contrent);
        m_text_UIChatOkText.Text = Text(line.okString.Length > 0 ? line.okString : "好的");
        m_text_UIChatCancalText.Text = Text(line.concelString.Length > 0 ? line.concelString : "不了");
        m_btn_UIChatOk.Node.Active = line.haveOk;
        m_btn_UIChatCancal.Node.Active = line.haveConcel;
        // Only the first line sets face and name, and later ones keep them. The face is sought
        // among the users' heads first, then among the monsters.
        if (index == 0 && line.headIcon.Length > 0)
            m_img_UIChatHeadIcon.Sprite = IconMgr.Instance.UserHead.Get(line.headIcon) ?? IconMgr.Instance.Monster.Get(line.headIcon);
        if (index == 0 && line.npcName.Length > 0)
            m_text_UIChatHeadName.Text = Text(line.npcName);
        // Without a positive time the line waits for an answer. When time runs out the dialogue
        // ends as not met, yet the cancel answer's action is still carried out.
        if (line.autoClose > 0)
            closing = m_text_UIChatText.After(line.autoClose, () =>
            {
                Finish(isMet: false);
                DoFunction(line.cancelDoParams, line.cancelDoParams2);
            });
    }

    private void Finish(bool isMet)
    {
        closing?.Stop();
        ((LandscapeMainBattleView)OwnerWindow!).UserDoHeightLevelUIChatFinish(trigger, isMet);
    }

    /// <summary>What an answer sets off: a helper, a wave, or another place of the map.</summary>
    private void DoFunction(string action, string about)
    {
        var (services, place) = (Battle.SceService, trigger);
        // Any other word, an empty one too, does nothing.
        switch (action)
        {
            case "call":
                var hero = services.HeroService.heroEntity;
                // Here the second parameter has to be a whole number, or the parse throws. The
                // hero fills all three roles of the effect.
                Battle.CreateEffect(new EffetInfo(EffectType.SUMMON_PHANTOM, int.Parse(about, CultureInfo.InvariantCulture), []), hero, hero, hero, 0);
                break;
            case "wave":
                // With "true" the trigger's count is added to both limits: 2 to 4 becomes 5 to 7
                // at a count of 3.
                var (wave, visits) = (place.WaveMonsterCreateData, about == "true" ? place.GetCurrTriggerCount() : 0);
                // The raised limits are stored in the trigger again, so a later wave from it adds
                // to them and not to the first numbers.
                place.WaveMonsterCreateData = wave = wave with
                {
                    pointLoopCountRandomMin = wave.pointLoopCountRandomMin + visits, pointLoopCountRandomMax = wave.pointLoopCountRandomMax + visits,
                };
                Battle.DelayExe(() => services.MapService.GenWaveMonster(wave, !wave.isNotDoRecord), SecondsToWave);
                break;
            case "openTrigger":
                services.MapService.OpenMapTriggerByName(about, resetPosition: false, default);
                break;
        }
    }
}
