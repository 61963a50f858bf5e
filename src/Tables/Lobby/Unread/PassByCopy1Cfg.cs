/*
 * Declares a row of two texts under a whole-number key, both of them required.
 */
namespace GameConfig.External;

/// <summary>Nothing reads these rows.</summary>
[Unused]
public sealed class PassByCopy1Cfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public string Reward1 { get; init; } = "";

    public string Reward2 { get; init; } = "";
}
