namespace Vexa.Game.UI;

/// <summary>Says into which stack a window goes.</summary>
public enum UIWindowType
{
    WindowNormal = 0,

    /// <summary>Always above all windows of the other types.</summary>
    WindowTop = 1,
    WindowModel = 2,
}
