/*
 * Plays whole stages on a headless host, from start-up to the fall of one side. The constructor
 * begins the game run, loads the tables and steps the host until the role manager is active;
 * Dispose ends the run before it lets the host go. Most tests go through Enter, which starts the
 * stage and waits for three characters, and then let time pass, shoot by way of Fight or remove
 * the enemies themselves. AssertLeft compares the node count that Enter took beforehand with the
 * one after the stage.
 */
using CManager;
using Newtonsoft.Json.Linq;
using Vexa.Engine;
using Vexa.Engine.Hosts;
using Vexa.Framework;
using Vexa.Game.Actors;
using Vexa.Samples;
using VexaAOT;

namespace Vexa.Game.Tests.Actors;

/// <summary>The whole way: the managers start in a scene of their own, the hero enters a stage, and its waves come until one side has fallen.</summary>
public sealed class CopyTests : IDisposable
{
    private const int Map = 7777777;

    private readonly HeadlessHost host = new();
    private readonly List<JObject> messages = [];

    public CopyTests()
    {
        GameRun.Begin(host);
        // The resource helper is in place before anything is loaded, and the message listener
        // before the start component joins the scene.
        VexaResourcesLoader.SetResourceHelper(host.Scene.Add("Resources").Add<DefaultResLoaderHelper>());
        GameStart.LoadAll();
        ActorMessages.SendTo(text => messages.Add(JObject.Parse(text)));
        var start = host.Scene.Add("Start").Add<SpMain>();
        Assert.True(host.StepUntil(static () => RoleManager.Instance.IsActivity, 5));
        Assert.Equal("Vexa", start.versionInfo?.appName);
    }

    private static KovCopyManager Copy => KovCopyManager.Instance;

    private static KovraManager Stage => KovraGroupManager.Instance.MainRPG!;

    public void Dispose()
    {
        GameRun.End();
        host.Dispose();
    }

    [Fact]
    public void The_boot_files_lead_to_the_packs()
    {
        Template? mage = null;
        // The callback may come only in a later step, so the test steps the host until the
        // captured variable is filled.
        ABLoadManager.Instance.LoadAssetsAsyn<Template>("Prefab/Actor/Mage.template", loaded => mage = loaded);
        Assert.True(host.StepUntil(() => mage is not null, 5));
    }

    [Fact]
    public void A_scene_that_comes_back_leaves_the_managers_at_work()
    {
        var (again, splash) = (new Node("Start"), new Node("Splash") { Active = false });
        again.Add<SpMain>().appSplash = splash;
        host.Scene.Add(again);
        host.StepSeconds(1);
        Enter();
        Assert.True(splash.Active);
        Assert.Single(host.Scene.FindAll<SpMain>());
    }

    [Fact]
    public void The_hero_beats_wave_after_wave_and_nothing_stays_behind()
    {
        var nodes = Enter();
        var waves = new HashSet<int>();
        // The condition is also the action: each time StepUntil asks, Fight heals the hero and
        // shoots. The set keeps each wave number once, however often it is seen.
        Assert.True(host.StepUntil(() => Fight(waves), 120));
        Assert.Equal([0, 1], waves.Order());
        AssertLeft(nodes);
        Enter();
        Assert.Equal((0, true), (Copy.CurrWave, Stage.IsRuning));
    }

    [Fact]
    public void The_enemies_find_the_hero_and_beat_him()
    {
        var nodes = Enter();
        // Nobody calls Fight here, so the hero's health is not topped up and the stage ends
        // against him.
        Assert.True(host.StepUntil(static () => !Copy.IsInCopy, 120));
        AssertLeft(nodes);
    }

    [Fact]
    public void Enemies_that_go_without_a_fight_or_cannot_come_hold_no_wave_up()
    {
        Enter();
        foreach (var enemy in Stage.PlayerManager.GetAllEnemyList(Stage.PlayerManager.MainPlayer!, isRemove: true)!)
            Stage.PlayerManager.RemovePlayerByCharacterUid(enemy.PlayerData.uid);
        // No step lies between the removals and this check, so the wave must advance at once,
        // without any death.
        Assert.Equal(1, Copy.CurrWave);
        Copy.StopCopy();
        // A map of -1 starts nothing, and it must not block the proper start that follows.
        Copy.StartCopy(-1);
        Assert.False(Copy.IsInCopy);
        Copy.StartCopy(Map);
        Assert.True(host.StepUntil(static () => !Stage.RPGIsLoading, 5));
        Assert.Equal((true, true), (Copy.IsInCopy, Stage.IsRuning));
    }

    /// <summary>Starts the stage and waits for its first enemies; answers with the number of nodes before.</summary>
    private int Enter()
    {
        messages.Clear();
        var nodes = host.Scene.NodeCount;
        Copy.StartCopy(Map);
        // A second start during the first is ignored: both expected messages carry 7777777 and
        // none carries 1.
        Copy.StartCopy(1);
        Assert.True(host.StepUntil(static () => Stage.PlayerManager.AllPlayerDic.Count == 3, 5));
        Assert.Equal(["1012 7777777", "1013 7777777"], messages.Select(static message => $"{message["cmd"]} {message["data"]!["sceneId"]}"));
        return nodes;
    }

    /// <summary>Lets the hero shoot at whoever comes first, and spares him the blows; true once it is over.</summary>
    private static bool Fight(HashSet<int> waves)
    {
        if (!Copy.IsInCopy)
            return true;
        waves.Add(Copy.CurrWave);
        var hero = Stage.PlayerManager.MainPlayer!;
        hero.PlayerAttrComputeControl.SetBaseAttributeValue(KovraStructManager.ATTR_TYPE.REAL_HP, 200);
        // The pattern fits only a list with somebody in it, so nothing is shot while no enemy is
        // there.
        if (Stage.PlayerManager.GetAllEnemyList(hero, isRemove: false) is [var enemy, ..])
        {
            var tables = GameConfig.TableManager.Instance.Config;
            hero.PlayerSkillControl.UseSkill(tables.InBattleSkill[1001], tables.InBattleSkillShow[1001], tables.InBattleSkillBullet[1001], enemy, enemy.Place);
        }
        return false;
    }

    private void AssertLeft(int nodes)
    {
        host.StepSeconds(5);
        Assert.Equal((false, false, false), (Copy.IsInCopy, Stage.IsRuning, Stage.RPGIsLoading));
        Assert.Equal(nodes, host.Scene.NodeCount);
        Assert.Empty(Stage.RPGRoot.Children);
    }
}
