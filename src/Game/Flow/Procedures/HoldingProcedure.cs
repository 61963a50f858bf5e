namespace Vexa.Game.Flow;

/// <summary>The fight goes on while the level's timeline waits, until something sends the battle back to its main course.</summary>
public abstract class HoldingProcedure : IBattleProcedure
{
    public void OnEnter(GameProcedureDefine last) => GameEventMgr.Instance.Send(CommonGameEvent.OnGameResume);

    public virtual void OnLeave(GameProcedureDefine next) { }

    public virtual void OnUpdate(float dt) { }
}

/// <summary>Until the last counted monster of a wave is dead.</summary>
[Procedure(GameProcedureDefine.WaveMonster)]
public sealed class ProcedureWaveMonster : HoldingProcedure;

/// <summary>Until the hero has gone where he is sent. Whoever was coming then keeps coming.</summary>
[Procedure(GameProcedureDefine.Teleport)]
public sealed class ProcedureTeleportMonster : HoldingProcedure
{
    public override void OnUpdate(float dt) => GameBattleManager.Instance.SceService.MapService.Director.Evaluate();
}

/// <summary>Until the hero has found the trigger that he is sent to.</summary>
[Procedure(GameProcedureDefine.WaitPlayerToTrigger)]
public sealed class ProcedureWaitPlayerToTrigger : HoldingProcedure;

/// <summary>Until the last boss is dead.</summary>
[Procedure(GameProcedureDefine.Boss)]
public sealed class ProcedureBoss : HoldingProcedure
{
    private static GameBattleManager Battle => GameBattleManager.Instance;

    public override void OnUpdate(float dt) => Battle.SceService.StatisticsService.BossKillTime += dt;

    public override void OnLeave(GameProcedureDefine next)
    {
        if (next is GameProcedureDefine.Normal or GameProcedureDefine.DaliyChallenge)
            Battle.PlaySound(SoundRes.Sound_Stop_Boss);
    }
}
