namespace GameConfig.Declaring;

/// <summary>The number is greater than this.</summary>
public sealed class AboveAttribute(double limit) : NumberRuleAttribute
{
    protected override string Demand => $"must be above {limit}";

    protected override bool Allows(double number) => number > limit;
}
