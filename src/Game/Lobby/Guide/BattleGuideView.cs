namespace Vexa.Game.Lobby;

/// <summary>Holds a fight until the player has had a look round.</summary>
public sealed partial class BattleGuideView : UIWindow
{
    private Action? _callBack;

    /// <summary>A fight that stood already goes on standing.</summary>
    private bool wasRunning;

    public override string UIPath => "Lobby/GuideView/";

    public override UIWindowType GetWindowType() => UIWindowType.WindowTop;

    public override MaskType GetModalType() => MaskType.NormalHaveClose;

    public void Init(Action callBack) => _callBack = callBack;

    public override void Close()
    {
        var done = _callBack;
        _callBack = null;
        base.Close();
        done?.Invoke();
        if (wasRunning)
            EventMgr.Send(CommonGameEvent.OnGameResume);
    }

    protected override void OnVisible()
    {
        wasRunning = GameState.IsRunning;
        EventMgr.Send(CommonGameEvent.OnGamePause);
    }
}
