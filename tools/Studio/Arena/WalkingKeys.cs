using System.Numerics;
using Vexa.Engine;
using Vexa.Game.Battle;

namespace Vexa.Studio;

/// <summary>Walking by W, A, S and D.</summary>
internal static class WalkingKeys
{
    /// <summary>Where the keys lead that are held; no longer than 1.</summary>
    public static Vector2 WayOf(Input input) =>
        MathCommonFunction.Normalize(new Vector2(Push(input, Key.D, Key.A), Push(input, Key.W, Key.S)));

    private static int Push(Input input, Key more, Key less) => (input.IsHeld(more) ? 1 : 0) - (input.IsHeld(less) ? 1 : 0);
}
