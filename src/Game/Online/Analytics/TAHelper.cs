namespace Vexa.Game.Online;

/// <summary>Lists of items for reports.</summary>
public static class TAHelper
{
    public static TAStructDefine.ItemInfo[] GetItemInfoArray(IReadOnlyDictionary<int, int>? items) =>
        [.. (items ?? new Dictionary<int, int>()).Select(static item => new TAStructDefine.ItemInfo(item.Key, item.Value))];

    /// <summary>The same as one text.</summary>
    public static string GetItemInfoStringBuilder(IReadOnlyDictionary<int, int>? items) => string.Concat(GetItemInfoArray(items));
}
