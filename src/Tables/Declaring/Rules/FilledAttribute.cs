using System.Collections;

namespace GameConfig.Declaring;

/// <summary>The list or text is not empty.</summary>
public sealed class FilledAttribute : RuleAttribute
{
    protected override string? Find(object value, BeanBase record) =>
        value is "" or ICollection { Count: 0 } ? "must not be empty" : null;
}
