/*
 * Moves the ends of its lines to two nodes on each frame. It draws only after SetLineRender,
 * SetLineLinkObj and StartUpdatePos have been called, in whichever order.
 */
using Vexa.Engine.Drawing;

namespace Vexa.Game.Actors;

/// <summary>Keeps lines stretched between two nodes.</summary>
public sealed class LineRenderExpand : Component
{
    private IReadOnlyList<Line> allLineRender = [];
    private Node? linkObjA;
    private Node? linkObjB;
    private bool isActivity;

    public void SetLineRender(IReadOnlyList<Line> lines)
    {
        allLineRender = lines;
        foreach (var line in lines)
            line.Clear();
    }

    public void SetLineLinkObj(Node from, Node to) => (linkObjA, linkObjB) = (from, to);

    public void StartUpdatePos() => isActivity = true;

    public void StopUpdatePos() => isActivity = false;

    protected override void OnFrame()
    {
        // If either node is gone, the lines keep their last points.
        if (!isActivity || !linkObjA.Exists() || !linkObjB.Exists())
            return;
        foreach (var line in allLineRender)
        {
            if (line.Exists())
                line.SetPoints(linkObjA.Position.AsVector2(), linkObjB.Position.AsVector2());
        }
    }

    /// <summary>
    /// Forgets the nodes but keeps the lines, so showing it again takes SetLineLinkObj and
    /// StartUpdatePos.
    /// </summary>
    protected override void OnHidden() => (isActivity, linkObjA, linkObjB) = (false, default, default);
}
