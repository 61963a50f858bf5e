/*
 * Runs the command named by the first argument, passes it the remaining ones and exits with its
 * result; without a match it lists all commands.
 */
using System.Globalization;
using Vexa.Engine;
using Vexa.Engine.Hosts;
using Vexa.Studio;

CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
EngineLog.EchoesToConsole = true;
var commands = Found.All<ICommand>(static command => command.Name);
// Help wins wherever it stands, so a command followed by "-h" doesn't run.
var asksForHelp = args.Length == 0 || args.Any(static word => word is "--help" or "-h");
var chosen = asksForHelp ? null : commands.FirstOrDefault(command => command.Name == args[0]);
if (chosen is not null)
{
    try
    {
        return chosen.Run(args[1..]);
    }
    catch (NoWindowException error)
    {
        Console.Error.WriteLine(error.Message);
        return NoWindowException.ExitCode;
    }
}

Console.WriteLine("Studio shows and checks the game's content.\n");
foreach (var command in commands)
    Console.WriteLine($"  ./studio {command.Name} {command.Arguments}\n      {command.Help}");
// Asking for help succeeds with 0; an unknown command ends with 2.
return asksForHelp ? 0 : 2;
