/*
 * Readies and tears down one battle. OnEnter activates the managers, then opens the loading
 * window, whose callback hands this object to a LoadingHandler as both task and listener. The
 * handler runs the routines of CollectTask one after another: art and screens first, the world
 * last. When the progress is full, OnTaskFinish reserves memory for the fight. A failing step goes
 * to GameEnter.OnBattleFailed, which asks for the lobby, and that switch leads to OnLeave.
 */
using System.Collections;
using Vexa.Game.Battle.Screens;
using Vexa.Engine.Drawing;
using Vexa.Engine.Hosts;
using Vexa.Game.Battle.Services;

namespace Vexa.Game.Flow;

/// <summary>A battle: gets everything ready that may appear in it, lets its world begin, and clears up after it.</summary>
[GameEntry(GameEnterDefine.Battle)]
public sealed class BattleEnter : IAppEnter, ILoadingTask, ILoadingListener
{
    /// <summary>Above every window.</summary>
    private const int LoadingOrder = 10000;

    /// <summary>
    /// The class name doubles as the template's file name in LoadUI, so renaming a view means
    /// renaming its template too.
    /// </summary>
    private static readonly string[] screens =
    [
        nameof(LandscapeSelectSkillView), nameof(LandscapeStatisticsView), nameof(LandscapeMainBattleView), nameof(LandscapeRewardNormalView), nameof(LandscapeHeroDieView),
        nameof(LandscapeSkillTrainView), nameof(LandscapeBattleShopView), nameof(LandscapePauseView), nameof(LandscapeFailedNormalView),
    ];

    private static Tables Rows => TableManager.Instance.Config;

    public void OnEnter()
    {
        GameRun.Host.Drawing.KeepsSeen = true;
        SpriteFrameManager.Instance.Active();
        CurveMgr.Instance.Active();
        PathFindingManager.Instance.Active();
        ObjectSourcePool.Active();
        GameBattleSetting.Instance.Active();
        // What is found on the road is of use at once.
        LobbyEnter.StartServices();
        // Loading starts in the callback because the window has to be a listener before Start, or
        // it could miss the first notice.
        UIManager.Instance.ShowWindow<LandscapeBattleLoadingView>(view =>
        {
            view.SortingOrder = LoadingOrder;
            var handler = new LoadingHandler { Failed = GameEnter.OnBattleFailed };
            handler.CollectTask(this);
            handler.AddListener(this);
            handler.AddListener(view);
            handler.Start();
            AttributeBridgeManager.Instance.BattleStart();
        });
    }

    /// <summary>
    /// Also runs after a failed loading or an OnEnter that threw, so it has to cope with a battle
    /// that was only partly set up.
    /// </summary>
    public void OnLeave()
    {
        GameRun.Host.Drawing.KeepsSeen = false;
        LiteServiceMgr.Instance.Dispose();
        Guarded.Call(EcsComponent.Instance.Clear);
        EcsComponent.Release();
        SpriteFrameManager.Instance.Release();
        CurveMgr.Instance.Release();
        PathFindingManager.Instance.Release();
        ObjectSourcePool.Instance.Clear();
        ObjectSourcePool.Release();
        MemoryPool.ClearAll();
        // Does nothing when no region is held, as when the loading never finished.
        RoomToFight.GiveBack();
    }

    /// <summary>
    /// LoadingHandler calls this twice, once to count the routines and once to run them, so the
    /// array must be new each time and its length constant. With six routines, progress stands at
    /// 4/6 once the map and monsters are done. WaitStart stays last because it sets the world
    /// going.
    /// </summary>
    public IEnumerator[] CollectTask() => [LoadItem(), LoadBullet(), LoadFollower(), LoadMapAndMonster(), LoadUI(), WaitStart()];

    public void OnTaskStart() { }

    public void OnTaskLoading(float progress) { }

    /// <summary>
    /// Not reached when a step fails. This object was added as a listener before the window, so the
    /// memory is taken before the window hears of the end.
    /// </summary>
    public void OnTaskFinish() => RoomToFight.Take();

    private static IEnumerator LoadItem()
    {
        foreach (var row in Rows.InItem.DataList)
            LoadRes(ResPath.Item, row.Res);
        yield return null;
    }

    private static IEnumerator LoadBullet()
    {
        foreach (var row in Rows.InBullet.DataList)
            LoadRes(ResPath.Bullet, row.Res);
        // What shows where they hit, too: the first of each would hold up the fight.
        foreach (var res in Rows.InEffectDamage.DataList.Select(static row => row.HurtRes).Concat(Rows.InEffectResource.DataList.Select(static row => row.Res)))
        {
            // Rows may have no effect here; a null resource would break LoadRes, and an empty ID
            // names no file.
            if (res is { ID.Length: > 0 })
                LoadRes(ResPath.Effect, res);
        }
        yield return null;
    }

    private static IEnumerator LoadFollower()
    {
        foreach (var row in Rows.InFollower.DataList)
            LoadRes(ResPath.Follower, row.Res);
        yield return null;
    }

    private static IEnumerator LoadMapAndMonster()
    {
        var setting = GameBattleSetting.Instance;
        var map = setting.SceneCfg;
        // Shared by both loops, so a monster named by the map and by a timeline is loaded once;
        // afterwards it lists whose pictures to prepare.
        var known = new HashSet<int>();
        foreach (var group in map.MonsterGroups)
            LoadMonster(group.ID, known);
        if (setting.type == SceneTimeLineType.Time)
        {
            foreach (var monster in map.TimeLineResourceID.Distinct().SelectMany(CalledByNumber))
                LoadMonster(monster, known);
        }
        // What an earlier fight has shown may have made room for other pictures since.
        if (GameRun.Host is WindowHost)
        {
            // Collected into an array here, so that the worker threads only prepare pages and
            // don't run the loader. Many sprites can share one page, hence Distinct.
            Texture[] pages = [.. known.SelectMany(static id => PagesOf(Rows.InMonster.Get(id).Res)).Distinct()];
            // Loading goes on without waiting for this.
            _ = Task.Run(() => Parallel.ForEach(pages, static page => page.Prepare()));
        }
        LoadRes(ResPath.Monster, Rows.InMonster.Get(MapService.BOX_MONSTER_ID).Res);
        VexaResourcesLoader.PreLoad($"Prefab/Map/{map.ResourceID}{AssetEndings.Template}");
        yield return null;
    }

    /// <summary>Monsters that a level names itself. They need not belong to the map.</summary>
    private static IEnumerable<int> CalledByNumber(string level) =>
        from track in VexaResourcesLoader.Load<Timeline>($"TimeLine/{level}{AssetEndings.Timeline}")?.Tracks ?? []
        from call in track.Clips.OfType<GenMonsterAsset>()
        let id = int.TryParse(call.data.name, out var number) ? number : 0
        where Rows.InMonster.GetOrDefault(id) is not null
        select id;

    /// <summary>A monster and all whom it calls, leaves or becomes.</summary>
    private static void LoadMonster(int id, HashSet<int> known)
    {
        // Also ends the recursion when monsters summon each other in a circle.
        if (!known.Add(id))
            return;
        var monster = Rows.InMonster.Get(id);
        LoadRes(ResPath.Monster, monster.Res);
        var effects = monster.DestroyEffects.Concat(monster.DefAddEffects).Concat(monster.Skills.SelectMany(static skill => Rows.InSkill[skill].Effect)).ToArray();
        // Buffs are opened one level deep: if a skill gives a buff whose effects summon monster 5,
        // then 5 is loaded, but a buff inside that buff is not followed.
        var later = effects.Where(static effect => effect.Type == EffectType.BUFF).SelectMany(static effect => Rows.InEffectBuff[effect.ID].Effects);
        foreach (var call in effects.Concat(later).Where(static effect => effect.Type == EffectType.SUMMON_MONSTER))
            LoadMonster(call.ID, known);
    }

    /// <summary>The pictures of a monster that has been loaded.</summary>
    private static IEnumerable<Texture> PagesOf(Resource res) => res.Type == ResourceType.FRAME
        ? SpriteFrameManager.Instance.GetFrameConent(ResPathDefine.GetResPath(ResPath.Monster, res.ID), out _).clips
            .SelectMany(static clip => clip.sprites).Select(static sprite => sprite.Texture)
        : VexaResourcesLoader.LoadWithoutInstantiate(ResPathDefine.TemplateOf(ResPath.Monster, res.ID))?.Top.GetAll<Figure>()
            .SelectMany(static figure => figure.Data?.Sprites?.Textures ?? []) ?? [];

    private static IEnumerator LoadUI()
    {
        foreach (var screen in screens)
            VexaResourcesLoader.PreLoad($"Prefab/UI/Battle/{screen}{AssetEndings.Template}");
        yield return null;
    }

    private static IEnumerator WaitStart()
    {
        var isStarted = false;
        // Listens before the world is activated, so that a start announced during activation is
        // not missed.
        GameEventMgr.Instance.AddEventListener(CommonGameEvent.OnGameStart, OnStart);
        EcsComponent.Active();
        // Watching for the failure as well keeps the loading from waiting forever for a start that
        // will not come.
        yield return Wait.Until(() => isStarted || EcsComponent.Instance.Failure is not null);
        GameEventMgr.Instance.RemoveEventListener(CommonGameEvent.OnGameStart, OnStart);
        // Thrown inside the routine, so LoadingHandler catches it, stops the progress and calls
        // Failed. A failure counts even if the start was announced too.
        if (EcsComponent.Instance.Failure is { } failure)
            throw new FrameworkException($"The battle cannot begin: {failure.Message}");

        void OnStart() => isStarted = true;
    }

    /// <summary>Opens a piece of art now, so that it does not hold up the fight when it first appears.</summary>
    private static void LoadRes(ResPath path, Resource res)
    {
        if (res.Type == ResourceType.FRAME)
        {
            if (res.ID.Length > 0)
                SpriteFrameManager.Instance.LoadSpriteContent(ResPathDefine.GetResPath(path, res.ID));
        }
        else if (ObjectSourcePool.Instance.Get(ResPathDefine.TemplateOf(path, res.ID)) is { } sample)
        {
            // The sample was only taken to have it made; giving it back leaves it in the pool for
            // the fight.
            ObjectSourcePool.Instance.Push(sample);
        }
    }
}
