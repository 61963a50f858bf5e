namespace GameConfig.Declaring;

/// <summary>The number is this or greater. Without a rule of its own a number is at least 0.</summary>
public sealed class AtLeastAttribute(double least) : NumberRuleAttribute
{
    protected override string Demand => $"must be at least {least}";

    protected override bool Allows(double number) => number >= least;
}
