using Vexa.Engine.UI;

namespace Vexa.Game.Lobby;

/// <summary>Finds the control that a lesson points at.</summary>
internal static class GuideTarget
{
    private const string Special = "#GuideViewBtnType";

    /// <summary>An object of the scene, something below it by name, a child of that by its place; or one of those that bear no name of their own.</summary>
    public static Panel? Find(string[] path)
    {
        if (path[0].StartsWith(Special, StringComparison.Ordinal))
            path = NameOf(path[0][Special.Length..], path.ElementAtOrDefault(1));
        var found = GameRun.Scene.Find(path[0]);
        if (found.Exists() && path.Length > 1)
            found = found.FindDeep(path[1]);
        if (found.Exists() && path.Length > 2 && int.TryParse(path[2], out var place) && place < found.Children.Count)
            found = found.Children[place];
        return found.Exists() ? found as Panel : null;
    }

    private static string[] NameOf(string kind, string? number) => kind switch
    {
        "1001" when number == "2" => [nameof(LandscapeTalentNewView), "m_btn_extra_level_up"],
        "1001" or "1002" => [nameof(LandscapeTalentNewView), "m_btn_level_up"],
        "1003" => [nameof(LandscapeEquipmentView), "ItemRowEquipWidget(Clone)", "0"],
        "1004" => [nameof(LandscapeEquipmentView), "m_btn_Hero"],
        _ => [kind],
    };
}
