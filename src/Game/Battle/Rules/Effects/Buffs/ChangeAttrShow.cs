namespace Vexa.Game.Battle.Rules;

/// <summary>Changes an attribute as long as it lasts; several changes add up in the order in which they came.</summary>
public abstract class AttributeShow<TAttribute> : BaseShow where TAttribute : struct, System.Enum
{
    /// <summary>Made once: units take on and lose such changes all the time.</summary>
    private readonly FormulaFuncion<float> adding;
    private readonly FormulaFuncion<float> multiplying;
    private AttributeChange<TAttribute> config = null!;
    private Attr<float>? attribute;
    private float value;

    protected AttributeShow() => (adding, multiplying) = (Add, Multiply);

    /// <summary>A factor on the amount that may change meanwhile.</summary>
    protected virtual float Factor => 1;

    protected virtual bool IsLimited => !config.IgnorClamp;

    public override bool IsEnableUpdate() => false;

    public override void OnExit()
    {
        attribute?.RemoveFormular(adding).RemoveFormular(multiplying).UpdateValue();
        attribute = null;
    }

    protected void Change(Attrs? set, int slot, AttributeChange<TAttribute> row, float amount)
    {
        (config, value) = (row, amount);
        attribute = set?.GetAttribute(slot) ?? set?.AddAttribute(slot, 0f);
        attribute?.AddFormular(row.Method == AttributeMethod.MUL ? multiplying : adding).UpdateValue();
    }

    private void Add(float baseValue, ref float result) => result = Limit(result + value * Factor);

    private void Multiply(float baseValue, ref float result) => result = Limit(result * value * Factor);

    private float Limit(float result) => IsLimited ? MathF.Max(MathF.Min(result, config.Max), config.Min) : result;
}

/// <summary>Changes an attribute of a unit; what passive skills change grows with them.</summary>
public abstract class UnitAttributeShow : AttributeShow<Attribute>
{
    private int target;
    private bool passiveAddition;

    protected override float Factor => passiveAddition ? 1 + (Battle.AttributesOf(target)?.GetValue(AttrType.PRE_PASSIVE) ?? 0) : 1;

    protected void Change(AttributeChange<Attribute> row, float usual)
    {
        TryGetValue(out var amount, usual);
        target = GetUserParmas(out EffectParmas.TargetInfo told) ? told.target : Caster;
        passiveAddition = GetUserParmas(out EffectParmas.SkillInfo skill) && skill.type == SkillType.PASSIVE;
        Change(Battle.AttributesOf(target), (int)row.AttrType, row, amount);
    }
}

/// <summary>Changes it by as much as its row says.</summary>
[Effect(EffectType.MOD_ATTR)]
public sealed class ChangeAttrShow : UnitAttributeShow
{
    public override void OnInit()
    {
        var row = Rows.InEffectModifyAttribute.Get(Id);
        Change(row, row.Value);
    }
}

/// <summary>Changes it more with each wave that has come.</summary>
[Effect(EffectType.MOD_ATTR_WAVE)]
public sealed class ChangeWaveAttrShow : UnitAttributeShow
{
    public override void OnInit()
    {
        var row = Rows.InEffectModifyAttributeWave.Get(Id);
        Change(row, row.Value * (GetUserParmas(out EffectParmas.WavesInfo then) ? then.waves : Services.MapService.WavesSoFar));
    }
}

/// <summary>Changes something that holds for the whole battle.</summary>
[Effect(EffectType.MOD_ATTR_GLOBAL)]
public sealed class ChangeGlobalAttrShow : AttributeShow<AttributeGlobal>
{
    protected override bool IsLimited => true;

    public override void OnInit()
    {
        var row = Rows.InEffectModifyAttributeGlobal.Get(Id);
        TryGetValue(out var amount, row.Value);
        Change(Services.GlobalService.Attributes, (int)row.AttrType, row, amount);
    }
}
