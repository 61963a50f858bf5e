namespace Vexa.Game.Online;

/// <summary>What the cloud archive is busy with.</summary>
public enum ArchiveState { Init, Working, Save, Get, Test }
