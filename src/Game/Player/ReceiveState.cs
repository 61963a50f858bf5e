namespace Vexa.Game.Player;

/// <summary>Whether a reward was taken, is not due yet, or waits.</summary>
public enum ReceiveState { Received = 0, NotReceive = 1, Receivable = 2 }
