using Vexa.Engine;
using Vexa.Forge;

namespace Vexa.Studio;

/// <summary>Looks for mistakes in all content.</summary>
internal sealed class CheckCommand : ICommand
{
    public string Name => "check";

    public string Help => "looks for mistakes in the content: wrong ids, missing texts, pictures and sounds, broken rules";

    public int Run(string[] arguments)
    {
        EngineLog.EchoesToConsole = false;
        var content = Path.Combine(Baked.ProjectFolder, "content");
        string[] found = [.. ContentCheck.Run(content, Baked.Folder), .. AssetCheck.Run()];
        foreach (var mistake in found)
            Console.WriteLine(Complaint.Write(content, mistake));
        Console.WriteLine(found.Length == 0 ? "The content is in order." : found.Length == 1 ? "One mistake." : $"{found.Length} mistakes.");
        return found.Length == 0 ? 0 : 1;
    }
}
