namespace Vexa.Game.Player;

/// <summary>A number with five decimals, of which many times it is exactly so many times as much.</summary>
/// <param name="left">The whole part.</param>
/// <param name="right">The decimals as a whole number.</param>
public readonly record struct FixPointNum(int left, int right)
{
    public const int INT_POWER_VALUE = 100_000;

    /// <summary>Cuts off further decimals.</summary>
    public FixPointNum(float value) : this((int)value, (int)((value - (int)value) * INT_POWER_VALUE)) { }

    public static FixPointNum operator +(FixPointNum a, FixPointNum b) => new(a.left + b.left, a.right + b.right);

    public static FixPointNum operator -(FixPointNum a, FixPointNum b) => new(a.left - b.left, a.right - b.right);

    public static float operator *(FixPointNum number, float factor) => number.ToVirtual() * factor / INT_POWER_VALUE;

    public float ToFloat() => left + (float)right / INT_POWER_VALUE;

    /// <summary>All of it, counted in the smallest decimal.</summary>
    public long ToVirtual() => (long)left * INT_POWER_VALUE + right;
}
