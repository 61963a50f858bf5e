using CManager;
using CTools;
using static Common.CommonEnum;
using static Vexa.Game.Actors.KovraStructManager;
using static Vexa.Game.Actors.KovraStructManager.ATTR_TYPE;

namespace Vexa.Game.Actors;

/// <summary>What a mind decides with: whom the actor is after and with which skill. And the actor's death.</summary>
public sealed class KovraPlayerAIControl : KovraPlayerSubControl
{
    private const float HideAfter = 1, RemoveAfter = 1.5f;

    private readonly List<int> hateList = [];
    private KovraPlayerControl? found;
    private bool isDying;

    /// <summary>The enemy that the actor is after; none once it is dead or gone.</summary>
    public KovraPlayerControl? target => found is { IsActivity: true } && !found.PlayerAIControl.PlayerIsDeath ? found : null;

    /// <summary>Place in the monster's list of the skill that comes next.</summary>
    public int SelectSkillIndex { get; set; }

    public BattleSkillCfg? selectSkillCfg { get; set; }

    /// <summary>Those whom the actor hates, the latest first.</summary>
    public IReadOnlyList<int> HateList => hateList;

    public bool PlayerIsDeath => !IsActivity || Player.PlayerAttrComputeControl.GetAttrValue(REAL_HP) < 1
        || Player.PlayerStateControl.CheckHaveState(PlayerState.DEATH);

    /// <summary>The player's own hero follows his stick, everybody else the mind that came with his figure.</summary>
    public override void InitManager(KovraManager rpg, KovraPlayerControl player)
    {
        base.InitManager(rpg, player);
        var hasMind = !ReferenceEquals(player, rpg.PlayerManager.MainPlayer);
        if (hasMind)
        {
            var helper = player.PlayerObjRoot.GetOrAdd<BehaviorPlayerHelper>();
            helper.value = player;
            player.PlayerModelRoot.OrNone()?.Get<Blackboard>()?.GetVariable<KovraPlayerControlVariable>("Player").Value = helper;
        }
        player.PlayerModelRoot.OrNone()?.Get<BehaviourTree>()?.On = hasMind;
    }

    /// <summary>Ends the actor when it has died: it falls, vanishes a moment later and leaves the stage.</summary>
    public void PlayerDeathCheck()
    {
        if (!IsActivity || isDying || !PlayerIsDeath)
            return;
        isDying = true;
        Player.PlayerStateControl.AddState(PlayerState.DEATH);
        Player.PlayerSkillControl.SkillFinish();
        Player.PlayerNavControl.StopMove();
        Player.Player2DAnimControl.Play(Common.ANIMTION_TYPE.DEATH);
        Player.PlayerBuffControl.ClearAllBuff();
        EngineLog.Error("检测到玩家死亡，uid" + Player.PlayerData.uid);
        NotifyManager.Instance.Notify(EventEnum.E.KOV_PLAYER_DEATH, RPG, Player);
        TimerManager.Instance.AddAction(this, Hide, HideAfter);
    }

    public void KillMe()
    {
        Player.PlayerAttrComputeControl.SetBaseAttributeValue(REAL_HP, 0);
        PlayerDeathCheck();
    }

    public KovraPlayerControl? GetTarget() => target;

    /// <summary>Actors of the other side remember who provoked them.</summary>
    public void HateMe(int uid)
    {
        if (!IsActivity || Player.PlayerData.isA)
            return;
        hateList.Remove(uid);
        hateList.Insert(0, uid);
    }

    /// <summary>Takes the first enemy in reach as target, unless there is one. False when nobody is there.</summary>
    public bool SearchEnemy()
    {
        if (!IsActivity)
            return false;
        if (target is not null)
            return true;
        var reach = Player.MonsterCfg?.Distance ?? Player.PlayerAttrComputeControl.GetAttrValue(WARNING_DISTANCE);
        found = RPG.PlayerManager.GetAllEnemyList(Player, isRemove: false)?.Find(enemy => Player.DistanceTo(enemy) < reach);
        if (found is null)
            return false;
        SelectOneSkill();
        return true;
    }

    /// <summary>Selects the monster's next skill, one after the other and again from the first. Those of the other battle alone are passed over.</summary>
    public void SelectOneSkill()
    {
        if (!IsActivity || Player.MonsterCfg is not { Skills: var skills })
            return;
        for (var i = 0; i < skills.Length; i++)
        {
            var skill = TableManager.Instance.Config.InBattleSkill.GetOrDefault(skills[SelectSkillIndex]);
            SelectSkillIndex = (SelectSkillIndex + 1) % skills.Length;
            if (skill is null)
                continue;
            selectSkillCfg = skill;
            return;
        }
    }

    public override void RecoverManager()
    {
        Player.PlayerObjRoot.OrNone()?.Get<BehaviorPlayerHelper>()?.Destroy();
        base.RecoverManager();
        found = null;
        hateList.Clear();
        EngineLog.Error("AI控制器被回收");
    }

    private void Hide()
    {
        if (!IsActivity)
            return;
        Player.PlayerModelControl.ShowSkeletonEffectAnimator(SKELETON_EFFECT_ANIMATOR_TYPE.HIDE);
        TimerManager.Instance.AddAction(this, Remove, RemoveAfter);
    }

    private void Remove()
    {
        if (IsActivity)
            RPG.PlayerManager.RemovePlayerByCharacterUid(Player.PlayerData.uid);
    }
}
