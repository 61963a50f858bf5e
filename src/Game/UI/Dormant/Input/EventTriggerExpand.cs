/*
 * Keeps a table from pointer kind to callback and passes events on through it. Handles reports the
 * kinds that have an entry, and Handle sends the sound notice before running the callback. One
 * audioId serves the whole component, whichever kind of event arrives. Destruction empties the
 * table and silences the sound.
 */
using CManager;
using CTools;
using Vexa.Engine.UI;

namespace Vexa.Game.UI;

/// <summary>One callback for each kind of pointer event, and a notice to whoever plays the sounds of the interface.</summary>
public sealed class EventTriggerExpand : Component, IPointerHandler
{
    private const int Silent = -1;

    public delegate void OnPointerDelegate(PointerEvent eventData);

    private readonly Dictionary<PointerKind, OnPointerDelegate> callbacks = [];
    private int audioId = Silent;

    /// <summary>Sets a callback together with its sound; a drag has none.</summary>
    public void AddEvent(PointerKind type, OnPointerDelegate callback, int audioId = Silent)
    {
        // The sound is reset before the kind is checked, so the latest call decides: a click added
        // with sound 5 and then a drag leave the component silent.
        this.audioId = Silent;
        if (type is not (PointerKind.Enter or PointerKind.Exit or PointerKind.Down or PointerKind.Up or PointerKind.Click or PointerKind.Drag))
            return;
        callbacks[type] = callback;
        if (type != PointerKind.Drag)
            this.audioId = audioId;
    }

    /// <summary>
    /// These setters replace the callback of their kind and leave audioId as it is.
    /// </summary>
    public void PointerClick(OnPointerDelegate callback) => callbacks[PointerKind.Click] = callback;
    public void PointerEnter(OnPointerDelegate callback) => callbacks[PointerKind.Enter] = callback;
    public void PointerExit(OnPointerDelegate callback) => callbacks[PointerKind.Exit] = callback;
    public void PointerDown(OnPointerDelegate callback) => callbacks[PointerKind.Down] = callback;
    public void PointerUp(OnPointerDelegate callback) => callbacks[PointerKind.Up] = callback;
    public void PointDrog(OnPointerDelegate callback) => callbacks[PointerKind.Drag] = callback;

    public void PlayAudio()
    {
        if (audioId != Silent)
            NotifyManager.Instance.Notify(CoreEventEnum.E.CLICK_ONE_UI, audioId);
    }

    public void ClearAllEvent()
    {
        callbacks.Clear();
        audioId = Silent;
    }

    public bool Handles(PointerKind kind) => callbacks.ContainsKey(kind);

    public void Handle(PointerKind kind, PointerEvent news)
    {
        PlayAudio();
        // The lookup throws for a kind without a callback, so Handles must have agreed to the kind
        // first.
        callbacks[kind](news);
    }

    protected override void OnDestroyed() => ClearAllEvent();
}
