/*
 * Drives the engine host without a window and checks quitting, held keys, opening of addresses and
 * repeatable drawing. Each test makes its own HeadlessHost, lets time pass only through Step or
 * StepSeconds, and then reads the outcome from the host, so no state passes from test to test.
 */
using Vexa.Engine.Drawing;
using Vexa.Engine.Hosts;

namespace Vexa.Engine.Tests.Hosts;

public class HostTests
{
    [Fact]
    public void Ending_waits_for_what_holds_it_open_but_not_for_ever()
    {
        // Quitting is where a wait can be handed in. Ending that wait does not end the host by
        // itself: one more Step has to notice it.
        using var patient = new HeadlessHost();
        var saving = new Saving();
        patient.Quitting += () => patient.HoldOpen(saving);
        patient.Quit();
        patient.StepSeconds(1);
        Assert.False(patient.IsOver);
        saving.IsOver = true;
        patient.Step();
        Assert.True(patient.IsOver);

        // This wait never ends, so only the time limit can close the host. HoldLonger after 4
        // seconds moves that limit: still open at 8 seconds, over by 10.
        using var stuck = new HeadlessHost();
        stuck.Quitting += () => stuck.HoldOpen(new Saving());
        stuck.Quit();
        stuck.StepSeconds(4);
        stuck.HoldLonger();
        stuck.StepSeconds(4);
        Assert.False(stuck.IsOver);
        stuck.StepSeconds(2);
        Assert.True(stuck.IsOver);
    }

    [Fact]
    public void A_key_is_held_until_it_is_let_go_or_the_player_turns_to_another_window()
    {
        using var host = new HeadlessHost();
        Assert.Equal("AD", After(InputKind.KeyDown, Key.A, Key.D));
        Assert.Equal("AD", After(InputKind.Text));
        Assert.Equal("D", After(InputKind.KeyUp, Key.A));
        Assert.Equal("", After(InputKind.FocusLost));
        Assert.Equal("", After(InputKind.FocusGained));

        string After(InputKind kind, params Key[] keys)
        {
            // Text and focus events come without keys; DefaultIfEmpty then yields one default key,
            // so the event is still fed exactly once.
            foreach (var key in keys.DefaultIfEmpty())
                host.Scene.Input.Feed(new InputEvent(kind, Key: key));
            host.Step();
            return string.Concat(new[] { Key.A, Key.D }.Where(host.Scene.Input.IsHeld));
        }
    }

    [Theory]
    [InlineData("https://example.org/page", true)]
    [InlineData("http://example.org", false)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("calculator", false)]
    public void Opens_only_https_addresses(string address, bool opens)
    {
        using var log = new LogGuard();
        using var host = new HeadlessHost();

        host.OpenAddress(address);

        // A refused address must leave a complaint in the log, and an opened one must leave none.
        Assert.Equal(opens, host.OpenedAddresses.Count == 1);
        Assert.Equal(opens, log.Lines.Count == 0);
    }

    [Fact]
    public void Headless_runs_paint_the_same_picture_every_time()
    {
        // The arrays are compared byte by byte, so the random spread of speeds has to repeat from
        // one host to the next.
        Assert.Equal(Run(), Run());

        static byte[] Run()
        {
            using var host = new HeadlessHost(new HostSettings { Width = 64, Height = 32 });
            var sparks = host.Scene.Add("Sparks").Add<Particles>();
            (sparks.Rate, sparks.Speed, sparks.Life, sparks.Size) = (100, new Spread(1, 5), 2, 1);
            host.StepSeconds(0.5);
            return host.TakePicture();
        }
    }

    private sealed class Saving : IWait
    {
        public bool IsOver { get; set; }
    }
}
