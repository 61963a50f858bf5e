namespace Vexa.Game.Lobby;

/// <summary>The older challenge: each passed chapter once more, in three ranks.</summary>
public sealed partial class ChallengeWidget : LobbyPageWidget
{
    private static ChallengeModule Challenges => GameDataManager.Instance.ChallengeModule;

    public override void OnEnter(ActionParam param, bool reEnter)
    {
        Show();
        m_list_Chapters.GoTo(Challenges.GetFirstFocusIndex());
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        PaintWith(Refresh, Challenges);
    }

    /// <summary>The chapter that comes next tells what it waits for.</summary>
    private void Refresh() => ShowList<ChallengeWeightItem, int>(
        m_list_Chapters, Enumerable.Range(1, Math.Min(Challenges.GetChapterInfoList().Count + 1, PlayerModule.GetAllChapterCount())), static (row, chapter) => row.SetData(chapter), fromStart: false);
}
