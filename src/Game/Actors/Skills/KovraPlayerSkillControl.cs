/*
 * Decides whether an actor may cast, hands the cast to an object made for its skill type, and
 * turns the hits that come back into buffs and formula results. UseSkill sets IsDoingSkill and
 * starts that object; the object calls Hit for its targets and SkillFinish at its end, which frees
 * the actor for the next cast. Hit leads to ComputeSkillOnce, which goes through Apply for each
 * target. A buff or a hit can end the caster in the middle of a call, so IsActivity is asked again
 * between such steps.
 */
using CManager;
using CTools;
using static Common.ANIMTION_TYPE;
using static Common.CommonEnum;
using static Vexa.Game.Actors.KovraStructManager;

namespace Vexa.Game.Actors;

/// <summary>Casts an actor's skills, one at a time, and works out every hit that comes of them.</summary>
public sealed class KovraPlayerSkillControl : KovraPlayerSubControl
{
    private const string HitEffect = "CommonHit" + AssetEndings.Template;

    /// <summary>In front of the figures.</summary>
    private const float HitDepth = -5;

    /// <summary>How often, in percent, a hit makes somebody flinch.</summary>
    private const int Flinches = 10;

    /// <summary>
    /// When each skill was last cast, by skill ID, on the clock of Now and in the same seconds as
    /// Cd.
    /// </summary>
    private readonly Dictionary<int, float> allSkillCDDic = [];
    /// <summary>
    /// Null between casts, and also during a cast whose show row is missing or names no listed
    /// type.
    /// </summary>
    private KovraSkillSubControl? skillSubControl;

    /// <summary>From an accepted cast to its end.</summary>
    public bool IsDoingSkill { get; private set; }

    /// <summary>In seconds of game time.</summary>
    public float lastSkillEndTime { get; private set; }

    /// <summary>Skills that the character cast before it came here may still have to rest.</summary>
    public override void InitManager(KovraManager rpg, KovraPlayerControl player)
    {
        base.InitManager(rpg, player);
        foreach (var skill in player.PlayerData.equipSkillList ?? [])
        {
            // cdTime holds the moment of the last cast, not the time that remains, since UseSkill
            // writes Now into it.
            if (skill.cdTime > 0)
                allSkillCDDic[skill.skillConfigId] = skill.cdTime;
        }
    }

    public override void RecoverManager()
    {
        // Ends a running cast first, so that its timers are stopped before the rest is recovered.
        SkillFinish();
        base.RecoverManager();
        // InitManager only adds entries, so rests left here would pass to the next actor that uses
        // this object.
        allSkillCDDic.Clear();
    }

    internal override void Pause(bool isPaused)
    {
        base.Pause(isPaused);
        skillSubControl?.Pause(isPaused);
    }

    public bool SkillIsCD(int skillCfgId) => Rests(TableManager.Instance.Config.InBattleSkill[skillCfgId]);

    /// <summary>Begins a cast. False when the actor is busy, unable or in town, or when the skill still rests.</summary>
    public bool UseSkill(BattleSkillCfg? skillCfg, BattleSkillShowCfg? skillShowCfg, BattleSkillBulletCfg? skillBulletCfg,
        KovraPlayerControl? targetPlayer, Vector2 targetPos)
    {
        if (!IsActivity || IsDoingSkill || !Player.PlayerStateControl.CanUseSkill
            || RPG.SceneManager.CurrBattleSceneConfig?.MapFlag == ChapterFlag.LOBBY)
            return false;
        // The actor turns to an enemy before the rest is checked, so a refused cast can still turn
        // him.
        if (targetPlayer is not null && Player.IsEnemyOf(targetPlayer))
            Player.PlayerNavControl.PlayerLookAtPos(targetPos);
        if (skillCfg is null || Rests(skillCfg))
            return false;
        // The rest counts from the start of the cast, not from its end.
        allSkillCDDic[skillCfg.ID] = Now;
        // The same moment goes into the character's data, where InitManager finds it when the
        // character gets another control.
        if (Player.PlayerData.equipSkillList?.Find(skill => skill.skillConfigId == skillCfg.ID) is { } equipped)
            equipped.cdTime = Now;
        // Must be set before the buffs and the cast run: either may lead to SkillFinish, which
        // does nothing while this is false, and the actor would then stay busy.
        IsDoingSkill = true;
        skillSubControl = (SKILL_TYPE?)skillShowCfg?.SkillType switch
        {
            SKILL_TYPE.FIXED_POINT_SKILL => new KovraSkillSubFixedPointControl(),
            SKILL_TYPE.FLASH_SKILL => new KovraSkillFlashControl(),
            SKILL_TYPE.TRACTION_SKILL => new KovraSkillTractionControl(),
            SKILL_TYPE.CHARGE_SKILL => new KovraSkillChargeControl(),
            SKILL_TYPE.JUMP_SKILL => new KovraSkillJumpControl(),
            _ => null,
        };
        // The show row cannot be null here, because without one no object was made above.
        skillSubControl?.InitManager(RPG, Player, skillCfg, skillShowCfg!, skillBulletCfg);
        if (skillShowCfg is { PlaySkeletonEffect: true })
            Player.PlayerModelControl.ShowSkeletonEffectAnimator(SKELETON_EFFECT_ANIMATOR_TYPE.CHANGE_BIG);
        // If a casting buff recovers this control, SkillFinish has cleared skillSubControl, and
        // the check below keeps the cast from starting.
        AddBuffByStr(skillCfg.CastingBuffIdArr, targetPlayer);
        if (skillSubControl is { } cast)
            cast.UseSkill(skillCfg, targetPlayer, targetPos);
        else
            SkillFinish();
        // A buff or a hit may have ended the caster.
        if (IsActivity)
            Player.PlayerAIControl.SelectOneSkill();
        // True means that the cast was accepted; it may already be over.
        return true;
    }

    public void SkillFinish()
    {
        // The cast object, StopSkill and RecoverManager all end here, so a second call must change
        // nothing, the end time included.
        if (!IsDoingSkill)
            return;
        skillSubControl?.RecoverManager();
        skillSubControl = null;
        (lastSkillEndTime, IsDoingSkill) = (Now, false);
    }

    public void StopSkill() => SkillFinish();

    /// <summary>Puts on the buffs that a row writes as "percent,buff|…", each with its chance. "-1", "0" and nothing mean none.</summary>
    public void AddBuffByStr(string buffStrInfo, KovraPlayerControl? targetPlayer)
    {
        if (!RowEffects.IsSet(buffStrInfo))
            return;
        if (!NumberPairs.TryRead(buffStrInfo, out var buffs))
        {
            OutLogManager.Instance.LogError("buff信息错误！");
            return;
        }
        foreach (var (chance, id) in buffs)
        {
            if (!IsActivity)
                return;
            // One roll for each buff, not for each bearer, so a buff for the whole side goes to
            // all its bearers or to none. A roll of 30 fails a chance of 30 and passes one of 31.
            if (RPG.Chance.Below(100) >= chance)
                continue;
            foreach (var bearer in BearersOf(id, targetPlayer))
                bearer.PlayerBuffControl?.AddBuff(id, Player);
        }
    }

    /// <summary>Where a skill shows its hits: at the place it was aimed at, and in the middle of everybody else.</summary>
    public void Hit(IReadOnlyList<KovraPlayerControl> targets, BattleSkillCfg skill, BattleSkillShowCfg? show,
        KovraPlayerControl? aimedAt, Vector2 targetPos) => ComputeSkillOnce(Player, targets, skill, show,
        [.. targets.Select(target => ReferenceEquals(target, aimedAt) ? targetPos : target.PlayerModelControl.GetModelPointPos(ModelPoint.Center))]);

    /// <summary>One hit on each target: friends get what the skill gives, enemies what it does.</summary>
    public void ComputeSkillOnce(KovraPlayerControl? player, IReadOnlyList<KovraPlayerControl> targetList, BattleSkillCfg skillCfg,
        BattleSkillShowCfg? skillShowCfg, IReadOnlyList<Vector2> hitPosList)
    {
        if (!IsActivity)
            return;
        // Once for each call, however many targets there are.
        CallCharacters(skillCfg);
        // hitPosList runs parallel to targetList and must be at least as long.
        for (var i = 0; i < targetList.Count && IsActivity; i++)
        {
            var (target, place) = (targetList[i], hitPosList[i]);
            // Asked anew for each target, since an earlier hit may have ended the striker or
            // somebody later in the list.
            if (player is not { IsActivity: true } || !target.IsActivity || target.PlayerAIControl.PlayerIsDeath)
                continue;
            if (!player.IsEnemyOf(target))
                Apply(player, target, skillCfg);
            else if (target.PlayerStateControl.CanBeAttack)
            {
                // Shown before Apply, which may end the target; ShowHit does not ask whether he is
                // still there.
                ShowHit(target, place);
                Apply(player, target, skillCfg);
            }
            else if (target.PlayerStateControl.CheckHaveState(PlayerState.WUDI))
                NotifyManager.Instance.Notify(EventEnum.E.KOVHEADBLOOD_SHOW_FLY, RPG, new object[] { target, place }, "", FLY_TYPE.WUDI);
        }
    }

    /// <summary>
    /// A skill without an entry is ready. With a Cd of 5 and a cast at 100, it rests at 104.9 and
    /// is ready at 105.
    /// </summary>
    private bool Rests(BattleSkillCfg skill) => allSkillCDDic.TryGetValue(skill.ID, out var last) && Now - last < skill.Cd;

    private void Apply(KovraPlayerControl player, KovraPlayerControl target, BattleSkillCfg skill)
    {
        // Buffs go on before the formula runs, and if they end either side, the formula is left
        // out.
        AddBuffByStr(skill.HitBuffIdArr, target);
        if (target.IsActivity && player.IsActivity)
            player.PlayerFormulaControl.ComputeSkillAttr(player, target, skill);
    }

    private void ShowHit(KovraPlayerControl target, Vector2 place)
    {
        target.PlayerEffectControl.PlayEffect(HitEffect, null, new Vector3(place, HitDepth));
        // The roll comes first, so each shown hit draws one number here even when the target
        // cannot flinch. Changing the order would shift the rolls that follow.
        if (RPG.Chance.Below(100) < Flinches && target.PlayerStateControl.IsCanHit && !target.PlayerSkillControl.IsDoingSkill && !target.PlayerData.isA)
        {
            if (target.PlayerNavControl.isMoving)
                target.PlayerNavControl.StopMove();
            target.Player2DAnimControl.Play(HIT, IDLE);
        }
        target.PlayerModelControl.ShowSkeletonEffectAnimator(SKELETON_EFFECT_ANIMATOR_TYPE.WHITE);
    }

    /// <summary>
    /// The buff's own row decides who bears it, not the skill; the target matters only for TARGET.
    /// </summary>
    private KovraPlayerControl[] BearersOf(int buff, KovraPlayerControl? target)
    {
        if (TableManager.Instance.Config.InBuffCfg.GetOrDefault(buff) is not { AddRound: var round })
        {
            OutLogManager.Instance.LogError("buff未配置 id:" + buff);
            return [];
        }
        switch ((BUFF_ADD_ROUND)round)
        {
            case BUFF_ADD_ROUND.TARGET:
                return target is null ? [] : [target];
            case BUFF_ADD_ROUND.ACTOR:
                return [Player];
            case BUFF_ADD_ROUND.ALL_OUR:
                // Copied into an array, so that AddBuff may change AllPlayerDic while AddBuffByStr
                // walks through the bearers.
                return [.. RPG.PlayerManager.AllPlayerDic.Values.Where(friend =>
                    !Player.IsEnemyOf(friend) && friend.PlayerData.character_type != CHARACTER_TYPE.TOWER)];
            default:
                OutLogManager.Instance.LogError("类型未实现 add_round:" + round);
                return [];
        }
    }

    /// <summary>Monsters that a skill calls fight for the caster's side.</summary>
    private void CallCharacters(BattleSkillCfg skill)
    {
        if (skill.CallIdArray is "" or "-1")
            return;
        foreach (var id in skill.CallIdArray.Split(','))
        {
            // What is no number counts as 0, a monster that nobody knows.
            _ = int.TryParse(id, out var monster);
            // They appear at the scene's initial place, not beside the caster.
            RPG.PlayerManager.InitPlayer(
                RPG.PlayerInitManager.CreateMonsterOrCallChar(monster, 0, RPG.SceneManager.SceneInitPos, Player.PlayerData.isA, 0));
        }
    }
}
