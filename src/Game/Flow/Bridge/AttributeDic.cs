namespace Vexa.Game.Flow;

/// <summary>Values by attribute.</summary>
public sealed class AttributeDic : Dictionary<Attribute, float>
{
    /// <summary>Both together; values of one attribute add up.</summary>
    public static AttributeDic operator +(AttributeDic left, IEnumerable<KeyValuePair<Attribute, float>> right)
    {
        var sum = new AttributeDic();
        foreach (var (type, value) in left.Concat(right))
            sum.Add(type, value);
        return sum;
    }

    public new void Add(Attribute type, float value) => this[type] = this.GetValueOrDefault(type) + value;
}
