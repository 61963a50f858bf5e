/*
 * Runs whole battles one after another in a single game and compares what they did and what they
 * left. Start chooses the battle through the player's data, entry.OnEnter opens it, and the host
 * is stepped until GameState.IsStart holds; entry.OnLeave has to close it again. Fight wraps that
 * path and returns the units as text, while Left describes the nodes, listeners, media and pooled
 * objects that remain. Both return strings, so two runs are compared by plain equality and a
 * failed test shows where they differ. The seed and AutoBattle are shared by the whole game, not
 * held by the test object.
 */
using GameConfig;
using Vexa.Engine.Drawing;
using Vexa.Engine.Sound;
using Vexa.Framework;
using Vexa.Game.Battle;
using Vexa.Game.Battle.Rules;
using Vexa.Game.Battle.Services;
using Vexa.Game.Flow;
using Vexa.Game.Player;
using Vexa.Game.Tests.UI;
using Vexa.Game.UI;
using Vexa.Samples;

namespace Vexa.Game.Tests.Battle;

/// <summary>One fight after another in the same game, as players have them.</summary>
public sealed class RepeatedFightTests : UIFixture
{
    private readonly BattleEnter entry = new();

    public RepeatedFightTests()
    {
        GameStart.LoadAll();
        GameBattleManager.AutoBattle = true;
    }

    [Fact]
    public void Ten_fights_leave_nothing_behind()
    {
        GameBattleSetting.Instance.Seed = 1;
        Fight(10);
        Fight(10);
        // The measure is taken after the second fight, not before the first, because what is
        // loaded once and then kept is no leak. The eight fights that follow must not add to it.
        var after = Left();
        for (var fight = 3; fight <= 10; fight++)
            Fight(10);
        Assert.Equal(after, Left());
    }

    [Theory]
    [InlineData(WarType.AreaChapter, 1)]
    [InlineData(WarType.AreaChapter, 101)]
    [InlineData(WarType.AreaChapter, 201)]
    [InlineData(WarType.AreaChapter, 301)]
    [InlineData(WarType.AreaChapter, 401)]
    [InlineData(WarType.Level, 0)]
    [InlineData(WarType.DayChallenge, 0)]
    [InlineData(WarType.EndLess, 0)]
    [InlineData(WarType.CoinChallenge, 0)]
    [InlineData(WarType.Challenge, 0)]
    public void A_fight_that_was_left_or_lost_is_gone(WarType kind, int chapter)
    {
        GameBattleSetting.Instance.Seed = 1;
        var left = new List<string>();
        for (var turn = 0; turn < 3; turn++)
        {
            Fight(4, kind, chapter);
            Fight(4, kind, chapter, isLost: true);
            left.Add(Left());
        }
        // The first turn only warms up, and its result is not compared. Turns two and three each
        // hold one fight that was left and one that was lost, so anything a fight of this kind
        // leaves behind shows up as a difference.
        Assert.Equal(left[1], left[2]);
    }

    [Fact]
    public void The_same_seed_brings_the_same_fight()
    {
        GameBattleSetting.Instance.Seed = 7;
        // The seed is set once for both fights, so the second only matches if each fight starts
        // its random numbers from the seed anew, rather than going on where the first one stopped.
        var (first, second) = (Fight(30), Fight(30));
        GameBattleSetting.Instance.Seed = 8;
        Assert.Equal(first, second);
        Assert.NotEqual(first, Fight(30));
    }

    [Theory]
    [InlineData(101, 51)]
    [InlineData(1440, 610)]
    public void Lucky_coins_grow_along_the_whole_road(int chapter, int gold)
    {
        Start(WarType.AreaChapter, chapter);
        entry.OnEnter();
        Assert.True(Host.StepUntil(static () => GameState.IsStart, 5));
        // Read while the battle is still open, which is why this test does not use Fight: that one
        // returns only after leaving.
        Assert.Equal(gold, GameBattleManager.Instance.SceService.MapService.GetChapterCoin(1));
        entry.OnLeave();
    }

    [Fact]
    public void A_fight_whose_save_is_broken_begins_anew()
    {
        Fight(3);
        var record = OutSideAttributeInfo.Load()!;
        // The text breaks off inside a string, so it cannot be read as JSON. Only the map's entry
        // is spoiled; the rest of the record stays as the fight saved it.
        record.userData![nameof(MapService)] = "{\"half";
        record.Save();
        AttributeBridgeManager.Instance.Choose(new EchoInfo { Type = WarType.Level, Index = 9, MapID = 141 });
        entry.OnEnter();
        Assert.True(Host.StepUntil(static () => GameState.IsStart, 5));
        Host.StepSeconds(1);
        // A different level was chosen just before entering, yet the battle named in the record is
        // the one expected to begin.
        Assert.Equal(record.EchoInfo, GameBattleManager.Instance.SceService.OutSideAttributeInfo.EchoInfo);
        Assert.True(GameState.IsRunning);
        entry.OnLeave();
    }

    public override void Dispose()
    {
        // The flag is static and would otherwise stay on for tests that run after this one.
        GameBattleManager.AutoBattle = false;
        base.Dispose();
    }

    /// <summary>Fights for some seconds, tells how all units stand then, and leaves.</summary>
    private string Fight(double seconds, WarType kind = WarType.AreaChapter, int chapter = 1, bool isLost = false)
    {
        // A run through an area would go on where the last fight ended.
        GameDataManager.Instance.MagicCardModule.ClearActiveCardList();
        Start(kind, chapter);
        entry.OnEnter();
        Assert.True(Host.StepUntil(static () => GameState.IsStart, 5));
        // Whoever learns something waits for an answer.
        var hero = GameBattleManager.Instance.SceService.HeroService;
        hero.HeroAttributes.SetValue(AttrType.PICK_RANGE, 0f);
        Host.StepSeconds(seconds);
        if (isLost)
        {
            // Both the hero and the defence lose their life, so the same steps serve each kind of
            // war; the defence attributes may be null and are then passed over.
            hero.CostHpPercent(2);
            hero.DefenceAttributes?.SetValue(AttrType.HP, 0f);
            Assert.True(Host.StepUntil(static () => !GameState.IsRunning, 5));
        }
        // The units have to be written down before OnLeave, while the battle still holds them. A
        // unit without attributes is listed by its position alone.
        var pools = GameBattleManager.Instance.EcsCache;
        var units = new List<string>();
        foreach (var unit in pools.CasterCache.All)
            units.Add($"{pools.TransformCache.Get(unit).position} {pools.CasterCache.Get(unit).attributes?.GetValue(AttrType.HP)}");
        entry.OnLeave();
        UIManager.Instance.CloseAllWindows();
        AudioMgr.Instance.StopAll(false);
        VexaResourcesLoader.Unload();
        // Gives whatever is released on later frames time to go, so that Left does not count it.
        Host.StepSeconds(1);
        // Who stands first among them depends on who stood there in earlier fights.
        return string.Join('\n', units.Order(StringComparer.Ordinal));
    }

    private static void Start(WarType kind, int chapter)
    {
        // The chapter matters only in the default branch; the other kinds ignore it, and two of
        // them take the first row of their table.
        var (player, rows) = (GameDataManager.Instance, TableManager.Instance.Config);
        switch (kind)
        {
            case WarType.Level:
                player.StartTaskMainBattle();
                break;
            case WarType.DayChallenge:
                player.StartDaliyChallengeBattle(0);
                break;
            case WarType.EndLess:
                player.StartEndlessBattle(rows.TbEndlessChallenge.DataList[0], BattleType.Def);
                break;
            case WarType.CoinChallenge:
                player.StartCoinChallenge(rows.TbActivityChallenge.DataList[0]);
                break;
            case WarType.Challenge:
                player.StartDefenceBattle();
                break;
            default:
                player.StartAreaChapterBattle(chapter, BattleType.Task, BattleDiff.Dif1);
                break;
        }
    }

    /// <summary>
    /// Pools with nothing in use are left out, so a pool that merely came into being does not
    /// change the text. One object not given back does.
    /// </summary>
    private string Left() => $"{Host.Scene.NodeCount} nodes, {GameEventMgr.Instance.ListenerCount} listeners, {Texture.LiveCount} pictures, {SoundClip.LiveCount} sounds, in use: "
        + string.Join(", ", MemoryPool.GetAllMemoryPoolInfos().Where(static info => info.UsingMemoryCount != 0).Select(static info => $"{info.UsingMemoryCount} {info.Type.Name}"));
}
