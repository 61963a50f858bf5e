namespace Vexa.Game.Lobby;

/// <summary>A line of the bag: a title, or some of the things below it.</summary>
internal sealed record BagRow(string Title, EquipmentItemType Type, int[] Things)
{
    public const int Width = 5;

    /// <summary>Things of one kind, row by row, below a title if there is one.</summary>
    public static IEnumerable<BagRow> Of(EquipmentItemType type, int[] things, string title = "")
    {
        if (title.Length > 0 && things.Length > 0)
            yield return new BagRow(title, type, []);
        foreach (var row in things.Chunk(Width))
            yield return new BagRow("", type, row);
    }
}
