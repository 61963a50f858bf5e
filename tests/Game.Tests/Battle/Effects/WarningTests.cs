/*
 * Fires bullets from a slime at or near the hero and checks when and where they strike compared
 * with the mark that announces them. Fire builds a shot that differs from the Mark row mainly in
 * how it flies, and the tests step the Host until the shot is visible or the hero's health drops.
 * The remaining tests use table rows as they are and compare places on the ground.
 */
using System.Numerics;
using GameConfig.Enum;
using GameConfig.Internal;
using GameConfig.Struct;
using Vexa.Framework;
using Vexa.Game.Battle;
using Vexa.Game.Battle.Rules;
using Vexa.Game.Tests.UI;
using Vexa.Samples;

namespace Vexa.Game.Tests.Battle;

/// <summary>Nothing strikes while its mark still fills, whatever way it flies.</summary>
public sealed class WarningTests : UIFixture
{
    /// <summary>
    /// The circle: its cases reach the hero at 0.85 sideways but not at 0.85 along the aim, so it
    /// is wider than it is deep.
    /// </summary>
    private const int Mark = 2201;
    /// <summary>
    /// The strip: 0.45 to the side is hit and 0.65 is not, nor is anything just behind its start.
    /// </summary>
    private const int Strip = 2401;
    private const int FriedEgg = 2372;
    /// <summary>
    /// Seconds after firing in which a shot may neither show itself nor hurt.
    /// </summary>
    private const double Filling = 0.8;

    [Fact]
    public void No_shot_arrives_without_its_mark()
    {
        using var field = new ToyField(Host);
        var wrong = new List<string>();
        foreach (var (flight, _) in MarkedClasses<FlightAttribute, BulletMoveType>.All)
        {
            field.Prepare();
            // Health is read before Fire runs, since a tuple is evaluated from left to right.
            var (health, shot) = (field.HeroHealth, Fire(field, flight));
            var isEarly = Host.StepUntil(() => field.HeroHealth < health || shot.IsVisible, Filling);
            // A shot that was not early has 0.3 seconds more, so it must appear between about 0.8
            // and 1.1 seconds after firing.
            if (isEarly || !Host.StepUntil(() => shot.IsVisible, 0.3))
                wrong.Add($"{flight} {(isEarly ? "comes too early" : "never comes")}");
        }
        Assert.Empty(wrong);
    }

    /// <summary>A circle, a strip that begins where it is aimed from, and what lies there.</summary>
    [Theory]
    [InlineData(Mark, 0, -0.65f, true)]
    [InlineData(Mark, 0, -0.85f, false)]
    [InlineData(Mark, 0, 0.85f, false)]
    [InlineData(Mark, 0.85f, 0, true)]
    [InlineData(Mark, 1.05f, 0, false)]
    [InlineData(Strip, 0.45f, 2, true)]
    [InlineData(Strip, 0.65f, 2, false)]
    [InlineData(Strip, 0, -0.1f, false)]
    [InlineData(FriedEgg, 0.55f, 0, true)]
    [InlineData(FriedEgg, 0, -0.5f, false)]
    public void What_is_on_the_ground_strikes_who_stands_there_and_nobody_beside_it(int shot, float x, float y, bool isHit)
    {
        using var field = new ToyField(Host);
        field.Prepare();
        // The offset is subtracted from the hero's place, so x and y tell where he stands as seen
        // from the shot. Strip with 0.45 and 2 puts him 0.45 to the side and 2 ahead.
        var (health, attributes) = (field.HeroHealth, ToyField.Services.BulletService.NewAttributes(shot));
        (attributes.position, attributes.direction) = (ToyField.Battle.PlaceOf(field.Hero) - new Vector2(x, y), MathCommonFunction.up2);
        ToyField.Battle.CreateBullet(shot, field.Slimes[0], field.Slimes[0], field.Slimes[0], 1, ref attributes);
        // Long enough for the mark to fill and the strike to land, so unchanged health means a
        // miss.
        Host.StepSeconds(1.5);
        Assert.Equal(isHit, field.HeroHealth < health);
    }

    [Fact]
    public void No_wall_pushes_a_strike_off_its_mark()
    {
        using var field = new ToyField(Host);
        field.Prepare();
        var place = ToyField.Battle.PlaceOf(field.Hero);
        ToyField.Battle.CreateAirBounds(place + new Vector2(1.7f, 0), Vector2.One);
        var shot = Fire(field, BulletMoveType.NONE);
        Assert.True(Host.StepUntil(() => shot.IsVisible, 1));
        // Four more frames give the wall time to push, and then the place must still match
        // exactly.
        Host.Step(4);
        Assert.Equal(place, ToyField.Battle.PlaceOf(shot.Entity));
    }

    [Fact]
    public void A_whirlwind_comes_up_where_its_mark_lies()
    {
        const int Wind = 2532;
        using var field = new ToyField(Host);
        field.Prepare();
        var (slime, attributes) = (field.Slimes[0], ToyField.Services.BulletService.NewAttributes(Wind));
        attributes.position = ToyField.Battle.PlaceOf(slime) + 3.2f * MathCommonFunction.Direction(0.5f);
        var wind = ToyField.Battle.CreateBullet(Wind, slime, slime, slime, 1, ref attributes);
        var shot = (BulletNormal)ToyField.Battle.EcsCache.BulletCache.Get(wind).behaviour!;
        // Read before the whirlwind shows itself. A warning without a Position of its own counts
        // as lying where the shot was created.
        var mark = shot.Warning!.Position ?? attributes.position;
        Assert.True(Host.StepUntil(() => shot.IsVisible, 1));
        Assert.InRange(Vector2.Distance(mark, ToyField.Battle.PlaceOf(wind)), 0, 0.2f);
    }

    /// <summary>A slime's shot that starts where the hero stands.</summary>
    private static BulletNormal Fire(ToyField field, BulletMoveType flight)
    {
        // The Mark row lends its warning, its hit effects and, except for lasers, its picture. A
        // new BulletCfg carries the wanted flight, so the row itself stays unchanged.
        var attributes = ToyField.Services.BulletService.NewAttributes(Mark);
        var row = attributes.Config;
        var art = flight is BulletMoveType.LASER or BulletMoveType.LASER_REFLECT ? new Resource(ResourceType.TEMPLATE, "Laser") : row.Res;
        attributes.Config = new BulletCfg
        {
            ID = Mark, Res = art, WarningID = row.WarningID, MoveType = flight, MoveParams = [1, 1, 1, 1], Speed = 2, MaxDuration = 2, MaxEffectTimes = -1, HitEffects = row.HitEffects,
        };
        (attributes.position, attributes.direction) = (ToyField.Battle.PlaceOf(field.Hero), MathCommonFunction.up2);
        attributes.userParams = [new EffectParmas.TargetInfo(field.Hero, field.Slimes[0])];
        var bullet = ToyField.Battle.CreateBullet(Mark, field.Slimes[0], field.Slimes[0], field.Slimes[0], 1, ref attributes);
        return (BulletNormal)ToyField.Battle.EcsCache.BulletCache.Get(bullet).behaviour!;
    }
}
