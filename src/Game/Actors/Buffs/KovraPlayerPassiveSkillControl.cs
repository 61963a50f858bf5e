using static Vexa.Game.Actors.KovraStructManager;

namespace Vexa.Game.Actors;

/// <summary>An actor's passive skills, by what sets them off.</summary>
public sealed class KovraPlayerPassiveSkillControl : KovraPlayerSubControl
{
    private readonly Dictionary<CASTING_PASSIVE_TYPE, List<RunTimePassiveInfo>> allRuningPassiveDic = [];

    /// <summary>A passive skill that the actor has.</summary>
    public sealed record RunTimePassiveInfo(PassiveSkillCfgoupSkillCfg kov_passive_skill_cfg)
    {
        /// <summary>For skills that may work only so often; so far all work every time.</summary>
        public int doneNum { get; set; }

        public bool isFinish { get; set; }
    }

    public override void InitManager(KovraManager rpg, KovraPlayerControl player)
    {
        base.InitManager(rpg, player);
        var tables = TableManager.Instance.Config;
        foreach (var group in player.PlayerData.unlockPassiveSkillList ?? [])
        {
            foreach (var id in tables.InPassiveGroupSkill.GetOrDefault(group.passiveSkillCfgId)?.PassiveIdArray ?? [])
            {
                if (tables.InPassiveSkill.GetOrDefault(id) is { } row)
                    Add(row);
            }
        }
    }

    public override void RecoverManager()
    {
        base.RecoverManager();
        allRuningPassiveDic.Clear();
    }

    /// <summary>Something happened: each skill that waits for it has its chance.</summary>
    public void PassiveSkillTrigger(CASTING_PASSIVE_TYPE passiveTriggerType)
    {
        if (!allRuningPassiveDic.TryGetValue(passiveTriggerType, out var skills))
            return;
        foreach (var skill in skills.ToArray())
        {
            var row = skill.kov_passive_skill_cfg;
            var open = row.PassiveFunction.IndexOf('(');
            // A skill before it may have ended the actor.
            if (!IsActivity || RPG.Chance.Below(100) >= row.Chance || open < 0)
                continue;
            var control = row.PassiveFunction[..open] == "AddBuff" ? new KovraPassiveSubControl_AddBuff() : new KovraPassiveSubControl();
            control.InitManager(RPG, Player, skill);
            control.GenPassive();
            control.RecoverManager();
        }
    }

    private void Add(PassiveSkillCfgoupSkillCfg row)
    {
        var trigger = (CASTING_PASSIVE_TYPE)row.CastingType;
        if (!allRuningPassiveDic.TryGetValue(trigger, out var skills))
            allRuningPassiveDic.Add(trigger, skills = []);
        if (!skills.Exists(known => known.kov_passive_skill_cfg.ID == row.ID))
            skills.Add(new RunTimePassiveInfo(row));
    }
}
