/*
 * Gives the reverberation of a signal, one sample per call. Next feeds the input to six feedback
 * delays side by side, then sends their sum through three more in series that scatter it in time.
 * Each Echo keeps its ring and its place between calls, so samples must come in order and an
 * instance must not be shared between channels.
 */
namespace Vexa.Forge;

/// <summary>A small room: echoes that come back ever softer and blur into each other.</summary>
internal sealed class Reverb(float seconds, int spread)
{
    private static readonly int[] Combs = [1557, 1617, 1491, 1422, 1277, 1356];
    private static readonly int[] Passes = [225, 556, 441];
    private readonly Echo[] combs = [.. Combs.Select(size => new Echo(size + spread))];
    private readonly Echo[] passes = [.. Passes.Select(size => new Echo(size + spread))];
    /// <summary>
    /// Gain per round that leaves a thousandth after the given seconds: 1557 samples at one second
    /// go round about 28 times, so each round keeps 0.78.
    /// </summary>
    private readonly float[] feedback = [.. Combs.Select(size => MathF.Pow(0.001f, (size + spread) / (seconds * Synth.Rate)))];

    public float Next(float input)
    {
        float sum = 0;
        for (var i = 0; i < combs.Length; i++)
        {
            var echo = combs[i];
            var old = echo.Line[echo.At];
            echo.Damped += (old - echo.Damped) * 0.7f;
            echo.Put(input + echo.Damped * feedback[i]);
            sum += old;
        }
        foreach (var echo in passes)
        {
            var old = echo.Line[echo.At];
            echo.Put(sum + old * 0.5f);
            sum = old - sum;
        }
        return sum / combs.Length;
    }

    private sealed class Echo(int size)
    {
        public readonly float[] Line = new float[size];
        public float Damped;
        public int At;

        public void Put(float value)
        {
            Line[At] = value;
            At = At + 1 == Line.Length ? 0 : At + 1;
        }
    }
}
