using System.Globalization;
using Vexa.Engine;
using Vexa.Engine.Hosts;
using Vexa.Studio;

CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
EngineLog.EchoesToConsole = true;
var commands = Found.All<ICommand>(static command => command.Name);
var chosen = commands.FirstOrDefault(command => args.Length > 0 && command.Name == args[0]);
if (chosen is not null)
{
    try
    {
        return chosen.Run(args[1..]);
    }
    catch (NoWindowException error)
    {
        Console.Error.WriteLine(error.Message);
        return ICommand.NoWindow;
    }
}

Console.WriteLine("Studio shows and checks the game's content.\n");
foreach (var command in commands)
    Console.WriteLine($"  ./studio {command.Name} {command.Arguments}\n      {command.Help}");
return args.Length == 0 || args[0] is "--help" or "-h" ? 0 : 2;
