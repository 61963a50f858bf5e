/*
 * Drives a MoviePlayer in its own Scene, where time passes when a test steps it. The constructor
 * sends Ended into said, Load hands the player a half-second film, and Shown reads back which
 * asset nodes are visible below the player. xUnit builds a new instance for each test case, so no
 * film or message carries over.
 */
using Vexa.Engine.UI;

namespace Vexa.Engine.Tests;

public sealed class MovieTests : IDisposable
{
    private readonly Scene scene = new();
    private readonly MoviePlayer player;
    private readonly List<string> said = [];

    public MovieTests()
    {
        var screen = scene.Add(new Panel("Screen"));
        player = screen.Add<MoviePlayer>();
        player.Ended += () => said.Add("end");
    }

    public void Dispose() => scene.Dispose();

    private void Load() => player.Movie = new Movie(new TimelineReader(new AssetFinder(static _ => null)).Read("Video/1", """
        <Timeline duration="0.5">
          <Track><MoviePictureAsset end="0.25" from="0 0" to="100 0"/></Track>
          <Track><MovieCaptionAsset start="0.25" end="0.5" text="Hello"/></Track>
        </Timeline>
        """));

    private string Shown => string.Join(' ', player.Node.AllBelow(includeHidden: false).Select(static node => node.Name).Where(static name => name.EndsWith("Asset")));

    [Fact]
    public void Without_a_film_nothing_plays_but_the_answer_still_comes()
    {
        player.Prepare(() => said.Add("ready"));
        player.Play();
        // Prepare must not answer inside the call, even with nothing to load; the answer comes
        // with the next steps.
        Assert.Empty(said);
        scene.StepSeconds(0.1);
        Assert.Equal("ready", Assert.Single(said));
        Assert.Equal((0, false, false), (player.Length, player.IsPlaying, player.IsPrepared));
    }

    [Theory]
    [InlineData(false, "end")]
    [InlineData(true, "end end")]
    public void A_film_is_prepared_played_paused_and_played_again(bool looping, string ends)
    {
        Load();
        player.Looping = looping;
        player.Prepare();
        scene.StepSeconds(0.5);
        Assert.Equal((0.5, 0, "MoviePictureAsset"), (player.Length, player.Time, Shown));
        player.Play();
        scene.StepSeconds(0.125);
        // 0.125 of the picture's 0.25 seconds is half the way from 0 to 100.
        Assert.Equal(50, ((Panel)player.Node.FindDeep("MoviePictureAsset")!).AnchoredPosition.X, 0.01f);
        player.Pause();
        // The paused second must not count: play goes on from 0.125 and reaches 0.375, inside the
        // caption.
        scene.StepSeconds(1);
        player.Play();
        scene.StepSeconds(0.25);
        Assert.Equal("MovieCaptionAsset", Shown);
        // This leads to 1.125 seconds, past 0.5 and 1.0, so a looping film ends twice and a single
        // one once.
        scene.StepSeconds(0.75);
        Assert.Equal((looping, ends), (player.IsPlaying, string.Join(' ', said)));
        player.Replay();
        Assert.Equal((0, true, "MoviePictureAsset"), (player.Time, player.IsPlaying, Shown));
        player.Stop();
        Assert.Empty(player.Node.Children);
    }
}
