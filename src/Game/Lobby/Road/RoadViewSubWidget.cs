/*
 * Draws one stage in the list and handles its chest. OnEnter stores the stage, and RefreshUI
 * derives the look from two facts: where the stage lies against the next one to reach, and whether
 * its reward is taken. All three chest buttons share one handler, which either previews the reward
 * or collects it and draws again.
 */
using Common;
using Vexa.Engine.Text;

namespace Vexa.Game.Lobby;

/// <summary>A stage of the road: its banner, and the chest at its foot.</summary>
public sealed partial class RoadViewSubWidget : UIWindowWidget
{
    private const float NextBanner = 1.14f;

    private RoadCfg cfg = null!;

    private static RoadModule Road => GameDataManager.Instance.RoadModule;

    public void OnEnter(RoadCfg stage)
    {
        cfg = stage;
        RefreshUI();
    }

    protected override void OnRegisterEvent()
    {
        m_btn_ChestOpen.Clicked.Add(OnRewarBtnClick);
        m_btn_ChestClose.Clicked.Add(OnRewarBtnClick);
        m_btn_ChestHeightLight.Clicked.Add(OnRewarBtnClick);
        m_btn_Doing.Clicked.Add(Explain);
        m_btn_unlock.Clicked.Add(Explain);
    }

    private void RefreshUI()
    {
        var next = RoadRanks.Reached + 1;
        var (isBehind, isNext, isAhead) = (cfg.ID < next, cfg.ID == next, cfg.ID > next);
        // Active for stages already passed, despite the name; the one for stages ahead is
        // m_btn_NotUnlock.
        m_btn_unlock.Node.Active = isBehind;
        m_btn_Doing.Node.Active = m_go_notUnlock.Active = isNext;
        m_btn_NotUnlock.Node.Active = isAhead;
        cfg.ShowCloth(m_go_Cloth);
        // Set in both cases, so a cell given another stage does not keep the larger size.
        m_go_Cloth.Parent!.Parent!.Scale = isNext ? new(NextBanner) : Vector2.One;
        cfg.ShowTitle(m_text_title);
        m_text_Number.Text = CommonFun.ConvertToRoman(cfg.ID);
        m_img_achievementIcon.Sprite = IconMgr.Instance.Common.Get($"{cfg.ID}");
        var lines = m_rect_UnlockFunctionParent.Children;
        // Labels beyond the last description are emptied, which also clears text from an earlier
        // stage.
        for (var line = 0; line < lines.Count; line++)
            lines[line].Get<Label>()!.Text = line < cfg.TaskDesc.Length ? LocalizationMgr.Instance.GetText(cfg.TaskDesc[line], TextSheet.UI) : "";

        var isTaken = Road.RewardIsGeted(cfg.ID);
        // Just one chest is active. With stage 4 reached and nothing taken, 4 is highlighted, 5 is
        // closed, and 6 is closed under the mask.
        m_btn_ChestOpen.Node.Active = isTaken;
        m_btn_ChestHeightLight.Node.Active = !isTaken && isBehind;
        m_btn_ChestClose.Node.Active = !isTaken && !isBehind;
        m_go_Mask.Active = !isTaken && isAhead;
    }

    private void OnRewarBtnClick()
    {
        // A chest that is taken or not yet reached only shows what it holds. The bubble stands at
        // the closed chest's position, whichever chest was tapped.
        if (Road.RewardIsGeted(cfg.ID) || cfg.ID > RoadRanks.Reached)
        {
            GameDataManager.ShowInfoPropBubble(m_btn_ChestClose.Node.Position, cfg.Reward, new(0, 50, 0));
        }
        else if (Road.RequestReward(cfg.ID))
        {
            UIManager.Instance.ShowWindow<LandscapePropRewardView>();
            RefreshUI();
        }
    }

    private void Explain() => UIManager.Instance.ShowWindow<LandscapeRoadDescView>(view => view.SetId(cfg.ID));
}
