/*
 * Owns the summoned things of one actor from making to removal. CreateSkillSummon picks the class
 * for the skill's type, gives each summon a node of its own, lists it and initialises it. A summon
 * that is done comes back through RemoveSummon, while RecoverManager ends all that are left. Both
 * go through End, which recovers the summon and destroys its node.
 */
using CManager;
using static Common.CommonEnum;
using static Vexa.Game.Actors.KovraStructManager;

namespace Vexa.Game.Actors;

/// <summary>What an actor's skills have put into the world, and what hits others there by itself.</summary>
public sealed class KovraPlayerSummonControl : KovraPlayerSubControl
{
    private readonly List<KovraSummonBaseControl> allSummonList = [];

    /// <summary>In the order in which they were made.</summary>
    public IReadOnlyList<KovraSummonBaseControl> AllSummonList => allSummonList;

    public override void RecoverManager()
    {
        // End does not touch the list, so it can be walked here and emptied afterwards.
        foreach (var summon in allSummonList)
            End(summon);
        allSummonList.Clear();
        base.RecoverManager();
    }

    internal override void Pause(bool isPaused)
    {
        base.Pause(isPaused);
        allSummonList.ForEach(summon => summon.Pause(isPaused));
    }

    /// <summary>Makes as many as the skill says: the first for its target, each further one for another actor of that side.</summary>
    public void CreateSkillSummon(BattleSkillCfg skill, BattleSkillShowCfg showCfg, BattleSkillBulletCfg? bulletCfg,
        KovraPlayerControl? targetPlayer, Vector2 targetPos)
    {
        if (!IsActivity)
        {
            OutLogManager.Instance.LogError("严重错误。状态不对");
            return;
        }
        // Filled at once, before any summon is made. Without a target there is no side to choose
        // from, and the queue stays empty.
        var others = new Queue<KovraPlayerControl>(targetPlayer is null ? [] : RPG.PlayerManager.AllPlayerDic.Values
            .Where(other => !ReferenceEquals(other, targetPlayer) && !other.IsEnemyOf(targetPlayer)));
        for (var i = 0; i < skill.Amount; i++)
        {
            KovraSummonBaseControl? summon = (SUMMON_TYPE)showCfg.SummonType switch
            {
                SUMMON_TYPE.LINE => new KovraSkillSummonLineControl(),
                SUMMON_TYPE.PARABOLA => new KovraSkillSummonParabolaControl(),
                SUMMON_TYPE.FIXEDPOINT => new KovraSkillSummonFixedPointControl(),
                SUMMON_TYPE.FIXEDPERSION => new KovraSkillSummonFixedPersonControl(),
                SUMMON_TYPE.RANDOM_CURVE => new KovraSkillSummonRandomCurveControl(),
                SUMMON_TYPE.LASTER => new KovraSkillSummonLasterControl(),
                _ => null,
            };
            // The type is the same in each round, so an unsupported one ends the call in the
            // first, before anything is made.
            if (summon is null)
            {
                OutLogManager.Instance.LogError("严重错误，类型不支持");
                return;
            }
            // With an amount of 3 and one other actor on that side, the first is for the target,
            // the second for the other at his centre, and the third for the target again at
            // targetPos.
            var (target, place) = i > 0 && others.TryDequeue(out var other)
                ? (other, other.PlayerModelControl.GetModelPointPos(ModelPoint.Center)) : (targetPlayer, targetPos);
            var node = new Node($"Summon_CAMP_{(Player.PlayerData.isA ? "A" : "B")}{skill.ID}") { Active = false };
            node.SetParent(RPG.RPGRoot, keepPlace: false);
            // Listed before Init, so that RemoveSummon finds it even when called while Init is
            // still running.
            allSummonList.Add(summon);
            summon.InitManager(RPG);
            summon.Init(Player, node, skill, showCfg, bulletCfg, target, place);
            // A summon that was removed during Init may have no node left to switch on.
            node.OrNone()?.Active = true;
        }
    }

    public void RemoveSummon(KovraSummonBaseControl target)
    {
        // Remove is false for a summon no longer listed, so a second call does not end it twice.
        if (!IsActivity)
            OutLogManager.Instance.LogError("严重错误。状态不对");
        else if (allSummonList.Remove(target))
            End(target);
    }

    private static void End(KovraSummonBaseControl summon)
    {
        // Must be read first, because the summon's RecoverManager sets its node to null.
        var node = summon.GetSummonTarget();
        if (!node.Exists())
            OutLogManager.Instance.LogError("严重错误。obj不应该为null.");
        summon.RecoverManager();
        node.OrNone()?.Destroy();
    }
}
