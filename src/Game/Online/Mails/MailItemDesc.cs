namespace Vexa.Game.Online;

/// <summary>A letter.</summary>
public sealed class MailItemDesc
{
    public int Id { get; set; }
    public int Type { get; set; }
    public string Title { get; set; } = "";
    public string Content { get; set; } = "";

    /// <summary>Seconds since 1970, both of them; a limit below 1 never comes.</summary>
    public long SendTime { get; set; }
    public long LimitTime { get; set; }

    /// <summary>Read, and its gifts taken.</summary>
    public bool IsCheck { get; set; }
    public List<MailItemInfo> RewardProp { get; set; } = [];
}

/// <summary>What a letter is about.</summary>
public enum MailType { None = 0, Announcement = 1, BugFix = 2, VersionUpdates = 3, ShutDownMaintenance = 4, Welfare = 5 }

/// <summary>A gift in a letter.</summary>
public readonly record struct MailItemInfo(long PropID, long Count);
