/*
 * Moves one reused node, m_go_Main, to the place of a new press. OnCreate starts a routine that
 * waits for a step and then calls MarkTouch, over and over. MarkTouch picks at most one pressed
 * pointer per step.
 */
using System.Collections;
using Vexa.Engine.UI;

namespace Vexa.Game.UI;

/// <summary>Answers every touch with a small light where the finger came down.</summary>
public sealed partial class LandscapeScreenPointView : UIWindow
{
    public override string UIPath => "Lobby/View/";

    public override UIWindowType GetWindowType() => UIWindowType.WindowTop;

    public override MaskType GetModalType() => MaskType.NoneType;

    /// <summary>Over all windows, whichever of them open and close.</summary>
    public override bool IsFixedSortingOrder => true;

    public override int FixedAdditionalOrder => 7000;

    protected override void OnCreate()
    {
        base.OnCreate();
        StartStepRoutine(FollowTouches());
    }

    private IEnumerator FollowTouches()
    {
        while (true)
        {
            yield return null;
            MarkTouch();
        }
    }

    private void MarkTouch()
    {
        // A step in which the node's clock gains no time marks nothing.
        if (Node.Clock.Delta <= 0)
            return;
        var touch = default(Pointer);
        foreach (var pointer in Node.Scene.Input.Pointers)
        {
            // The first pressed finger is kept; only the mouse gives way to a later pointer.
            if (pointer.WasPressed && (touch is null || touch.Finger == Pointer.Mouse))
                touch = pointer;
        }
        if (touch is null)
            return;
        m_go_Main.LocalPosition = new Vector3(transform.FromScreen(touch.Place), 0);
        // Switching off first makes the node become active anew even while an earlier mark still
        // shows.
        m_go_Main.Active = false;
        m_go_Main.Active = true;
    }
}
