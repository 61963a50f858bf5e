/*
 * Ties several controls to one value, with the main slider as the hub. The upright slider and the
 * scroll bar only pass their value to it, and its handler then updates the fills, the label, the
 * progress bar and those two controls.
 */
using Vexa.Engine;
using Vexa.Engine.Text;
using Vexa.Engine.UI;

namespace Vexa.Studio;

internal sealed class ValueScene : ControlScene
{
    public override string Name => "values";

    protected override string Template => "Values";

    protected override void Start(Node top)
    {
        var main = Part<Slider>(top, "Window/Left/Slider");
        var upright = Part<Slider>(top, "Window/Right/Upright");
        Image[] fills =
        [
            Part<Image>(top, "Window/Left/Bar/Fill"), Part<Image>(top, "Window/Left/Back/Fill"),
            Part<Image>(top, "Window/Right/Ring/Fill"), Part<Image>(top, "Window/Right/Cooldown/Fill"),
        ];
        var share = Part<Label>(top, "Window/Right/Ring/Share");
        var progress = Part<ScrollBar>(top, "Window/Left/Progress");
        var scroll = Part<ScrollBar>(top, "Window/Right/Scroll");
        upright.Changed.Add(value => main.Value = value);
        scroll.Changed.Add(value => main.Value = value);
        main.Changed.Add(value =>
        {
            foreach (var fill in fills)
                fill.FillAmount = value;
            share.Text = value.ToString("P0");
            progress.Size = value;
            // Set quietly, because a Changed from here would set the main slider again from within
            // its own handler.
            upright.SetQuietly(value);
            scroll.SetQuietly(value, scroll.Size);
        });
        // Comes after the handlers are attached, so that this first value reaches all the other
        // controls too.
        main.Value = 0.65f;
    }
}
