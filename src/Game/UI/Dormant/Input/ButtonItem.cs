namespace Vexa.Game.UI;

/// <summary>A widget that only wants to be tapped.</summary>
public sealed class ButtonItem : UIEventItem<ButtonItem>;
