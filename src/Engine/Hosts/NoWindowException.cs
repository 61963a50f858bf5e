namespace Vexa.Engine.Hosts;

/// <summary>This machine cannot open a window now; the message tells the player why.</summary>
public sealed class NoWindowException(string message) : Exception(message);
