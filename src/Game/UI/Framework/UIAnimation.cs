namespace Vexa.Game.UI;

/// <summary>Which of its two animations a window or widget plays by itself.</summary>
[Flags]
public enum UIAnimation
{
    None = 0,
    Open = 1,
    Close = 2,
}
