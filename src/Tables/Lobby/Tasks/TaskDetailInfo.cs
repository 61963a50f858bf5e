namespace GameConfig.External;

public sealed class TaskDetailInfo : BeanBase
{
    [Key]
    public int ID { get; init; }

    public int GroupId { get; init; }

    public TaskType TaskType { get; init; }

    public string Desc { get; init; } = "";

    public TaskNodeType NodeType { get; init; }

    public TaskGroupDataType GetDataType { get; init; }

    public int CenterWidget { get; init; }

    public NavigateType Navigate { get; init; }

    public DataFieldName[] DataFields { get; init; } = [];

    public int[] RewardPropId { get; init; } = [];

    public TaskNodeInfo[] NodeInfo { get; init; } = [];

    public TaskEquipment[] RewardEquip { get; init; } = [];
}
