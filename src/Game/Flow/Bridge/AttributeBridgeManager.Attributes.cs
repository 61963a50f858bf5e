/*
 * Gathers what the modules of the player grant his hero and turns it into the numbers in
 * Attributes. GetAttributeInfo folds the sources into one sum, in order of AttributePlace;
 * CalculateAttribute takes such a sum and refills Attributes from it. FightValue and the battle
 * reports read only the outcome, so they are as fresh as the last CalculateAttribute.
 */
using Vexa.Game.Battle.Rules;

namespace Vexa.Game.Flow;

public sealed partial class AttributeBridgeManager
{
    /// <summary>The hero's attributes as the lobby shows them.</summary>
    public Attrs Attributes { get; } = Attrs.New();

    /// <summary>How strong the player is, in one number.</summary>
    public int FightValue => (int)MathF.Round(
        MathF.Floor(GetAttrbuteValue(AttrType.MAX_HP)) * 1.5f
        + MathF.Floor(GetAttrbuteValue(AttrType.TotalDAMAGE)) * 3
        + MathF.Floor(GetAttrbuteValue(AttrType.ARMOR)) * 2);

    /// <summary>With a change of these the hero may be stronger or weaker than before.</summary>
    public static ModuleBase[] Sources => [.. Data.GetModules<IAttributeSource>().OfType<ModuleBase>(), Data.EquipmentGemModule];

    public float GetAttrbuteValue(int type) => Attributes.GetValue(type);

    /// <summary>What everything that the player has gives to his hero.</summary>
    public ModuleAttributeInfo GetAttributeInfo() => Data.GetModules<IAttributeSource>()
        .OrderBy(static source => source.AttributePlace)
        .Aggregate(new ModuleAttributeInfo(), static (sum, source) => sum + source.GetAttributeInfo());

    /// <summary>Works the attributes out anew.</summary>
    public void CalculateAttribute(ModuleAttributeInfo info)
    {
        var tables = TableManager.Instance.Config;
        // The same Attributes object is refilled on each call, so what the last one left has to go
        // first.
        Attributes.Clear();
        foreach (var (type, value) in info.AttrDic)
            Attributes.AddAttribute(type, value);
        // Ids without a row in InSkillExt drop out through OfType; the rest keep the order of
        // EntryArr.
        foreach (var entry in info.EntryArr.Select(tables.InSkillExt.GetOrDefault).OfType<SkillExtCfg>())
        {
            foreach (var change in ChangesOf(entry.Effect, entry.ExtraEffects))
                Change(change, change.Value);
        }
        foreach (var (id, value) in info.TalentDic)
        {
            if (tables.InSkillTalent.GetOrDefault(id) is not { } talent)
                continue;
            // The amount is what the talent has reached, from TalentDic, where entries above use
            // the row's own Value.
            foreach (var change in ChangesOf(talent.Effect, talent.ExtraEffects))
                Change(change, value);
        }
        // The base values are read only now, since entries and talents above may have changed
        // them.
        Attributes.AddAttribute(AttrType.MAX_HP, Attributes.GetValue(AttrType.BASE_HP), CharAttrFormula.AttrCalculateMaxHp);
        Attributes.AddAttribute(AttrType.TotalDAMAGE, Attributes.GetValue(AttrType.BASE_DAMAGE), CharAttrFormula.AttrCalculateDamage);
        Attributes.AddAttribute(AttrType.ARMOR, Attributes.GetValue(AttrType.BASE_ARMOR), CharAttrFormula.AttrCalculateArmor);
    }

    private static IEnumerable<EffectModifyAttributeCfg> ChangesOf(EffetInfo first, EffetInfo[] others) => others.Prepend(first)
        .Where(static effect => effect.Type == EffectType.MOD_ATTR)
        .Select(static effect => TableManager.Instance.Config.InEffectModifyAttribute.GetOrDefault(effect.ID))
        .OfType<EffectModifyAttributeCfg>();

    /// <summary>
    /// Order counts: from 100, times 1.5 and then plus 10 gives 160, the other way round 165.
    /// Attributes must hold the AttrType, as the result is used without a null check.
    /// </summary>
    private void Change(EffectModifyAttributeCfg change, float value) => Attributes.GetAttribute(change.AttrType)!.AddFormular(
        change.Method == AttributeMethod.MUL
            ? (float _, ref float sum) => sum *= value
            : (float _, ref float sum) => sum += value);
}
