/*
 * Measures a whole recording in one call. Each channel runs through two filters, its power is
 * gathered in tenths of a second, and overlapping blocks of four tenths are averaged. Blocks are
 * then dropped twice: below a fixed level, and below one relative to the rest.
 */
namespace Vexa.Studio;

/// <summary>How loud a stereo recording is to an ear, in LUFS: deep sounds count less, bright ones more, and pauses not at all.</summary>
internal static class Loudness
{
    private const int Rate = 48000, Step = Rate / 10, StepsInBlock = 4;
    private const double Offset = -0.691, Silence = -70, Pause = -10;

    public static double Of(float[] sound)
    {
        // Left and right samples alternate; a rest shorter than a tenth of a second is left out.
        var power = new double[sound.Length / 2 / Step];
        for (var channel = 0; channel < 2; channel++)
        {
            // Filters remember earlier samples, so each channel needs new ones. The coefficients
            // hold for 48000 samples a second only.
            var shelf = new Filter(1.53512485958697, -2.69169618940638, 1.19839281085285, -1.69065929318241, 0.73248077421585);
            var rumble = new Filter(1, -2, 1, -1.99004745483398, 0.99007225036621);
            for (var i = 0; i < power.Length * Step; i++)
            {
                var heard = rumble.Next(shelf.Next(sound[i * 2 + channel]));
                power[i / Step] += heard * heard / Step;
            }
        }
        // Ten steps give seven blocks; fewer than four give none, and the answer is Silence.
        var blocks = Enumerable.Range(0, Math.Max(0, power.Length - StepsInBlock + 1))
            .Select(first => power.AsSpan(first, StepsInBlock).ToArray().Average()).Where(static block => Level(block) > Silence).ToArray();
        if (blocks.Length == 0)
            return Silence;
        var least = Level(blocks.Average()) + Pause;
        return Level(blocks.Where(block => Level(block) > least).Average());
    }

    /// <summary>
    /// The small addend keeps the logarithm finite at zero power.
    /// </summary>
    private static double Level(double power) => Offset + 10 * Math.Log10(power + 1e-12);

    private sealed class Filter(double b0, double b1, double b2, double a1, double a2)
    {
        private double first, second;

        public double Next(double input)
        {
            var output = b0 * input + first;
            // Must use the old second before the next line replaces it.
            first = b1 * input - a1 * output + second;
            second = b2 * input - a2 * output;
            return output;
        }
    }
}
