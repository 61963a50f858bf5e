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
        {
            var field = dataFields[name] = new DataField(data.FieldDic.GetValueOrDefault(name));
            field.AddListener((_, _, _) => SetDirty());
        }
    }

    public override void Save2Local()
    {
        foreach (var (name, field) in dataFields)
            data.FieldDic[name] = field.Value;
        base.Save2Local();
    }

    public float GetDataField(DataFieldName type) => dataFields[type].Value;

    public void SetDataField(DataFieldName type, float value) => dataFields[type].SetValue(value);

    /// <summary>Keeps the highest value.</summary>
    public void SetDataFieldOnlyIncrease(DataFieldName type, float value)
    {
        if (value > GetDataField(type))
            SetDataField(type, value);
    }

    public void AddDataField(DataFieldName type, float value) => SetDataField(type, GetDataField(type) + value);

    public DataField AddChangeListener(DataFieldName type, DataFieldChange listener)
    {
        dataFields[type].AddListener(listener);
        return dataFields[type];
    }

    public DataField RemoveChangeListener(DataFieldName type, DataFieldChange listener)
    {
        dataFields[type].RemoveListener(listener);
        return dataFields[type];
    }
}
