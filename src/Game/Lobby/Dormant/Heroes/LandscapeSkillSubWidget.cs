namespace Vexa.Game.Lobby;

/// <summary>Skills of one kind, each of which explains itself at a tap.</summary>
public sealed class LandscapeSkillSubWidget : LandscapeHeroActiveSkill2SlotWidget
{
    public void OnEnter(HeroActiveSkillGroupCfg group, int heroId) => OnEnter(group, heroId, -1, skill => Explain(skill, heroId));

    internal static void Explain(int skill, int hero) =>
        UIManager.Instance.ShowWindow<LandscapeHeroActiveSkillDescView>(view => view.SetId(skill, hero));
}
