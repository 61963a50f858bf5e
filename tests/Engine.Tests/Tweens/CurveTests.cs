/*
 * Checks the plain calculations behind motion at known points: easings, curves through keys,
 * blending of angles and seeded chance. Expected values are fixed numbers with small tolerances,
 * and no scene is needed. The last test alone keeps state, in two Chance objects that must stay in
 * step with each other.
 */
namespace Vexa.Engine.Tests;

public sealed class CurveTests
{
    /// <summary>Values at a tenth, a quarter, the middle and three quarters.</summary>
    [Theory]
    [InlineData(Ease.Linear, 0.1, 0.25, 0.5, 0.75)]
    [InlineData(Ease.InQuad, 0.01, 0.0625, 0.25, 0.5625)]
    [InlineData(Ease.OutQuad, 0.19, 0.4375, 0.75, 0.9375)]
    [InlineData(Ease.InOutQuad, 0.02, 0.125, 0.5, 0.875)]
    [InlineData(Ease.InCubic, 0.001, 0.015625, 0.125, 0.421875)]
    [InlineData(Ease.OutCubic, 0.271, 0.578125, 0.875, 0.984375)]
    [InlineData(Ease.InOutCubic, 0.004, 0.0625, 0.5, 0.9375)]
    [InlineData(Ease.InQuart, 0.0001, 0.00390625, 0.0625, 0.31640625)]
    [InlineData(Ease.OutQuart, 0.3439, 0.68359375, 0.9375, 0.99609375)]
    [InlineData(Ease.InOutQuart, 0.0008, 0.03125, 0.5, 0.96875)]
    [InlineData(Ease.InQuint, 0.00001, 0.0009765625, 0.03125, 0.2373046875)]
    [InlineData(Ease.OutQuint, 0.40951, 0.7626953125, 0.96875, 0.9990234375)]
    [InlineData(Ease.InOutQuint, 0.00016, 0.015625, 0.5, 0.984375)]
    [InlineData(Ease.InSine, 0.0123117, 0.0761205, 0.2928932, 0.6173166)]
    [InlineData(Ease.OutSine, 0.1564345, 0.3826834, 0.7071068, 0.9238795)]
    [InlineData(Ease.InOutSine, 0.0244717, 0.1464466, 0.5, 0.8535534)]
    [InlineData(Ease.InExpo, 0.0019531, 0.0055243, 0.03125, 0.1767767)]
    [InlineData(Ease.OutExpo, 0.5, 0.8232233, 0.96875, 0.9944757)]
    [InlineData(Ease.InOutExpo, 0.0019531, 0.015625, 0.5, 0.984375)]
    [InlineData(Ease.InCirc, 0.0050126, 0.0317542, 0.1339746, 0.3385622)]
    [InlineData(Ease.OutCirc, 0.4358899, 0.6614378, 0.8660254, 0.9682458)]
    [InlineData(Ease.InOutCirc, 0.0101021, 0.0669873, 0.5, 0.9330127)]
    [InlineData(Ease.InBack, -0.0143142, -0.0641366, -0.0876975, 0.1825903)]
    [InlineData(Ease.OutBack, 0.4088280, 0.8174097, 1.0876975, 1.0641366)]
    [InlineData(Ease.InOutBack, -0.0375186, -0.0996818, 0.5, 1.0996818)]
    [InlineData(Ease.InElastic, 0.0019531, -0.0055243, -0.015625, 0.0883883)]
    [InlineData(Ease.OutElastic, 1.25, 0.9116117, 1.015625, 1.0055243)]
    [InlineData(Ease.InOutElastic, 0.0003392, 0.0119694, 0.5, 0.9880306)]
    [InlineData(Ease.InBounce, 0.011875, 0.0273438, 0.234375, 0.5273438)]
    [InlineData(Ease.OutBounce, 0.075625, 0.4726563, 0.765625, 0.9726563)]
    [InlineData(Ease.InOutBounce, 0.03, 0.1171875, 0.5, 0.8828125)]
    [InlineData((Ease)99, 0.1, 0.25, 0.5, 0.75)]
    public void Easings_follow_their_equations(Ease ease, double tenth, double quarter, double middle, double late)
    {
        // Each easing has to start at 0 and finish at 1, whatever it does between. The bare power
        // of InExpo, 2^(10t - 10), gives about 0.001 at 0, which is outside the tolerance. Values
        // between may leave that range, as OutBack does with 1.0877 in the middle. A number that
        // names no easing, such as 99, runs like Linear.
        Assert.Equal(0, ease.At(0), 1e-5);
        // InQuad gives 0.1 * 0.1 = 0.01, OutQuad mirrors it as 1 - 0.9 * 0.9 = 0.19, and InOutQuad
        // doubles it to 0.02 for the first half.
        Assert.Equal(tenth, ease.At(0.1f), 1e-5);
        Assert.Equal(quarter, ease.At(0.25f), 1e-5);
        Assert.Equal(middle, ease.At(0.5f), 1e-5);
        Assert.Equal(late, ease.At(0.75f), 1e-5);
        Assert.Equal(1, ease.At(1), 1e-5);
    }

    /// <summary>
    /// A key is a time and a value, and keys are parted by semicolons. Between two such keys the
    /// curve is straight: 6 lies halfway from 2 to 10, so 9 and 1 give 5. A third number of 0 on
    /// both keys makes the run flat at its ends: 3t² - 2t³ at 0.25 is 0.15625. Outside the keys the
    /// nearest value holds, and no keys give 0.
    /// </summary>
    [Theory]
    [InlineData("0 0; 1 1", 0.25, 0.25)]
    [InlineData("0 0; 1 1", -1, 0)]
    [InlineData("0 0; 1 1", 7, 1)]
    [InlineData("0 0 0; 1 1 0", 0.25, 0.15625)]
    [InlineData("0 0 0; 1 1 0", 0.5, 0.5)]
    [InlineData("0 5; 2 9; 10 1", 1, 7)]
    [InlineData("0 5; 2 9; 10 1", 6, 5)]
    [InlineData("-2 1; -1 3", -1.5, 2)]
    [InlineData("", 0.5, 0)]
    public void Curves_run_through_their_keys(string keys, float time, float value) =>
        Assert.Equal(value, Curve.Parse(keys).At(time), 1e-5);

    /// <summary>
    /// From 10 to 350 the short way is 20 degrees back through 0, so the middle is 0 and not 180.
    /// From 170 to -170 it is 20 degrees forward, with the middle at 180.
    /// </summary>
    [Theory]
    [InlineData(10, 350, 0.5, 0)]
    [InlineData(170, -170, 0.5, 180)]
    [InlineData(0, 90, 1, 90)]
    public void Turns_blend_on_the_short_way(float from, float to, float share, float turn) =>
        Assert.Equal(turn, Turns.Mix(from, to, share), 4);

    [Fact]
    public void Chance_repeats_for_a_seed_and_keeps_to_its_bounds()
    {
        var (first, second) = (new Chance(7), new Chance(7));
        var seen = new int[6];
        for (var i = 0; i < 6000; i++)
        {
            var roll = first.Below(6);
            Assert.Equal(roll, second.Below(6));
            seen[roll]++;
            Assert.InRange(first.Between(-2, 3), -2, 3);
            // The small excess over 1 leaves room for float rounding.
            Assert.InRange(first.InDisc().Length(), 0, 1.00001f);
            Assert.InRange(Chance.Noise(i * 0.37f, -i * 0.11f), 0, 1);
            // Noise has to be smooth: moving on by 0.01 may change it by at most 0.02.
            Assert.InRange(Chance.Noise(i * 0.37f) - Chance.Noise(i * 0.37f + 0.01f), -0.02f, 0.02f);
            // Share here matches Between on the first object. Both must move the sequence on
            // equally, as must the two InDisc calls, or the rolls differ in the next round.
            second.Share();
            second.InDisc();
        }
        // 6000 rolls over six numbers give about 1000 each. The seed is fixed, so the counts are
        // the same in each run.
        Assert.All(seen, static count => Assert.InRange(count, 850, 1150));
        // Neighbouring seeds must already differ in their first draw.
        Assert.NotEqual(new Chance(8).Below(1 << 30), new Chance(9).Below(1 << 30));
    }
}
