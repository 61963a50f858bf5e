using GameConfig.Player;

namespace Vexa.Game.Player;

/// <summary>Who the player is, how far he has come, and what he holds outside the bag.</summary>
[Module(3)]
public sealed partial class PlayerModule : ModuleBase<PlayerData>
{
    /// <summary>When this run began, or brought the last level.</summary>
    private DateTime LastUpTime;

    /// <summary>How far a clock was wrong until this run that stood before the first day of the game.</summary>
    private TimeSpan error;

    public Dictionary<PlayerCurrencyType, PlayerCurrency> CurrencyDic { get; } = [];

    public PlayerCurrency Level => CurrencyDic[PlayerCurrencyType.Level];
    public PlayerCurrency Exp => CurrencyDic[PlayerCurrencyType.Exp];
    public PlayerCurrency GoldCoin => CurrencyDic[PlayerCurrencyType.GoldCoin];
    public PlayerCurrency Diamonds => CurrencyDic[PlayerCurrencyType.Diamonds];
    public PlayerCurrency Enegry => CurrencyDic[PlayerCurrencyType.Energy];
    public PlayerCurrency ReviveCoin => CurrencyDic[PlayerCurrencyType.ReviveCoin];
    public PlayerCurrency TalentPoint => CurrencyDic[PlayerCurrencyType.TalentPoint];
    public PlayerCurrency ChallengePoint => CurrencyDic[PlayerCurrencyType.ChallengePoint];
    public PlayerCurrency EndlessChallengePoint => CurrencyDic[PlayerCurrencyType.EndlessChallengePoint];

    public string PlayerName => data.Name;
    public string Icon => data.Icon;
    public int Frame => data.Frame;
    public long ChangeNameTime => data.ChangeNameTime;

    /// <summary>Minutes played in all, up to the last run.</summary>
    public double PlayTime => data.PlayTime;

    /// <summary>When this run loaded the player.</summary>
    public DateTime CurLoginTime { get; private set; }

    /// <summary>When the last chapter was opened.</summary>
    public DateTime UnlockChapterTime => data.UnlockChapterTime;

    /// <summary>A save notes when the player was last here only once that day has begun for him: the next start would pass over it.</summary>
    private static bool IsUpdateLastOnlineTime => GameDataManager.Instance.HasDayBegun;

    /// <summary>Has reached a new level that he has not been shown yet.</summary>
    public bool LevelUp { get; set; }

    public bool IsFirstLogin
    {
        get => data.IsFirstLoginDay;
        set
        {
            data.IsFirstLoginDay = value;
            SetDirty();
        }
    }

    /// <summary>Minutes played since the last level.</summary>
    private double MinutesOfLevel => data.LastUpgradeTime + (Now - LastUpTime).TotalMinutes;

    private static DataFieldModule Counters => GameDataManager.Instance.DataFieldModule;

    private static DateTime Now => ServerTimeMgr.Instance.GetNowTime();

    private static DateTime FirstDay => DateTime.UnixEpoch.AddSeconds(TableManager.Instance.Config.TbSeason.DataList[0].StartTime);

    public static Others GetOthersCfg() => TableManager.Instance.Config.TbOthers[1];

    public override void InitData()
    {
        base.InitData();
        CurLoginTime = LastUpTime = Now;
        error = data.LastOnlineTime > DateTime.MinValue && data.LastOnlineTime < FirstDay && Now >= FirstDay ? Now - data.LastOnlineTime : TimeSpan.Zero;
        if (data.Name.Length == 0)
            data.Name = $"Player{100_000 + Chance.Shared.Below(9_900_000)}";
        AddCurrency(PlayerCurrencyType.Level, data.Level);
        AddCurrency(PlayerCurrencyType.Exp, data.Exp);
        AddCurrency(PlayerCurrencyType.GoldCoin, data.GoldCoin);
        AddCurrency(PlayerCurrencyType.Diamonds, data.Diamonds);
        AddCurrency(PlayerCurrencyType.Energy, data.Enegry, GetOthersCfg().EnegryStorageMax);
        AddCurrency(PlayerCurrencyType.ReviveCoin, data.ReviveCoin);
        AddCurrency(PlayerCurrencyType.TalentPoint, data.TalentPoint);
        AddCurrency(PlayerCurrencyType.ChallengePoint, data.ChallengePoint);
        AddCurrency(PlayerCurrencyType.EndlessChallengePoint, data.EndlessChallengePoint);
        Counters.SetDataField(DataFieldName.PlayerLevel, (float)Level.Value);
        Counters.SetDataField(DataFieldName.ChapterPass, data.UnLockChapter - 1);
    }

    public override void StartLogic()
    {
        Exp.AddChangeListener(OnExpChange);
        StartReplyEnegry();
        UpdateRewardCount();
        SetDirty();
    }

    public override void Save2Local()
    {
        data.Level = Level.Value;
        data.Exp = Exp.Value;
        data.GoldCoin = GoldCoin.Value;
        data.Diamonds = Diamonds.Value;
        data.Enegry = Enegry.Value;
        data.ReviveCoin = ReviveCoin.Value;
        data.TalentPoint = TalentPoint.Value;
        data.ChallengePoint = ChallengePoint.Value;
        data.EndlessChallengePoint = EndlessChallengePoint.Value;
        // A clock from before the game that was put right in this run: the next one has to know how far it was wrong.
        var isPutRight = CurLoginTime < FirstDay && Now >= FirstDay && data.LastOnlineTime > DateTime.MinValue;
        if (IsUpdateLastOnlineTime && !isPutRight)
            data.LastOnlineTime = Now;
        base.Save2Local();
    }

    /// <summary>Experience that the present level asks for; 0 at the highest.</summary>
    public float GetLevelExp()
    {
        var levels = TableManager.Instance.Config.TbPlayerUpgrade;
        return levels.GetOrDefault((int)Level.Value + 1) is null ? 0 : levels[(int)Level.Value].Exp;
    }

    public void SetLastPayTime()
    {
        data.LastPayTime = Now;
        SetDirty();
    }

    /// <summary>A time that was noted before this run, as a right clock would have noted it.</summary>
    public DateTime PutRight(DateTime noted) => noted > DateTime.MinValue && noted < FirstDay ? noted + error : noted;

    /// <summary>The earliest of all times for somebody who has never played.</summary>
    public DateTime GetLastOnlineTime() => data.LastOnlineTime;

    public int GetCurrJob() => data.currJob;

    public void SetFightValue(int value)
    {
        if (data.FightValue == value)
            return;
        data.FightValue = value;
        SetDirty();
    }

    /// <summary>Takes a new name. How often that is allowed is up to the window that asks for it.</summary>
    public void ChaneUserName(string value)
    {
        data.Name = value;
        data.ChangeNameTime = ServerTimeMgr.Instance.GetNowTimeStamp();
        TellOfProfile();
    }

    public void ChangeUserFrame(int value)
    {
        data.Frame = value;
        TellOfProfile();
    }

    public void ChangeUserHeadIcon(int value)
    {
        data.Icon = value.ToString();
        TellOfProfile();
    }

    /// <summary>For developers: the new levels bring nothing.</summary>
    public void AddLevel(int levels)
    {
        Level.Add(levels, ChangeReason.Normal);
        GameEventMgr.Instance.Send(LobbyEventDefine.PlayLvUpEvent);
    }

    /// <summary>What a player begins with; his first reward window is about something else.</summary>
    public void SendOpeningProp()
    {
        GameDataManager.Instance.AddProp(TableManager.Instance.Config.TbNewPlayer.DataList[0].FreeProp);
        GameDataManager.Instance.EquipmentAndBagModule.ClearCacheInfo();
    }

    /// <summary>Celebrates a level that the player has not been shown yet.</summary>
    public void TryShowLevelUpView()
    {
        if (!LevelUp)
            return;
        LevelUp = false;
        UIManager.Instance.ShowWindow<LandscapeLevelUpView>();
    }

    /// <summary>Counts the time of this run; answers with its minutes.</summary>
    public double AddPlayTime()
    {
        var minutes = (Now - CurLoginTime).TotalMinutes;
        data.PlayTime += minutes;
        data.LastUpgradeTime = MinutesOfLevel;
        SetDirty();
        return minutes;
    }

    private void TellOfProfile()
    {
        SetDirty();
        GameEventMgr.Instance.Send(LobbyEventDefine.PlayerNameFrameHeadChange);
    }

    private void AddCurrency(PlayerCurrencyType type, double value, double max = 0)
    {
        var currency = CurrencyDic[type] = new PlayerCurrency(type, value, max);
        currency.AddChangeListener(SendEvent);
    }

    private void SendEvent(PlayerCurrencyType type, float value, float change, int reason)
    {
        SetDirty();
        GameEventMgr.Instance.Send(LobbyEventDefine.PlayerOnCurrencyChangeEvent, type, value, change, reason);
    }

    /// <summary>One level for each gain; what is left over counts for the next.</summary>
    private void OnExpChange(PlayerCurrencyType type, float value, float change, int reason)
    {
        var row = TableManager.Instance.Config.TbPlayerUpgrade.GetOrDefault((int)Level.Value);
        if (change < 0 || row is null || Exp.Value <= row.Exp)
            return;
        Exp.Cost(row.Exp, ChangeReason.Cost);
        GameDataManager.Instance.AddProp(row.PropArray, ChangeReason.LevelUp);
        Level.Add(1, ChangeReason.Normal);
        TalentPoint.Add(2, ChangeReason.LevelUp);
        LevelUp = true;
        TAMgr.Track(TAEventName.level_up, (TAPropertyName.current_level, Level.Value), (TAPropertyName.level_up_time, MinutesOfLevel));
        (data.LastUpgradeTime, LastUpTime) = (0, Now);
        GameEventMgr.Instance.Send(LobbyEventDefine.PlayLvUpEvent);
        Counters.AddDataField(DataFieldName.PlayerLevel, 1);
    }
}
