/*
 * Counts a player's advert draws and gem draws and gives a weighted random item for each. Init has
 * to run first, since it loads the saved content, the counts and the config row that the rest
 * reads. Enabled decides whether the activity is offered and starts its clock, and both draw
 * methods go through Draw, which saves the raised count and then grants the item.
 */
namespace Vexa.Game.Lobby;

/// <summary>A few draws for adverts and for diamonds. Their time begins when the player has come far enough for them.</summary>
[Activity(ActiveType.LimitedCardDraw)]
public sealed class ActivityLimitCardDraw : IActityBody
{
    private int id;
    private ActivityContent content = null!;
    /// <summary>
    /// A struct, so a change to this field is handed back to the module through SetPrivateData.
    /// </summary>
    private ActivityLimitCardDrawData data;

    public ActivityLimitedCardDrawCfg Config { get; private set; } = null!;

    /// <summary>The draws that were made.</summary>
    public ActivityLimitCardDrawData Data => data;

    public bool Enabled
    {
        // Reading this can write: the first time chapter, level and remaining draws all allow it,
        // the start time is set and the module marked dirty.
        get
        {
            var isWanted = Player.AreaChapterModule.GetUnLockChapterId() >= Config.UnlockChapter && Player.PlayerModule.Level.Value >= Config.UnlockLevel
                && (data.GemTimes < Config.GemTimes || data.AdsTimes < Config.AdsTimes);
            if (isWanted && !content.isStart)
            {
                (content.isStart, content.startTime) = (true, ServerTimeMgr.Instance.GetNowTime());
                Player.GetModule<ActivityModule>().SetDirty();
            }
            return isWanted && GetRemainTime() >= TimeSpan.Zero;
        }
    }

    private static GameDataManager Player => GameDataManager.Instance;

    public void Init(int id)
    {
        this.id = id;
        content = Player.GetModule<ActivityModule>().GetContent(id);
        data = content.GetPrivateData<ActivityLimitCardDrawData>();
        Config = TableManager.Instance.Config.TbActivityLimitedCardDraw[id];
    }

    /// <summary>There is a pool for the next draw.</summary>
    public bool HasAdsDraw => data.AdsTimes < Config.AdsTimes && PoolFor(Config.AdsPool, data.AdsTimes + 1) is not null;

    public bool HasGemDraw => data.GemTimes < Config.GemTimes && PoolFor(Config.GemPool, data.GemTimes + 1) is not null;

    /// <summary>
    /// Means something only once Enabled has started the clock. With 48 hours allowed and 50 gone
    /// it is minus two hours, which disables the activity; exactly zero still counts as open.
    /// </summary>
    public TimeSpan GetRemainTime() => content.startTime.AddHours(Config.DurationHours) - ServerTimeMgr.Instance.GetNowTime();

    public bool EnabledPopView() => Enabled;

    public void PopView(Action closed) => UIManager.Instance.ShowWindow<LimitedTimeActivityView>(window =>
    {
        window.PopupCallBack = closed;
        window.Show(this);
    });

    public void DrawWithAds() => Draw(Config.AdsPool, data with { AdsTimes = data.AdsTimes + 1 }, data.AdsTimes + 1);

    /// <summary>The price was taken before.</summary>
    public void DrawWithGem() => Draw(Config.GemPool, data with { GemTimes = data.GemTimes + 1 }, data.GemTimes + 1);

    /// <summary>Later draws come from other pools; where there is none for this one, it doesn't count.</summary>
    private void Draw(int[] pools, ActivityLimitCardDrawData after, int draw)
    {
        if (PoolFor(pools, draw) is not { } pool)
            return;
        data = after;
        Player.GetModule<ActivityModule>().SetPrivateData(id, data);
        GetItemsWithPool(pool);
    }

    /// <summary>
    /// The array holds pairs of last draw and pool, in rising order, since the first match wins.
    /// For [2, 11, 5, 12], draw 2 takes pool 11, draw 3 takes pool 12, and draw 6 gets null.
    /// </summary>
    private static int? PoolFor(int[] pools, int draw) => pools.Chunk(2).FirstOrDefault(pair => pair[0] >= draw) is [_, var pool] ? pool : null;

    private static void GetItemsWithPool(int pool)
    {
        var items = TableManager.Instance.Config.TbActivityLimitedCardPool[pool].PropWeight;
        // RandWeight's result is used as an index, so the weights must keep the order of the
        // items.
        var item = items[MathCommonFunction.RandWeight([.. items.Select(static item => item.Weight)])];
        Player.AddProp(item.PropID, 1, item.Quality, ChangeReason.ActityDrawCard);
    }

    public record struct ActivityLimitCardDrawData(int GemTimes, int AdsTimes);
}
