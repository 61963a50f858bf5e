namespace Vexa.Studio;

/// <summary>Something that Studio does when called by name.</summary>
public interface ICommand
{
    string Name { get; }

    /// <summary>What can follow the name.</summary>
    string Arguments => "";

    /// <summary>One line for the list of commands.</summary>
    string Help { get; }

    int Run(string[] arguments);
}
