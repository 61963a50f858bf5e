namespace Vexa.Game.UI;

/// <summary>The stacks of open windows.</summary>
public enum WindowStackIndex
{
    StackNormal = 0,
    StackTop = 1,

    /// <summary>How many there are.</summary>
    StackMax = 2,
}
