using System.Collections;
using System.Globalization;
using System.Text;

namespace GameConfig;

/// <summary>What all rows and the records inside them share: they never change once read, and can be printed.</summary>
public abstract class BeanBase
{
    public override string ToString()
    {
        var text = new StringBuilder("{ ");
        foreach (var field in RecordField.Of(GetType()))
            text.Append(field.Name).Append(':').Append(Print(field.Get(this))).Append(',');
        return text.Append('}').ToString();
    }

    /// <summary>A number of the type that stays the same for as long as its name does.</summary>
    public int GetTypeId() => GetType().FullName![(nameof(GameConfig).Length + 1)..].Aggregate(0, static (number, letter) => unchecked(number * 31 + letter));

    private static string Print(object? value) => value switch
    {
        null => "",
        string text => text,
        IEnumerable list => $"[{string.Join(',', list.Cast<object?>().Select(Print))}]",
        IFormattable number => number.ToString(null, CultureInfo.InvariantCulture),
        _ => value.ToString()!,
    };
}
