namespace GameConfig.Declaring;

/// <summary>A single row may be far from all others. Elsewhere that is taken for a slip.</summary>
public sealed class AnySizeAttribute : NumberRuleAttribute
{
    protected override string Demand => "must be at least 0";

    protected override bool Allows(double number) => number >= 0;
}
