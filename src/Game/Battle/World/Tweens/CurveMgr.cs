using Vexa.Engine;
using Vexa.Framework;

namespace Vexa.Game.Battle;

/// <summary>The battle's easing curves, by number.</summary>
public sealed class CurveMgr : VexaSingleton<CurveMgr>
{
    /// <summary>The curves in the order of <see cref="BattleCurve"/>.</summary>
    public Curve[] Setting { get; set; } = [.. Enum.GetValues<BattleCurve>().Select(static _ => Curve.Smooth())];

    public float Evaluate(int id, float t) => Setting[id].At(t);
}
