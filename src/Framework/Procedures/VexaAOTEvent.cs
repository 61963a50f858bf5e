namespace Vexa.Framework;

/// <summary>Events of the start-up.</summary>
public abstract class VexaAOTEvent
{
    public static readonly EventId OnStartGame = new("VexaAOTEvent.OnStartGame");

    /// <summary>The loading screens are about to close: the game may show its first entry.</summary>
    public static readonly EventId OnLoadingClose = new("VexaAOTEvent.OnLoadingClose");
}
