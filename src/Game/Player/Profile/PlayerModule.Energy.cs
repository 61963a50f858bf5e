namespace Vexa.Game.Player;

/// <summary>Hears whether energy is coming back, and in how many seconds the next point arrives.</summary>
public delegate void ReplyEnegryTimeChange(bool active, float leftTime);

public sealed partial class PlayerModule
{
    private ReplyEnegryTimeChange? OnEnegryTimeChange;
    private int ReplyEnegryTimer = -1;

    public bool EnegryTimerRunning => ReplyEnegryTimer >= 0;

    /// <summary>Energy does not come back by itself beyond this.</summary>
    public bool EnegryReplyLimit => Enegry.Value >= EnegryReplyMax;

    /// <summary>The same while the player is here and while he is away. Cards raise it.</summary>
    public static int EnegryReplyMax => (int)BuffMgr.SetBuff(BuffMgr.BuffType.EnergyLimit, GetOthersCfg().EnegryReplyMax);

    /// <summary>Seconds to the next point.</summary>
    public int GetReplayEnegryLeftTime() =>
        (int)(data.LastReplyEnegryTime.AddSeconds(GetOthersCfg().EnegryReplyTime) - Now).TotalSeconds;

    public void AddEnegryTimerListener(ReplyEnegryTimeChange listener) => OnEnegryTimeChange += listener;

    public void RemoveEnegryTimerListener(ReplyEnegryTimeChange listener) => OnEnegryTimeChange -= listener;

    private void StartReplyEnegry()
    {
        ReplyEnegry();
        Enegry.AddChangeListener(OnEnegryChange);
        AtEnd(GameEventMgr.Instance.Listen(LobbyEventDefine.MonthlyCardStateChangeEvent, WatchEnergy));
        AtEnd(() => TimerMgr.Instance.RemoveTimer(ReplyEnegryTimer));
        if (!EnegryReplyLimit)
            StartTimer();
    }

    private void OnEnegryChange(PlayerCurrencyType type, float value, float change, int reason) => WatchEnergy();

    private void WatchEnergy()
    {
        // While there is enough, no time counts.
        if (EnegryReplyLimit || !EnegryTimerRunning)
            data.LastReplyEnegryTime = Now;
        if (EnegryReplyLimit && EnegryTimerRunning)
            StopTimer();
        else if (!EnegryReplyLimit && !EnegryTimerRunning)
            StartTimer();
    }

    private void StartTimer()
    {
        ReplyEnegryTimer = TimerMgr.Instance.AddTimer(OnReplyEnegryTimerCall, 1, isLoop: true);
        OnEnegryTimeChange?.Invoke(true, GetReplayEnegryLeftTime());
    }

    private void StopTimer()
    {
        TimerMgr.Instance.RemoveTimer(ReplyEnegryTimer);
        ReplyEnegryTimer = -1;
        OnEnegryTimeChange?.Invoke(false, 0);
    }

    private void OnReplyEnegryTimerCall(object[] args)
    {
        ReplyEnegry();
        if (EnegryTimerRunning)
            OnEnegryTimeChange?.Invoke(true, GetReplayEnegryLeftTime());
    }

    /// <summary>Gives what has come back since the last time; the seconds left over count for the next point.</summary>
    private void ReplyEnegry()
    {
        var now = Now;
        // The energy that a card brings is there also for whoever was away when it ended.
        var most = GetOthersCfg().EnegryReplyMax + GameDataManager.Instance.MonthlyCardModule.GetAddtionStength(data.LastReplyEnegryTime);
        // A new player has no last time, and a clock that was put back must not make anybody wait for it.
        if (Enegry.Value >= most || data.LastReplyEnegryTime == DateTime.MinValue || data.LastReplyEnegryTime > now)
        {
            data.LastReplyEnegryTime = now;
            return;
        }
        var seconds = GetOthersCfg().EnegryReplyTime;
        var points = Math.Floor((now - data.LastReplyEnegryTime).TotalSeconds / seconds);
        if (points < 1)
            return;
        data.LastReplyEnegryTime = data.LastReplyEnegryTime.AddSeconds(points * seconds);
        Enegry.Add(Math.Min(points, most - Enegry.Value), ChangeReason.ReplyEnergy);
    }
}
