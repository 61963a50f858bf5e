using Vexa.Engine;

namespace Vexa.Game.Lobby;

/// <summary>The medals of a talent: a node for each quality, named by its number.</summary>
internal static class Medals
{
    public static void ShowMedal(this Node medals, int quality)
    {
        foreach (var medal in medals.Children)
            medal.Active = medal.Name == $"{quality}";
    }
}
