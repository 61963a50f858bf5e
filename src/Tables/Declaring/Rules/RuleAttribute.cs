using System.Collections;

namespace GameConfig.Declaring;

/// <summary>Says what must hold for the value of a field. The checker asks every rule for every row.</summary>
[AttributeUsage(AttributeTargets.Property)]
public abstract class RuleAttribute : System.Attribute
{
    /// <summary>What happens where the rule does not hold: "it never ends".</summary>
    public string Or { get; init; } = "";

    /// <summary>The rule holds only where this other field says something: neither 0, false nor empty.</summary>
    public string When { get; init; } = "";

    /// <summary>What is wrong, to follow the field's name; none when nothing is.</summary>
    public string? Judge(object value, BeanBase record) =>
        When.Length > 0 && Other(record, When) is null or 0 or 0f or false or "" or ICollection { Count: 0 } || Find(value, record) is not { } fault ? null
            : Or.Length == 0 ? fault : $"{fault}, or {Or}";

    protected abstract string? Find(object value, BeanBase record);

    protected static object? Other(BeanBase record, string field) => RecordField.Of(record.GetType()).First(other => other.Name == field).Get(record);
}
