namespace GameConfig.Declaring;

/// <summary>The number is one of these two or lies between them.</summary>
public sealed class BetweenAttribute(double least, double most) : NumberRuleAttribute
{
    protected override string Demand => $"must be {least} to {most}";

    protected override bool Allows(double number) => number >= least && number <= most;
}
