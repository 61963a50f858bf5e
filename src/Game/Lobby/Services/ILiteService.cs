namespace Vexa.Game.Lobby;

/// <summary>A small help in the background that the player can switch off, such as wearing new equipment by itself.</summary>
public interface ILiteService
{
    void OnStartUp();

    void OnDispose();
}
