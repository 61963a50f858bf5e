using System.Collections;

namespace GameConfig.Declaring;

/// <summary>The list has an entry for each one of another list.</summary>
public sealed class ForEachAttribute(string field) : RuleAttribute
{
    protected override string? Find(object value, BeanBase record) =>
        ((ICollection)value).Count == ((ICollection)Other(record, field)!).Count ? null : $"needs an entry for each of \"{field}\"";
}
