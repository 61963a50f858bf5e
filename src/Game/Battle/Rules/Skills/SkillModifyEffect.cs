/*
 * Rewrites the list of effects that a cast is about to add, by a row read once through ReadRow.
 * The list is changed in place, and a method that a class doesn't handle leaves it as it was.
 */
namespace Vexa.Game.Battle.Rules;

/// <summary>Changes what the later moments of a cast do.</summary>
[SkillModifier(SkillModifyType.SKILL_MODIFY_EFFECT2)]
public class SkillModifyEffect2 : SkillModifyBase
{
    protected ModifySkillEffectCfg config { get; private set; } = null!;

    public override void Modify(List<EffetInfo> effects)
    {
        // EQUAL empties the list and then shares the step below: A and B with a row of C become C,
        // while ADD gives A, B, C.
        if (config.Method == MathMethod.EQUAL)
            effects.Clear();
        if (config.Method is MathMethod.ADD or MathMethod.EQUAL)
            effects.AddRange(config.Value);
    }

    protected override void ReadRow(int id) => config = Rows.InModifySkillEffect.Get(id);
}

/// <summary>Changes what a cast does.</summary>
[SkillModifier(SkillModifyType.SKILL_MODIFY_EFFECT)]
public sealed class SkillModifyEffect : SkillModifyEffect2
{
    public override void Modify(List<EffetInfo> effects)
    {
        if (config.Method == MathMethod.ADD_PARAMS)
            TakeParams(effects);
        else if (config.Method == MathMethod.ADD_TYPE_REPLACE_AND_PARAMS)
            AddTwin(effects);
        else
            base.Modify(effects);
    }

    private void TakeParams(List<EffetInfo> effects)
    {
        for (var i = 0; i < effects.Count; i++)
        {
            // The first change of the same type gives the parameters, and the ID stays. A new
            // entry is built, so the one from the skill's row isn't altered.
            if (Array.Find(config.Value, change => change.Type == effects[i].Type) is { } change)
                effects[i] = new EffetInfo(effects[i].Type, effects[i].ID, change.Params);
        }
    }

    private void AddTwin(List<EffetInfo> effects)
    {
        // The twin borrows the ID of the only effect there is, so any other count is logged and
        // changes nothing.
        if (effects.Count == 1 && config.Value is [var twin])
            effects.Add(new EffetInfo(twin.Type, effects[0].ID, twin.Params));
        else
            Log.Error($"验证错误，参数不正常 config.Value.Length ： {config.Value.Length} temp.Count ： {effects.Count}");
    }
}
