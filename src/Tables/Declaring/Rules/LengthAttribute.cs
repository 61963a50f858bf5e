/*
 * Accepts a list whose entry count lies within two inclusive bounds.
 */
using System.Collections;

namespace GameConfig.Declaring;

/// <summary>How many entries a list has.</summary>
public sealed class LengthAttribute(int least, int most) : RuleAttribute
{
    public LengthAttribute(int length) : this(length, length)
    {
    }

    /// <summary>
    /// With bounds 2 and 4, three entries pass and five give "needs 2 to 4 entries".
    /// </summary>
    protected override string? Find(object value, BeanBase record) =>
        ((ICollection)value).Count is var count && count >= least && count <= most ? null
            : $"needs {(least == most ? $"{least}" : $"{least} to {most}")} {(most == 1 ? "entry" : "entries")}";
}
