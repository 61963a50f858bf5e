using static Vexa.Game.Actors.KovraPlayerPassiveSkillControl;

namespace Vexa.Game.Actors;

/// <summary>What a passive skill does each time it is set off; this one does nothing.</summary>
public class KovraPassiveSubControl : KovraBase
{
    protected KovraPlayerControl Player { get; private set; } = null!;
    protected RunTimePassiveInfo PassiveInfo { get; private set; } = null!;

    public virtual void InitManager(KovraManager rpg, KovraPlayerControl player, RunTimePassiveInfo passiveInfo)
    {
        InitManager(rpg);
        (Player, PassiveInfo) = (player, passiveInfo);
    }

    public virtual void GenPassive() { }
}

/// <summary>Puts buffs on its owner, each with a chance of its own.</summary>
public sealed class KovraPassiveSubControl_AddBuff : KovraPassiveSubControl
{
    public override void GenPassive()
    {
        foreach (var entry in PassiveInfo.kov_passive_skill_cfg.PassiveFunctionParam.Split('|'))
        {
            if (NumberPairs.TryRead(entry, out var buffs) && buffs is [var buff] && RPG.Chance.Below(100) < buff.First)
                Player.PlayerBuffControl?.AddBuff(buff.Second, Player);
        }
    }
}
