/*
 * Keeps a live DataField for each counter on top of the saved dictionary. InitData builds the
 * fields from the saved values; from then on reads, writes and listeners go to the fields, and
 * Save2Local copies them back. Setters don't mark the module dirty themselves, because Add gives
 * each field a listener that does so.
 */
namespace Vexa.Game.Player;

/// <summary>Counts what a player does, for tasks, unlocks and badges.</summary>
[Module(1)]
public sealed class DataFieldModule : ModuleBase<DataFieldData>
{
    private readonly Dictionary<DataFieldName, DataField> dataFields = [];

    public override void InitData()
    {
        base.InitData();
        foreach (var name in Enum.GetValues<DataFieldName>())
            Add(name, data.FieldDic.GetValueOrDefault(name));
    }

    public override void Save2Local()
    {
        // Until this copy the saved dictionary lags behind the fields, so it has to come before
        // the base call.
        foreach (var (name, field) in dataFields)
            data.FieldDic[name] = field.Value;
        base.Save2Local();
    }

    public float GetDataField(DataFieldName type) => FieldOf(type).Value;

    public bool Has(DataFieldName type) => dataFields.ContainsKey(type);

    /// <summary>
    /// Asks Has first, since GetDataField would create the counter at 0 and the fallback would
    /// never be seen.
    /// </summary>
    public float GetOr(DataFieldName type, float fallback) => Has(type) ? GetDataField(type) : fallback;

    public void SetDataField(DataFieldName type, float value) => FieldOf(type).SetValue(value);

    /// <summary>Forgets a counter and whoever listens to it; the next who asks finds a new one.</summary>
    public void RemoveDataField(DataFieldName type)
    {
        dataFields.Remove(type);
        // A value left here would come back with the next InitData.
        data.FieldDic.Remove(type);
        // No field changes its value here, so its listener doesn't mark the module dirty.
        SetDirty();
    }

    /// <summary>Keeps the highest value.</summary>
    public void SetDataFieldOnlyIncrease(DataFieldName type, float value)
    {
        if (value > GetDataField(type))
            SetDataField(type, value);
    }

    public void AddDataField(DataFieldName type, float value) => SetDataField(type, GetDataField(type) + value);

    public DataField AddChangeListener(DataFieldName type, DataFieldChange listener)
    {
        // The listener hears only later changes; the present value can be read from the returned
        // field.
        FieldOf(type).AddListener(listener);
        return FieldOf(type);
    }

    public DataField RemoveChangeListener(DataFieldName type, DataFieldChange listener)
    {
        FieldOf(type).RemoveListener(listener);
        return FieldOf(type);
    }

    private DataField FieldOf(DataFieldName type) => dataFields.GetValueOrDefault(type) ?? Add(type, 0);

    private DataField Add(DataFieldName type, float value)
    {
        var field = dataFields[type] = new DataField(value);
        field.AddListener((_, _, _) => SetDirty());
        return field;
    }
}
