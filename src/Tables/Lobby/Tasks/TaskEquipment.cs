namespace GameConfig.Struct;

/// <summary>Equipment for one step of a task.</summary>
public sealed class TaskEquipment : BeanBase
{
    /// <summary>The step, from 0.</summary>
    public int NodeIndex { get; init; }

    /// <summary>The equipment.</summary>
    public EquipmentGetParam RewardEquip { get; init; } = new();
}
