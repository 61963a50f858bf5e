namespace GameConfig.Struct;

/// <summary>An effect to run: its kind chooses the behaviour and the table in which the row stands.</summary>
public sealed class EffetInfo : BeanBase
{
    public EffetInfo()
    {
    }

    public EffetInfo(EffectType type, int id, EffetParam[] parameters) =>
        (Type, ID, Params) = (type, id, parameters);

    /// <summary>What happens.</summary>
    public EffectType Type { get; init; }

    /// <summary>A row of the table that the kind names, or a plain number.</summary>
    [Signed]
    public int ID { get; init; }

    /// <summary>Numbers handed to the effect; of several of one kind the first counts.</summary>
    public EffetParam[] Params { get; init; } = [];
}
