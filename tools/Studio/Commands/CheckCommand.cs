using Vexa.Forge;

namespace Vexa.Studio;

/// <summary>Looks for mistakes in all content.</summary>
internal sealed class CheckCommand : ICommand
{
    public string Name => "check";

    public string Help => "looks for mistakes in the content: wrong ids, missing texts, pictures and sounds, broken rules";

    public int Run(string[] arguments)
    {
        var found = ContentCheck.Run("content", Path.Combine("artifacts", "content"));
        foreach (var mistake in found)
            Console.WriteLine($"content/{mistake}");
        Console.WriteLine(found.Count == 0 ? "The content is in order." : $"{found.Count} mistakes.");
        return found.Count == 0 ? 0 : 1;
    }
}
