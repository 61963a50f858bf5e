/*
 * Draws one chapter point from the player's progress and opens the chapter, or tells what unlocks
 * it. SetId compares the chapter's ID with the highest unlocked one, so chapter IDs must rise
 * along the path. The click handler reads the progress again rather than trusting what was drawn.
 */
using Vexa.Engine.UI;

namespace Vexa.Game.Lobby;

/// <summary>A chapter on the path: won with its stars, the next one, or still far away.</summary>
public sealed partial class LandscapeMapPointWidget : UIWindowWidget
{
    private const float Far = 0.7f;

    private int chapterId;

    private static AreaChapterModule Chapters => GameDataManager.Instance.AreaChapterModule;

    public void SetId(AreaChapterCfg chapter)
    {
        chapterId = chapter.ID;
        var unlocked = Chapters.GetUnLockChapterId();
        var tasks = Chapters.GetChapterTaskData(chapterId);
        var isBoss = chapterId % AreaChapterModule.ChaptersAStage == 0;
        // The unlocked chapter itself counts as won once one of its stars is earned, which also
        // takes the Now mark off it.
        var isWon = chapterId < unlocked || tasks.Status.Contains(true);
        m_text_Number.Text = $"{chapterId % AreaChapterModule.ChaptersAnArea}";
        m_text_Number.Node.Active = !isBoss;
        m_img_BossIcon.Node.Active = isBoss;
        m_go_Now.Active = chapterId == unlocked && !isWon;
        m_btn_BattlePoint.Node.SetChildGray(chapterId <= unlocked);
        m_btn_BattlePoint.Get<PanelGroup>()!.Alpha = chapterId <= unlocked ? 1 : Far;
        m_go_StarParent.Active = isWon;
        // The star parent needs at least as many children as there are statuses, each with its
        // light as first child.
        for (var star = 0; star < tasks.Status.Count; star++)
            m_go_StarParent.Children[star].Children[0].Active = tasks.Status[star];
        m_go_redot.Active = tasks.RewardCount > 0;
    }

    protected override void OnRegisterEvent() => m_btn_BattlePoint.Clicked.Add(() =>
    {
        if (chapterId > Chapters.GetUnLockChapterId())
            LandscapeWorldMapView.TellWhatOpens(chapterId);
        else
            UIManager.Instance.ShowWindow<LandscapeMapDescView>(view => view.SetId(chapterId));
    });
}
