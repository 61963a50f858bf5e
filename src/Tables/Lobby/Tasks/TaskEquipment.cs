namespace GameConfig.Struct;

public sealed class TaskEquipment : BeanBase
{
    public int NodeIndex { get; init; }

    public EquipmentGetParam RewardEquip { get; init; } = new();
}
