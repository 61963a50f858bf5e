using Vexa.Game.Battle.Screens;

namespace Vexa.Game.Flow;

/// <summary>The battle has ended: its result is settled by the window that shows it, and that window leaves the battle.</summary>
public abstract class ResultProcedure<TWindow>(bool isPass) : IBattleProcedure where TWindow : UIWindow, new()
{
    public void OnEnter(GameProcedureDefine last)
    {
        GameEventMgr.Instance.Send(CommonGameEvent.OnGamePause);
        if (GameBattleManager.Instance.SceService.OutSideAttributeInfo.EchoInfo.Type == WarType.DayChallenge)
            UIManager.Instance.ShowWindow<LandscapeRewardDaliyChallengeView>(window => window.Settle(isPass));
        else
            UIManager.Instance.ShowWindow<TWindow>();
    }
}

[Procedure(GameProcedureDefine.Failed)]
public sealed class ProcedureFailed() : ResultProcedure<LandscapeFailedNormalView>(isPass: false);

[Procedure(GameProcedureDefine.Reward)]
public sealed class ProcedureReward() : ResultProcedure<LandscapeRewardNormalView>(isPass: true);
