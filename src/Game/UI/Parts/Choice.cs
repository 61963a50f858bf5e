namespace Vexa.Game.UI;

internal static class Choice
{
    /// <summary>Of all that lies below a node, shows what has that name.</summary>
    public static void ShowOnly(this Node node, string name)
    {
        foreach (var child in node.Children)
            child.Active = child.Name == name;
    }
}
