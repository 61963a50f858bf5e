using System.Numerics;
using Vexa.Engine;
using Vexa.Framework;

namespace Vexa.Game.Actors;

/// <summary>The map of a stage.</summary>
public sealed class KovraSceneManager : KovraBase
{
    /// <summary>The place on the ground that is nearest.</summary>
    public Vector2 GetScenePos(Vector2 pos) => WalkGraph.Of(GameRun.Scene)?.Nearest(pos) ?? pos;
}
