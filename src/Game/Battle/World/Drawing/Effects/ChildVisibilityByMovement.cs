/*
 * A routine compares the node's place with a remembered one at each interval and switches the
 * children when the answer changes. It runs from OnShown to OnHidden, and each showing starts with
 * the children hidden.
 */
using System.Collections;

namespace Vexa.Game.Battle;

/// <summary>Shows the node's children only while it moves, as dust behind feet.</summary>
public sealed class ChildVisibilityByMovement : Component
{
    private Vector3 lastPosition;
    private bool childrenVisible = true;

    [Setting] public float movementThreshold { get; set; } = 0.01f;

    /// <summary>Seconds between two looks.</summary>
    [Setting] public float checkInterval { get; set; } = 0.1f;

    protected override void OnShown()
    {
        lastPosition = Node.Position;
        Show(false);
        Start(Check());
    }

    protected override void OnHidden() => StopRoutines();

    private IEnumerator Check()
    {
        while (true)
        {
            yield return Wait.Seconds(checkInterval);
            var isMoving = Vector3.Distance(Node.Position, lastPosition) > movementThreshold;
            // The remembered place moves only with a counted movement, so slow steps add up: at
            // 0.004 a look and a threshold of 0.01, the third look finds 0.012 and shows the
            // children.
            if (isMoving)
                lastPosition = Node.Position;
            if (isMoving != childrenVisible)
                Show(isMoving);
        }
    }

    private void Show(bool isVisible)
    {
        childrenVisible = isVisible;
        foreach (var child in Node.Children)
            child.Active = isVisible;
    }
}
