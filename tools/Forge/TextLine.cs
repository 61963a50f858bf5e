namespace Vexa.Forge;

/// <summary>A line of one of our own texts.</summary>
internal static class TextLine
{
    /// <summary>Its words, without a comment: "#" begins one where it stands at the start or behind a blank.</summary>
    public static string[] Words(string line)
    {
        var words = line.Split([' ', '\t', '|'], StringSplitOptions.RemoveEmptyEntries);
        var comment = Array.FindIndex(words, word => word[0] == '#');
        return comment < 0 ? words : words[..comment];
    }
}
