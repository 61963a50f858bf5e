namespace Vexa.Game.Online;

/// <summary>Which of the back ends the game speaks to.</summary>
public enum HostType { Local, TestOnline, Company }
