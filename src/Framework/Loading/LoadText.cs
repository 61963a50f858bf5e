namespace Vexa.Framework;

/// <summary>The one set of start-up texts.</summary>
public sealed class LoadText : TextMode
{
    public static LoadText Instance { get; } = new();
}
