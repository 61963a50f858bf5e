using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Vexa.Game.Player;

/// <summary>Reads the records of a player's save.</summary>
internal static class SavedRecord
{
    /// <summary>The saved record, or a new one. One that cannot be read stops the game, which would otherwise write over it.</summary>
    public static T Load<T>(string name) where T : class, new() => Load<T>(name, out _);

    /// <summary>The same, and what was left out of it because its rows are gone.</summary>
    public static T Load<T>(string name, out JObject lost) where T : class, new()
    {
        lost = [];
        var text = SettingComponent.Instance.GetString(name, "");
        if (string.IsNullOrEmpty(text))
            return new T();
        try
        {
            var record = Utility.Json.ToTree(text);
            lost = LostRows.TakeFrom(record, typeof(T));
            return Utility.Json.ToObject<T>(record.ToString(Formatting.None)) ?? throw new FrameworkException("It holds nothing.");
        }
        catch (Exception error) when (error is FrameworkException or JsonException)
        {
            throw new UnreadableRecordException(name, error);
        }
    }
}
