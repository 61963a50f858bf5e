namespace Vexa.Game.Lobby;

/// <summary>One of a hero's skills by itself.</summary>
public partial class LandscapeHeroActiveSkillDescView : DialogView
{
    public void SetId(int skillId, int heroId) => WidgetOn<HeroActiveSkillWidget>(m_go_Skill).Show(skillId, heroId);

    protected override void OnRegisterEvent() => m_btn_Close.Clicked.Add(Close);
}
