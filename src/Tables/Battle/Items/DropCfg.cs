namespace GameConfig.Internal;

public sealed class DropCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public DropInfo[] MustProp { get; init; } = [];

    public DropInfo[] DropRandoms { get; init; } = [];

    public int RandomTims { get; init; }

    public DropInfo[] TanlentDraw { get; init; } = [];

    public DropInfo[] TanlentCoin { get; init; } = [];

    public DropInfo[] TalentEquip { get; init; } = [];

    public DropInfo[] TalentBox { get; init; } = [];

    public DropInfo[] TalentNull { get; init; } = [];
}
