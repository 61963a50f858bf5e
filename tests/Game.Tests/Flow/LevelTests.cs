/*
 * Checks what a level's timeline brings about: where monsters appear, which events are announced
 * and how trigger areas react to those who enter. Timelines are written as short XML and read by
 * the real reader, and the tests then set the player's time themselves. Trigger tests build nodes
 * in a scene and step it so that overlaps are noticed. Announcements arrive through GameEventMgr
 * and are collected as text in heard.
 */
using System.Numerics;
using Vexa.Engine;
using Vexa.Framework;
using Vexa.Game.Battle;
using Vexa.Game.Battle.Rules;
using Vexa.Game.Flow;
using Vexa.Game.Tests.Battle;
using Attribute = GameConfig.Enum.Attribute;

namespace Vexa.Game.Tests.Flow;

public sealed class LevelTests : BattleFixture
{
    private readonly List<string> heard = [];

    [Theory]
    [InlineData("shape='Circle' radius='2' endAngle='360' clockwise='true'", "0 2, 2 0, 0 -2, -2 0")]
    [InlineData("shape='Circle' radius='2' endAngle='360'", "0 2, -2 0, 0 -2, 2 0")]
    [InlineData("shape='Line' startPoint='1 1' endPoint='5 9'", "1 1, 2 3, 3 5, 4 7")]
    [InlineData("shape='Rect' rectWidth='4' rectHeight='2'", "-2 1, 2 1, 2 -1, -2 -1")]
    public void Monsters_appear_in_the_shape_of_their_clip(string settings, string places)
    {
        var clip = (GenMonsterAsset)Read($"<GenMonsterAsset><data count='4' {settings}/></GenMonsterAsset>");
        // Rounding removes float noise, and adding 0 turns a negative zero into a plain one. The
        // invariant format keeps the decimal point whatever the system's language.
        var shown = Enumerable.Range(0, 4).Select(number => clip.data.Offset(number, new SharedRandom(1)))
            .Select(static place => FormattableString.Invariant($"{MathF.Round(place.X, 3) + 0f:0.##} {MathF.Round(place.Y, 3) + 0f:0.##}"));
        Assert.Equal(places, string.Join(", ", shown).Replace("-0 ", "0 ").Replace(" -0", " 0"));
    }

    [Fact]
    public void Random_places_stay_between_their_limits()
    {
        var random = new SharedRandom(7);
        var ring = new GenMonsterData { shape = Shape.RadomCircle, minRadius = 3, maxRadius = 5, minAngle = 0, maxAngle = 90 };
        // The top is the larger y, so heights run from 3 down to -1.
        var field = new GenMonsterData { shape = Shape.RandomRect, leftTopPoint = new Vector2(-4, 3), rightBottomPoint = new Vector2(6, -1) };
        for (var i = 0; i < 200; i++)
        {
            var place = ring.Offset(i, random);
            // A quarter circle from 0 to 90 degrees keeps both coordinates from going negative.
            // The small margins allow for float rounding at the limits.
            Assert.True(place.Length() is >= 2.999f and <= 5.001f && place.X >= 0 && place.Y >= -0.001f);
            place = field.Offset(i, random);
            Assert.True(place.X is >= -4 and <= 6 && place.Y is >= -1 and <= 3);
        }
    }

    [Fact]
    public void A_level_announces_its_events()
    {
        GameEventMgr.Instance.AddEventListener(BattleEvent.OnTimeLineEvent, (what, about) => heard.Add($"{what} {about}"));
        var player = Scene.Add("Level").Add<TimelinePlayer>();
        player.Timeline = ReadLevel("""
            <TimeLineEventAsset start="1" end="3" eventType="WarComming" param="first"/>
            <GenFenceAsset start="2" end="4"><data id="1"/></GenFenceAsset>
            <WaitPlayerToTriggerAsset start="2" end="5"><data delay="0.5"/></WaitPlayerToTriggerAsset>
            <GenWaveMonsterAsset start="1" end="6"><data index="2" attrRatio="HP 1.5, DAMAGE 2"/></GenWaveMonsterAsset>
            """);
        // The waiting clip counts its delay in battle frames, which need this system to run.
        Run(new DelaySystem());
        Assert.Equal("", At(0.9));
        Assert.Equal("WarComming first", At(1));
        // Time jumps from 1 to 4.5, over the whole fence clip from 2 to 4, and it is announced all
        // the same.
        Assert.Equal("FenceEvent Vexa.Game.Battle.GenFenceData", At(4.5));
        Assert.Equal("", At(5));
        Frame(0.3);
        // The two frames make 0.6 seconds, more than the delay of 0.5. Their news is picked up by
        // the next call of At.
        Frame(0.3);
        Assert.Equal("WaitPlayerToTrigger Vexa.Game.Battle.WaitPlayerToTriggerData", At(7));
        var wave = Assert.IsType<GenWaveMonsterAsset>(player.Timeline!.Tracks[0].Clips[3]).data;
        Assert.Equal([(Attribute.HP, 1.5f), (Attribute.DAMAGE, 2)], wave.attrRatio.Select(static one => (one.attribute, one.ratio)));

        // Returns everything heard since the last call, including news from frames in between, and
        // empties the list.
        string At(double time)
        {
            player.Time = time;
            player.Evaluate();
            var news = string.Join(", ", heard);
            heard.Clear();
            return news;
        }
    }

    [Fact]
    public void A_chest_opens_once_and_only_for_the_hero()
    {
        var chest = Trigger(TriggerType.Collect);
        (chest.maxTriggerCount, chest.needWaitSuccess) = (1, true);
        var (hero, monster) = (Body(isHero: true), Body(isHero: false));
        Scene.Step();
        // Both bodies stand in the chest's area, but the hero alone is heard.
        Assert.Equal([$"in {hero.Parent!.Name}"], heard);
        monster.Parent!.Destroy();
        Scene.Step();
        hero.LocalPosition = new Vector3(9, 0, 0);
        Scene.Step();
        hero.LocalPosition = Vector3.Zero;
        Scene.Step();
        // The hero could enter twice although one use is allowed, since with needWaitSuccess an
        // entry does not count until it is confirmed. The destroyed monster caused no "out".
        Assert.Equal(["out", $"in {hero.Parent.Name}"], heard[1..]);
        // This confirmation uses up the one allowed use, so the entry after it brings no news.
        GameEventMgr.Instance.Send(BattleEvent.OnSceneTiggerFeedBack, chest, 1);
        chest.Enter(null);
        Assert.Equal((1, 3), (chest.GetCurrTriggerCount(), heard.Count));
        chest.Reset();
        chest.Enter(null);
        // After Reset the chest reacts again. Entering without a node is reported as entity -1.
        Assert.Equal("in -1", heard[^1]);
    }

    [Fact]
    public void Who_stands_where_a_chest_drops_is_heard_as_soon_as_it_listens()
    {
        var chest = Trigger(TriggerType.Collect);
        // Switched off while safeTime is set, so that the waiting time is in place when the chest
        // becomes active.
        chest.Node.Active = false;
        chest.safeTime = 0.5f;
        chest.Node.Active = true;
        var hero = Body(isHero: true);
        Scene.Step();
        // The hero already stands inside but the safe time is still running. The second in Wait
        // outlasts its 0.5, and then he is reported without having moved.
        Assert.Empty(heard);
        Wait();
        Assert.Equal([$"in {hero.Parent!.Name}"], heard);
        heard.Clear();
        // It opens again somewhere else.
        chest.Node.Active = false;
        chest.Node.LocalPosition = new Vector3(9, 0, 0);
        chest.Node.Active = true;
        Wait();
        // The hero stayed at the old place, so his earlier stay must not be reported for the new
        // one.
        Assert.Empty(heard);

        void Wait()
        {
            for (var step = 0; step < Clocks.StepsPerSecond; step++)
                Scene.Step();
        }
    }

    [Fact]
    public void A_tower_gate_counts_monsters_and_closes_when_it_is_used_up()
    {
        var gate = Trigger(TriggerType.TowerTeleportMonsterKill);
        (gate.maxTriggerCount, gate.isLimitHide) = (1, true);
        Body(isHero: true);
        var monster = Body(isHero: false);
        Scene.Step();
        // The hero stands there as well, but Single demands exactly one report, that of the
        // monster. Nothing has to be confirmed here, so one entry reaches the limit and hides the
        // gate.
        Assert.Equal(($"in {monster.Parent!.Name}", false), (heard.Single(), gate.Node.Active));
    }

    private SceneTriggerHelper Trigger(TriggerType type)
    {
        // The listeners and the type are in place before the node joins the scene, so that nothing
        // is missed from the first step on.
        GameEventMgr.Instance.AddEventListener(BattleEvent.OnSceneTiggerEnter, (_, entity) => heard.Add($"in {entity}"));
        GameEventMgr.Instance.AddEventListener(BattleEvent.OnSceneTiggerOut, _ => heard.Add("out"));
        var node = new Node("Trigger");
        node.Add<TriggerBox>();
        var trigger = node.Add<SceneTriggerHelper>();
        trigger.triggerType = type;
        Scene.Add(node);
        return trigger;
    }

    /// <summary>A unit as the battle shows it: its box lies below a node that is called by its entity.</summary>
    private Node Body(bool isHero)
    {
        var entity = Unit();
        if (isHero)
            Pools.PlayerCache.Add(entity);
        // The trigger reports the entity by the name of this parent node, so it has to be the
        // entity's number.
        var body = new Node("Body", Scene.Add($"{entity}"));
        body.Add<Box>();
        return body;
    }

    private TimelineClipAsset Read(string clip) => ReadLevel(clip.Replace('\'', '"')).Tracks[0].Clips[0];

    /// <summary>
    /// The clips are put into a single track, and the asset finder finds nothing, so they must not
    /// depend on other assets.
    /// </summary>
    private Timeline ReadLevel(string clips) => new TimelineReader(new AssetFinder(static _ => null)).Read("Level", $"<Timeline><Track>{clips}</Track></Timeline>");
}
