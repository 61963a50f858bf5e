namespace Vexa.Game.UI;

/// <summary>Colours that mean the same in every window, as <see cref="GameUITool.GetColorTagStr"/> takes them.</summary>
internal static class Tints
{
    /// <summary>A gain, or as much as is needed.</summary>
    public const string Good = "8BE37A";

    public const string TooLittle = "FF7A6B";

    public const string Heading = "FFD982";
}
