namespace Vexa.Game.Battle.Rules;

public abstract partial class SkillBase
{
    private const float Never = 2147483648;

    private readonly List<EffetInfo> effects = [];

    /// <summary>Seconds until it can be cast again. A row without any is for one cast; one that was lowered to nothing is always ready.</summary>
    protected float CD
    {
        get
        {
            var seconds = Services.SkillService.DoModify(SkillConfig.CD, SkillModifyType.SKILL_MODIFY_CD, SkillConfig.ID);
            return seconds > 0 || SkillConfig.CD > 0 ? Math.Max(0, seconds) : Never;
        }
    }

    /// <summary>Casts that it can save up.</summary>
    protected int ChargeTimes => (int)Services.SkillService.DoModify(SkillConfig.ChargeTimes, SkillModifyType.SKILL_MODIFY_NUM, SkillConfig.ID);

    protected float DamageRatio => Services.SkillService.DoModify(
        SkillConfig.DamageRatio > 0 ? SkillConfig.DamageRatio : 1, SkillModifyType.SKILL_MODIFY_DAMAGE, SkillConfig.ID);

    /// <summary>What happens at the start of a cast.</summary>
    protected void AddFontEffect()
    {
        foreach (var effect in SkillConfig.FrontEffect)
            AddEffect(effect);
    }

    /// <summary>What a cast does.</summary>
    protected void AddMainEffect() => AddAll(SkillConfig.Effect, SkillModifyType.SKILL_MODIFY_EFFECT);

    /// <summary>What a later moment of a cast does: the entry at its place, or all of them.</summary>
    protected void AddMainExpandEffect(int index, bool doAll, bool useExpand)
    {
        var extra = useExpand ? SkillConfig.ExtraEffects2 : SkillConfig.ExtraEffects;
        AddAll(doAll || SkillConfig.ExtraEffectsToAllIndex ? extra : [extra[index]], SkillModifyType.SKILL_MODIFY_EFFECT2);
    }

    private void AddAll(ReadOnlySpan<EffetInfo> listed, SkillModifyType change)
    {
        effects.Clear();
        effects.AddRange(listed);
        Services.SkillService.DoModify(effects, change, SkillConfig.ID);
        // An effect may cast this skill again.
        foreach (var effect in effects.ToArray())
            AddEffect(effect);
    }
}
