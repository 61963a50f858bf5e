using System.Collections;
using System.Globalization;

namespace GameConfig.Declaring;

/// <summary>Each entry of the list is greater than the one before.</summary>
/// <param name="field">The field that counts, when the entries are records; of a list its first number.</param>
public sealed class RisingAttribute(string field = "") : RuleAttribute
{
    protected override string? Find(object value, BeanBase record)
    {
        double[] numbers = [.. ((IEnumerable)value).Cast<object>().Select(Number)];
        return numbers.Zip(numbers.Skip(1)).All(static pair => pair.First < pair.Second) ? null
            : field.Length == 0 ? "must rise from entry to entry" : $"must stand by rising \"{field}\"";
    }

    private double Number(object entry) => entry switch
    {
        BeanBase record => Number(Other(record, field)!),
        IEnumerable list => list.Cast<object>().Select(Number).FirstOrDefault(),
        _ => Convert.ToDouble(entry, CultureInfo.InvariantCulture),
    };
}
