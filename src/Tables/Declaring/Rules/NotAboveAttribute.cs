using System.Globalization;

namespace GameConfig.Declaring;

/// <summary>The number does not exceed that of another field.</summary>
public sealed class NotAboveAttribute(string field) : RuleAttribute
{
    protected override string? Find(object value, BeanBase record) =>
        Number(value) <= Number(Other(record, field)!) ? null : $"must not exceed \"{field}\"";

    private static double Number(object value) => Convert.ToDouble(value, CultureInfo.InvariantCulture);
}
