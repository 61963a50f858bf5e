/*
 * Turns pointer input on a widget's node into callbacks that receive the widget itself, typed as
 * T. A Bind method stores the action and its parameters in fields, then makes sure one handler is
 * attached to the node. That handler reads the action field when the input arrives, so binding
 * again swaps the action without adding a second handler, and binding null silences it.
 */
using Vexa.Engine.UI;

namespace Vexa.Game.UI;

/// <summary>A widget to tap, press or drag. Each binding replaces the one before, together with what it remembers for the callback.</summary>
public abstract class UIEventItem<T> : UIWindowWidget where T : UIEventItem<T>
{
    private readonly HashSet<PointerKind> heard = [];
    /// <summary>
    /// One array serves click, press and drag alike: binding a click with (5) and then a drag
    /// without parameters leaves EventParam1 null in both callbacks.
    /// </summary>
    private object[] m_eventParam = [];
    private Button? m_buttonClick;
    private Action<T>? m_clickAction;
    private Action<T, bool, PointerEvent>? m_pressAction;
    private Action<T, PointerEvent>? m_beginDragAction;
    private Action<T, PointerEvent>? m_dragAction;
    private Action<T, PointerEvent>? m_endDragAction;

    public object? EventParam1 => this[0];
    public object? EventParam2 => this[1];
    public object? EventParam3 => this[2];

    /// <summary>What the last binding remembered; none beyond its end.</summary>
    public object? this[int index] => index < m_eventParam.Length ? m_eventParam[index] : null;

    public void SetEventParam(params object[] param) => m_eventParam = param;

    public void BindClickEvent(Action<T>? action, params object[] param)
    {
        (m_clickAction, m_eventParam) = (action, param);
        // The handler is added only along with a new button; adding it on each binding would run
        // the action several times per click.
        if (m_buttonClick.Exists())
            return;
        m_buttonClick = Node.GetOrAdd<Button>();
        m_buttonClick.ShowsState = false;
        m_buttonClick.Clicked.Add(() => m_clickAction?.Invoke((T)this));
    }

    public void BindBeginDragEvent(Action<T, PointerEvent>? action, params object[] param)
    {
        (m_beginDragAction, m_eventParam) = (action, param);
        Hear(PointerKind.BeginDrag, news => m_beginDragAction?.Invoke((T)this, news));
    }

    public void BindDragEvent(Action<T, PointerEvent>? action, params object[] param)
    {
        (m_dragAction, m_eventParam) = (action, param);
        Hear(PointerKind.Drag, news => m_dragAction?.Invoke((T)this, news));
    }

    public void BindEndDragEvent(Action<T, PointerEvent>? action, params object[] param)
    {
        (m_endDragAction, m_eventParam) = (action, param);
        Hear(PointerKind.EndDrag, news => m_endDragAction?.Invoke((T)this, news));
    }

    /// <summary>The callback hears true for the press and false for the release.</summary>
    public void BindPressEvent(Action<T, bool, PointerEvent>? action, params object[] param)
    {
        (m_pressAction, m_eventParam) = (action, param);
        // Press and release are separate pointer kinds, so two handlers share one action and the
        // flag tells them apart.
        Hear(PointerKind.Down, news => m_pressAction?.Invoke((T)this, true, news));
        Hear(PointerKind.Up, news => m_pressAction?.Invoke((T)this, false, news));
    }

    private void Hear(PointerKind kind, Action<PointerEvent> call)
    {
        // Add returns false for a kind heard before, which keeps the first handler and drops the
        // new, equivalent one.
        if (heard.Add(kind))
            Node.GetOrAdd<PointerListener>().Hear(kind).Add(call);
    }
}
