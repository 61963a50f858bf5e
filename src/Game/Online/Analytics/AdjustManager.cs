namespace Vexa.Game.Online;

/// <summary>
/// Names the few moments by which an advert is judged: an account, a purchase, the first minutes in the first chapters. Nothing leaves
/// the game: whoever wants to count listens to <see cref="Tracked"/>.
/// </summary>
public sealed class AdjustManager : VexaSingleton<AdjustManager>
{
    /// <summary>Seconds before and after a milestone in which the level may ask for it.</summary>
    private const float Tolerance = 2;

    private static readonly float[] Milestones = [300, 600, 900];

    private static readonly Dictionary<int, string[]> ChapterEventMap = new()
    {
        [1] = ["passlevel1of5", "passlevel1of10", "passlevel1of15"],
        [2] = ["", "", "passleve2"],
    };

    public Action<string>? Tracked { get; set; }

    public override void Release()
    {
        GameEventMgr.Instance.RemoveEventListener(BattleEvent.OnTimeLineEvent, OnTimeLineEvent);
        base.Release();
    }

    public void TrackSimpleEvent(string name) => Tracked?.Invoke(name);

    /// <summary>Which milestone a time belongs to; -1 for any other time.</summary>
    public static int GetChapterEventRankByTime(float seconds) => Array.FindIndex(Milestones, milestone => MathF.Abs(seconds - milestone) <= Tolerance);

    protected override void Init() => GameEventMgr.Instance.AddEventListener(BattleEvent.OnTimeLineEvent, OnTimeLineEvent);

    private void OnTimeLineEvent(TimeLineEvent what, object about)
    {
        if (what != TimeLineEvent.Statistics)
            return;
        var services = GameBattleManager.Instance.SceService;
        var battle = services.OutSideAttributeInfo.EchoInfo;
        if (battle.Type != WarType.Level || !ChapterEventMap.TryGetValue(battle.Index, out var names))
            return;
        var rank = GetChapterEventRankByTime(services.MapService.RealTime);
        if (rank >= 0 && names[rank].Length > 0)
            TrackSimpleEvent(names[rank]);
    }
}
