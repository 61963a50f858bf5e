namespace Vexa.Game.Lobby;

/// <summary>Whether a gift on a way can be taken.</summary>
public enum GiftState
{
    Ahead,
    Ready,
    Taken,

    /// <summary>Its line has not been bought.</summary>
    Locked,
}
