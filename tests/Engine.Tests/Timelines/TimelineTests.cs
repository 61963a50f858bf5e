/*
 * Checks which calls a TimelinePlayer makes to its clips as time is set, jumped or stepped, and
 * how a Timeline is read from text. Each WitnessClipAsset creates a Witness that writes its calls
 * into the static Heard list and then runs the asset's Reaction, so a test can act from inside a
 * call. The list outlives a test instance, so the constructor clears it, and Heard() empties it
 * with each read. Load puts the given clips on a single track.
 */
namespace Vexa.Engine.Tests;

/// <summary>Notes what it hears, and can act on it.</summary>
public sealed class WitnessClipAsset : TimelineClipAsset
{
    /// <summary>
    /// One list for all witnesses, so the calls of different clips stand in the order they were
    /// made. Tests of one xUnit class run one after another and so do not mix their lines here.
    /// </summary>
    public static readonly List<string> Heard = [];

    [Setting] public string Name = "";
    public Action<TimelinePlayer, string>? Reaction;

    protected override TimelineClip Create() => new Witness { Asset = this };

    private sealed class Witness : TimelineClip
    {
        public required WitnessClipAsset Asset;

        protected override void OnGraphStart() => Hear("built");
        protected override void OnEnter() => Hear("in");
        protected override void OnFrame() => Hear("at");
        protected override void OnLeave() => Hear("out");

        private void Hear(string what)
        {
            // Noted before the reaction runs: a reaction that throws still leaves its line, and
            // calls it causes come after it.
            Heard.Add($"{Asset.Name} {what}");
            Asset.Reaction?.Invoke(Player, what);
        }
    }
}

public sealed class TimelineTests : IDisposable
{
    private readonly Scene scene = new();
    private readonly LogGuard log = new();
    private readonly TimelinePlayer player;

    public TimelineTests()
    {
        WitnessClipAsset.Heard.Clear();
        player = scene.Add("Level").Add<TimelinePlayer>();
    }

    public void Dispose()
    {
        // The scene goes first, while the log guard is still in place for whatever is logged on
        // the way down.
        scene.Dispose();
        log.Dispose();
    }

    private static string Heard()
    {
        // The "built" lines are left out of the answer but cleared with the rest, so expectations
        // hold just in, at and out.
        var heard = string.Join(", ", WitnessClipAsset.Heard.Where(static line => !line.EndsWith("built")));
        WitnessClipAsset.Heard.Clear();
        return heard;
    }

    private static WitnessClipAsset Clip(string name, double start, double end, Action<TimelinePlayer, string>? reaction = null) =>
        new() { Name = name, Start = start, End = end, Reaction = reaction };

    private void Load(double duration, params WitnessClipAsset[] clips) =>
        player.Timeline = new Timeline("Test", duration, [new TimelineTrack("Track", clips)]);

    /// <summary>A wave from 1 to 3, a bell at 2, a boss from 3 to 4; the owner evaluates at the given times, and jumps where one begins with "j".</summary>
    [Theory]
    [InlineData("0 1 2", "Wave in, Wave at, Bell in, Bell out, Wave at")]
    [InlineData("2.5", "Wave in, Bell in, Bell out, Wave at")]
    [InlineData("3", "Wave in, Bell in, Bell out, Wave out, Boss in, Boss at")]
    [InlineData("9", "Wave in, Bell in, Bell out, Wave out, Boss in, Boss out")]
    [InlineData("9 10 1000", "Wave in, Bell in, Bell out, Wave out, Boss in, Boss out")]
    [InlineData("j2.5 2.6 3.5", "Wave in, Wave at, Wave at, Wave out, Boss in, Boss at")]
    [InlineData("j5 6", "")]
    [InlineData("j3 3.1", "Boss in, Boss at, Boss at")]
    [InlineData("1 0.5 1.5", "Wave in, Wave at, Wave in, Wave at")]
    public void Clips_hear_all_that_the_time_passes(string times, string calls)
    {
        // Moving the time plays the starts and ends it passes in order, then "at" for clips still
        // open. A start belongs to its clip and an end does not: at 3 Wave is out and Boss is in.
        // Bell lasts no time and hears in and out without "at".
        Load(4, Clip("Wave", 1, 3), Clip("Bell", 2, 2), Clip("Boss", 3, 4));
        foreach (var time in times.Split(' '))
        {
            // A jump skips what lies between: j2.5 enters Wave, which is open there, but Bell at 2
            // stays silent. Setting Time backwards is silent too: from 1 to 0.5 Wave hears no
            // "out", and it enters again at 1.5.
            if (time[0] == 'j')
                player.Jump(double.Parse(time[1..]));
            else
                player.Time = double.Parse(time);
            player.Evaluate();
        }
        Assert.Equal(calls, Heard());
        // The time is kept as it was set, even past the end: 1000 stays 1000 with a duration of 4.
        Assert.Equal(double.Parse(times.Split(' ')[^1].TrimStart('j')), player.Time);
    }

    [Fact]
    public void A_clip_begins_in_the_very_step_of_its_time()
    {
        const int clips = 60;
        var steps = new List<long>();
        // Clip n begins at second n, and the last one at the very end of the timeline, where it
        // must still be heard.
        Load(clips, [.. Enumerable.Range(1, clips).Select(second => Clip("", second, second, (_, what) =>
        {
            if (what == "in")
                steps.Add(scene.StepNumber);
        }))]);
        player.Play();
        scene.Steps(clips * Clocks.StepsPerSecond);
        // Whole step numbers are compared, so rounding that adds up over the minute and shifts a
        // clip by one step fails here.
        Assert.Equal(Enumerable.Range(1, clips).Select(static second => second * (long)Clocks.StepsPerSecond), steps);
        Assert.False(player.IsPlaying);
    }

    [Fact]
    public void Clips_may_change_everything_while_they_are_called()
    {
        Load(9,
            Clip("Early", 0, 5, (player, what) => { if (what == "in") { player.Time = 3; player.Evaluate(); } }),
            Clip("Broken", 1, 1, static (_, what) => { if (what == "in") throw new InvalidOperationException("bad clip"); }),
            Clip("Late", 2, 2.5),
            Clip("Last", 4, 5, static (player, what) => { if (what == "in") player.Node.Destroy(); }),
            Clip("Never", 4.5, 5));
        // At 0 Early enters and its reaction moves the time to 3 and evaluates again. That inner
        // call passes Broken and Late, and Early hears a single "at" when all is done. Broken
        // still gets its "out" although its "in" threw.
        player.Evaluate();
        Assert.Equal("Early in, Broken in, Broken out, Late in, Late out, Early at", Heard());
        // On the way to 20 Last enters at 4 and destroys the player's node. Nothing follows:
        // neither Never at 4.5 nor the ends at 5.
        player.Time = 20;
        player.Evaluate();
        scene.Step();
        Assert.Equal("Last in", Heard());
        // The exception of Broken ends up in the log instead of reaching the caller of Evaluate.
        Assert.Contains("bad clip", Assert.Single(log.Lines));
    }

    [Fact]
    public void Nobody_hears_of_a_teardown()
    {
        Load(9, Clip("Boss", 0, 5));
        player.Evaluate();
        Assert.Equal("Boss in, Boss at", Heard());
        // Boss runs until 5 and is open now, yet it must hear no "out" when its player goes.
        player.Node.Destroy();
        scene.Step();
        Assert.Equal("", Heard());
    }

    [Theory]
    [InlineData(false, "Flash in, Flash at, Flash at, Flash out, Ended")]
    [InlineData(true, "Flash in, Flash at, Flash at, Flash out, Flash in, Flash at, Ended, Flash at, Flash out, Flash in, Flash at, Ended")]
    public void It_plays_by_itself_once_or_over_and_over(bool looping, string calls)
    {
        const double step = Clocks.StepSeconds;
        // Flash is open at 0 and 1 step, out at 2, and the round is over at 3. When looping, step
        // 3 is time 0 of the next round, and Flash enters there before Ended is heard. Six steps
        // make two rounds, or one round and three silent steps.
        Load(3 * step, Clip("Flash", 0, 1.5 * step));
        player.Looping = looping;
        player.PlayWhenShown = true;
        player.Ended += static () => WitnessClipAsset.Heard.Add("Ended");
        // The node was already active when PlayWhenShown was set, so it is hidden and shown again
        // to set off the playing.
        player.Node.Active = false;
        player.Node.Active = true;
        scene.Steps(6);
        Assert.Equal(calls, Heard());
        Assert.Equal(looping, player.IsPlaying);
    }

    [Fact]
    public void Without_a_timeline_there_is_no_duration()
    {
        player.Time = 3;
        player.Evaluate();
        // Without a timeline the duration is 0, but the time is not cut down to it.
        Assert.Equal((0, 3), (player.Duration, player.Time));
    }

    [Fact]
    public void A_timeline_is_read_from_its_text_and_mistakes_name_their_line()
    {
        var timeline = new TimelineReader(new AssetFinder(static _ => null)).Read("TimeLine/1", """
            <Timeline>
              <Track name="精英怪&amp;BOSS"><WitnessClipAsset start="3" end="7.5" name="Boss"/></Track>
              <Track name="Events"><WitnessClipAsset start="8" name="Bell"/></Track>
            </Timeline>
            """);
        // No duration is given, so the latest clip end counts. Bell has no end and takes its
        // start, 8, which is later than 7.5.
        Assert.Equal(8, timeline.Duration);
        Assert.Equal("精英怪&BOSS", timeline.Tracks[0].Name);
        Assert.Equal(("Boss", 7.5), (((WitnessClipAsset)timeline.Tracks[0].Clips[0]).Name, timeline.Tracks[0].Clips[0].End));
        Assert.Equal(8, timeline.Tracks[1].Clips[0].End);
        var error = Assert.Throws<TemplateException>(() => new TimelineReader(new AssetFinder(static _ => null)).Read("TimeLine/2", """
            <Timeline duration="long">
              <Track><WitnesClipAsset/>
              <WitnessClipAsset start="3" end="2" size="1"/></Track>
            </Timeline>
            """));
        Assert.Collection(error.Mistakes,
            static line => Assert.Contains("TimeLine/2:2: there is no clip 'WitnesClipAsset'. Did you mean WitnessClipAsset", line),
            static line => Assert.Contains("TimeLine/2:3: WitnessClipAsset has no setting 'size'", line),
            static line => Assert.Contains("TimeLine/2:3: the clip ends before it starts", line),
            static line => Assert.Contains("TimeLine/2:1: duration", line));
    }
}
