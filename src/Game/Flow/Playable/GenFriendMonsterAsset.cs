/*
 * Carries a timeline clip's GenFriendData, a fresh one unless set.
 */
using Vexa.Engine;

namespace Vexa.Game.Flow;

/// <summary>Calls a friend.</summary>
public sealed class GenFriendMonsterAsset : TimelineClipAsset
{
    [Setting] public GenFriendData data { get; init; } = new();
}
