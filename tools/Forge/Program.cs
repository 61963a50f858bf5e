/*
 * Runs the command line: draws sheets for looking at content, writes bindings, or bakes, which is
 * also what happens without arguments. Sheets are handled first and work from the current folder
 * without waiting for the lock; the other two take a root folder and hold the lock until the
 * program ends. The exit code is 0 for success, 1 for mistakes in the content and 2 for an unknown
 * command.
 */
using System.Diagnostics;
using System.Globalization;
using Vexa.Engine;
using Vexa.Forge;

// Numbers are read and written alike on each machine, also on threads started later.
CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
if (args is ["sheet" or "clips" or "sounds", var picture, .. var filter])
{
    var here = Directory.GetCurrentDirectory();
    // The remaining words are joined again, so a path with spaces needs no quotes.
    var path = string.Join(' ', filter);
    if (args[0] == "sounds")
        SoundSheet.Write(Path.Combine(here, "content"), picture, path);
    else if (args[0] == "clips")
        ClipSheet.Write(Path.Combine(here, "artifacts", "content"), picture, path);
    else
        ContactSheet.Write(Path.Combine(here, "artifacts", "content"), picture, path);
    return 0;
}
if (args.Length > 0 && args[0] is not ("bake" or "bindings"))
{
    Console.WriteLine("""
        Forge bakes content/ into artifacts/content, from which the game loads.

          forge bake [ROOT]               bakes what has changed below the project's folder
          forge bindings [ROOT]           writes the bound fields of screens and widgets
          forge sheet PICTURE [PATH]      draws all baked sprites side by side, or those whose path contains PATH
          forge clips PICTURE [PATH]      draws all clips of figures, frame by frame
          forge sounds PICTURE [PATH]     draws how loud sounds are over time, and their pitches
        """);
    return args[0] is "--help" or "-h" ? 0 : 2;
}

var root = Path.GetFullPath(args.Length > 1 ? args[1] : ".");
var content = Path.Combine(root, "content");
var output = Path.Combine(root, "artifacts", "content");
var watch = Stopwatch.StartNew();
// Taken before anything is written, so that two runs on the same root take turns.
using var turn = BakeLock.Wait(Path.Combine(root, "artifacts", "bake.lock"));
try
{
    if (args is ["bindings", ..])
    {
        BindingForge.Write(root);
        return 0;
    }
    BakedFile.Sweep(output, "*" + SafeFile.Unfinished, new HashSet<string>());
    Bakers.Run(content, output);
}
catch (Exception error) when (error is ContentException or TemplateException)
{
    // A message can hold many mistakes, one a line; repeated ones are shown once. Exceptions of
    // other kinds are not caught here and end the program with their stack trace.
    foreach (var mistake in error.Message.Split('\n').Select(mistake => Complaint.Write(content, mistake)).Distinct())
        Console.Error.WriteLine(mistake);
    return 1;
}
Console.WriteLine($"Content is baked ({watch.Elapsed.TotalSeconds:0.0} s).");
return 0;
