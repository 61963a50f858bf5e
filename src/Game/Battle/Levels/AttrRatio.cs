using System.Globalization;

namespace Vexa.Game.Battle;

/// <summary>Multiplies an attribute of the monsters that a clip makes; written as "HP 1.5".</summary>
public sealed class AttrRatio
{
    [Setting] public Attribute attribute { get; init; }

    [Setting] public float ratio { get; init; } = 1;

    public static AttrRatio Parse(string text)
    {
        var parts = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        return parts.Length == 2 && Enum.TryParse<Attribute>(parts[0], out var attribute)
            ? new AttrRatio { attribute = attribute, ratio = float.Parse(parts[1], CultureInfo.InvariantCulture) }
            : throw new FormatException("write an attribute and a factor, as in HP 1.5");
    }
}
