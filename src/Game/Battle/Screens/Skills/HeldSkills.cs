using Vexa.Game.Battle.Services;

namespace Vexa.Game.Battle.Screens;

/// <summary>Two rows with what the hero has learned: active skills, and all others.</summary>
internal static class HeldSkills
{
    /// <summary>Paints every cell with its skill, or with none. A pact on top of a full row stays unseen.</summary>
    public static void Show<TCell>(UIWindow window, Node active, Node others, Action<TCell, SkillGroupUnit?> paint) where TCell : UIWindowWidget, new()
    {
        var held = GameBattleManager.Instance.SceService.SkillGroupService.Store.ToLookup(static unit => unit.Config().Type.HasFlag(SkillGroupType.NORMAL));
        foreach (var (row, skills) in new[] { (active, held[true]), (others, held[false]) })
        {
            for (var i = 0; i < row.Children.Count; i++)
                paint(window.WidgetOn<TCell>(row.Children[i]), skills.ElementAtOrDefault(i));
        }
    }
}
