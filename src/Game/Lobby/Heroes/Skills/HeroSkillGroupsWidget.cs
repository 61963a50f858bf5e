namespace Vexa.Game.Lobby;

/// <summary>As many groups of skills as fit side by side.</summary>
public sealed class HeroSkillGroupsWidget : UIWindowWidget
{
    private const int MostSkills = 4;

    /// <summary>Large groups have a row of their own, two small ones share the next.</summary>
    public static IEnumerable<HeroActiveSkillGroupCfg[]> Arrange(IEnumerable<HeroActiveSkillGroupCfg> groups) =>
        groups.GroupBy(static group => group.Skills.Length <= MostSkills / 2).OrderBy(static kind => kind.Key)
            .SelectMany(static kind => kind.Chunk(kind.Key ? 2 : 1));

    public void OnEnter(HeroActiveSkillGroupCfg[] groups, int heroId, int chosen, Action<int> onSelect) =>
        ShowRow<LandscapeHeroActiveSkill2SlotWidget, HeroActiveSkillGroupCfg>(Node, groups, (cell, group) => cell.OnEnter(group, heroId, chosen, onSelect));
}
