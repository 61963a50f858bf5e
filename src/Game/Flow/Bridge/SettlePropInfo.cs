namespace Vexa.Game.Flow;

/// <summary>A line of rewards: an item, how many of it, and how good it is.</summary>
public readonly record struct SettlePropInfo(int PropID, int PropCount, PropQuality Quality = PropQuality.White)
{
    public static IEnumerable<SettlePropInfo> Of(PropInfo[]? props) =>
        (props ?? []).Select(static prop => new SettlePropInfo(prop.PropID, prop.Count));
}
