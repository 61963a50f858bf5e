namespace Vexa.Engine.Hosts;

/// <summary>This machine cannot open a window now; the message tells the player why.</summary>
public sealed class NoWindowException(string message) : Exception(message)
{
    /// <summary>What a program ends with for this reason.</summary>
    public const int ExitCode = 3;
}
