/*
 * Runs the gallery's scenes in a host without a window. Open finds a scene class by its name,
 * builds it and steps the host once; Find, IsOn and Tap then work on its nodes. Warnings and
 * errors from the log gather in complaints.
 */
using System.Runtime.CompilerServices;
using Vexa.Engine;
using Vexa.Engine.Drawing;
using Vexa.Engine.Hosts;
using Vexa.Engine.Text;
using Vexa.Engine.UI;

namespace Vexa.Studio.Tests;

/// <summary>Opens each scene of the gallery, and plays with the controls as a person would.</summary>
[Collection("Assets")]
public sealed class GalleryTests : IDisposable
{
    private readonly HeadlessHost host = new();
    private readonly List<string> complaints = [];
    /// <summary>
    /// The log's event is static and may also bring messages from other threads; Take keeps only
    /// those from the thread that created this test.
    /// </summary>
    private readonly int thread = Environment.CurrentManagedThreadId;

    public GalleryTests()
    {
        EngineLog.Written += Take;
        host.Drawing.IsOn = true;
    }

    public static TheoryData<string> Names => [.. Types().Select(static type => type.Name)];

    public void Dispose()
    {
        host.Dispose();
        // Left in place, the handler would keep this instance and its host alive through the
        // static event.
        EngineLog.Written -= Take;
    }

    [Theory, MemberData(nameof(Names))]
    public void A_scene_opens_and_closes_without_complaint(string name)
    {
        Open(name);
        host.Step(24);
        Scene.Clear();
        host.Step();

        Assert.Equal(0, Scene.NodeCount);
        Assert.Empty(complaints);
    }

    [Fact]
    public void Fifty_visits_leave_nothing_behind()
    {
        var visits = Enumerable.Range(0, 50).Select(_ => Visit("ListScene")).ToArray();
        // Counted after fifty visits, so that textures loaded once and then kept are already
        // included. One more visit must not add to them.
        var textures = Texture.LiveCount;
        Visit("ListScene");

        // The first collection finds objects with finalizers, which then run; the second frees
        // what they still held.
        GC.Collect();
        GC.WaitForPendingFinalizers();
        GC.Collect();
        Assert.DoesNotContain(visits, static visit => visit.IsAlive);
        Assert.Equal(textures, Texture.LiveCount);
        Assert.Equal(0, Scene.NodeCount);
    }

    [Fact]
    public void Buttons_answer_by_name_unless_they_are_idle()
    {
        Open("ButtonScene");
        var said = Find("Said").Get<Label>()!;

        // The rows build on each other: the tap on Idle must leave "Main: 2" standing, while Grey
        // still answers with a count of its own.
        foreach (var (button, expected) in new[] { ("Main", "Main: 1"), ("Main", "Main: 2"), ("Idle", "Main: 2"), ("Grey", "Grey: 1") })
        {
            Tap(button);
            Assert.Equal(expected, said.Text);
        }
    }

    [Fact]
    public void Tabs_checks_and_switches_follow_the_finger()
    {
        Open("ToggleScene");

        Tap("Hero");
        Tap("Music");
        Tap("First");

        Assert.Equal(
            (false, true, true, false),
            (IsOn("Bag"), IsOn("Hero"), IsOn("Music"), IsOn("First")));
        // The picture has to follow the state: the child named On shows only at the chosen tab.
        Assert.True(Find("Hero").Find("On")!.Active && !Find("Bag").Find("On")!.Active);
    }

    [Fact]
    public void One_slider_moves_all_bars()
    {
        Open("ValueScene");

        // A tap lands in the middle of the slider, hence one half everywhere below.
        Tap("Slider");

        Assert.Equal("50%", Find("Share").Get<Label>()!.Text);
        Assert.Equal(0.5f, Find("Progress").Get<ScrollBar>()!.Size, 0.01f);
        Assert.Equal(0.5f, Find("Upright").Get<Slider>()!.Value, 0.01f);
    }

    private Scene Scene => host.Scene;

    private static IEnumerable<Type> Types() =>
        typeof(IGalleryScene).Assembly.GetTypes().Where(static type => type is { IsAbstract: false, IsClass: true } && type.IsAssignableTo(typeof(IGalleryScene)));

    /// <summary>In a call of its own, so that no local keeps the scene's nodes alive.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private WeakReference Visit(string name)
    {
        Open(name);
        host.Step(3);
        var top = new WeakReference(Scene.Roots[^1]);
        Scene.Clear();
        host.Step(2);
        return top;
    }

    /// <summary>
    /// The name has to belong to exactly one scene class, or Single throws, and that class needs a
    /// constructor without parameters.
    /// </summary>
    private void Open(string name)
    {
        ((IGalleryScene)Activator.CreateInstance(Types().Single(type => type.Name == name))!).Build(Scene);
        host.Step();
    }

    private Panel Find(string name) => (Panel)Scene.Find(name)!;

    private bool IsOn(string name) => Find(name).Get<Toggle>()!.IsOn;

    private void Tap(string name)
    {
        var place = Find(name).MiddleOnScreen();
        // Down and up arrive at the same place before the next step, so nothing is dragged.
        Scene.Input.Feed(new InputEvent(InputKind.PointerDown, Pointer.Mouse, place));
        Scene.Input.Feed(new InputEvent(InputKind.PointerUp, Pointer.Mouse, place));
        host.Step();
    }

    private void Take(LogKind kind, string text, string stack)
    {
        if (kind != LogKind.Log && Environment.CurrentManagedThreadId == thread)
            complaints.Add(text);
    }
}
