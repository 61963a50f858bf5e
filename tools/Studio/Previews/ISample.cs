using Vexa.Game.UI;

namespace Vexa.Studio;

/// <summary>What a window shows in its preview, in place of what a caller would give it.</summary>
internal interface ISample
{
    Type Window { get; }

    void Fill(UIWindow window);
}

/// <summary>The same for one class; write it beside this file when a window is empty without a caller.</summary>
internal abstract class Sample<TWindow> : ISample where TWindow : UIWindow
{
    public Type Window => typeof(TWindow);

    public void Fill(UIWindow window) => Fill((TWindow)window);

    protected abstract void Fill(TWindow window);
}
