namespace Vexa.Game.UI;

/// <summary>Stays until the player taps, and then tells whoever showed it.</summary>
public abstract class TapAwayWidget : UIWindowWidget
{
    private Action? _callBack;

    protected void ShowUntilTap(Action? callBack)
    {
        _callBack = callBack;
        Show();
    }

    protected void OnTap()
    {
        var callBack = _callBack;
        _callBack = null;
        Show(false);
        callBack?.Invoke();
    }
}
