/*
 * Starts, stops and restarts a stage at awkward moments and checks what remains. The node count of
 * the scene is the main measure: taken before and compared after loading has had time to settle,
 * it reveals leftovers. Actors, camera and avatars are checked on the same running stage.
 */
using System.Numerics;
using Vexa.Engine;
using Vexa.Engine.Drawing;
using Vexa.Framework;
using Vexa.Game.Actors;
using static Vexa.Game.Actors.KovraStructManager;

namespace Vexa.Game.Tests.Actors;

/// <summary>How a stage starts and stops, also when something is missing.</summary>
public sealed class StageTests : ActorFixture
{
    private const int NoMap = -1;

    [Fact]
    public void A_start_replaces_the_stage_that_runs_and_refuses_another_while_it_loads()
    {
        // Counted before the extra actor enters, so the final comparison also demands that his
        // nodes are gone.
        var (nodes, timers) = (Scene.NodeCount, Stage.CurrResetIndex);
        var former = Hero;
        Enter();
        Stage.StartLoadRPG(Map);
        Stage.StartLoadRPG(Map);
        // Two starts raise the index by one, which shows that the second was refused.
        Assert.Equal(timers + 1, Stage.CurrResetIndex);
        Assert.False(former.IsActivity);
        Run(1);
        Assert.Equal((false, true), (Stage.RPGIsLoading, Hero.IsActivity));
        Assert.Equal(nodes, Scene.NodeCount);
    }

    [Fact]
    public void What_arrives_after_a_stop_is_thrown_away()
    {
        Stage.StopRPG();
        Run(0.1);
        var nodes = Scene.NodeCount;
        // Each round lets loading get one step further, from none to seven, so that the stop meets
        // it at different stages.
        for (var steps = 0; steps < 8; steps++)
        {
            Stage.StartLoadRPG(Map);
            Run(steps * Clocks.StepSeconds);
            Stage.StopRPG();
            Assert.Equal((false, false), (Stage.IsRuning, Stage.RPGIsLoading));
        }
        // Gives late arrivals time to turn up before the nodes are counted.
        Run(1);
        Assert.Equal(nodes, Scene.NodeCount);
        Stage.StartLoadRPG(Map);
        Run(1);
        Assert.True(Hero.IsActivity);
    }

    [Fact]
    public void A_start_that_cannot_finish_ends_so_that_another_can_follow()
    {
        Stage.StartLoadRPG(NoMap);
        Assert.False(Stage.IsRuning);
        Stage.StartLoadRPG(Map);
        // The list is filled after the start and still supplies the hero, so it is read while the
        // stage loads.
        Stage.PlayerInitManager.PreHeroList.Add(5);
        Run(1);
        Assert.Equal((true, 5), (Stage.IsRuning, Hero.PlayerData.uid));
    }

    [Fact]
    public void Of_two_actors_with_a_number_the_first_stays()
    {
        var record = new HeroData { uid = Hero.PlayerData.uid, configId = 1, heroAvatar = [1] };
        var (hero, nodes) = (Hero, Scene.NodeCount);
        // The newcomer is accepted for loading although the number is taken. He is dropped when
        // his figure arrives, and his nodes go with him.
        Stage.PlayerManager.InitPlayer(record);
        Assert.True(Stage.PlayerManager.PlayerIsLoading(record.uid));
        Run(1);
        Assert.Same(hero, Hero);
        Assert.Equal((false, nodes), (Stage.PlayerManager.PlayerIsLoading(record.uid), Scene.NodeCount));
    }

    [Fact]
    public void The_camera_closes_a_fifth_of_its_distance_in_each_step_and_shakes_once_at_a_time()
    {
        var camera = Stage.CameraManager;
        Assert.Equal(Hero.Place, camera.CameraRoot!.Position.AsVector2());
        Hero.PlayerNavControl.SetRootPos(Hero.Place + new Vector2(5, 0));
        // Measured after the hero has moved 5 away. One step closes a fifth of the gap and leaves
        // 0.8 of it.
        var way = Hero.Place.X - camera.CameraRoot.Position.X;
        Run(Clocks.StepSeconds);
        Assert.Equal(way * 0.8f, Hero.Place.X - camera.CameraRoot.Position.X, 0.001f);
        var shaken = camera._3DCamera!.Node.Parent!;
        camera.PlayAnim("shake");
        Run(0.1);
        Assert.NotEqual(Vector3.Zero, shaken.LocalPosition);
        var place = shaken.LocalPosition;
        camera.PlayAnim("shake");
        // Compared without letting time run: a second shake that started over would move the node
        // at once.
        Assert.Equal(place, shaken.LocalPosition);
        Run(0.5);
        Assert.Equal(Vector3.Zero, shaken.LocalPosition);
    }

    [Fact]
    public void A_figure_wears_what_its_models_name_and_is_whole_or_not_there()
    {
        Assert.Equal("Moon", Hero.PlayerModelRoot!.GetBelow<Figure>()!.Weapon?.Name);
        var owner = new Owner { IsActivity = true };
        var (answers, nodes) = (new List<Node?>(), Scene.NodeCount);
        // An unusable model, alone or beside a good one, and an empty list give no body. Naming
        // the same model twice does no harm.
        foreach (var models in (int[][])[[11], [1, 99], [], [1, 1], [1]])
            KovAvatarManager.Instance.LoadAvatar(owner, models, answers.Add);
        Run(1);
        Assert.Equal([false, false, false, true, true], answers.Select(static body => body.Exists()));
        foreach (var body in answers)
        {
            // A foreach variable cannot be passed by ref, hence the copy.
            var avatar = body;
            KovAvatarManager.Instance.RemoveAvatar(ref avatar);
        }
        KovAvatarManager.Instance.LoadAvatar(owner, [1], answers.Add);
        // The owner goes inactive while his avatar loads. His callback is not called, so the count
        // stays at five, and the loaded nodes are removed.
        owner.IsActivity = false;
        Run(1);
        Assert.Equal((5, nodes), (answers.Count, Scene.NodeCount));
    }

    private sealed class Owner : CManager.Base;
}
