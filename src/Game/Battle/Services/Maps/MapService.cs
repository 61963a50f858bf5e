using Vexa.Engine.Drawing;

namespace Vexa.Game.Battle.Services;

/// <summary>Loads the level and answers every question about its space, its waves and its loot.</summary>
public sealed partial class MapService : ServiceBase
{
    private const string BossTrack = "精英怪&BOSS"; // not shown

    private TimelinePlayer? director;
    private MapComponent? component;

    public MapService() => GameEventMgr.Instance.AddEventListener(BattleEvent.OnTimeLineEvent, OnTimeLineEvent);

    /// <summary>The level's timeline, which the main procedure moves on.</summary>
    public TimelinePlayer Director => director!;

    public bool HasMap => component.Exists();

    public MapComponent Component => component!;

    /// <summary>The map's row.</summary>
    public MapCfg Config { get; } = GameBattleSetting.Instance.SceneCfg;

    /// <summary>Where in the level its bosses come, as shares of its length.</summary>
    public IReadOnlyList<float> BossProgress { get; private set; } = [];

    private static GameBattleManager Battle => GameBattleManager.Instance;

    private static ServiceCenter Services => Battle.SceService;

    private static Tables Rows => TableManager.Instance.Config;

    public override void OnStart()
    {
        SeedRandom();
        LoadMap();
        foreach (var place in userData.closed)
            OpenMapTriggerByName(place.Name, resetPosition: true, new Vector2(place.X, place.Y));
        LayThings();
        var hero = Services.HeroService.heroEntity;
        foreach (var entry in Services.OutSideAttributeInfo.ExtraEntryArr)
            Battle.CreateEffects(Rows.InMapEffect.Get(entry).Effects, hero, hero, hero);
    }

    public override void OnDestroy()
    {
        ClearDrops();
        GameEventMgr.Instance.RemoveEventListener(BattleEvent.OnTimeLineEvent, OnTimeLineEvent);
    }

    /// <summary>Whether something restricted to some kinds of battle may be used in this one.</summary>
    public bool CheckChapterFlag(ChapterFlag flags) => flags == ChapterFlag.ALL || (Config.MapFlag & ~flags) == 0;

    /// <summary>The player has not yet got beyond his first chapter.</summary>
    public static bool IsNoviceLevel() => GameDataManager.Instance.PlayerModule.GetRealUnLockChapter() < 2;

    public void MapExpandRefresh() => component.OrNone()?.Get<SceneExpand>()?.CheckAndSpawnObjectsAll();

    private void LoadMap()
    {
        teleportHistory.Clear();
        teleportHistory.Add(Config.BornPoint);
        var node = VexaResourcesLoader.Load($"Prefab/Map/{Config.ResourceID}{AssetEndings.Template}")
            ?? throw new FrameworkException($"There is no map {Config.ResourceID}.");
        component = node.Get<MapComponent>() ?? throw new FrameworkException($"Map {Config.ResourceID} has no MapComponent.");
        ShowArea(Config.BornPoint);
        if (node.GetBelow<CameraPass>() is { } effect)
            Services.CameraService.UpdateScreenEffect(effect);
        PathFindingManager.Instance.RefreshMapInBoxVectors(component.PathfindInBoxsVectors);
        var tall = GameRun.Scene.Add("TallThings").Add<TallThings>();
        tall.TakeFrom(component);
        Battle.AddSceneObject(Vector2.Zero, tall.Node, (int)RenderLayer.Character, usePool: false);
        Battle.AddSceneObject(Vector2.Zero, node, (int)RenderLayer.BackGroud, usePool: false);
        LoadDrops();
        LoadTimeline(node.GetOrAdd<TimelinePlayer>());
        GenInitItems();
        GenInitNeutralMonster();
        MapExpandRefresh();
    }

    private void LoadTimeline(TimelinePlayer player)
    {
        director = player;
        if (GameBattleSetting.Instance.type != SceneTimeLineType.Time)
            return;
        var name = Config.TimeLineResourceID[(int)Services.OutSideAttributeInfo.EchoInfo.Dif - 1];
        player.Timeline = VexaResourcesLoader.Load<Timeline>($"TimeLine/{name}{AssetEndings.Timeline}");
        BossProgress =
        [
            .. from track in player.Timeline?.Tracks ?? []
               where track.Name == BossTrack
               from clip in track.Clips.OfType<GenBossAsset>()
               select (float)Math.Clamp(clip.End / player.Duration, 0, 1) into share
               orderby share
               select share,
        ];
        // A battle that goes on does so where it was saved: nothing is earned twice.
        player.Jump(Math.Min(userData.time, player.Duration));
    }
}
