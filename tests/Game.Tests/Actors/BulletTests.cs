/*
 * Flies bullets from a bare FireBullet launcher and checks where they go, whom they strike and
 * when they end. Fire fills in a simple shot, lets the test change it and hands it over;
 * MakeBullet then collects each bullet in bullets, and Hit notes each struck name in hits. Person
 * puts somebody in the list that area checks search, while Body makes a box on a layer that flying
 * bullets can touch. Nothing flies until the host is stepped.
 */
using System.Numerics;
using Vexa.Engine;
using Vexa.Engine.Hosts;
using Vexa.Game.Actors;
using Info = Vexa.Game.Actors.FireBullet.BulletInfoExp;

namespace Vexa.Game.Tests.Actors;

/// <summary>Bullets on an empty field, without anybody who shot them.</summary>
public sealed class BulletTests : IDisposable
{
    private const int Ours = 10, Theirs = 11, Walls = 12;
    /// <summary>
    /// Hit refuses the person with this name, which shows what a refused hit costs.
    /// </summary>
    private const string Spared = "9,9";
    private const string Look = """<Node><+TriggerBox size="0.2 0.2"/><+ColliderHelper/></Node>""";

    private readonly HeadlessHost host = new();
    private readonly List<Node> people = [];
    private readonly List<string> hits = [];
    private readonly List<Node> bullets = [];
    private readonly FireBullet launcher;

    public BulletTests() => launcher = host.Scene.Add("Launcher").Add<FireBullet>();

    private Scene Scene => host.Scene;

    public void Dispose() => host.Dispose();

    /// <summary>Mode, how many, and where they end that fly 4 units to the right.</summary>
    public static TheoryData<int, int, Vector2[]> Volleys => new()
    {
        { 1, 1, [new(4, 0)] },
        { 1, 0, [] },
        { 2, 3, [new(3.46f, -2), new(4, 0), new(3.46f, 2)] },
        { 2, 2, [new(3.86f, -1.04f), new(3.86f, 1.04f)] },
        { 3, 3, [new(4, 0), new(4, -1), new(4, 1)] },
        { 3, 4, [new(4, 0.5f), new(4, -0.5f), new(4, 1.5f), new(4, -1.5f)] },
    };

    [Theory]
    [MemberData(nameof(Volleys), DisableDiscoveryEnumeration = true)]
    public void A_volley_flies_as_one_a_fan_or_in_rows(int mode, int count, Vector2[] ends)
    {
        Fire(shot =>
        {
            // The forward vector is 2 long, but the flight still ends after 4 units: its length
            // does not count.
            shot.lanuchMode = mode; shot.count = count; shot.haveForward = true; shot.lanuchForward = new(2, 0);
            shot.lanuchAngle = 30; shot.lanuchDistance = 1; shot.speed = 8;
        });
        Assert.Empty(bullets);
        host.StepSeconds(0.6);
        // The fan keeps 30 degrees between neighbours and lies evenly round the middle: three
        // bullets end at 4 * cos 30 = 3.46 and 4 * sin 30 = 2, two fly at 15 degrees to each side.
        // Rows stand 1 apart, and an even number leaves the middle free, at 0.5 and 1.5 to each
        // side.
        Assert.Equal(ends, bullets.Select(static bullet => Round(bullet)));
        Assert.All(bullets, static bullet => Assert.False(bullet.Active));
    }

    [Fact]
    public void Bullets_wait_for_their_turn_and_stay_when_the_volley_is_stopped()
    {
        // The delays add up: the bullets are due at 0.5, 0.7 and 0.9 seconds. Stopping at 0.8
        // keeps the third from being made.
        Fire(shot => { shot.count = 3; shot.startDelay = 0.5f; shot.delayArr = [0, 0.2f, 0.2f]; });
        host.StepSeconds(0.45);
        Assert.Empty(bullets);
        host.StepSeconds(0.15);
        Assert.Single(bullets);
        host.StepSeconds(0.2);
        Assert.Equal(2, bullets.Count);
        launcher.StopFire();
        host.StepSeconds(1);
        Assert.Equal(2, bullets.Count);
    }

    /// <summary>Actors that it flies through and bounces off, and how far it comes past three of them.</summary>
    [Theory]
    [InlineData(0, 0, 8, 3)]
    [InlineData(2, 0, 6, 3)]
    [InlineData(1, 0, 4, 2)]
    [InlineData(0, 1, 2, 1)]
    public void A_straight_bullet_flies_through_some_and_ends_at_the_next(int through, int off, float end, int struck)
    {
        // Stands on the caster's own layer, so the bullet passes it without a hit.
        Body(Ours, 1);
        foreach (var x in new[] { 2, 4, 6 })
            Body(Theirs, x);
        // A penetrationCount of 0 sets no limit: all three are struck and the bullet ends at its
        // full distance of 8. With 2 it passes two and ends at the third, at x = 6. With one
        // bounce it strikes once and is still active at the end.
        Fire(shot => { shot.maxDictance = 8; shot.penetrationCount = through; shot.ejectionCount = off; shot.speed = 8; });
        host.StepSeconds(1.2);
        Assert.Equal(end, bullets[0].Position.X, 0.5f);
        Assert.Equal(struck, hits.Count);
        Assert.Equal(off > 0, bullets[0].Active);
    }

    [Fact]
    public void A_bullet_turns_back_from_walls_as_light_does()
    {
        // The bullet covers 10 units a second. It meets the first slanted wall near x = 2.4 and
        // turns straight down, then meets the second near y = -4.4 and turns left, with about 3
        // units of the second still to fly.
        Body(Walls, 3, 0.2f, 45);
        Body(Walls, 2.7f, -5, 45);
        Fire(shot => { shot.maxDictance = 20; shot.boxEjectionCount = 2; shot.speed = 10; });
        host.StepSeconds(0.5);
        Assert.InRange(bullets[0].Position.X, 2.2f, 2.6f);
        Assert.InRange(bullets[0].Position.Y, -3, -2);
        host.StepSeconds(0.5);
        Assert.InRange(bullets[0].Position.X, -1, 0);
        Assert.InRange(bullets[0].Position.Y, -4.6f, -4.2f);
    }

    [Fact]
    public void A_thrown_bullet_works_where_it_lands_or_below_the_wall_that_it_touches()
    {
        Person(4, 0);
        Person(4, 2);
        Fire(shot =>
        {
            shot.bulletType = 2; shot.parabolaHeight = 4; shot.checkType = 2;
            shot.checkColliderRange = 1; shot.speed = 4;
        });
        host.StepSeconds(0.55);
        // A throw over 4 units at speed 4 lasts a second. Halfway its height is about 2, half of
        // parabolaHeight.
        Assert.Equal(new Vector2(2, 2), Round(bullets[0], 0));
        Assert.Empty(hits);
        host.StepSeconds(0.6);
        // The check happens at landing, with a radius of 1, so the person 2 units above is left
        // out.
        Assert.Equal(["4,0"], hits);
        Body(Walls, 2, 2);
        Fire(shot => { shot.bulletType = 2; shot.parabolaHeight = 4; shot.speed = 4; });
        host.StepSeconds(1.5);
        // The wall stops the bullet on its way up or over, and it is set down at y = 0 instead of
        // staying in the air.
        Assert.InRange(bullets[1].Position.X, 1, 2);
        Assert.Equal(0, bullets[1].Position.Y, 0.01f);
    }

    /// <summary>Kind, looks, seconds between them, seconds it lives; how often it looked.</summary>
    [Theory]
    [InlineData(3, 3, 0.5f, 10, 3)]
    [InlineData(3, 3, 0.5f, 0.4f, 2)]
    [InlineData(3, -1, 0.5f, 10, 1)]
    [InlineData(4, 3, 0.5f, 10, 3)]
    [InlineData(4, 0, 0.5f, 10, 1)]
    public void Standing_bullets_and_rays_look_round_again_and_again(int kind, int most, float interval, float life, int looks)
    {
        Person(4, 0);
        Fire(shot =>
        {
            shot.bulletType = kind; shot.checkType = 5; shot.checkColliderRange = 1;
            shot.fiexdAndLaserCheckCount = most; shot.fiexdAndLaserCheckTimes = interval; shot.fiexdAndLaserLiveTime = life;
        });
        host.StepSeconds(2);
        // The bullet ends once its looks are used up, long before a life of 10 seconds. A count of
        // 0 or -1 still gives one look, and a life of 0.4 seconds leaves room for two.
        Assert.Equal((looks, false), (hits.Count, bullets[0].Active));
    }

    [Fact]
    public void A_standing_bullet_looks_at_the_places_of_its_look()
    {
        Person(1, 1);
        Person(-1, 1);
        // The delay of 0.5 belongs to A and passes after the look there, so B is checked half a
        // second later. The radius of 0.5 keeps each point to its own person.
        Fire(shot => { shot.bulletType = 3; shot.checkType = 2; shot.checkColliderRange = 0.5f; }, """
            <Node><+FixedPointPositionHelper points="A, B" delays="0.5, 0"/><Node name="A" position="1 1"/><Node name="B" position="-1 1"/></Node>
            """);
        host.StepSeconds(0.2);
        Assert.Equal(["1,1"], hits);
        host.StepSeconds(0.5);
        Assert.Equal(["1,1", "-1,1"], hits);
    }

    [Fact]
    public void A_standing_bullet_waits_for_its_look()
    {
        var isLoading = true;
        Person(4, 0);
        Fire(shot =>
        {
            // The life of 10 seconds is far longer than the second spent loading, so the first
            // look can still come.
            shot.bulletType = 3; shot.checkType = 2; shot.checkColliderRange = 1; shot.fiexdAndLaserLiveTime = 10;
            shot.IsLoading = _ => isLoading;
        });
        host.StepSeconds(1);
        Assert.Empty(hits);
        isLoading = false;
        host.StepSeconds(0.1);
        Assert.Single(hits);
    }

    /// <summary>Shape, and who of those on the way to the right is in it.</summary>
    [Theory]
    [InlineData(2, "0,0 1,0")]
    [InlineData(3, "1,0 2,0")]
    [InlineData(4, "0,0 1,0 2,0 -2,0 2,1")]
    [InlineData(7, "")]
    public void Each_shape_holds_others(int shape, string expected)
    {
        foreach (var (x, y) in new[] { (0, 0), (1, 0), (2, 0), (3, 0), (0, 2), (-2, 0), (2, 1) })
            Person(x, y);
        Fire(shot =>
        {
            // With no bullets to fly, Fire only hands over the measures that AreaCheck uses.
            shot.count = 0; shot.checkType = shape; shot.checkColliderRange = 2; shot.checkAngle = 20;
            shot.quadrilateral_long = 4; shot.quadrilateral_wide = 2; shot.lanuchForward = new(3, 0);
        });
        // The circle leaves out its edge, so a person at distance 2 is not in it. The sector takes
        // its edge in but not its own origin. The rectangle is centred on the origin and includes
        // its border, even the corner at 2,1. An unknown shape holds nobody.
        Assert.Equal(expected, string.Join(' ', launcher.AreaCheck(Vector2.Zero).Select(static node => node.Name)));
    }

    [Fact]
    public void A_volley_hits_only_so_often()
    {
        var (first, second, spared) = (Person(0, 0), Person(1, 0), Person(9, 9));
        Fire(shot => { shot.count = 0; shot.onceMaxHitCount = 2; shot.totalMaxHitCount = 3; });
        // onceMaxHitCount limits each target and totalMaxHitCount the whole volley. The refused
        // hit costs nothing, the third hit on first is dropped, and second uses up the total of 3,
        // so later checks return false.
        Assert.True(launcher.HitTarget([spared, first, first, first, second], default, 0));
        Assert.False(launcher.HitTarget([second], default, 0));
        Assert.Equal([Spared, "0,0", "0,0", "1,0"], hits);
        Assert.False(launcher.ColliderOnePosition(0, default, default, 0));
    }

    private static Vector2 Round(Node node, int digits = 2) => new(MathF.Round(node.Position.X, digits), MathF.Round(node.Position.Y, digits));

    private Node Person(int x, int y)
    {
        var node = Scene.Add($"{x},{y}");
        node.Position = new Vector3(x, y, 0);
        people.Add(node);
        return node;
    }

    /// <summary>
    /// Is not added to people, so only touch can find it, never an area check.
    /// </summary>
    private void Body(int layer, float x, float y = 0, float turn = 0)
    {
        var node = Scene.Add($"{x},{y}");
        (node.Layer, node.Position, node.Turn) = (layer, new Vector3(x, y, 0), turn);
        node.Add<Box>();
    }

    /// <summary>Shoots one bullet from the origin at a place 4 units to the right, unless the test says otherwise.</summary>
    private void Fire(Action<Info> change, string look = Look)
    {
        var shot = new Info
        {
            count = 1, checkType = 1, speed = 1, maxDictance = 4, totalMaxHitCount = 99, onceMaxHitCount = 99,
            caster = new Node("Caster") { Layer = Ours }, targetPos = new Vector2(4, 0),
            FindTargetsFun = _ => people, HitOne = Hit, GetBulletTemplateFun = MakeBullet,
        };
        // Runs after the defaults, so whatever a test sets wins. The limits of 99 stay out of the
        // way unless a test lowers them.
        change(shot);
        launcher.DoFireBullet(shot);

        bool Hit(Node target, Vector2 place, float turn, int number)
        {
            // Noted before the answer, so a refused target shows up in hits too.
            hits.Add(target.Name);
            return target.Name != Spared;
        }

        bool MakeBullet(string name, Action<Node> take)
        {
            // Each bullet is noted before it is handed to the launcher, so bullets keeps the order
            // in which they were made.
            bullets.Add(new TemplateReader(new AssetFinder(static _ => null)).Read("Look", TemplateText.Parse(look, "Look")).Make(Scene));
            take(bullets[^1]);
            return true;
        }
    }
}
