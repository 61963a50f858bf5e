namespace Vexa.Studio;

/// <summary>Something that Studio does when called by name.</summary>
public interface ICommand
{
    /// <summary>What Studio ends with when a command needs a window and there is no screen.</summary>
    const int NoWindow = 3;

    string Name { get; }

    /// <summary>What can follow the name.</summary>
    string Arguments => "";

    /// <summary>One line for the list of commands.</summary>
    string Help { get; }

    int Run(string[] arguments);
}
