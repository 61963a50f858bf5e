namespace GameConfig.Struct;

public sealed class PropInfo : BeanBase
{
    public PropInfo()
    {
    }

    public PropInfo(int propID, int count) =>
        (PropID, Count) = (propID, count);

    public int PropID { get; init; }

    public int Count { get; init; }
}
