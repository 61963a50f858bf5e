namespace Vexa.Forge;

/// <summary>Reads our own texts, which say one thing a line.</summary>
internal static class TextLine
{
    /// <summary>Hands over the words of each line, and whether it is indented; what is wrong with them is told with its line.</summary>
    public static void ReadAll(string path, Action<string[], bool> take)
    {
        foreach (var (index, line) in File.ReadLines(path).Index())
        {
            var words = Words(line);
            if (words.Length == 0)
                continue;
            try
            {
                take(words, char.IsWhiteSpace(line[0]));
            }
            catch (Exception error) when (error is FormatException or IndexOutOfRangeException)
            {
                throw new ContentException($"{path}:{index + 1}: {(error is FormatException ? error.Message : $"\"{words[0]}\" needs more words")}");
            }
        }
    }

    /// <summary>The words of a line, without a comment: "#" begins one where it stands at the start or behind a blank.</summary>
    public static string[] Words(string line)
    {
        var words = line.Split([' ', '\t', '|'], StringSplitOptions.RemoveEmptyEntries);
        var comment = Array.FindIndex(words, word => word[0] == '#');
        return comment < 0 ? words : words[..comment];
    }
}
