/*
 * Checks the geometry of collisions and the bookkeeping of contacts. Circle and Rect build shapes
 * from a collider and a transform; CollisionHelper tests pairs of them and reports normal, depth
 * and point. GameCollision decides which layers concern each other and turns the touches of each
 * frame into enter, stay and exit events.
 */
using System.Numerics;
using Vexa.Game.Battle;

namespace Vexa.Game.Tests.Battle;

public class CollisionTests
{
    private const float Turned = MathF.PI / 4;

    /// <summary>
    /// The normal points from the first shape to the second, so swapping them turns it round.
    /// Circles at 0 and 1.5 overlap by 2 - 1.5 = 0.5, and the point is the middle of the overlap,
    /// 0.75. A circle wholly inside another gives its own radius and centre, and equal centres give
    /// the normal (1, 0). A circle whose centre is inside a rectangle leaves by the nearest edge:
    /// 0.25 to the top plus radius 1 makes 1.25.
    /// </summary>
    public static TheoryData<BodyShape, BodyShape, Vector2, float, Vector2> Contacts => new()
    {
        { Circle(1, 0, 0), Circle(1, 1.5f, 0), new(1, 0), 0.5f, new(0.75f, 0) },
        { Circle(3, 0, 0), Circle(1, 1, 0), new(1, 0), 1, new(1, 0) },
        { Circle(1, 1, 0), Circle(3, 0, 0), new(-1, 0), 1, new(1, 0) },
        { Circle(1, 2, 2), Circle(1, 2, 2), new(1, 0), 1, new(2, 2) },
        { Circle(1, 2.5f, 0), Rect(2, 1, 0, 0), new(-1, 0), 0.5f, new(2, 0) },
        { Rect(2, 1, 0, 0), Circle(1, 2.5f, 0), new(1, 0), 0.5f, new(2, 0) },
        { Circle(1, 0.5f, 0.75f), Rect(2, 1, 0, 0), new(0, -1), 1.25f, new(0.5f, 0.75f) },
        { Rect(1, 1, 0, 0), Rect(1, 1, 1.5f, 0.2f), new(1, 0), 0.5f, new(0.75f, 0.1f) },
        { Rect(1, 1, 0, 0), Circle(0.5f, 3, 0, offsetX: -1.75f), new(1, 0), 0.25f, new(1, 0) },
    };

    [Theory]
    [MemberData(nameof(Contacts))]
    public void Shapes_that_touch(BodyShape a, BodyShape b, Vector2 normal, float penetration, Vector2 point)
    {
        Assert.True(CollisionHelper.Test(a, b, out var contact));
        Assert.Equal(penetration, contact.Penetration, 1e-5f);
        Assert.True(Vector2.Distance(normal, contact.Normal) < 1e-5f, $"normal {contact.Normal}");
        Assert.True(Vector2.Distance(point, contact.HitPoint) < 1e-5f, $"point {contact.HitPoint}");
    }

    [Fact]
    public void A_slanted_beam_hits_on_the_side_that_it_points_to()
    {
        // The long, thin beam passes through (2, 2) and (-2, -2). Flipped, it passes through the
        // other two corners, so each body hits exactly one of the beams.
        var beam = Rect(0.1f, 5, 0, 0, Turned);
        var mirrored = Rect(0.1f, 5, 0, 0, Turned, isFlipX: true);
        foreach (var (body, isHit) in new[] { (Circle(0.2f, 2, 2), true), (Circle(0.2f, -2, 2), false), (Rect(0.2f, 0.2f, -2, -2), true), (Rect(0.2f, 0.2f, 2, -2), false) })
        {
            Assert.Equal(isHit, CollisionHelper.Test(body, beam, out _));
            Assert.Equal(!isHit, CollisionHelper.Test(body, mirrored, out _));
        }
        // The distance equals the sum of the radii: shapes that merely touch do not count as a
        // hit.
        Assert.False(CollisionHelper.Test(Circle(1, 0, 0), Circle(1, 2, 0), out _));
    }

    [Fact]
    public void A_box_fits_the_turned_shape()
    {
        // A quarter turn takes the offset (0, 2) to (2, 0), so the centre is at (3, 1). The half
        // height 5 now lies along x, from -2 to 8.
        var (min, max) = Rect(0.1f, 5, 1, 1, MathF.PI / 2, offsetY: 2).Bounds;
        Assert.True(Vector2.Distance(min, new Vector2(-2, 0.9f)) < 1e-5f && Vector2.Distance(max, new Vector2(8, 1.1f)) < 1e-5f, $"{min} {max}");
    }

    [Theory]
    [InlineData(5, 0, true, 2, 0)]
    [InlineData(-5, 9, true, -2, 9)]
    [InlineData(1, 1, false, 1, 1)]
    public void A_box_keeps_a_shape_inside_on_the_chosen_axes(float x, float y, bool hasMoved, float newX, float newY)
    {
        // The box reaches 3 to each side and the shape 1, so its centre may go as far as 2. On the
        // axis not chosen, 9 stays as it is.
        var box = AABB.New(new Vector2(3, 3), Vector2.Zero);
        var place = new Vector2(x, y);
        Assert.Equal(hasMoved, box.BoundsPositionFix(ref place, Vector2.One, Vector2.Zero, axisX: true, axisY: false));
        Assert.True(Vector2.Distance(new Vector2(newX, newY), place) < 1e-5f);
        box.Release();
    }

    [Fact]
    public void A_contact_begins_goes_on_and_ends()
    {
        var heard = new List<string>();
        var layers = new GameCollision("Hero", "Bullet");
        // The listener on the Hero layer hears its own entity first, so a touch handed in as 7 and
        // 3 is told as 3 and 7.
        layers.GetCollisionLayerByName("Hero").SetTrigger("Bullet").AddEventLayer("Bullet")
            .AddEnterEventListener((entity, other, layer, in _) => heard.Add($"enter {entity} {other} {layer}"))
            .AddStayEventListener((entity, other, layer, in _) => heard.Add($"stay {entity} {other} {layer}"))
            .AddExitEventListener((entity, other, layer) => heard.Add($"exit {entity} {other} {layer}"));
        // Each word is a call within a frame. Two touches in one frame tell two stays; forgetting
        // an entity drops the contact without an exit, so a later touch enters anew.
        foreach (var frame in new[] { "touch", "touch touch", "", "touch", "touch forget touch", "forget", "" })
        {
            heard.Add("|");
            // Every frame opens with this call and closes with HandleExitEvent, which tells the
            // exit of a contact that was not touched in between.
            GameCollision.DecreEvent();
            foreach (var word in frame.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            {
                if (word == "touch")
                    GameCollision.HandleEvent(7, 3, 1, 0, default);
                else
                    GameCollision.RemoveEntity(7);
            }
            GameCollision.HandleExitEvent();
        }
        Assert.Equal("| enter 3 7 Bullet | stay 3 7 Bullet stay 3 7 Bullet | exit 3 7 Bullet | enter 3 7 Bullet"
            + " | stay 3 7 Bullet enter 3 7 Bullet | |", string.Join(' ', heard));
    }

    [Fact]
    public void Layers_answer_from_both_sides_and_then_keep_to_it()
    {
        var layers = new GameCollision("A", "B", "C");
        layers.GetCollisionLayerByName("A").SetTrigger("B").SetCollision("C");
        Assert.Equal((true, true, false), (GameCollision.CheckTrigger(0, 1), GameCollision.CheckTrigger(1, 0), GameCollision.CheckTrigger(0, 2)));
        Assert.Equal((true, false), (GameCollision.CheckCollision(2, 0), GameCollision.CheckCollision(1, 0)));
        // The pair was already asked about above, and setting the trigger now no longer changes
        // the answer. Layers have to be wired before the first check.
        layers.GetCollisionLayerByName("A").SetTrigger("C");
        Assert.False(GameCollision.CheckTrigger(0, 2));
    }

    /// <summary>
    /// The radius travels in the X of the size.
    /// </summary>
    private static BodyShape Circle(float radius, float x, float y, float offsetX = 0) => new(
        new ColliderComponent { ColliderType = ColliderType.Circle, Size = new Vector2(radius, 0), Offset = new Vector2(offsetX, 0) },
        new TransformComponent { position = new Vector2(x, y) });

    /// <summary>
    /// Width and height are half sizes: a width of 2 reaches from -2 to 2.
    /// </summary>
    private static BodyShape Rect(float width, float height, float x, float y, float rotation = 0, bool isFlipX = false, float offsetY = 0) => new(
        new ColliderComponent { ColliderType = ColliderType.Rect, Size = new Vector2(width, height), Offset = new Vector2(0, offsetY) },
        new TransformComponent { position = new Vector2(x, y), rotation = rotation, isFlipX = isFlipX });
}
