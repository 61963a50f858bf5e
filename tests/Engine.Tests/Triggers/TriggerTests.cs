/*
 * Checks when a TriggerBox tells that a Box came or went, and when boxes count as meeting. The
 * constructor puts the trigger below a Map node and the hero where the two already meet, so the
 * first step reports "+Hero". Entered and Left write "+" or "-" and the node's name into said.
 * Tests change something, step the scene and read said; Do turns the words of the test rows into
 * such changes.
 */
using System.Numerics;
using Vexa.Engine.Drawing;

namespace Vexa.Engine.Tests;

public sealed class TriggerTests : IDisposable
{
    private readonly Scene scene = new();
    private readonly List<string> said = [];
    private readonly TriggerBox trigger;
    private readonly Node hero;

    public TriggerTests()
    {
        trigger = Make("Trigger", scene.Add("Map")).Add<TriggerBox>();
        trigger.Size = new Vector2(2, 2);
        trigger.Entered += body => said.Add("+" + body.Node.Name);
        trigger.Left += body => said.Add("-" + body.Node.Name);
        hero = Make("Hero", null);
        hero.Add<Box>();
    }

    public void Dispose() => scene.Dispose();

    private Node Make(string name, Node? above)
    {
        var node = scene.Add(name);
        if (above is not null)
            node.SetParent(above);
        return node;
    }

    [Theory]
    [InlineData("stay, leave, stay", "stay +Hero, leave -Hero")]
    [InlineData("leave, enter, hide", "enter +Hero, hide -Hero")]
    [InlineData("stay, destroy", "stay +Hero, destroy -Hero")]
    [InlineData("stay, body off, body on", "stay +Hero, body off -Hero, body on +Hero")]
    [InlineData("stay, reuse", "stay +Hero, reuse -Hero +Hero")]
    [InlineData("stay, off, on", "stay +Hero, on +Hero")]
    [InlineData("stay, off, leave, enter, on", "stay +Hero, leave -Hero, on +Hero")]
    [InlineData("leave, off, enter, stay, on", "on +Hero")]
    [InlineData("stay, hide trigger, leave", "stay +Hero, leave -Hero")]
    [InlineData("stay, destroy trigger, leave", "stay +Hero")]
    [InlineData("unseen, seen", "seen +Hero")]
    public void A_trigger_tells_who_comes_and_goes(string acts, string expected)
    {
        var told = new List<string>();
        foreach (var act in acts.Split(", "))
        {
            Do(act);
            scene.Step();
            // An act that leads to no call leaves no entry. In "stay, off, on" switching off is
            // silent, and switching on greets the hero again without a "-Hero" between. A trigger
            // that is off or hidden still tells of a visitor leaving, but not of one coming; a
            // destroyed one tells nothing.
            if (said.Count > 0)
                told.Add($"{act} {string.Join(' ', said)}");
            said.Clear();
        }
        Assert.Equal(expected, string.Join(", ", told));
    }

    [Theory]
    [InlineData(1.4f, 1.4f, 0, true)]
    [InlineData(1.5f, 0, 0, false)]
    [InlineData(1.6f, 0, 45, true)]
    [InlineData(1.6f, 1.6f, 45, false)]
    public void Boxes_meet_as_they_are_turned(float x, float y, float turn, bool meet)
    {
        // The trigger reaches 1 from its middle, and the rows fit a hero box of side 1. Unturned
        // they meet below 1.5, and touching at 1.5 does not count. Turned by 45 degrees a corner
        // reaches 0.707, so 1.6 along one axis meets, but on the diagonal a flat side faces the
        // trigger's corner and misses. The depth of 3 plays no part.
        hero.LocalPosition = new Vector3(x, y, 3);
        hero.Turn = turn;
        scene.Step();
        Assert.Equal(meet, said.Count == 1);
    }

    [Fact]
    public void A_body_that_a_pool_hands_out_again_is_another_visitor()
    {
        hero.Destroy();
        var authored = new Node("Bullet");
        authored.Add<Box>();
        var bullet = new Template("Bullet", authored).Make(scene)!;
        // Each flight is stepped once and then ends and begins again before the next step. That
        // step must tell "-+", though the bullet is in the same place before and after: "+" first,
        // then three times "-+".
        for (var flight = 0; flight < 3; flight++)
        {
            scene.Step();
            bullet.Active = false;
            bullet.ResetToTemplate();
            bullet.Active = true;
        }
        scene.Step();
        Assert.Equal("+-+-+-+", string.Concat(said.Select(text => text[0])));
    }

    [Fact]
    public void A_trigger_does_not_see_the_box_of_its_own_map()
    {
        // This box covers the trigger entirely but sits on its parent node. With the hero gone,
        // any message would come from it.
        trigger.Node.Parent!.Add<Box>().Size = new Vector2(100);
        hero.Destroy();
        scene.Step();
        Assert.Empty(said);
    }

    [Fact]
    public void Whoever_is_told_may_change_who_is_there()
    {
        new Node("Pet", hero).Add<Box>();
        // Hero and Pet both stand in the trigger, but the first Entered switches it off, so Pet is
        // not told in the same step. Hero's leaving is still told while the trigger is off, and
        // that call destroys the trigger, so the third step adds nothing.
        trigger.Entered += _ => trigger.On = false;
        trigger.Left += _ => trigger.Node.Destroy();
        scene.Step();
        hero.Active = false;
        scene.Step();
        scene.Step();
        Assert.Equal(["+Hero", "-Hero"], said);
    }

    /// <summary>
    /// From (1, 1) the ray ends at the first edge it meets: direction (1, 1) hits the top at y = 2
    /// and gives (2, 2). The length of the direction does not matter, and a zero direction gives
    /// back the start.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 4, 1)]
    [InlineData(-1, 0, 0, 1)]
    [InlineData(1, 1, 2, 2)]
    [InlineData(0, -3, 1, 0)]
    [InlineData(0, 0, 1, 1)]
    public void A_ray_leaves_a_rectangle_at_its_edge(float x, float y, float exitX, float exitY) =>
        Assert.Equal(new Vector2(exitX, exitY), new Rect(0, 0, 4, 2).Exit(Vector2.One, new Vector2(x, y)));

    private void Do(string act)
    {
        // A word without a case changes nothing; "stay" relies on that to let a step pass.
        switch (act)
        {
            case "leave": hero.LocalPosition = new Vector3(5, 0, 0); break;
            case "enter": hero.LocalPosition = Vector3.Zero; break;
            case "hide": hero.Active = false; break;
            case "destroy": hero.Destroy(); break;
            case "body off": hero.Get<Box>()!.On = false; break;
            case "body on": hero.Get<Box>()!.On = true; break;
            case "reuse": hero.Active = false; hero.Active = true; break;
            case "off": trigger.On = false; break;
            case "on": trigger.On = true; break;
            case "hide trigger": trigger.Node.Active = false; break;
            case "destroy trigger": trigger.Node.Destroy(); break;
            case "unseen": hero.Layer = 2; break;
            case "seen": hero.Layer = 0; break;
        }
    }

    [Fact]
    public void A_listener_that_fails_neither_stops_others_nor_hears_the_same_again()
    {
        using var log = new LogGuard();
        // This listener stands between the constructor's and the next one, so "?Hero" shows that
        // the call goes on after a failure.
        trigger.Entered += _ => throw new InvalidOperationException("broken door");
        trigger.Entered += body => said.Add("?" + body.Node.Name);
        scene.Step();
        // The second step must not repeat the news to anyone, including the listener that failed:
        // one log line remains.
        scene.Step();
        Assert.Equal(["+Hero", "?Hero"], said);
        Assert.Single(log.Lines);
    }
}
