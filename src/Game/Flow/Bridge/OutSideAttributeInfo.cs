namespace Vexa.Game.Flow;

/// <summary>
/// All that a battle is given. While it runs, its services save their state into the same record, so that it can go on after
/// the game was closed.
/// </summary>
public sealed class OutSideAttributeInfo
{
    private const string SettingName = nameof(OutSideAttributeInfo);
    private const int CurrentVersion = 13;

    public EchoInfo EchoInfo { get; set; }

    /// <summary>Most seconds survived in this chapter so far; -1 where that doesn't count.</summary>
    public int MaxTime { get; set; } = -1;

    /// <summary>Further entries of the map.</summary>
    public int[] ExtraEntryArr { get; set; } = [];
    public ModuleAttributeInfo ModuleAttr { get; set; } = new();
    public int WeaponsID { get; set; }

    /// <summary>-1 for none.</summary>
    public int WingID { get; set; } = -1;
    public int HeroID { get; set; }
    public int SkinID { get; set; }

    /// <summary>The hero's hit points at the start; 0 for all.</summary>
    public int LastHp { get; set; }

    /// <summary>The account of a battle that is lost if the player does not go on with it: the hero lies there, and may get up.</summary>
    public SettleInfo? Defeat { get; set; }

    /// <summary>The account of a battle that was won when the game was closed, for a player who does not go on with it.</summary>
    public SettleInfo? Victory { get; set; }

    /// <summary>Look and skills of a hero who has turned into something else.</summary>
    public string? TransformSkinID { get; set; }
    public int[] TransformSkillIDs { get; set; } = [];

    /// <summary>The magic cards awake at the start, with their stars.</summary>
    public Dictionary<int, int> activeMagicCard { get; set; } = [];
    public int activeMagicExp { get; set; }
    public int activeMagicLevel { get; set; } = 1;

    /// <summary>When the battle began, in seconds since 1970; 0 for one that has not.</summary>
    public long FightId { get; set; }

    /// <summary>The rival of a duel.</summary>
    public int pvpSideBHeroID { get; set; }
    public int pvpSideBSkinID { get; set; }
    public ModuleAttributeInfo pvpSideBModuleAttr { get; set; } = new();

    /// <summary>Saved state by the names of the services; none before the first save.</summary>
    public Dictionary<string, string>? userData { get; set; }

    /// <summary>Battle coins paid since then for what only the fight remembers, and forgets if it is interrupted.</summary>
    public int PaidSince { get; set; }
    public int version { get; set; }
    public string appVersion { get; set; } = "";

    /// <summary>The battle that waits, interrupted or only chosen, if this version of the game can go on with it.</summary>
    public static OutSideAttributeInfo? Load() =>
        SettingComponent.Instance.GetObject<OutSideAttributeInfo>(SettingName, null) is { version: CurrentVersion } stored
        && stored.appVersion == GameRun.Host.Version
            ? stored
            : null;

    public static void Clear() => SettingComponent.Instance.RemoveSetting(SettingName);

    public void Save()
    {
        (version, appVersion) = (CurrentVersion, GameRun.Host.Version);
        SettingComponent.Instance.SetObject(SettingName, this);
        ArchiveMgr.Instance.SetDirty(false);
    }
}
