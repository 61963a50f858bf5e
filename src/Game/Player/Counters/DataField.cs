namespace Vexa.Game.Player;

/// <summary>Hears of a counter: its new value, its old one, and why it changed.</summary>
public delegate void DataFieldChange(float value, float old, int reason);

/// <summary>Something that is counted about a player.</summary>
public sealed class DataField(float value)
{
    private DataFieldChange? OnValueChange;

    public float Value { get; private set; } = value;

    public void SetValue(float value, int reason = 0)
    {
        if (value == Value)
            return;
        var old = Value;
        Value = value;
        OnValueChange?.Invoke(value, old, reason);
    }

    public void AddListener(DataFieldChange listener) => OnValueChange += listener;

    public void RemoveListener(DataFieldChange listener) => OnValueChange -= listener;
}
