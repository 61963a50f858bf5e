namespace Vexa.Game.Battle.Rules;

/// <summary>The attributes of one unit, by slot number (<see cref="AttrType"/>), and the formulas that run over all of them.</summary>
public sealed class Attrs : IMemory
{
    private readonly AttrInterface?[] attributeArray = new AttrInterface?[AttrType.Length];
    private readonly List<int> updates = [];

    /// <summary>Those of the slots that have formulas, in the same order.</summary>
    private readonly List<AttrInterface> computed = [];
    private readonly List<IFormula> attributesFormula = [];
    private bool isComputedKnown;

    /// <summary>The slot that everybody asks for all the time.</summary>
    private Attr<bool>? life;

    /// <summary>Whether the unit lives.</summary>
    public bool IsLive => life is { Value: true };

    public static Attrs New() => MemoryPool.Acquire<Attrs>();

    public static void Release(Attrs attributies) => attributies.Release();

    public void Release() => MemoryPool.Release(this);

    public void Clear()
    {
        foreach (var id in updates)
            Ahead.Call(attributeArray[id]);
        foreach (var id in updates)
        {
            attributeArray[id]!.Release();
            attributeArray[id] = null;
        }
        life = null;
        updates.Clear();
        computed.Clear();
        attributesFormula.Clear();
    }

    /// <summary>Fills a slot, or resets the base value of a filled one, whose formulas and listeners stay.</summary>
    public Attr<T> AddAttribute<T>(int id, T defualtValue) where T : struct
    {
        if (attributeArray[id] is not null)
            return Typed<T>(id).SetValue(defualtValue, 0);
        var attr = Attr<T>.New(defualtValue, this);
        attributeArray[id] = attr;
        if (id == AttrType.IS_LIVE)
            life = attr as Attr<bool>;
        updates.Add(id);
        return attr;
    }

    public Attr<float> AddAttribute(Attribute type, float value) => AddAttribute((int)type, value);

    public Attr<T> AddAttribute<T>(int id, T defualtValue, FormulaInterface<T> formula) where T : struct =>
        AddAttribute(id, defualtValue).AddFormular(formula, this);

    public Attr<T> AddFormula<T>(int id, FormulaInterface<T> formula) where T : struct =>
        Typed<T>(id).AddFormular(formula, this);

    public Attr<float> AddFormula(Attribute type, FormulaInterface<float> formula) => AddFormula((int)type, formula);

    /// <summary>Adds a formula that runs over the whole set once a frame.</summary>
    public void AddFormula(IFormula formula) => attributesFormula.Add(formula);

    public void RemoveAttribute(int id)
    {
        if (attributeArray[id] is not { } attr)
            return;
        attributeArray[id] = null;
        if (id == AttrType.IS_LIVE)
            life = null;
        updates.Remove(id);
        computed.Remove(attr);
        attr.Release();
    }

    /// <summary>The slot, made when empty; none when it holds another type of value.</summary>
    public Attr<T>? GetAttribute<T>(int id) where T : struct =>
        attributeArray[id] is { } filled ? filled as Attr<T> : AddAttribute(id, default(T));

    public Attr<float>? GetAttribute(int id) => GetAttribute<float>(id);

    public Attr<float>? GetAttribute(Attribute type) => GetAttribute<float>((int)type);

    public Attr<float>? GetAttribute(AttributeGlobal type) => GetAttribute<float>((int)type);

    public bool Has(int id) => attributeArray[id] is not null;

    public bool Has(Attribute type) => Has((int)type);

    /// <summary>The effective value; an empty slot reads as zero and stays empty.</summary>
    public T GetValue<T>(int id) where T : struct => GetOr(id, default(T));

    public float GetValue(int id) => GetOr(id, 0f);

    public float GetValue(Attribute type) => GetOr((int)type, 0f);

    public float GetValue(AttributeGlobal type) => GetOr((int)type, 0f);

    public T GetOr<T>(int id, T def) where T : struct => attributeArray[id] is Attr<T> attr ? attr.Value : def;

    public float GetOr(Attribute type, float def) => GetOr((int)type, def);

    public void SetValue<T>(int id, T value, int reason = 0) where T : struct => Typed<T>(id).SetValue(value, reason);

    public void SetValue(Attribute type, float value, int reason = 0) => SetValue((int)type, value, reason);

    public void SetValue(AttributeGlobal type, float value, int reason = 0) => SetValue((int)type, value, reason);

    public void AddValue(Attribute type, float value, int reason = 0) => SetValue(type, GetValue(type) + value, reason);

    public void UpdateValue(int id) => attributeArray[id]?.UpdateValue();

    public void UpdateValue(Attribute type) => UpdateValue((int)type);

    public void UpdateValue(AttributeGlobal type) => UpdateValue((int)type);

    /// <summary>Once a frame: all formulas of the slots in the order in which the slots came, then those of the set.</summary>
    public void Update(float dt)
    {
        if (!isComputedKnown)
            FindComputed();
        for (var i = 0; i < computed.Count; i++)
            computed[i].UpdateValue();
        for (var i = 0; i < attributesFormula.Count; i++)
            attributesFormula[i].InvokeFormula(this, dt);
    }

    internal void FormulasChanged() => isComputedKnown = false;

    private void FindComputed()
    {
        isComputedKnown = true;
        computed.Clear();
        foreach (var id in updates)
        {
            if (attributeArray[id] is { HasFormulas: true } attr)
                computed.Add(attr);
        }
    }

    private Attr<T> Typed<T>(int id) where T : struct =>
        GetAttribute<T>(id) ?? throw new InvalidOperationException(
            $"Attribute {id} holds a {attributeArray[id]!.ValueType.Name}, not a {typeof(T).Name}.");
}
