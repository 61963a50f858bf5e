/*
 * Fills a template whose layout must follow its content: a bubble that grows with its words, a row
 * of prices of different widths, and a grid with a hidden cell.
 */
using Vexa.Engine;
using Vexa.Engine.Text;
using Vexa.Engine.UI;

namespace Vexa.Studio;

internal sealed class ArrangeScene : ControlScene
{
    private const string Words = "A blade for those who rise early. It hums a little when danger is near. ";

    public override string Name => "arrangements";

    protected override string Template => "Arrangements";

    protected override void Start(Node top)
    {
        var words = Part<Label>(top, "Bubble/Words");
        words.Text = Words;
        // Words has 72 characters, so the text grows to 144, 216, 288 and 360, and the fifth click
        // starts over.
        Part<Button>(top, "Longer").Clicked.Add(() => words.Text = words.Text.Length < 300 ? words.Text + Words : Words);
        var price = top.Find("Prices/Price")!;
        foreach (var amount in (ReadOnlySpan<string>)["120", "45,000", "1,234,567"])
            Part<Label>(price.Copy(price.Parent), "Text").Text = amount;
        var cell = top.Find("Grid/Cell")!;
        // Of the thirteen copies only the seventh is hidden.
        for (var i = 1; i < 14; i++)
            cell.Copy(cell.Parent).Active = i % 7 != 0;
    }
}
