namespace Vexa.Game.Lobby;

/// <summary>A dialog that may come by itself, and says when it is gone again.</summary>
public abstract class PopupView : DialogView
{
    public Action? PopupCallBack { get; set; }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        PopupCallBack?.Invoke();
    }
}
