/*
 * Checks the walkable town behind the lobby on the real game content. The constructor loads the
 * content and player data and listens for people who come and go; Enter then loads the scene and
 * waits until it is finished. From there the tests feed pointer or key input, or call the town
 * module directly, step the host, and compare positions on the X and Y axes.
 */
using System.Numerics;
using GameConfig.Enum;
using GameConfig.Struct;
using Vexa.Engine;
using Vexa.Framework;
using Vexa.Game.Battle;
using Vexa.Game.Flow;
using Vexa.Game.Lobby;
using Vexa.Game.Player;
using Vexa.Samples;
using static Common.CommonEnum;

namespace Vexa.Game.Tests.UI;

/// <summary>The town behind the lobby: the hero walks in it, others come and go.</summary>
public sealed class TownTests : UIFixture
{
    /// <summary>
    /// Holds the place where each person appeared, by uid. Uid 0 is added on entering but not
    /// removed on leaving, so counts include it.
    /// </summary>
    private readonly Dictionary<int, Vector3> people = [];

    public TownTests()
    {
        GameStart.LoadContent();
        GameDataManager.Instance.InitData();
        // Listening starts before the town is entered, so people who arrive during loading are
        // counted too.
        GameEventMgr.Instance.AddEventListener(LobbyEventDefine.AddRobot, (uid, _, place) => people.Add(uid, place));
        GameEventMgr.Instance.AddEventListener(LobbyEventDefine.RemoveRobot, (uid, _) => people.Remove(uid));
    }

    private static LobbySceneModule Town => GameDataManager.Instance.LobbySceneModule;

    [Fact]
    public void A_finger_on_the_town_leads_the_hero_round_what_stands_in_his_way()
    {
        Enter();
        Open<LandscapeMainLobbyView>();
        Host.StepSeconds(0.5);
        var start = Place();
        Point(InputKind.PointerDown, new Vector2(700, 330));
        Point(InputKind.PointerMove, new Vector2(860, 330));
        // The pointer stays down 160 to the right of where it touched, and he walks as long as it
        // is held. The lower bound of 8 fails if he gets stuck on the way.
        Host.StepSeconds(4);
        Assert.InRange(Place().X, start.X + 8, start.X + 18);
        Assert.True(Town.PlayerObj!.IsMirrored);
        Point(InputKind.PointerUp, new Vector2(860, 330));
        // One step lets the release take effect; after that he may not move at all.
        Host.Step();
        var end = Place();
        Host.StepSeconds(1);
        Assert.Equal(end, Place());
        // The place has to outlast leaving: he comes back to where he stood.
        Town.LeaveLobbyScene();
        Enter();
        Assert.Equal(end, Place());
    }

    [Fact]
    public void Keys_lead_him_only_while_the_player_looks_at_the_town()
    {
        Enter();
        Open<LandscapeMainLobbyView>();
        Host.StepSeconds(0.5);
        var start = Place();
        // No KeyUp follows, so the key still counts as held when the mail window opens, and only
        // the window can stop him.
        Host.Scene.Input.Feed(new InputEvent(InputKind.KeyDown, Key: Key.D));
        Host.StepSeconds(1);
        Assert.True(Place().X > start.X + 1);
        Open<LandscapeMainMailView>();
        Host.Step(2);
        var end = Place();
        Host.StepSeconds(1);
        Assert.Equal(end, Place());
    }

    [Fact]
    public void His_pet_runs_after_him()
    {
        var pets = GameDataManager.Instance.PetModule;
        GameDataManager.Instance.AddProp(PropDefine.EndlessKey, 100);
        // The tuple is evaluated from left to right: the pet is raised first and equipped second.
        // Both happen before Enter, so the town is loaded with the pet chosen.
        Assert.Equal((CommonRet.Sccuss, CommonRet.Sccuss), (pets.RequestStarUp(1), pets.RequestEquipPet(true, 1, 1)));
        Enter();
        Open<LandscapeMainLobbyView>();
        Host.StepSeconds(0.5);
        // Only people have a body to bump into.
        var pet = Town.PlayerObj!.Parent!.Children.Single(static node => node.Find("Skeleton") is not null && node.Find("Body") is null);
        var start = pet.Position.X;
        Point(InputKind.PointerDown, new Vector2(700, 330));
        Point(InputKind.PointerMove, new Vector2(860, 330));
        Host.StepSeconds(4);
        Assert.True(pet.IsMirrored);
        Point(InputKind.PointerUp, new Vector2(860, 330));
        // Time for the pet to catch up: it must end behind the hero, 0.5 to 2.5 away.
        Host.StepSeconds(2);
        Assert.InRange(pet.Position.X, start + 6, Place().X);
        Assert.InRange(Place().X - pet.Position.X, 0.5f, 2.5f);
    }

    [Fact]
    public void He_carries_what_his_weapon_was_forged_into()
    {
        var bag = GameDataManager.Instance.EquipmentAndBagModule;
        int[] weapons = [.. new[] { 3001005, 3001009 }.Select(weapon => bag.AddEquipment(new EquipmentGetParam(weapon, 1, PropQuality.Purple), ChangeReason.Normal))];
        bag.WearEquipment(weapons[0], BackpackType.Weapons);
        Enter();
        var old = Weapon();
        // The worn weapon is the only entry of weapons[..1], so the forging concerns what he
        // holds. His picture must change without a step or a new entry into the town.
        Assert.Equal(ErrorCode.Success, bag.SyntheticEquipment(weapons[1], weapons[..1], 0, 0));
        Assert.NotEqual(old, Weapon());

        static string Weapon() => Town.PlayerObj!.GetBelow<Figure>()!.PartIn("weapon")!.Sprite!.Name;
    }

    [Fact]
    public void Ten_people_or_more_pass_by_never_too_many_and_all_of_them_leave_with_the_player()
    {
        // Counted before entering, so that at the end every node the town made must be gone again.
        var before = Host.Scene.NodeCount;
        Enter();
        Assert.InRange(people.Count, 11, 15);
        for (var more = 0; more < 30; more++)
            Town.Robot!.CreateRobot();
        // 30 more are asked for, but the crowd stops at 25 besides uid 0.
        Assert.Equal(26, people.Count);
        Assert.All(people.Values, static place => Assert.True(WalkGraph.Of(GameRun.Scene)!.IsWalkable(new Vector2(place.X, place.Y))));
        Town.LeaveLobbyScene();
        // Nodes may need a step or two to go after the town is left.
        Host.Step(2);
        Assert.Equal([0], people.Keys);
        Assert.Equal(before, Host.Scene.NodeCount);
    }

    [Fact]
    public void Of_a_crowd_only_a_few_are_seen_and_nobody_before_the_hero()
    {
        Enter();
        for (var more = 0; more < 25; more++)
            Town.Robot!.CreateRobot();
        // With the crowd at its limit exactly four are shown, each more than 3 away from the hero
        // along X.
        Town.Robot!.ShowBetween(0, 40);
        var seen = Town.Robot.RobotList.Where(static robot => robot.IsSeen).ToArray();
        Assert.Equal(4, seen.Length);
        Assert.All(seen, static robot => Assert.True(MathF.Abs(robot.RobotPos.X - Place().X) > 3));
    }

    [Fact]
    public void Whoever_stands_at_a_door_is_spoken_to()
    {
        var heard = new List<string>();
        GameEventMgr.Instance.AddEventListener(BattleEvent.OnSceneTiggerEnter, (door, _) => heard.Add($"in {door.param}"));
        GameEventMgr.Instance.AddEventListener(BattleEvent.OnSceneTiggerOut, door => heard.Add($"out {door.param}"));
        Enter();
        // The first place is at the door and the second 2.4 below it. He is set there directly,
        // and the short wait lets the town notice; each event must come once.
        foreach (var place in (Vector2[])[new(8.4f, 20.9f), new(8.4f, 18.5f)])
        {
            Town.PlayerObj!.Position = new Vector3(place, 0.2f);
            Host.StepSeconds(0.2);
        }
        Assert.Equal(["in LandscapeShopView", "out LandscapeShopView"], heard);
    }

    private static Vector2 Place() => new(Town.PlayerObj!.Position.X, Town.PlayerObj!.Position.Y);

    /// <summary>
    /// Clearing is needed on a second entry: uid 0 is still in people from the first, and Add
    /// throws on a key it already holds.
    /// </summary>
    private void Enter()
    {
        people.Clear();
        Town.EnterLobbyScene();
        Assert.True(Host.StepUntil(static () => Town.isLoadLobbySceneFinish, 2));
    }

    /// <summary>
    /// The step after each event gives it a frame of its own, so a press and the move after it are
    /// not handled together.
    /// </summary>
    private void Point(InputKind kind, Vector2 place)
    {
        Host.Scene.Input.Feed(new InputEvent(kind, Pointer.Mouse, place));
        Host.Step();
    }
}
