using Vexa.Engine;

namespace Vexa.Studio;

/// <summary>The opening film at eight moments, each on a screen of its own; the ninth plays it over and over.</summary>
internal sealed class MovieScene : IGalleryScene
{
    private static readonly double[] Moments = [1.5, 3.9, 6.3, 9.1, 11.4, 13.6, 17.3, 19.9];

    public string Name => "movie";

    public int StepsBeforePicture => 21 * Clocks.StepsPerSecond;

    public void Build(Scene scene)
    {
        var page = new Page(scene);
        for (var i = 0; i <= Moments.Length; i++)
        {
            var screen = page.Area(12 + i % 3 * 476, 8 + i / 3 * 238, 464, 230);
            var player = screen.Add<MoviePlayer>();
            player.Movie = Baked.Find<Movie>("Video/splashVideo");
            player.Looping = true;
            player.Play();
            if (i < Moments.Length)
                player.Node.Add<Halt>().At = Moments[i];
        }
    }

    /// <summary>Stops the film at a moment.</summary>
    private sealed class Halt : Component
    {
        public double At { get; set; }

        protected override void OnFrame()
        {
            if (Get<MoviePlayer>() is { } player && player.Time >= At)
                player.Pause();
        }
    }
}
