/*
 * Shows a number popup on every fifth step, with kind, place and amount all computed from a
 * running count, so the sequence is the same in each run.
 */
using System.Numerics;
using Vexa.Engine;
using Vexa.Engine.UI;

namespace Vexa.Studio;

internal sealed class PopupScene : ControlScene
{
    public override string Name => "popups";

    protected override string Template => "Popups";

    protected override void Start(Node top)
    {
        Stage.AddCamera(top.Scene);
        top.Add<Rain>();
    }

    /// <summary>Blows that fall all over the field.</summary>
    private sealed class Rain : Component
    {
        private static readonly string[] Kinds = ["Hit", "Hit", "Critical", "Hit", "Cure"];

        private int count;

        protected override void OnFrame()
        {
            if (Scene.StepNumber % 5 != 0)
                return;
            count++;
            var kind = Kinds[count % Kinds.Length];
            // The remainders scatter the places over x from -8 to 8 and y from -3.5 to 2.5; the
            // first blow falls at (-5, -1.5).
            var place = new Vector2(count * 37 % 17 - 8, count * 23 % 7 - 3.5f);
            Part<NumberPopup>(Node, kind).Show(kind == "Cure" ? $"+{count * 3 % 90}" : (count * 731 % 4000).ToString("N0"), place);
        }
    }
}
