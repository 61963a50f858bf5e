/*
 * Checks the physics system: pushing bodies apart, finding pairs, searching for monsters and
 * casting rays. The constructor sets the world bounds and the layers and then starts the system;
 * tests that listen for events replace the layers and run a new system afterwards. Bodies come
 * from the Body helper, which reads a short description. Several tests compare the grid's answers
 * with a plain look at all bodies, using fixed random seeds so that a failure can be repeated.
 */
using System.Numerics;
using Vexa.Engine;
using Vexa.Game.Battle;
using Vexa.Game.Battle.Rules;

namespace Vexa.Game.Tests.Battle;

public class PhysicsTests : BattleFixture
{
    public PhysicsTests()
    {
        BroadphaseHelper.WorldBounds = AABB.New(new Vector2(20, 10), Vector2.Zero);
        var layers = new GameCollision("Solid", "Ghost");
        // Solid bodies push each other apart, but merely notice ghosts.
        layers.GetCollisionLayerByName("Solid").SetCollision("Solid").SetTrigger("Ghost");
        Run(new Physic2DSystem());
    }

    /// <summary>
    /// Two circles of radius 1 stand 1.5 apart and so overlap by 0.5. Equal masses share that as
    /// 0.25 each; against mass 3, mass 1 gives way by 3/4 of it, 0.375. Mass 0 does not move. A
    /// body of higher level is not moved by one of lower level, not even by one of mass 0.
    /// </summary>
    public static TheoryData<string, string, float, float> Pushes => new()
    {
        { "mass 1", "mass 1", -0.25f, 1.75f },
        { "mass 1", "mass 3", -0.375f, 1.625f },
        { "mass 0", "mass 1", 0, 2 },
        { "mass 0", "mass 0", 0, 1.5f },
        { "mass 1 level 2", "mass 1", 0, 2 },
        { "mass 0", "mass 1 level 2", 0, 1.5f },
        { "mass 1", "mass 1 ghost", 0, 1.5f },
        { "mass 1", "mass 1 off", 0, 1.5f },
    };

    [Theory]
    [MemberData(nameof(Pushes))]
    public void Bodies_part_by_mass_and_level(string first, string second, float firstX, float secondX)
    {
        var (a, b) = (Body(0, 0, first), Body(1.5f, 0, second));
        Frame();
        Assert.Equal(firstX, PlaceOf(a).X, 1e-5f);
        Assert.Equal(secondX, PlaceOf(b).X, 1e-5f);
    }

    [Fact]
    public void A_flyer_passes_over_others()
    {
        var (flyer, other) = (Body(0, 0, "mass 1 off"), Body(1.5f, 0, "mass 1"));
        Pools.RigbodyCache.Get(flyer).TryMoveNoSqrt(Vector2.UnitX, 8);
        Frame(0.125);
        // Speed 8 for 0.125 seconds is 1 unit. The two now overlap, yet the other has not been
        // moved.
        Assert.Equal((1, 1.5f), (PlaceOf(flyer).X, PlaceOf(other).X));
    }

    [Fact]
    public void A_crowd_that_presses_to_one_point_comes_to_rest()
    {
        var random = new Random(4);
        var crowd = Enumerable.Range(0, 150).Select(_ => Body(random.NextSingle() * 16 - 8, random.NextSingle() * 16 - 8, "mass 1", 0.4f)).ToArray();
        for (var i = 0; i < 600; i++)
            Press();
        var trembling = 0f;
        for (var i = 0; i < Clocks.StepsPerSecond; i++)
        {
            var before = Array.ConvertAll(crowd, PlaceOf);
            Press();
            trembling += crowd.Select((body, index) => Vector2.Distance(before[index], PlaceOf(body))).Average();
        }
        // Sums what the average body moves over the steps of one second. Bodies keep pressing
        // inwards the whole time, so a solver that overshoots would show up as constant shaking.
        Assert.InRange(trembling, 0, 0.2f);

        void Press()
        {
            foreach (var body in crowd)
                Pools.RigbodyCache.Get(body).TryMoveNoSqrt(MathCommonFunction.Normalize(-PlaceOf(body)), 1.6f);
            Frame();
        }
    }

    [Fact]
    public void Pushes_die_down_and_a_half_pressed_stick_goes_slower()
    {
        var entity = Body(0, 0, "mass 1");
        // A reference into the pool, so the values set here reach the system and the ones read
        // after the frame are its results.
        ref var body = ref Pools.RigbodyCache.Get(entity);
        body.TryMove(new Vector2(0.5f, 0), 10);
        // TryMove weighs the stick's length twice, 0.5 * 0.5 * 10 = 2.5, while TryMoveNoSqrt uses
        // the vector as it is and gives 5.
        Assert.Equal(new Vector2(2.5f, 0), body.Velocity);
        body.TryMoveNoSqrt(new Vector2(0.5f, 0), 10);
        Assert.Equal(new Vector2(5, 0), body.Velocity);
        (body.Inertia, body.Impulse) = (new Vector2(0, 1), new Vector2(0, 8));
        Frame(0.0625);
        // Velocity, inertia and impulse add up: 5 along x and 1 + 8 along y, each times 1/16
        // second. The frame moves the body with the values from before they fade.
        Assert.Equal(new Vector2(5 / 16f, 9 / 16f), PlaceOf(entity));
        Assert.Equal((new Vector2(0, 15 / 16f), new Vector2(0, 2)), (body.Inertia, body.Impulse));
    }

    [Fact]
    public void Far_bodies_move_but_touch_nobody_until_they_come_back()
    {
        var (a, b) = (Body(100, 0, "mass 1"), Body(101, 0, "mass 1"));
        Frame();
        Assert.Equal((100, 101), (PlaceOf(a).X, PlaceOf(b).X));
        // The new bounds reach from 75.3 to 115.3 along x, so both bodies are inside again. They
        // overlap by 1 and are pushed to a distance of 2.
        BroadphaseHelper.WorldBounds!.Update(new Vector2(20, 10), new Vector2(95.3f, 4.1f));
        Frame();
        Assert.Equal(2, PlaceOf(b).X - PlaceOf(a).X, 1e-4f);
    }

    [Fact]
    public void Every_pair_is_found_once_whatever_cells_it_lies_in()
    {
        var random = new Random(4);
        var bodies = Enumerable.Range(0, 300).Select(_ =>
            Body(random.NextSingle() * 38 - 19, random.NextSingle() * 18 - 9, "ghost mass 1", 0.2f + random.NextSingle())).ToArray();
        var heard = new List<(int, int)>();
        var layers = new GameCollision("Solid", "Ghost");
        // A pair must be entered, not stayed in, during its first frame. A stay event adds (0, 0),
        // which matches no expected pair and so fails the comparison.
        layers.GetCollisionLayerByName("Ghost").SetTrigger("Ghost").AddEventLayer("Ghost")
            .AddEnterEventListener((one, other, _, in _) => heard.Add((one, other)))
            .AddStayEventListener((_, _, _, in _) => heard.Add(default));
        Run(new Physic2DSystem());
        Frame();
        // Each touching pair is expected in both orders. Ghosts do not push each other, so their
        // shapes after the frame are still the ones the system tested. Sorting keeps duplicates,
        // so a pair reported once per shared cell would fail.
        var expected = from one in bodies from other in bodies where one != other && IsTouching(one, other) select (one, other);
        Assert.Equal(expected.Order(), heard.Order());

        bool IsTouching(int one, int other) => CollisionHelper.Test(ShapeOf(one), ShapeOf(other), out _);

        BodyShape ShapeOf(int entity) => new(Pools.ColliderCache.Get(entity), Pools.TransformCache.Get(entity));
    }

    [Fact]
    public void A_search_finds_whom_a_look_at_everybody_finds()
    {
        var random = new Random(6);
        var standing = new List<int>();
        for (var i = 0; i < 300; i++)
        {
            // The area is larger than the world bounds, so some monsters stand outside them and
            // must still be found.
            var monster = Body(random.NextSingle() * 50 - 25, random.NextSingle() * 24 - 12, "ghost mass 1", 0.2f + random.NextSingle());
            Pools.MonsterCache.Add(monster);
            ref var unit = ref Pools.CasterCache.Add(monster);
            (unit.attributes, unit.camp) = (Attrs.New(), i % 7 == 0 ? CharacterCamp.HERO : CharacterCamp.MONSTER);
            unit.attributes.SetValue(AttrType.HP, (float)(i % 5));
            // Heroes and units with 0 HP must not turn up in a search.
            if (i % 7 != 0 && i % 5 != 0)
                standing.Add(monster);
        }
        Frame();
        var found = new List<int>();
        for (var i = 0; i < 300; i++)
        {
            var centre = new Vector2(random.NextSingle() * 44 - 22, random.NextSingle() * 22 - 11);
            var box = AABB.New(new Vector2(random.NextSingle() * 6, random.NextSingle() * 6), centre);
            Manager.GetNearestMonster(box, found, sort: true);
            var nearestFirst = standing.OrderBy(monster => Vector2.DistanceSquared(PlaceOf(monster), centre)).ToArray();
            // The boxes used for the overlap test are the ones the frame stored in
            // BroadphaseCache.
            Assert.Equal(nearestFirst.Where(monster => Pools.BroadphaseCache.Get(monster).AABB!.Overlap(box)), found);
            Assert.Equal(nearestFirst[0], Manager.NearestMonster(centre));
        }
        // No frame runs after the deletion, so the search itself must pass over an entity that has
        // gone.
        World.Delete(found.Count > 0 ? found[0] : standing[0]);
        Assert.True(Manager.GetRandomMonster(AABB.New(new Vector2(5), Vector2.Zero), out var any) && World.IsAlive(any));
    }

    [Fact]
    public void An_overfull_cell_says_so_once()
    {
        var complaints = 0;
        EngineLog.Written += Count;
        for (var i = 0; i < 300; i++)
            Body(0.5f, 0.5f, "ghost mass 1", 0.1f);
        Frame();
        Frame();
        // Written is a static event, so the handler is taken off before the assert, which could
        // otherwise leave it attached for later tests.
        EngineLog.Written -= Count;
        Assert.Equal(1, complaints);

        void Count(LogKind kind, string text, string stack) => complaints += text.Contains("超过了检测个数，不再进行检测") ? 1 : 0;
    }

    [Fact]
    public void Shots_hit_however_many_fly_at_once()
    {
        var hits = 0;
        var layers = new GameCollision("Monster", "Shot");
        layers.GetCollisionLayerByName("Monster").SetTrigger("Shot").AddEventLayer("Shot").AddEnterEventListener((_, _, _, in _) => hits++);
        Run(new Physic2DSystem());
        // Layers are numbered in the order of their names, so here "ghost", which means layer 1,
        // stands for Shot, and layer 0 for Monster.
        for (var i = 0; i < 200; i++)
            Body(0.5f, 0.5f, "ghost mass 1", 0.1f);
        Body(0.5f, 0.5f, "mass 1", 0.4f);
        Frame();
        Assert.Equal(200, hits);
    }

    /// <summary>
    /// Along x the ray starts at 0.5 and passes the ghost at 3. It meets the body at 5.5, whose
    /// edge is at 4.5, after 4 units; a length of 3 falls short.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 9, 4f)]
    [InlineData(1, 0, 3, null)]
    [InlineData(-1, 0, 9, null)]
    [InlineData(0, 1, 9, 1.5f)]
    public void A_ray_ends_at_the_first_body_that_its_layer_meets(float x, float y, float length, float? distance)
    {
        var ray = Body(0.5f, 0.5f, "mass 1", 0.1f);
        Body(3, 0.5f, "mass 0 ghost");
        // The farther body is added before the nearer one, so taking the first in order of
        // creation would give the wrong hit.
        Body(8.5f, 0.5f, "mass 0");
        Body(5.5f, 0.5f, "mass 0");
        var wall = Body(0, 2.5f, "mass 0");
        Pools.ColliderCache.Get(wall) = new ColliderComponent { ColliderType = ColliderType.Rect, Size = new Vector2(0.5f, 4), Layer = 0 };
        // The quarter turn lays the wall flat, from y = 2 to y = 3, so the ray going up meets it
        // after 1.5 units.
        Pools.TransformCache.Get(wall).rotation = MathF.PI / 2;
        World.Pool<RayComponent>().Add(ray) = new RayComponent { Dir = new Vector2(x, y), Length = length };
        Frame();
        var found = World.Pool<RayComponent>().Get(ray);
        Assert.Equal(distance.HasValue, found.Hit);
        if (distance is { } expected)
            Assert.Equal(expected, Vector2.Distance(found.Source, found.HitPoint), 1e-4f);
    }

    /// <summary>
    /// Makes a circle from words such as "mass 1 level 2 ghost off". "ghost" selects layer 1
    /// instead of 0, and "off" switches physics off for the body.
    /// </summary>
    private int Body(float x, float y, string kind, float radius = 1)
    {
        var entity = Unit(x, y);
        var words = kind.Split(' ');
        ref var collider = ref Pools.ColliderCache.Add(entity);
        (collider.Size, collider.Layer) = (new Vector2(radius), words.Contains("ghost") ? 1 : 0);
        ref var body = ref Pools.RigbodyCache.Add(entity);
        body.Mass = Number("mass");
        body.CollisionLevel = Number("level");
        if (words.Contains("off"))
            Manager.SetPhyable(false, entity);
        return entity;

        // A word that is missing counts as 0; one that is present must be followed by its number.
        int Number(string name) => Array.IndexOf(words, name) is >= 0 and var at ? int.Parse(words[at + 1]) : 0;
    }
}
