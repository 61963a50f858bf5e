namespace Vexa.Game.UI;

/// <summary>How a cell stands out among others.</summary>
public enum SynItemState
{
    /// <summary>It can be merged.</summary>
    SynTip = 0,
    Normal = 1,
    Locked = 2,
    Selected = 3,

    /// <summary>Dark: it is out of the question now.</summary>
    Mask = 4,
    LockedTip = 5,
    Red = 6,
}
