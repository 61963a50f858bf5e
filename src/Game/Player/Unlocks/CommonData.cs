namespace Vexa.Game.Player;

/// <summary>Saved: which parts of the game are open, and how often pop-ups were shown.</summary>
public sealed class CommonData
{
    public List<FunctionUnlockMgr.FunctionType> UnlockList { get; set; } = [];

    /// <summary>Functions whose time is over.</summary>
    public List<FunctionUnlockMgr.FunctionType> OverdueFunList { get; set; } = [];
    public Dictionary<int, int> PopupViewShowTimes { get; set; } = [];
}
