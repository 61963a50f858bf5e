namespace Vexa.Game.Battle.Rules;

/// <summary>
/// One number or flag of a unit: a base value, formulas that make the effective value from it, and listeners
/// that hear of every change.
/// </summary>
public sealed class Attr<T> : AttrInterface where T : struct
{
    private const int UsualRoom = 2;

    private static readonly EqualityComparer<T> Values = EqualityComparer<T>.Default;

    /// <summary>Room for formulas that others need no more: few attributes have any, but it is never the same ones.</summary>
    private static readonly Stack<Step[]> spareRoom = new();

    private Step[] formulas = [];
    private int formulaCount;
    private AttributeChange? onValueChange;
    private T baseValue;
    private T shadow;
    private bool isDirty = true;
    private bool hasFallenBack;
    private Attrs? owner;

    public delegate void AttributeChange(T newValue, T oldValue, int reason);

    public Type ValueType => typeof(T);

    public T Value
    {
        get
        {
            if (formulaCount == 0)
                return baseValue;
            if (isDirty)
                Recompute();
            return shadow;
        }
        set => SetValue(value, 0);
    }

    /// <summary>The value last set, whatever the formulas make of it.</summary>
    public T BaseValue => baseValue;

    public bool HasFormulas => formulaCount > 0 || hasFallenBack;

    /// <param name="owner">The set that runs its formulas once a frame.</param>
    public static Attr<T> New(T t, Attrs? owner = null)
    {
        var attr = MemoryPool.Acquire<Attr<T>>();
        attr.owner = owner;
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
        Dirty();
        onValueChange?.Invoke(value, old, reason);
        return this;
    }

    public void UpdateValue()
    {
        if (formulaCount > 0)
            Recompute();
        else if (hasFallenBack)
            FallBack();
    }

    public void Dirty() => isDirty = true;

    public Attr<T> AddFormular(FormulaFuncion<T> formula) => Add(new Step(formula, null, null));

    /// <summary>Takes out the last formula equal to this one.</summary>
    public Attr<T> RemoveFormular(FormulaFuncion<T> formula)
    {
        var index = formulaCount - 1;
        while (index >= 0 && formulas[index].Function != formula)
            index--;
        if (index >= 0)
        {
            formulas.AsSpan(index + 1, --formulaCount - index).CopyTo(formulas.AsSpan(index));
            formulas[formulaCount] = default;
            hasFallenBack = formulaCount == 0;
            owner?.FormulasChanged();
        }
        Dirty();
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
        owner = null;
        Array.Clear(formulas);
        formulaCount = 0;
        if (formulas.Length == UsualRoom)
            spareRoom.Push(formulas);
        if (formulas.Length <= UsualRoom)
            formulas = [];
    }

    internal Attr<T> AddFormular(FormulaInterface<T> formula, Attrs set) => Add(new Step(null, formula, set));

    private Attr<T> Add(in Step step)
    {
        if (formulaCount == 0 && formulas.Length == 0)
            formulas = spareRoom.TryPop(out var spare) ? spare : new Step[UsualRoom];
        else if (formulaCount == formulas.Length)
            Array.Resize(ref formulas, formulaCount + UsualRoom);
        formulas[formulaCount++] = step;
        (hasFallenBack, isDirty) = (false, true);
        owner?.FormulasChanged();
        return this;
    }

    private void Recompute()
    {
        isDirty = false;
        var value = baseValue;
        for (var i = 0; i < formulaCount; i++)
            formulas[i].Invoke(baseValue, ref value);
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
        owner?.FormulasChanged();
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
