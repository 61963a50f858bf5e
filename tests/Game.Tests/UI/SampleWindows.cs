/*
 * Provides small windows for the interface tests. SampleWindow appends a word to Calls in each
 * hook it overrides, so a test can compare the sequence as a list; the derived classes differ in
 * window type or in one hook. Their class names matter, since templates and the manager find them
 * by name.
 */
using Vexa.Game.UI;

namespace Vexa.Game.Tests.UI;

/// <summary>A window that writes down which of its hooks ran.</summary>
public abstract class SampleWindow : UIWindow
{
    /// <summary>
    /// Tests may hand this same list to widgets, which puts the hooks of both into one sequence.
    /// </summary>
    public List<string> Calls { get; } = [];

    protected override void OnScriptGenerator() => Calls.Add("bind");
    protected override void OnRegisterEvent() => Calls.Add("register");

    protected override void OnCreate()
    {
        base.OnCreate();
        Calls.Add("create");
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        Calls.Add("destroy");
    }

    protected override void OnFirstVisible() => Calls.Add("first");
    protected override void OnVisible() => Calls.Add("visible");
    protected override void OnHidden() => Calls.Add("hidden");
    protected override void OnSortingOrderChg() => Calls.Add("order " + SortingOrder);
    protected override void OnAnimationOpen() => Calls.Add("opened");

    /// <summary>
    /// Noted before the base runs, so that anything the base sets off stands after it in the list.
    /// </summary>
    protected override void OnAnimationClose()
    {
        Calls.Add("closed");
        base.OnAnimationClose();
    }
}

public sealed class NormalA : SampleWindow;

public sealed class NormalB : SampleWindow;

public sealed class ModelC : SampleWindow
{
    public override UIWindowType GetWindowType() => UIWindowType.WindowModel;
}

public sealed class TopA : SampleWindow
{
    public override UIWindowType GetWindowType() => UIWindowType.WindowTop;
}

public sealed class TopB : SampleWindow
{
    public override UIWindowType GetWindowType() => UIWindowType.WindowTop;
}

/// <summary>Wants every frame.</summary>
public sealed class Watches : SampleWindow
{
    protected override void OnUpdate() => Calls.Add("frame");
}

/// <summary>
/// Asks to be closed from within its own creation, while the opening is still under way.
/// </summary>
public sealed class ClosesItself : SampleWindow
{
    protected override void OnCreate()
    {
        base.OnCreate();
        Close();
    }
}

/// <summary>Bears a name that the manager never closes by itself.</summary>
public sealed class LandscapeScreenPointView : SampleWindow;
