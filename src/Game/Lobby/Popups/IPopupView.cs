namespace Vexa.Game.Lobby;

/// <summary>A window that may come by itself, and says when it is gone again.</summary>
public interface IPopupView
{
    Action? PopupCallBack { get; set; }
}
