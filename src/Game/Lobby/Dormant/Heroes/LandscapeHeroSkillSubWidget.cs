namespace Vexa.Game.Lobby;

/// <summary>A skill in a hero's list, which explains itself at a tap.</summary>
public sealed class LandscapeHeroSkillSubWidget : LandscapeSkillSubSkillWidget
{
    /// <param name="heroId">For whom it is explained; the cell tells how its own hero knows it.</param>
    public void OnEnter(HeroActiveSkillCfg cfg, int heroId) =>
        OnEnter(cfg.ID, cfg.HeroId, isChosen: false, () => LandscapeSkillSubWidget.Explain(cfg.ID, heroId));
}
