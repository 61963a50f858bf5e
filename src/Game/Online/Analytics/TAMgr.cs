using Vexa.Framework;

namespace Vexa.Game.Online;

/// <summary>Reports what the player does. Nothing leaves the game: whoever wants to count on a machine of his own listens to <see cref="Tracked"/>.</summary>
public sealed class TAMgr : VexaSingleton<TAMgr>
{
    public Action<TAEventName, IReadOnlyDictionary<TAPropertyName, object>>? Tracked { get; set; }

    public static void Track(TAEventName name, params ReadOnlySpan<(TAPropertyName Name, object Value)> properties)
    {
        if (Instance.Tracked is not { } listener)
            return;
        var report = new Dictionary<TAPropertyName, object>();
        foreach (var (property, value) in properties)
            report[property] = value;
        listener(name, report);
    }
}
