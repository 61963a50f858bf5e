/*
 * Has TextFit.Find look through the windows named in the arguments, prints each misfit with a
 * closing count, and returns 1 if there was one, so that a script can go by the exit code.
 */
namespace Vexa.Studio;

/// <summary>Names the texts that are too long for their places in any language.</summary>
internal sealed class FitCommand : ICommand
{
    public string Name => "fit";

    public string Arguments => "[WINDOW …]";

    public string Help => "opens all windows, or those of that name, in every language and names the texts that do not fit or become tiny";

    public int Run(string[] arguments)
    {
        var found = TextFit.Find(arguments);
        foreach (var misfit in found)
            Console.WriteLine(misfit);
        Console.WriteLine(found.Count == 0 ? "All texts fit." : found.Count == 1 ? "One text does not fit." : $"{found.Count} texts do not fit.");
        return found.Count == 0 ? 0 : 1;
    }
}
