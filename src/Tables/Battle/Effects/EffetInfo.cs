namespace GameConfig.Struct;

public sealed class EffetInfo : BeanBase
{
    public EffetInfo()
    {
    }

    public EffetInfo(EffectType type, int id, EffetParam[] parameters) =>
        (Type, ID, Params) = (type, id, parameters);

    public EffectType Type { get; init; }

    public int ID { get; init; }

    public EffetParam[] Params { get; init; } = [];
}
