using Vexa.Framework;

namespace Vexa.Game.Player;

/// <summary>Reads the records of a player's save.</summary>
internal static class SavedRecord
{
    /// <summary>The saved record, or a new one. One that cannot be read stops the game, which would otherwise write over it.</summary>
    public static T Load<T>(string name) where T : class, new()
    {
        try
        {
            return Utility.Json.ToObject<T>(SettingComponent.Instance.GetString(name, "")) ?? new T();
        }
        catch (FrameworkException error)
        {
            throw new FrameworkException($"The player's {name} cannot be read.", error);
        }
    }
}
