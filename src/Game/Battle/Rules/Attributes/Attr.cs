using Vexa.Framework;

namespace Vexa.Game.Battle;

/// <summary>
/// One number or flag of a unit: a base value, formulas that make the effective value from it, and listeners
/// that hear of every change.
/// </summary>
public sealed class Attr<T> : AttrInterface where T : struct
{
    private static readonly EqualityComparer<T> Values = EqualityComparer<T>.Default;

    private readonly List<Step> onFormula = [];
    private AttributeChange? onValueChange;
    private T baseValue;
    private T shadow;
    private bool isDirty = true;
    private bool hasFallenBack;

    public delegate void AttributeChange(T newValue, T oldValue, int reason);

    public Type ValueType => typeof(T);

    public T Value
    {
        get
        {
            if (onFormula.Count == 0)
                return baseValue;
            if (isDirty)
                Recompute();
            return shadow;
        }
        set => SetValue(value, 0);
    }

    /// <summary>The value last set, whatever the formulas make of it.</summary>
    public T BaseValue => baseValue;

    public static Attr<T> New(T t)
    {
        var attr = MemoryPool.Acquire<Attr<T>>();
        attr.baseValue = attr.shadow = t;
        attr.isDirty = true;
        return attr;
    }

    public Attr<T> SetValue(T value, int reason)
    {
        if (Values.Equals(value, baseValue))
            return this;
        var old = baseValue;
        baseValue = value;
        isDirty = true;
        onValueChange?.Invoke(value, old, reason);
        return this;
    }

    public void UpdateValue()
    {
        if (onFormula.Count > 0)
            Recompute();
        else if (hasFallenBack)
            FallBack();
    }

    public void Dirty() => isDirty = true;

    public Attr<T> AddFormular(FormulaFuncion<T> formula) => Add(new Step(formula, null, null));

    /// <summary>Takes out the last formula equal to this one.</summary>
    public Attr<T> RemoveFormular(FormulaFuncion<T> formula)
    {
        var index = onFormula.FindLastIndex(step => step.Function == formula);
        if (index >= 0)
        {
            onFormula.RemoveAt(index);
            hasFallenBack = onFormula.Count == 0;
        }
        isDirty = true;
        return this;
    }

    public Attr<T> AddChangeListener(AttributeChange change)
    {
        onValueChange += change;
        return this;
    }

    public Attr<T> RemoveListener(AttributeChange change)
    {
        onValueChange -= change;
        return this;
    }

    public void ClearListner() => onValueChange = null;

    public void Release() => MemoryPool.Release(this);

    public void Clear()
    {
        baseValue = shadow = default;
        isDirty = true;
        hasFallenBack = false;
        onValueChange = null;
        onFormula.Clear();
    }

    internal Attr<T> AddFormular(FormulaInterface<T> formula, Attrs set) => Add(new Step(null, formula, set));

    private Attr<T> Add(in Step step)
    {
        onFormula.Add(step);
        hasFallenBack = false;
        isDirty = true;
        return this;
    }

    private void Recompute()
    {
        isDirty = false;
        var value = baseValue;
        for (var i = 0; i < onFormula.Count; i++)
            onFormula[i].Invoke(baseValue, ref value);
        if (Values.Equals(value, shadow))
            return;
        var old = shadow;
        shadow = value;
        onValueChange?.Invoke(value, old, 0);
    }

    /// <summary>With the last formula gone the base value holds again, and the listeners need to know.</summary>
    private void FallBack()
    {
        hasFallenBack = false;
        if (Values.Equals(baseValue, shadow))
            return;
        var old = shadow;
        shadow = baseValue;
        onValueChange?.Invoke(baseValue, old, 0);
    }

    /// <summary>A formula, given as a function or as an object together with the set that it reads.</summary>
    private readonly record struct Step(FormulaFuncion<T>? Function, FormulaInterface<T>? Formula, Attrs? Set)
    {
        public void Invoke(T baseValue, ref T value)
        {
            if (Function is not null)
                Function(baseValue, ref value);
            else
                Formula!.InvokeFormula(Set!, baseValue, ref value);
        }
    }
}
