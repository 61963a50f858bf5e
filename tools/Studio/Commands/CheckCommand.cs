/*
 * Checks content and assets and prints what is wrong. ContentCheck.Run yields mistakes and
 * remarks, and AssetCheck.Run adds more mistakes to the first. Only mistakes decide the exit code,
 * 1 if there are some and 0 if not; remarks leave it as it is.
 */
using Vexa.Engine;
using Vexa.Forge;

namespace Vexa.Studio;

/// <summary>Looks for mistakes in all content.</summary>
internal sealed class CheckCommand : ICommand
{
    public string Name => "check";

    public string Arguments => "[all]";

    public string Help => "looks for mistakes in the content: wrong ids, missing texts, pictures and sounds, broken rules; \"all\" also names what waits for a use";

    public int Run(string[] arguments)
    {
        EngineLog.EchoesToConsole = false;
        var content = Path.Combine(Baked.ProjectFolder, "content");
        var (mistakes, remarks) = ContentCheck.Run(content, Baked.Folder, KnownKinds.All);
        string[] found = [.. mistakes, .. AssetCheck.Run()];
        // The pattern fits a single argument "all". With anything else the remarks are merely
        // counted in one line, and with none of them that line is left out.
        if (arguments is ["all"])
        {
            foreach (var remark in remarks)
                Console.WriteLine(Complaint.Write(content, remark, "warning"));
        }
        else if (remarks.Count > 0)
            Console.WriteLine($"{(remarks.Count == 1 ? "One thing waits" : $"{remarks.Count} things wait")} for a use or a class: ./studio check all names {(remarks.Count == 1 ? "it" : "them")}.");
        foreach (var mistake in found)
            Console.WriteLine(Complaint.Write(content, mistake));
        Console.WriteLine(found.Length == 0 ? "The content is in order." : found.Length == 1 ? "One mistake." : $"{found.Length} mistakes.");
        return found.Length == 0 ? 0 : 1;
    }
}
