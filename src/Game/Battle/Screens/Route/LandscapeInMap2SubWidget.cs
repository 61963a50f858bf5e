namespace Vexa.Game.Battle.Screens;

/// <summary>A stop on the way through a stage, and what waits there.</summary>
public sealed partial class LandscapeInMap2SubWidget : UIWindowWidget
{
    public Action? Action { get; set; }

    /// <param name="chapter">The one that it leads to.</param>
    /// <param name="way">The stops picked so far.</param>
    /// <param name="isOpen">It is one of the next.</param>
    public void OnEnter(AreaChapterInSwitchCfg stop, AreaChapterCfg chapter, IReadOnlyList<int> way, bool isOpen)
    {
        var (isHere, isPassed) = (way.Count > 0 && way[^1] == stop.ID, way.Contains(stop.ID));
        m_img_icon.Sprite = IconMgr.Instance.Common.Get(stop.Icon);
        m_img_rewardIcon.Sprite = IconMgr.Instance.Common.Get(stop.RewardIcon);
        m_text_Title.SetLocalText(stop.Title.Length > 0 ? stop.Title : chapter.Title);
        m_text_Reward.SetLocalText(stop.RewardType switch
        {
            ChapterSwitch.EQUIP => "随身装备",
            ChapterSwitch.WEAPON => "武器",
            ChapterSwitch.MAGIC_EXP => "精魂",
            ChapterSwitch.COIN => "金币",
            ChapterSwitch.CARD => "魔卡碎片",
            _ => "商人",
        }, TextSheet.UI);
        m_go_Here.Active = isHere;
        m_go_Passed.Active = isPassed && !isHere;
        m_go_Open.Active = isOpen;
        // A step that was taken elsewhere lies behind the hero.
        m_btn_Main.Node.SetChildGray(showDefault: isPassed || stop.Group > way.Count);
        if (isOpen)
            m_uiAnimator_Anim.Loop();
        else
            m_uiAnimator_Anim.Stop();
    }

    protected override void OnRegisterEvent() => m_btn_Main.Clicked.Add(() => Action?.Invoke());
}
