namespace Vexa.Game.UI;

/// <summary>Listens to events for the interface as a whole, outside any window.</summary>
public abstract class UIControllerBase
{
    public abstract void RegisterUIEvent();
}
