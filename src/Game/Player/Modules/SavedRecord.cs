namespace Vexa.Game.Player;

/// <summary>Reads the records of a player's save.</summary>
internal static class SavedRecord
{
    /// <summary>The saved record, or a new one. One that cannot be read stops the game, which would otherwise write over it.</summary>
    public static T Load<T>(string name) where T : class, new()
    {
        var text = SettingComponent.Instance.GetString(name, "");
        if (string.IsNullOrEmpty(text))
            return new T();
        try
        {
            return Utility.Json.ToObject<T>(text) ?? throw new FrameworkException("It holds nothing.");
        }
        catch (FrameworkException error)
        {
            throw new UnreadableRecordException(name, error);
        }
    }
}
