namespace Vexa.Game.UI;

/// <summary>Tells windows from widgets.</summary>
public enum UIWindowBaseType
{
    None = 0,
    Window = 1,
    Widget = 2,
}
