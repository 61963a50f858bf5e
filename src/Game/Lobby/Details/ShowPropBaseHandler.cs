namespace Vexa.Game.Lobby;

/// <summary>Opens the window for one way of showing an item in detail. Each class below this one is found by itself.</summary>
public abstract class ShowPropBaseHandler(ShowPropType type)
{
    public ShowPropType Type => type;

    /// <summary>Opens the window, which then asks for what it is to show.</summary>
    public abstract void ShowProp(in ShowPropInfo info);

    /// <summary>What the window gets; some look at the player's things anew each time.</summary>
    public virtual ShowPropInfo GetShowPropInfo(in ShowPropInfo info) => info;
}
