namespace Vexa.Game.UI;

/// <summary>What lies between a window and everything beneath it.</summary>
public enum MaskType
{
    NormalType = 0,
    TransparentType = 1,

    /// <summary>Dark; a tap beside the window closes it.</summary>
    NormalHaveClose = 2,
    NormalNoClose = 3,
    TransparentHaveClose = 4,
    NoneType = 5,
}
