namespace Vexa.Framework;

/// <summary>Whether the game runs on its installed resources or asks for newer ones first.</summary>
public enum ResourceMode : byte
{
    Unspecified = 0,
    Package = 1,
    Updatable = 2,
    UpdatableWhilePlaying = 3,
}
