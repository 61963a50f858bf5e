using GameConfig.Enum;
using Vexa.Engine;
using Vexa.Game.UI;

namespace Vexa.Game.Battle.Screens;

/// <summary>Two rows with what the hero has learned: active skills, and all others.</summary>
internal sealed class HeldSkills(UIWindow window, Node active, Node others)
{
    private const int MAX_SKILL = 6;

    private readonly SkillWidget[] skilWidgets1 = CellsIn(window, active);
    private readonly SkillWidget[] skilWidgets2 = CellsIn(window, others);

    public void Show()
    {
        foreach (var cell in skilWidgets1.Concat(skilWidgets2))
            cell.Display = false;
        var (actives, rest) = (0, 0);
        foreach (var unit in GameBattleManager.Instance.SceService.SkillGroupService.Store)
        {
            var group = unit.Config();
            var isActive = group.Type.HasFlag(SkillGroupType.NORMAL);
            var place = isActive ? actives++ : rest++;
            if (place >= MAX_SKILL)
                continue;
            var cell = (isActive ? skilWidgets1 : skilWidgets2)[place];
            (cell.Display, cell.Icon, cell.Max) = (true, group.Icon, group.Type.HasFlag(SkillGroupType.HEIGHT));
        }
    }

    private static SkillWidget[] CellsIn(UIWindow window, Node row) =>
        [.. Enumerable.Range(0, MAX_SKILL).Select(i => window.WidgetOn<SkillWidget>(row.Find($"#_SkillWidget{i}")!))];
}
