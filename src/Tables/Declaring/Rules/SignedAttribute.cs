namespace GameConfig.Declaring;

/// <summary>The number may be below 0.</summary>
public sealed class SignedAttribute : NumberRuleAttribute
{
    protected override string Demand => "";

    protected override bool Allows(double number) => true;
}
