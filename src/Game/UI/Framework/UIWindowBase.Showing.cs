using System.Collections;
using Vexa.Engine.UI;

namespace Vexa.Game.UI;

/// <summary>How a window shows the player's things: each in a cell of its own, and anew when they change.</summary>
public abstract partial class UIWindowBase
{
    /// <summary>Fills a list with a cell for each item, from the first one on or where it stands.</summary>
    public void ShowList<TCell, TItem>(ListView list, IEnumerable<TItem> items, Action<TCell, TItem> paint, bool fromStart = true)
        where TCell : UIWindowWidget, new()
    {
        // The cells of a scrolled list come later than this call, when the player's own list may have changed.
        TItem[] shown = [.. items];
        list.Fill = (index, cell, _) => paint(WidgetOn<TCell>(cell), shown[index]);
        list.Show(shown.Length, fromStart);
    }

    /// <summary>The same for a short row: the nodes below it are its cells, the first is copied when there are too few, and what is left over hides.</summary>
    public void ShowRow<TCell, TItem>(Node row, IEnumerable<TItem> items, Action<TCell, TItem> paint) where TCell : UIWindowWidget, new()
    {
        var count = 0;
        foreach (var item in items)
        {
            var cell = count < row.Children.Count ? row.Children[count] : row.Children[0].Copy(row);
            cell.Active = true;
            paint(WidgetOn<TCell>(cell), item);
            count++;
        }
        for (; count < row.Children.Count; count++)
            row.Children[count].Active = false;
    }

    /// <summary>Paints now, and again in the frame after one of the modules has changed, as long as this window lives.</summary>
    protected void PaintWith(Action paint, params ReadOnlySpan<ModuleBase> modules)
    {
        var isDue = false;
        foreach (var module in modules)
            AddUIEvent(module.Changed, PaintSoon);
        paint();

        void PaintSoon()
        {
            if (isDue)
                return;
            isDue = true;
            StartStepRoutine(PaintNext());
        }

        IEnumerator PaintNext()
        {
            yield return null;
            isDue = false;
            paint();
        }
    }
}
