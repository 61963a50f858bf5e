/*
 * Drags a node by the pointer's movement and puts it back when the drag ends. BindDrag ties the
 * three drag events to StartDragItem, UpdateDragPos and EndDrag, which share the stored positions
 * and m_DragState. Updates have an effect only between a start and an end.
 */
namespace Vexa.Game.UI;

/// <summary>A widget that follows the pointer while it is dragged, and then returns to its place.</summary>
public sealed class DragItem : UIEventItem<DragItem>
{
    private UIDragType m_DragState = UIDragType.Drop;
    private Vector3 m_ItemOldPos;
    private Vector3 m_ItemCachePos;
    private bool m_CanDrag;

    public bool CanDrag
    {
        get => m_CanDrag;
        set
        {
            m_CanDrag = value;
            BindDrag();
        }
    }

    public void BindDrag()
    {
        if (!m_CanDrag)
            return;
        BindBeginDragEvent((_, _) => WhenAllowed(() => StartDragItem(UIDragType.Draging)));
        BindDragEvent((_, _) => WhenAllowed(UpdateDragPos));
        BindEndDragEvent((_, _) => WhenAllowed(EndDrag));
    }

    public void StartDragItem(UIDragType type)
    {
        if (type == UIDragType.Drop)
            return;
        // The node's place is kept for the return, the pointer's place as the base of the first
        // movement.
        m_ItemOldPos = Node.Position;
        UIManager.Instance.GetMouseDownUiPos(out m_ItemCachePos);
        m_DragState = type;
    }

    /// <summary>Moves as far as the pointer has moved since the last call.</summary>
    public void UpdateDragPos()
    {
        if (m_DragState == UIDragType.Drop)
            return;
        UIManager.Instance.GetMouseDownUiPos(out var pointer);
        Node.Position += pointer - m_ItemCachePos;
        m_ItemCachePos = pointer;
    }

    public void EndDrag()
    {
        m_DragState = UIDragType.Drop;
        Node.Position = m_ItemOldPos;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        BindDrag();
    }

    /// <summary>
    /// Reads the flag when the event comes, so bound callbacks do nothing while CanDrag is false.
    /// </summary>
    private void WhenAllowed(Action action)
    {
        if (m_CanDrag)
            action();
    }
}
