namespace Vexa.Game.Lobby;

/// <summary>A count of what waits for the player at one place of the game.</summary>
public interface IRedotTreeNode
{
    /// <summary>Calls at once with the present count, and at each change.</summary>
    void AddListener(Action<int> listener);

    void RemoveListener(Action<int> listener);
}
