/*
 * Builds a running stage without a screen for each test and takes it down afterwards. The
 * constructor starts the engine host, loads the tables with one added monster and steps until the
 * stage has loaded. Tests then bring in actors with Enter, change them with Set, let time pass
 * with Run or RunUntil, and look at the result with Read. Stage and Hero reach into global
 * managers, so they work only between the constructor and Dispose.
 */
using System.Numerics;
using CManager;
using GameConfig;
using Newtonsoft.Json.Linq;
using Vexa.Engine;
using Vexa.Engine.Hosts;
using Vexa.Framework;
using Vexa.Game.Actors;
using Vexa.Game.Player;
using Vexa.Game.Tests.UI;
using Vexa.Game.UI;
using static Vexa.Game.Actors.KovraStructManager;

namespace Vexa.Game.Tests.Actors;

/// <summary>A stage on which the player's hero stands alone, and which a test steps by hand.</summary>
public abstract class ActorFixture : IDisposable
{
    protected const int Map = 7777777;

    /// <summary>A monster that has no skills, so that nothing happens by itself.</summary>
    private const int Dummy = 1;

    private readonly HeadlessHost host = new();
    private readonly List<string> complaints = [];

    protected ActorFixture()
    {
        // Listens before anything starts, so that warnings and errors from loading can explain a
        // stage that fails to run.
        EngineLog.Written += Take;
        GameRun.Begin(host);
        Templates = host.Scene.Add("Resources").Add<TestTemplates>();
        VexaResourcesLoader.SetResourceHelper(Templates);
        // The tables go in through ReadTable before the stage loads, so the added monster is known
        // when Enter asks for it.
        TableManager.Instance.Load(ReadTable);
        LocalizationMgr.Instance.Active();
        GameDataManager.Instance.InitData();
        GameDataManager.Instance.StartLogic();
        KovGameManager.Instance.InitManager();
        host.Scene.Add("Timers").Add<Timers>();
        KovraGroupManager.Instance.InitManager();
        Stage.StartLoadRPG(Map);
        Assert.True(host.StepUntil(static () => !Stage.RPGIsLoading, 5));
        Assert.True(Stage.IsRuning, string.Join('\n', complaints));
    }

    protected static KovraManager Stage => KovraGroupManager.Instance.MainRPG!;

    protected static KovraPlayerControl Hero => Stage.PlayerManager.MainPlayer!;

    protected Scene Scene => host.Scene;

    private protected TestTemplates Templates { get; }

    public void Dispose()
    {
        GameRun.End();
        // The game ends while its host still exists, and the log is let go last. The event is
        // static and would otherwise keep this fixture alive.
        host.Dispose();
        EngineLog.Written -= Take;
        GC.SuppressFinalize(this);
    }

    protected void Run(double seconds) => host.StepSeconds(seconds);

    protected bool RunUntil(Func<bool> isDone, double seconds) => host.StepUntil(isDone, seconds);

    /// <summary>A monster with 100 health that stands there and does nothing.</summary>
    protected KovraPlayerControl Enter(float x = 0, float y = 0, bool isA = false, int quality = 0)
    {
        var actor = Enter(Dummy, x, y, isA, quality);
        // Switches off the behaviour tree if the model has one; an actor without a model or tree
        // is left as it is.
        actor.PlayerModelRoot.OrNone()?.Get<BehaviourTree>()?.On = false;
        return actor;
    }

    /// <summary>A monster from the tables, with a mind of its own.</summary>
    protected KovraPlayerControl Enter(int monster, float x, float y, bool isA, int quality = 0)
    {
        var record = Stage.PlayerInitManager.CreateMonsterOrCallChar(monster, 0, new Vector2(x, y), isA, quality)!;
        Stage.PlayerManager.InitPlayer(record);
        // InitPlayer does not promise an actor at once, so frames are stepped until its uid can be
        // found, for at most 5 seconds.
        Assert.True(RunUntil(() => Stage.PlayerManager.FindPlayerByUid(record.uid) is not null, 5));
        return Stage.PlayerManager.FindPlayerByUid(record.uid)!;
    }

    protected static void Set(KovraPlayerControl actor, params ReadOnlySpan<(ATTR_TYPE, int)> attributes)
    {
        // Values go in one by one in the order given, so a later entry for the same attribute
        // wins.
        foreach (var (attribute, value) in attributes)
            actor.PlayerAttrComputeControl.SetBaseAttributeValue(attribute, value);
    }

    protected static int Read(KovraPlayerControl actor, ATTR_TYPE attribute) => actor.PlayerAttrComputeControl.GetAttrValue(attribute);

    private void Take(LogKind kind, string text, string stack)
    {
        if (kind != LogKind.Log)
            complaints.Add(text);
    }

    private static string ReadTable(string name)
    {
        var text = ResMgr.Instance.GetStringFromAsset($"Text/ConfigJson/GroupA/{name}.txt")!;
        if (name != "inmonster")
            return text;
        var rows = JArray.Parse(text);
        var dummy = (JObject)rows.First(static row => (int?)row["ID"] == 911).DeepClone();
        // Lays the new values over a copy of row 911, which must exist. Arrays are replaced
        // because merging would by default append them, and the empty Skills would then leave the
        // copied skills in place. The health of 100.9 is read as 100 in play.
        dummy.Merge(JObject.FromObject(new
        {
            ID = Dummy, Skills = Array.Empty<int>(), Distance = 5, Height = 2.4f, blood_show_type = 2, blood_type = 7,
            Attributes = new[] { new { Type = (int)ATTR_TYPE.BASE_HP, Value = 100.9f }, new { Type = 80, Value = 1f } },
        }), new JsonMergeSettings { MergeArrayHandling = MergeArrayHandling.Replace });
        rows.Add(dummy);
        return rows.ToString();
    }

    /// <summary>What the game's entry does in each frame.</summary>
    private sealed class Timers : Component
    {
        protected override void OnFrame() => KovGameManager.Instance.Update();

        protected override void OnLate() => KovGameManager.Instance.LateUpdate();
    }
}
