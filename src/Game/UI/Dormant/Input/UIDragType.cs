namespace Vexa.Game.UI;

/// <summary>Whether a widget is under way with the pointer.</summary>
public enum UIDragType
{
    Draging = 0,
    Drop = 1,
}
