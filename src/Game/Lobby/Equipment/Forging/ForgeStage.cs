namespace Vexa.Game.Lobby;

/// <summary>How far the player is with choosing.</summary>
public enum ForgeStage
{
    /// <summary>He has to choose what becomes better.</summary>
    Free,

    /// <summary>He has to choose what goes into it.</summary>
    FillMat,
    Ready,
}
