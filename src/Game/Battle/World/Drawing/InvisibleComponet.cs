namespace Vexa.Game.Battle;

/// <summary>Hides the entity.</summary>
public struct InvisibleComponet;
