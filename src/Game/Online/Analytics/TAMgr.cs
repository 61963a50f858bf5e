namespace Vexa.Game.Online;

/// <summary>
/// Reports what the player does. Nothing leaves the game: whoever wants to count on a machine of his own listens to <see cref="Tracked"/>.
/// </summary>
public sealed class TAMgr : VexaSingleton<TAMgr>
{
    /// <summary>Kinds of report that have no event of their own.</summary>
    public enum TAType
    {
        DrawCard, Retention, Challenge, SelectSkill, Settlement, Ad, Pay, Task, Function, Guide, Prop, Talent, Patrol, Equipment, Shop, User,
    }

    /// <summary>Hears what has happened, with all that is known of it and of the player.</summary>
    public Action<string, IReadOnlyDictionary<TAPropertyName, object>>? Tracked { get; set; }

    /// <summary>Whether a report is worth the making.</summary>
    public static bool IsHeard => Instance.Tracked is not null;

    /// <summary>Whom the reports are about, from the moment when he is loaded.</summary>
    public GameDataManager? Player { get; set; }

    public static void Track(TAEventName name, params ReadOnlySpan<(TAPropertyName Name, object Value)> properties) => Instance.Send(name.ToString(), properties);

    public static void Track(TAType type, params ReadOnlySpan<(TAPropertyName Name, object Value)> properties) => Instance.Send(type.ToString(), properties);

    private void Send(string name, ReadOnlySpan<(TAPropertyName Name, object Value)> properties)
    {
        if (Tracked is not { } listener)
            return;
        var report = new Dictionary<TAPropertyName, object>
        {
            [TAPropertyName.client_version] = GameRun.Host.Version, [TAPropertyName.platform] = GameRun.Host.Platform, [TAPropertyName.channel] = "mirror",
        };
        if (Player is { } player)
        {
            foreach (var (property, read) in PlayerFacts.All)
                report[property] = read(player);
        }
        foreach (var (property, value) in properties)
            report[property] = value;
        listener(name, report);
    }
}
