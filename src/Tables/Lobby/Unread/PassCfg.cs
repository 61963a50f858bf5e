/*
 * Declares a row of three texts and a number, keyed by ID; a Progress of 2.9 would be read as 2.
 */
namespace GameConfig.External;

/// <summary>Nothing reads these rows.</summary>
[Unused]
public sealed class PassCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public string Reward1 { get; init; } = "";

    public string Reward2 { get; init; } = "";

    public string Reward3 { get; init; } = "";

    public int Progress { get; init; }
}
