namespace Vexa.Game.Actors;

/// <summary>What a running buff does to its bearer.</summary>
public class KovraBuffCompute : KovraBase;
