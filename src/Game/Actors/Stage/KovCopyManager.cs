using CManager;
using Newtonsoft.Json.Linq;
using static CManager.NetSturct;
using static CTools.EventEnum;

namespace Vexa.Game.Actors;

/// <summary>Runs a stage in which enemies come in waves, until the last of them or the player's hero has fallen.</summary>
public sealed class KovCopyManager : Singleton<KovCopyManager>
{
    private readonly List<int> currWaveMonster = [];
    private IReadOnlyList<MapWave> allwave = [];
    private bool isSpawning;
    private bool hasStarted;

    /// <summary>From its start until victory, defeat or <see cref="StopCopy"/>; a stage that could not be loaded has ended by itself.</summary>
    public bool IsInCopy => hasStarted && Stage is { IsRuning: true };

    /// <summary>The stage, and its map.</summary>
    public int copyCfgId { get; private set; }

    /// <summary>Counted from 0.</summary>
    public int CurrWave { get; private set; }

    private static KovraManager? Stage => KovraGroupManager.Instance.MainRPG;

    public override void InitManager()
    {
        base.InitManager();
        NotifyManager.Instance.RegistNotify<KovraManager>(E.KOVRA_INIT_FINISH, OnKovraInitFinish, this);
        NotifyManager.Instance.RegistNotify<KovraManager, KovraPlayerControl>(E.KOV_PLAYER_DEATH, OnKovraPlayerDeath, this);
        NotifyManager.Instance.RegistNotify<KovraManager, int>(E.KOV_REMOVE_PLAYER, OnKovraPlayerRemoved, this);
    }

    public override void RecoverManager()
    {
        base.RecoverManager();
        NotifyManager.Instance.RemoveNotify<KovraManager>(E.KOVRA_INIT_FINISH, OnKovraInitFinish);
        NotifyManager.Instance.RemoveNotify<KovraManager, KovraPlayerControl>(E.KOV_PLAYER_DEATH, OnKovraPlayerDeath);
        NotifyManager.Instance.RemoveNotify<KovraManager, int>(E.KOV_REMOVE_PLAYER, OnKovraPlayerRemoved);
    }

    /// <summary>Starts a stage, unless one is under way.</summary>
    public void StartCopy(int id)
    {
        if (Stage is not { } stage)
            return;
        if (IsInCopy)
        {
            OutLogManager.Instance.LogError("当前处于副本中，副本还在执行不能新开启");
            return;
        }
        (copyCfgId, hasStarted) = (id, true);
        Tell(CMD.CGEnterMap);
        stage.StartLoadRPG(id);
    }

    public void StopCopy()
    {
        Stage?.StopRPG();
        hasStarted = false;
    }

    /// <summary>Leaves the stage as it is: whoever falls there decides nothing any more.</summary>
    public void ClearCopy() => hasStarted = false;

    public void CopyWin()
    {
        OutLogManager.Instance.LogError("我方胜利");
        StopCopy();
    }

    public void CopyFaid()
    {
        OutLogManager.Instance.LogError("我方失败");
        StopCopy();
    }

    /// <summary>Lets the present wave enter; those that bring nobody are over at once.</summary>
    public void CheckCopyMonsterToScene()
    {
        if (CurrWave >= allwave.Count)
            return;
        for (; CurrWave < allwave.Count; CurrWave++)
        {
            Enter(allwave[CurrWave]);
            if (currWaveMonster.Count > 0)
                return;
        }
        EndWith(CopyWin);
    }

    private void OnKovraInitFinish(KovraManager manager)
    {
        if (!IsInCopy || !ReferenceEquals(manager, Stage))
            return;
        (allwave, CurrWave) = (manager.SceneManager.Points?.allWave ?? [], 0);
        CheckCopyMonsterToScene();
        Tell(CMD.CGEnterMapFinish);
    }

    private void OnKovraPlayerDeath(KovraManager manager, KovraPlayerControl player)
    {
        if (!player.PlayerData.isA)
            Leave(player.PlayerData.uid);
        else if (ReferenceEquals(player, manager.PlayerManager.MainPlayer))
            EndWith(CopyFaid);
    }

    /// <summary>Whoever left without a death is no more to be beaten.</summary>
    private void OnKovraPlayerRemoved(KovraManager manager, int uid) => Leave(uid);

    private void Leave(int uid)
    {
        if (!currWaveMonster.Remove(uid) || isSpawning || currWaveMonster.Count > 0)
            return;
        CurrWave++;
        if (CurrWave < allwave.Count)
            CheckCopyMonsterToScene();
        else
            EndWith(CopyWin);
    }

    private void Enter(MapWave wave)
    {
        isSpawning = true;
        currWaveMonster.Clear();
        foreach (var point in wave.mapMonsterPoint.Concat(wave.mapElitePoint).Concat(wave.mapBossPoint))
        {
            if (Stage!.PlayerInitManager.CreateMonsterOrCallChar(point.monsterId, point.angle, point.pos, isA: false, quality: 0) is not { } monster)
                continue;
            currWaveMonster.Add(monster.uid);
            Stage.PlayerManager.InitPlayer(monster);
        }
        isSpawning = false;
    }

    /// <summary>Lets the hit that decided it come to its end before all actors go.</summary>
    private void EndWith(Action end)
    {
        var start = Stage!.CurrResetIndex;
        TimerManager.Instance.AddAction(this, () =>
        {
            if (IsInCopy && Stage?.CurrResetIndex == start)
                end();
        }, 0);
    }

    private void Tell(CMD command) => ActorMessages.Send(command, new JObject { ["playerUid"] = LoginManager.PlayerUid, ["sceneId"] = copyCfgId });
}
