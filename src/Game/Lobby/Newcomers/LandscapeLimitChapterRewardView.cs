namespace Vexa.Game.Lobby;

/// <summary>The gifts for the first chapters alone, for whoever comes from the choice of a chapter.</summary>
public partial class LandscapeLimitChapterRewardView : PopupView
{
    protected override void OnRegisterEvent() => m_btn_close.Clicked.Add(Close);

    protected override void OnCreate()
    {
        base.OnCreate();
        PaintWith(() => ChapterGifts.Show(this, m_tf_itemContent_chapter), GameDataManager.Instance.RecruitsReportModule);
        AddUITimer(1, UpdateTime, isLoop: true);
        UpdateTime();
    }

    private void UpdateTime() => m_text_time.Text = ChapterGifts.TimeLeft();
}
