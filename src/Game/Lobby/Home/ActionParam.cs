namespace Vexa.Game.Lobby;

public enum ActionType
{
    None = 0,
    Navigate = 1,
}

/// <summary>With what wish somebody comes to a page of the lobby.</summary>
public readonly record struct ActionParam(ActionType type, NavigateType navigateType = NavigateType.None, bool isAnim = false);
