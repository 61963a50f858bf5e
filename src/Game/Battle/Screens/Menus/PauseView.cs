namespace Vexa.Game.Battle.Screens;

/// <summary>The pause on an upright screen.</summary>
public sealed class PauseView : LandscapePauseView;
