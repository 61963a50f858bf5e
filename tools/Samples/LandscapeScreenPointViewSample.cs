using System.Collections;
using Vexa.Engine;
using Vexa.Framework;
using Vexa.Game.UI;

namespace Vexa.Samples;

internal sealed class LandscapeScreenPointViewSample : Sample<LandscapeScreenPointView>
{
    protected override void Fill(LandscapeScreenPointView window) => window.StartStepRoutine(TouchTheMiddle(window.Node.Scene));

    /// <summary>The light of a touch is gone after a moment, so fingers come again and again.</summary>
    private static IEnumerator TouchTheMiddle(Scene scene)
    {
        while (true)
        {
            scene.Input.Feed(new InputEvent(InputKind.PointerDown, 0, GameRun.Host.ScreenSize / 2));
            yield return Wait.Seconds(0.1);
            scene.Input.Feed(new InputEvent(InputKind.PointerUp, 0, GameRun.Host.ScreenSize / 2));
            yield return Wait.Seconds(0.1);
        }
    }
}
