namespace Vexa.Game.Battle;

/// <summary>Somebody who comes to help.</summary>
public sealed class GenFriendData
{
    [Setting] public int monsterCfgId { get; init; }

    /// <summary>He comes to <see cref="Pos"/>, otherwise to the hero.</summary>
    [Setting] public bool UseWorldPos { get; init; }

    [Setting] public Vector3 Pos { get; init; }
}
