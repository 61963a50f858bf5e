namespace GameConfig.Declaring;

/// <summary>The two numbers are the smallest and the greatest.</summary>
public sealed class SpanAttribute : RuleAttribute
{
    protected override string? Find(object value, BeanBase record) =>
        (Vector2)value is var span && span.X <= span.Y ? null : "holds the smaller number first, then the greater";
}
