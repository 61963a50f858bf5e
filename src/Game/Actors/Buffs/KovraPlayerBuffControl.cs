using CManager;
using CTools;
using static Common.CommonEnum;
using static Vexa.Game.Actors.KovraStructManager;

namespace Vexa.Game.Actors;

/// <summary>The buffs that an actor carries: one of each row, and one of each kind of show.</summary>
public sealed class KovraPlayerBuffControl : KovraPlayerSubControl
{
    private const float Tick = 0.2f;

    /// <summary>An interval up to this works once, when the buff is put on.</summary>
    private const float AtOnce = 0.0001f;

    private TimerManager.TimerStateInfo? buffTimer;
    private int buffUidMakeIndex;

    /// <summary>In the order in which they were put on.</summary>
    public List<BuffInfo> AllBuffList { get; } = [];

    /// <summary>Puts on what heroes and towers start with.</summary>
    public override void InitManager(KovraManager rpg, KovraPlayerControl player)
    {
        base.InitManager(rpg, player);
        TimerManager.Instance.AddAction(this, OnBuffTimerCallBack, Tick, ref buffTimer, isLoop: true);
        foreach (var id in player.HeroCfg?.DefAddBuff ?? [])
            AddBuff(id, player);
    }

    /// <summary>Forgets the buffs without ending them, since the actor goes with them.</summary>
    public override void RecoverManager()
    {
        base.RecoverManager();
        buffTimer?.Stop(ref buffTimer);
        AllBuffList.Clear();
        buffUidMakeIndex = 0;
    }

    internal override void Pause(bool isPaused)
    {
        base.Pause(isPaused);
        buffTimer?.IsPause = isPaused;
    }

    public int GetBuffNewUid() => ++buffUidMakeIndex;

    /// <summary>Puts a buff of that row on this actor.</summary>
    public void AddBuff(int id, KovraPlayerControl giver)
    {
        if (IsActivity)
            AddBuff(new BuffInfo { buffUid = GetBuffNewUid(), buffCfgId = id, actorPlayerUid = giver.PlayerData.uid, targetPlayerUid = Player.PlayerData.uid });
    }

    /// <summary>Puts a buff on, or renews the one that runs already.</summary>
    public void AddBuff(BuffInfo sub)
    {
        if (!IsActivity)
            return;
        if (AllBuffList.Find(known => known.buffCfgId == sub.buffCfgId) is { } running)
        {
            running.time = running.genTime = Now;
            ShowWord(running.buffCfg!);
            return;
        }
        if (TableManager.Instance.Config.InBuffCfg.GetOrDefault(sub.buffCfgId) is not { } row)
        {
            OutLogManager.Instance.LogError("buff未配置 id:" + sub.buffCfgId);
            return;
        }
        if (row.ShowType != -1 && AllBuffList.Find(known => known.buffCfg!.ShowType == row.ShowType) is { } former)
            RemoveBuff(former);
        sub.buffCfg = row;
        sub.time = sub.genTime = Now;
        AllBuffList.Add(sub);
        sub.compute = GetBuffCompute(row.ExecuteFunction, sub);
        if (row.IntervalTime <= AtOnce)
            ExecuteBuff(sub);
        // It may have ended the actor.
        if (!IsActivity)
            return;
        ShowWord(row);
        NotifyManager.Instance.Notify(EventEnum.E.KOV_BUFF_CHANGE, RPG, Player);
    }

    /// <summary>Lets a buff take effect once, unless it has done so often enough.</summary>
    public void ExecuteBuff(BuffInfo data)
    {
        if (!IsActivity || data.compute is null || IsUsedUp(data))
            return;
        data.genCount++;
        data.compute.GenBuffInfo();
    }

    public void RemoveBuff(BuffInfo buff)
    {
        if (!IsActivity)
            return;
        if (AllBuffList.Find(known => known.buffCfgId == buff.buffCfgId) is { } found)
        {
            AllBuffList.Remove(found);
            found.compute?.RecoverManager();
        }
        NotifyManager.Instance.Notify(EventEnum.E.KOV_BUFF_CHANGE, RPG, Player);
    }

    /// <summary>Ends all buffs, the newest first.</summary>
    public void ClearAllBuff()
    {
        for (var i = AllBuffList.Count - 1; i >= 0; i--)
        {
            if (i < AllBuffList.Count)
                RemoveBuff(AllBuffList[i]);
        }
    }

    public bool CheckHaveBuffByConfigId(int configId) => AllBuffList.Exists(buff => buff.buffCfgId == configId);

    /// <summary>Makes what a row writes as "Name(a,b)", and starts it. Without brackets or with an unknown name, a buff only shows.</summary>
    public KovraBuffCompute GetBuffCompute(string buffComputInfo, BuffInfo sub)
    {
        var text = buffComputInfo.Replace(" ", "");
        var open = text.IndexOf('(');
        KovraBuffCompute compute = (open < 0 ? "" : text[..open]) switch
        {
            "Dispel" => new KovraBuffComputeDispel(),
            "Vertigo" => new KovraBuffComputeVertigo(),
            "Lethargy" => new KovraBuffComputeLethargy(),
            "KillSelf" => new KovraBuffComputeSkillSelf(),
            "ChangeSpeed" => new KovraBuffComputeChangeSpeed(),
            "Deformation" => new KovraBuffComputeDeformation(),
            "Frozen" => new KovraBuffComputeFrozen(),
            "FixedBody" => new KovraBuffComputeFixedBody(),
            "Silent" => new KovraBuffComputeSilent(),
            "Invincible" => new KovraBuffComputeInvincible(),
            "Repel" => new KovraBuffComputeRepel(),
            "FlashMove" => new KovraBuffComputeFlashMove(),
            _ => new KovraBuffCompute(),
        };
        var inside = open < 0 || open == text.Length - 1 ? "" : text[(open + 1)..^1];
        compute.InitManager(RPG, sub, Player, inside.Length == 0 ? [] : inside.Split(','));
        return compute;
    }

    public void OnBuffTimerCallBack()
    {
        for (var i = AllBuffList.Count - 1; i >= 0; i--)
        {
            // A buff that takes effect may end others, or the actor.
            if (i >= AllBuffList.Count)
                continue;
            var buff = AllBuffList[i];
            var row = buff.buffCfg!;
            if (row.IntervalTime > 0 && Now - buff.genTime > row.IntervalTime)
            {
                buff.genTime = Now;
                ExecuteBuff(buff);
            }
            if (row.Duration > 0 && Now - buff.time > row.Duration || IsUsedUp(buff))
                RemoveBuff(buff);
        }
    }

    private static bool IsUsedUp(BuffInfo buff) => buff.buffCfg!.MaxGenCount > 0 && buff.genCount >= buff.buffCfg.MaxGenCount;

    private void ShowWord(BuffCfg row)
    {
        if (row.BuffFlyWorldType > 0)
            NotifyManager.Instance.Notify(EventEnum.E.KOVHEADBLOOD_SHOW_FLY, RPG,
                new object[] { Player, Player.PlayerModelControl.GetModelPointPos(ModelPoint.Head) }, "", (FLY_TYPE)row.BuffFlyWorldType);
    }
}
