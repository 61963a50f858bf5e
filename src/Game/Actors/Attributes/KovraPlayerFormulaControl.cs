/*
 * Turns one use of a skill into changes of the target's attributes. ComputeSkillAttr reads the
 * skill's list of attributes and amounts, draws for a critical hit and picks a branch by skill
 * type: Hurt for damage, Lower for plain changes. Both write through the target's
 * KovraPlayerAttrControl, which caps health and tells listeners. The death checks come last, when
 * the whole list has been applied.
 */
using CManager;
using static Common.CommonEnum;
using static Vexa.Game.Actors.KovraStructManager;
using static Vexa.Game.Actors.KovraStructManager.ATTR_TYPE;

namespace Vexa.Game.Actors;

/// <summary>Works out what a hit does.</summary>
public sealed partial class KovraPlayerFormulaControl : KovraPlayerSubControl
{
    private const int Physical = 1, Fire = 2, Poison = 5, ChangeOfAttributes = 6;

    /// <summary>Each element has three attributes in a row, and its defence stands so much behind its attack.</summary>
    private const int ElementStep = 3, DefenceStep = 21;

    /// <summary>Applies one hit of a skill, and sees whether either actor died of it.</summary>
    public void ComputeSkillAttr(KovraPlayerControl player, KovraPlayerControl target, BattleSkillCfg skillCfg)
    {
        if (!IsActivity)
            return;
        // Checked before anything is applied, so a faulty list leaves both actors as they were. An
        // undefined attribute would otherwise throw in the middle of the list.
        if (!NumberPairs.TryRead(skillCfg.AttrArray, out var amounts) || amounts.Exists(static pair => !Enum.IsDefined((ATTR_TYPE)pair.First)))
        {
            OutLogManager.Instance.LogError($"InBattleSkill {skillCfg.ID}: \"{skillCfg.AttrArray}\" is no list of attributes and amounts.");
            return;
        }
        // The comparison is strict: with 30, a draw of 28 is critical and 29 is not.
        var isCritical = RPG.Chance.Below(100) + 1 < player.PlayerAttrComputeControl.GetAttrValue(PROBALLIY_PRO);
        switch (skillCfg.SkillType)
        {
            case Physical:
                Hurt(player, target, isCritical, AmountOf(ATK), null);
                break;
            case >= Fire and <= Poison:
                // Relies on the numbering of ATTR_TYPE: skill type 4 gives FIRE_ATK + 3 * 2, and
                // its defence lies 21 further on. Moving enum members breaks this.
                var element = FIRE_ATK + ElementStep * (skillCfg.SkillType - Fire);
                Hurt(player, target, isCritical, AmountOf(element), element);
                break;
            case ChangeOfAttributes:
                // Entries are applied in order and a repeated attribute counts each time, whereas
                // AmountOf takes only the first match.
                foreach (var (attribute, amount) in amounts)
                    Lower(target, (ATTR_TYPE)attribute, amount);
                break;
        }
        player.PlayerAIControl.PlayerDeathCheck();
        target.PlayerAIControl.PlayerDeathCheck();

        int AmountOf(ATTR_TYPE attribute) => amounts.Find(pair => pair.First == (int)attribute).Second;
    }

    /// <summary>Buffs hand over their changes here. They change no attribute.</summary>
    public void ComputeBuffAttr(KovraPlayerControl target, ATTR_TYPE type, int value) { }

    private static void Hurt(KovraPlayerControl player, KovraPlayerControl target, bool isCritical, int amount, ATTR_TYPE? element)
    {
        var (own, others) = (player.PlayerAttrComputeControl, target.PlayerAttrComputeControl);
        var (attack, defence) = (own.GetAttrValue(ATK) + amount, others.GetAttrValue(DEF));
        if (element is { } kind)
        {
            attack += own.GetAttrValue(kind);
            defence += others.GetAttrValue(kind + DefenceStep);
        }
        var factor = isCritical ? 1 + own.GetAttrValue(BASE_PRO) / 100.0 : 1;
        // The critical factor raises the attack, not the defence. Attack 120 against defence 50
        // does 70; with BASE_PRO 50 a critical hit does 1.5 * 120 - 50 = 130. Halves round to the
        // even number. Without the floor at 0, a strong defence would heal the target.
        var damage = Math.Max(0, (int)Math.Round(factor * attack - defence));
        others.ReAttrValue(REAL_HP, damage);
        // Shows the calculated damage, even when it is 0 or more than the health that was left.
        target.PlayerModelControl.ShowFlyWorld(isCritical ? FLYA_WORD_TYPE.CRI : FLYA_WORD_TYPE.RED_DAMAGE, damage);
    }

    private static void Lower(KovraPlayerControl target, ATTR_TYPE attribute, int amount)
    {
        // The amount is subtracted, so a negative one raises the attribute. Health still stops at
        // its maximum, while the number shown below is the amount as given.
        target.PlayerAttrComputeControl.ReAttrValue(attribute, amount);
        if (attribute == REAL_HP)
            target.PlayerModelControl.ShowFlyWorld(FLYA_WORD_TYPE.GREEN, amount);
    }
}
