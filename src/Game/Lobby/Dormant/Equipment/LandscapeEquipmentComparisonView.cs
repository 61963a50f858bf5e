namespace Vexa.Game.Lobby;

/// <summary>A frame for two pieces side by side.</summary>
public sealed partial class LandscapeEquipmentComparisonView : DialogView;
