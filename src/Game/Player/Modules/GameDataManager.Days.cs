namespace Vexa.Game.Player;

public sealed partial class GameDataManager
{
    private int _downCountTimerKey = -1;
    private DateTime _lastTime = DateTime.MinValue;

    /// <summary>The player has what this day brings.</summary>
    internal bool HasDayBegun => ServerTimeMgr.Instance.IsSameDay(_lastTime);

    /// <summary>Counts the time of this run, when it ends.</summary>
    public void EndGame()
    {
        var minutes = PlayerModule.AddPlayTime();
        TAMgr.Track(TAEventName.logout, (TAPropertyName.online_time, minutes), (TAPropertyName.add_time, PlayerModule.PlayTime));
    }

    private void StartPalyer()
    {
        if (PlayerModule.GetLastOnlineTime() == DateTime.MinValue)
        {
            PlayerModule.SendOpeningProp();
            GameEventMgr.Instance.Send(ModuleEvent.FirstGameTrigger);
        }
        CheckNextDay();
        _downCountTimerKey = TimerMgr.Instance.AddTimer(_ => CheckNextDay(), 1, isLoop: true);
        GameEventMgr.Instance.Send(ModuleEvent.EnterGameTrigger);
    }

    /// <summary>One new day, however many have passed since the player was last here, and also when the clock was put back.</summary>
    private void CheckNextDay()
    {
        if (_lastTime == DateTime.MinValue)
            _lastTime = PlayerModule.GetLastOnlineTime();
        if (!HasDayBegun)
            NextDay();
    }

    private void NextDay()
    {
        _lastTime = ServerTimeMgr.Instance.GetNowTime();
        PlayerModule.IsFirstLogin = true;
        AddDataField(DataFieldName.LoginDay, 1);
        TAMgr.Track(TAEventName.login, (TAPropertyName.add_day, DataFieldModule.GetDataField(DataFieldName.LoginDay)), (TAPropertyName.last_out_time, PlayerModule.GetLastOnlineTime()));
        GameEventMgr.Instance.Send(ModuleEvent.NextDayTrigger);
    }
}
