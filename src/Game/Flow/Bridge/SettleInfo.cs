namespace Vexa.Game.Flow;

/// <summary>How a battle ended, and what the player takes home from it.</summary>
public sealed class SettleInfo
{
    public EchoInfo EchoInfo { get; set; }

    /// <summary>Seconds survived.</summary>
    public int SurvivalTime { get; set; }
    public bool Pass { get; set; }

    /// <summary>Waves survived in a daily challenge.</summary>
    public int Wave { get; set; }

    /// <summary>Loot by item, as the battle gathered it; packs are still closed.</summary>
    public Dictionary<int, SettlePropInfo> PropList { get; set; } = [];

    /// <summary>The loot as it is granted.</summary>
    public List<SettlePropInfo> RewardList { get; set; } = [];

    /// <summary>The reward for the end itself.</summary>
    public List<SettlePropInfo> PassList { get; set; } = [];

    /// <summary>The player has got all of it.</summary>
    public bool Dirty { get; set; }
    public int MonsterKills { get; set; }
    public int BossKills { get; set; }

    /// <summary>How it went, for the report.</summary>
    public TAData TaData { get; set; } = new();

    /// <summary>The player gave the battle up; it earns nothing.</summary>
    public bool IsQuit { get; set; }

    /// <summary>Which of the chapter's tasks were done.</summary>
    public bool[] TaskInfo { get; set; } = [];
}
