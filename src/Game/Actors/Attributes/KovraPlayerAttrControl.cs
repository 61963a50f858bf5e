/*
 * Keeps two numbers for each attribute: a base value that callers change, and a current value that
 * they read. A change enters through SetBaseAttributeValue, which recalculates the attribute, then
 * the formulas that name it as a dependency, and then tells the listeners. Attributes without a
 * formula simply show their base value. InitManager must have filled the tables before values are
 * changed, and RecoverManager empties them again.
 */
using static Vexa.Game.Actors.KovraPlayerFormulaControl;
using static Vexa.Game.Actors.KovraStructManager;
using static Vexa.Game.Actors.KovraStructManager.ATTR_TYPE;

namespace Vexa.Game.Actors;

/// <summary>An actor's attributes: base values, which others change, and what follows from them, which others read.</summary>
public sealed class KovraPlayerAttrControl : KovraPlayerSubControl
{
    private const int AlertDistance = 3;

    private readonly Dictionary<ATTR_TYPE, int> baseAttributes = [];
    private readonly Dictionary<ATTR_TYPE, int> currentAttributes = [];
    /// <summary>
    /// A key may hold null once its last listener is removed, and notifying allows for that.
    /// </summary>
    private readonly Dictionary<ATTR_TYPE, AttributeChangedHandler?> listeners = [];

    /// <summary>In the order in which they were registered: the maximum of health stands before health itself.</summary>
    private readonly OrderedDictionary<ATTR_TYPE, FormulaBase> formulas = [];

    /// <summary>
    /// Both values are current values, after the formula. They can be equal for the attribute that
    /// was set itself, as when healing at full health.
    /// </summary>
    public delegate void AttributeChangedHandler(ATTR_TYPE attribute, int oldValue, int newValue);

    public override void InitManager(KovraManager rpg, KovraPlayerControl player)
    {
        base.InitManager(rpg, player);
        // Each attribute needs an entry before the first formula is registered, because the
        // formulas and UpdateAttrValue index the tables directly and would throw on a missing key.
        foreach (var attribute in Enum.GetValues<ATTR_TYPE>())
            (baseAttributes[attribute], currentAttributes[attribute]) = (0, 0);
        // LIMIT_HP must stay ahead of REAL_HP. A change of BASE_HP updates both in one pass, and
        // health has to see the new maximum.
        RegisterFormula(LIMIT_HP, new LimitHpFormula());
        RegisterFormula(REAL_HP, new RealHpFormula());
        RegisterFormula(ATK, new AtkFormula());
        RegisterFormula(FIRE_ATK, new FireAtkFormula());
        RegisterFormula(ICE_ATK, new IceAtkFormula());
        RegisterFormula(FLASH_ATK, new FlashAtkFormula());
        RegisterFormula(POISON_ATK, new PoisonAtkFormula());
        RegisterFormula(DEF, new DefFormula());
        RegisterFormula(REAL_MP, new RealMpFormula());
        RegisterFormula(FIRE_DEF, new FireDefFormula());
        RegisterFormula(ICE_DEF, new IceDefFormula());
        RegisterFormula(FLASH_DEF, new FlashDefFormula());
        RegisterFormula(POISON_DEF, new PoisonDefFormula());
        RegisterFormula(DODGE, new DodgeFormula());
        RegisterFormula(REAL_MAGIC_SPEED, new RealMagicSpeedFormula());
        RegisterFormula(MOVE_SPEED, new MoveSpeedFormula());
        RegisterFormula(HP_RETURN, new HpReturnFormula());
        AddAttrValue(WARNING_DISTANCE, AlertDistance);
        // A hero's row takes precedence over a monster's; with neither, the attributes stay as set
        // above.
        AddMonsterAndPlayerAttr(player.HeroCfg?.Attributes ?? player.MonsterCfg?.Attributes ?? []);
    }

    public override void RecoverManager()
    {
        // Listeners are dropped too, so they must be added again after the next InitManager. Until
        // then GetAttrValue answers 0.
        base.RecoverManager();
        baseAttributes.Clear();
        currentAttributes.Clear();
        listeners.Clear();
        formulas.Clear();
    }

    public int GetAttrValue(ATTR_TYPE attribute) => currentAttributes.GetValueOrDefault(attribute);

    /// <summary>Changes a base value, and with it what depends on it. The same value again changes nothing and tells nobody.</summary>
    public void SetBaseAttributeValue(ATTR_TYPE attribute, int value)
    {
        // IsActivity is tested first, so that the emptied table is not indexed after
        // RecoverManager. The comparison is with the base value, not the current one.
        if (!IsActivity || baseAttributes[attribute] == value)
            return;
        var old = GetAttrValue(attribute);
        baseAttributes[attribute] = value;
        UpdateAttrValue(attribute);
        // Dependents are updated and their listeners told before the listeners of the attribute
        // itself, who can therefore already read the derived values.
        UpdateDependentAttributes(attribute);
        NotifyAttrListeners(attribute, old);
    }

    public void AddAttrValue(ATTR_TYPE attribute, int value) => SetBaseAttributeValue(attribute, baseAttributes.GetValueOrDefault(attribute) + value);

    public void ReAttrValue(ATTR_TYPE attribute, int value) => AddAttrValue(attribute, -value);

    /// <summary>From now on the attribute follows from others. Nobody is told of the change.</summary>
    public void RegisterFormula(ATTR_TYPE attribute, FormulaBase formula)
    {
        if (!IsActivity)
            return;
        // Replacing a formula keeps its place in the order; one that was removed and is registered
        // again goes to the end.
        formulas[attribute] = formula;
        UpdateAttrValue(attribute);
    }

    /// <summary>From now on the attribute is its own base value.</summary>
    public void RemoveFormula(ATTR_TYPE attribute)
    {
        if (formulas.Remove(attribute))
            UpdateAttrValue(attribute);
    }

    public void AddAttributeChangedListener(ATTR_TYPE attribute, AttributeChangedHandler listener)
    {
        if (IsActivity)
            listeners[attribute] = listeners.GetValueOrDefault(attribute) + listener;
    }

    public void RemoveAttributeChangedListener(ATTR_TYPE attribute, AttributeChangedHandler listener)
    {
        if (IsActivity)
            listeners[attribute] = listeners.GetValueOrDefault(attribute) - listener;
    }

    /// <summary>Rows number their attributes as actors do; other numbers belong to the other battle.</summary>
    private void AddMonsterAndPlayerAttr(GameConfig.Struct.Attribute[] attributes)
    {
        foreach (var attribute in attributes)
        {
            // An unknown number is skipped here, as SetBaseAttributeValue would throw on it.
            if (baseAttributes.ContainsKey((ATTR_TYPE)attribute.Type))
                AddAttrValue((ATTR_TYPE)attribute.Type, (int)attribute.Value);
        }
        // Fills health once all rows are in, since the maximum is final only then. BASE_HP 200
        // with PRO_HP 50 gives LIMIT_HP 300, and health rises from 0 to 300.
        AddAttrValue(REAL_HP, GetAttrValue(LIMIT_HP));
    }

    /// <summary>
    /// Health is written back to its base value as well, so a lowered maximum cuts it for good: at
    /// 300 with a maximum falling to 200 it becomes 200, and stays there when the maximum returns
    /// to 300.
    /// </summary>
    private void UpdateAttrValue(ATTR_TYPE attribute)
    {
        var value = formulas.TryGetValue(attribute, out var formula)
            ? formula.Calculate(baseAttributes, currentAttributes) : baseAttributes[attribute];
        currentAttributes[attribute] = value;
        // What goes over the maximum is lost: the next hit counts in full.
        if (attribute == REAL_HP)
            baseAttributes[attribute] = value;
    }

    private void UpdateDependentAttributes(ATTR_TYPE changed)
    {
        foreach (var (attribute, formula) in formulas)
        {
            // Only direct dependencies count, and a changed result is not passed on in turn. A
            // formula that reads another formula's result must therefore also list what that one
            // reads, as RealHpFormula does. Listeners must not add or remove formulas, which would
            // break this enumeration.
            if (!formula.GetDependencies().Contains(changed))
                continue;
            var old = GetAttrValue(attribute);
            UpdateAttrValue(attribute);
            // Here, unlike for the attribute that was set, an unchanged result is not reported.
            if (GetAttrValue(attribute) != old)
                NotifyAttrListeners(attribute, old);
        }
    }

    private void NotifyAttrListeners(ATTR_TYPE attribute, int oldValue) =>
        listeners.GetValueOrDefault(attribute)?.Invoke(attribute, oldValue, GetAttrValue(attribute));
}
