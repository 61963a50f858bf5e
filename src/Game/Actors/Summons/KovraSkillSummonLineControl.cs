/*
 * Turns a bullet row of the skill into a volley. Init leads to StartSummonLine, which fills the
 * order, sets the timer that ends the summon and starts FireBullet on the summon's own node.
 * FireBullet then calls back: FindTargets for candidates, MakeBullet for nodes and
 * OnEffectColliderEnter for hits. These test IsActivity, because a call can come after the summon
 * has ended. RecoverManager stops the timer and clears away bullets and their effects.
 */
using CManager;
using static Common.CommonEnum;
using static Vexa.Game.Actors.KovraStructManager;
using static Vexa.Game.Actors.KovraStructManager.SUMMON_CASTING_START_POINT;

namespace Vexa.Game.Actors;

/// <summary>Fires a volley of bullets and lasts until it is over.</summary>
public sealed class KovraSkillSummonLineControl : KovraSummonBaseControl
{
    /// <summary>
    /// The camp numbers that FindTargets understands; any other finds nobody.
    /// </summary>
    private const int OurSide = 1, OtherSide = 2, BothSides = 3;

    /// <summary>Each bullet's node and the effect that is its look.</summary>
    private readonly List<(Node Host, int Look)> allEffectCatch = [];

    private TimerManager.TimerStateInfo? moveTimer;
    /// <summary>
    /// Taken once at the start and passed on with each hit, even when the target has moved since.
    /// </summary>
    private Vector2 targetCenterPos;

    private Vector2 CastingPos => (SUMMON_CASTING_START_POINT)Show.SummonCastingStartPoint switch
    {
        SELF_FOOT => Player.Place,
        SELF_CASTING => Player.PlayerModelControl.GetModelPointPos(ModelPoint.WeaponEmit),
        TARGET_FOOT => TargetPoint,
        _ => Vector2.Zero,
    };

    public override void Init(KovraPlayerControl player, Node summonTarget, BattleSkillCfg skillCfg, BattleSkillShowCfg showCfg,
        BattleSkillBulletCfg? bulletCfg, KovraPlayerControl? targetPlayer, Vector2 targetPos)
    {
        base.Init(player, summonTarget, skillCfg, showCfg, bulletCfg, targetPlayer, targetPos);
        // Without a bullet row neither the timer nor the volley is started.
        if (bulletCfg is null)
            OutLogManager.Instance.LogError("技能数据不正确，请检查配置！");
        else
            StartSummonLine(summonTarget, bulletCfg);
    }

    public override void RecoverManager()
    {
        base.RecoverManager();
        // Player is still set after the base call, and the loop below needs it.
        moveTimer?.Stop(ref moveTimer);
        foreach (var (host, look) in allEffectCatch)
        {
            // The effect is stopped by its number, which works from the list even when the host is
            // already gone.
            Player.PlayerEffectControl.StopEffect(look);
            host.OrNone()?.Destroy();
        }
        allEffectCatch.Clear();
    }

    internal override void Pause(bool isPaused)
    {
        base.Pause(isPaused);
        moveTimer?.IsPause = isPaused;
    }

    /// <summary>A bullet has hit somebody: he alone is harmed, or all whom the skill reaches from there. False when it spares him.</summary>
    public bool OnEffectColliderEnter(Node target, Vector2 bulletPos, float bulletTurn, int hitIndex)
    {
        EngineLog.Error("碰到一个对象");
        // False here reaches FireBullet.HitTarget as a refused hit, which uses up none of the
        // volley's limits.
        if (!IsActivity || !Show.SummonFlyHaveTrigger)
            return false;
        // The name of an actor's root node has to be his uid; it is the only link from the node
        // back to the actor.
        if (!int.TryParse(target.Name, out var uid))
        {
            OutLogManager.Instance.LogError("碰撞了一个不认识的目标：target：" + target);
            return false;
        }
        if (RPG.PlayerManager.FindPlayerByUid(uid) is not { } actor)
        {
            OutLogManager.Instance.LogError("目标未找到，uid：" + uid);
            return false;
        }
        var hitsOne = (SELECT_TYPE)Skill.SelectType == SELECT_TYPE.SELECT_FIXED;
        // Friends are spared. Where only the aimed target counts, everybody else is spared too,
        // and once he has left the stage Target is null and nobody passes.
        if (!Player.IsEnemyOf(actor) || (hitsOne || Show.SummonFlyOnlyTargetTigger) && !ReferenceEquals(actor, Target))
            return false;
        if (hitsOne)
            ShowEffect(Show.SummonHitEffectName, null, bulletPos, bulletTurn);
        // A skill with a fixed target harms just the actor struck; any other selects anew around
        // the bullet's place, starting from him.
        var targets = hitsOne ? [actor] : RPG.AreaCheckManager.GetSelectList(
            Player, Skill, actor, actor.PlayerModelControl.GetModelPointPos(ModelPoint.Center), bulletPos, true);
        // Hit is given the target first aimed at, who need not be the actor struck.
        Player.PlayerSkillControl.Hit(targets, Skill, Show, Target, targetCenterPos);
        // True even when the selection came back empty, so the volley counts the hit.
        return true;
    }

    private void StartSummonLine(Node summon, BattleSkillBulletCfg bullet)
    {
        // Has to come before the order is filled, which takes its targetPos from here.
        targetCenterPos = Target?.PlayerModelControl.GetModelPointPos(ModelPoint.Center) ?? TargetPos;
        var info = ConvertBulletInfoClass(bullet);
        (info.caster, info.target) = (Player.PlayerObjRoot, Target?.PlayerObjRoot);
        (info.castingPos, info.targetPos) = (CastingPos, targetCenterPos);
        // A row without a usable direction aims from the casting place at the target. The length
        // does not matter, as FireBullet normalizes it; if both places are the same it stays zero
        // and FireBullet takes the X axis.
        if (info.lanuchForward == Vector2.Zero)
            info.lanuchForward = info.targetPos - info.castingPos;
        (info.FindTargetsFun, info.GetBulletTemplateFun, info.HitOne) = (FindTargets, MakeBullet, OnEffectColliderEnter);
        // A bullet counts as loading while its host has no child yet and its effect still runs.
        info.IsLoading = host => host.Children.Count == 0
            && allEffectCatch.Exists(known => ReferenceEquals(known.Host, host) && Player.PlayerEffectControl.CheckEffectIsRunning(known.Look));
        if (bullet.TotalTime <= 0)
            EngineLog.Error("严重错误,总时长小于等于0");
        // The time runs from here, so the start delay and the waits between bullets are part of
        // it.
        TimerManager.Instance.AddAction(this, OnFinish, bullet.TotalTime, ref moveTimer);
        // Init is called with the node switched off, so it is switched on before the volley's
        // routine starts on it.
        summon.Active = true;
        summon.GetOrAdd<FireBullet>().DoFireBullet(info);
    }

    /// <summary>Nobody any more once a hit has ended the stage.</summary>
    private List<Node> FindTargets(int side) => !IsActivity ? [] :
    [
        .. RPG.PlayerManager.AllPlayerDic.Values.Where(actor => side switch
        {
            OurSide => !Player.IsEnemyOf(actor),
            OtherSide => Player.IsEnemyOf(actor),
            _ => side == BothSides,
        }).Select(static actor => actor.PlayerObjRoot),
    ];

    private bool MakeBullet(string look, Action<Node> take)
    {
        if (!IsActivity)
            return false;
        // The host hangs on the common root and not on the summon's node, so destroying that node
        // does not remove it; RecoverManager has to.
        var host = new Node("bullet", RPG.RPGRoot);
        // Noted before take runs, so that IsLoading and RecoverManager already know the host while
        // its bullet is set up.
        allEffectCatch.Add((host, Player.ShowEffect(look, host)));
        take(host);
        return true;
    }

    /// <summary>
    /// Copies the row only; caster, target, places and callbacks are added by StartSummonLine. The
    /// direction needs exactly two numbers: "1,0" gives (1, 0), while "1" gives zero and is
    /// replaced there.
    /// </summary>
    private static FireBullet.BulletInfoExp ConvertBulletInfoClass(BattleSkillBulletCfg row) => new()
    {
        ID = row.ID,
        desc = row.Desc,
        bulletType = row.BulletType,
        speed = row.Speed,
        maxDictance = row.MaxDictance,
        fiexdAndLaserLiveTime = row.FiexdAndLaserLiveTime,
        parabolaHeight = row.ParabolaHeight,
        ease = row.Ease,
        startDelay = row.StartDelay,
        bulletTemplatePath = row.BulletPrefabPath,
        count = row.Count,
        delayArrStr = row.DelayArrStr,
        delayArr = Numbers(row.DelayArrStr),
        lanuchMode = row.LanuchMode,
        haveForward = row.HaveForward,
        lanuchForwardStr = row.LanuchForwardStr,
        lanuchForward = Numbers(row.LanuchForwardStr) is [var x, var y] ? new Vector2(x, y) : Vector2.Zero,
        lanuchAngle = row.LanuchAngle,
        lanuchDistance = row.LanuchDistance,
        ejectionCount = row.EjectionCount,
        boxEjectionCount = row.BoxEjectionCount,
        penetrationCount = row.PenetrationCount,
        wallPenetrationCount = row.WallPenetrationCount,
        rootType = row.RootType,
        totalMaxHitCount = row.TotalMaxHitCount,
        onceMaxHitCount = row.OnceMaxHitCount,
        checkType = row.CheckType,
        checkColliderRange = row.CheckColliderRange,
        checkAngle = row.CheckAngle,
        quadrilateral_long = row.QuadrilateralLong,
        quadrilateral_wide = row.QuadrilateralWide,
        checkTargetMaxCount = row.CheckTargetMaxCount,
        checkTargetCampType = row.CheckTargetCampType,
        fiexdAndLaserCheckTimes = row.FiexdAndLaserCheckTimes,
        fiexdAndLaserCheckCount = row.FiexdAndLaserCheckCount,
        totalTime = row.TotalTime,
    };

    /// <summary>
    /// Empty entries are dropped, so "0.5,,1" gives two numbers. For the delays, that count is what
    /// FireBullet compares with the number of bullets.
    /// </summary>
    private static float[] Numbers(string list) => [.. list.Split(',', StringSplitOptions.RemoveEmptyEntries).Select(AuthoredNumber.Read)];
}
