/*
 * Owns one scene node whose RoutineExpand component does the waiting. InitManager must come first,
 * as requests without a living component are dropped and their callback never runs.
 */
using Vexa.Engine;
using Vexa.Framework;

namespace CManager;

/// <summary>Waits for conditions on behalf of objects that are no components.</summary>
public sealed class RoutineManager : Singleton<RoutineManager>
{
    private Node? corountineObj;
    private RoutineExpand? expand;

    public override void InitManager()
    {
        // Destroys the node of an earlier start, so that a repeated start leaves no second one.
        RecoverManager();
        corountineObj = GameRun.Scene.Add(nameof(corountineObj));
        corountineObj.SurvivesSceneChange = true;
        expand = corountineObj.GetOrAdd<RoutineExpand>();
    }

    public override void RecoverManager()
    {
        base.RecoverManager();
        if (corountineObj.Exists())
            corountineObj.Destroy();
        expand = default;
    }

    public void StartConditionalRoutine(Func<bool> condition, Action? callback)
    {
        if (expand.Exists())
            expand.StartConditionalRoutine(condition, callback);
    }
}
