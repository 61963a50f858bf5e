namespace Vexa.Studio;

/// <summary>Something that Studio does when called by name.</summary>
internal interface ICommand
{
    string Name { get; }

    /// <summary>One line for the list of commands, with the arguments first.</summary>
    string Help { get; }

    int Run(string[] arguments);
}
