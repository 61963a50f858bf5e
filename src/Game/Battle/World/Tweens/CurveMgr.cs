namespace Vexa.Game.Battle;

/// <summary>The battle's easing curves, by number.</summary>
public sealed class CurveMgr : VexaSingleton<CurveMgr>
{
    /// <summary>The curves in the order of <see cref="BattleDefine.Curve"/>.</summary>
    public Curve[] Setting { get; } =
    [
        Curve.Parse("0 0.5; 0.25 1.2 0; 0.5 1 0; 1 1 0"),
        Curve.Parse("0 1; 0.2 1 0; 0.45 0 0; 1 0"),
        Curve.Parse("0 0; 0.25 0.18 0; 0.65 -0.1 0; 1 0"),
        Curve.Parse("0 0 4; 0.5 1 0; 1 0 -4"),
        Curve.Parse("0 0; 0.15 1 0; 0.4 -0.7 0; 0.65 0.4 0; 0.85 -0.2 0; 1 0"),
    ];

    public float Evaluate(int id, float t) => Setting[id].At(t);
}
