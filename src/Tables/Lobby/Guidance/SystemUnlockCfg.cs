namespace GameConfig.External;

public sealed class SystemUnlockCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public string ShowIcon { get; init; } = "";

    public int LevelLimit { get; init; }

    public string Name { get; init; } = "";
}
