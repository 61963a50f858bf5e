namespace Vexa.Game.Player;

/// <summary>Hears of a currency: its new amount, by how much it changed, and the <see cref="ChangeReason"/>.</summary>
public delegate void CurrencyChange(PlayerCurrencyType type, float value, float change, int reason);

/// <summary>An amount that a player holds outside the bag, never below zero.</summary>
public sealed class PlayerCurrency(PlayerCurrencyType type, double value, double max = 0)
{
    private CurrencyChange? OnValueChange;

    public PlayerCurrencyType Type => type;

    /// <summary>The most that fits; 0 for no end. Only what a player starts with may lie above.</summary>
    public double Max => max;

    public double Value { get; private set; } = Math.Max(value, 0);

    /// <summary>Tells the listeners also when nothing changed.</summary>
    public void SetValue(double value, ChangeReason reason = ChangeReason.Normal)
    {
        var old = Value;
        Value = Math.Clamp(value, 0, Max > 0 ? Max : double.MaxValue);
        OnValueChange?.Invoke(type, (float)Value, (float)(Value - old), (int)reason);
    }

    public bool Enough(double value) => value <= Value;

    public void Add(double value, ChangeReason reason)
    {
        SetValue(Value + value, reason);
        Tell(value);
    }

    /// <summary>Takes the whole price, or nothing.</summary>
    public bool Cost(double value, ChangeReason reason)
    {
        if (!Enough(value))
            return false;
        SetValue(Value - value, reason);
        Tell(-value);
        return true;
    }

    public void AddChangeListener(CurrencyChange listener) => OnValueChange += listener;

    public void RemoveListener(CurrencyChange listener) => OnValueChange -= listener;

    private void Tell(double change)
    {
        if (GameDataManager.CurrencyPropDic.TryGetValue(type, out var prop))
            GameEventMgr.Instance.Send(LobbyEventDefine.PropChange, (int)prop, (int)Value, (int)change);
    }
}
