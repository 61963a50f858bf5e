namespace GameConfig.External;

/// <summary>A task.</summary>
public sealed class TaskDetailInfo : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>Its group.</summary>
    [Row(nameof(Tables.TbTaskOpen))]
    public int GroupId { get; init; }

    /// <summary>What it is called in reports.</summary>
    public TaskType TaskType { get; init; }

    /// <summary>What is to be done: {0} is the number, {1} how many conditions.</summary>
    [Row(nameof(Tables.LocalzationCommon))]
    public string Desc { get; init; } = "";

    /// <summary>The function that it takes; until that opens, nobody sees it. -1 means none.</summary>
    [Row(nameof(Tables.TbFunctionUnlock), OrNone = true)]
    public int TaskUnlock { get; init; } = -1;

    /// <summary>Whether its steps come one by one or all at once.</summary>
    public TaskNodeType NodeType { get; init; }

    /// <summary>Whether all counts that ever was, or only what happens from now on.</summary>
    public TaskGroupDataType GetDataType { get; init; }

    /// <summary>The tab to which the button leads.</summary>
    public int CenterWidget { get; init; }

    /// <summary>And the place in it.</summary>
    public NavigateType Navigate { get; init; }

    /// <summary>What is counted.</summary>
    public DataFieldName[] DataFields { get; init; } = [];

    /// <summary>What is given.</summary>
    [Row(nameof(Tables.TbExternalPropItem))]
    public int[] RewardPropId { get; init; } = [];

    /// <summary>The steps.</summary>
    [Filled]
    [Rising(nameof(TaskNodeInfo.Conditions))]
    public TaskNodeInfo[] NodeInfo { get; init; } = [];

    /// <summary>Equipment for some of the steps.</summary>
    public TaskEquipment[] RewardEquip { get; init; } = [];
}
