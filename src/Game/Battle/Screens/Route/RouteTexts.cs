/*
 * Turns a difficulty into a mode name and its colour on a label; any value but 2 and 3 shows as
 * the easy mode.
 */
using Vexa.Engine.Text;

namespace Vexa.Game.Battle.Screens;

internal static class RouteTexts
{
    /// <summary>How hard the area is played.</summary>
    public static void ShowDifficulty(Label label, int difficulty)
    {
        var (text, colour) = difficulty switch { 3 => ("地狱模式", "#D58BFF"), 2 => ("困难模式", "#FF8A6B"), _ => ("简单模式", "#8BE3D8") };
        label.SetLocalText(text, TextSheet.UI);
        label.Colour = UIComonFun.GetColor(colour);
    }
}
