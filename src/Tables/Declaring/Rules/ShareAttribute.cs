namespace GameConfig.Declaring;

/// <summary>The number is a share, not a percentage: 0.2 is 20 percent.</summary>
/// <param name="most">More than 1 for what may exceed the whole, such as damage.</param>
public sealed class ShareAttribute(double most = 1) : NumberRuleAttribute
{
    protected override string Demand => $"is a share from 0 to {most}: write 0.2 for 20 percent";

    protected override bool Allows(double number) => number >= 0 && number <= most;
}
