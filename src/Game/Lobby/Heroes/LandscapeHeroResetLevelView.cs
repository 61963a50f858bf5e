/*
 * Display sets the present level beside the lowest one and lists the props that come back. OnReset
 * then reverts the hero remembered by Display, so Display has to be called first.
 */
using Vexa.Engine.Text;

namespace Vexa.Game.Lobby;

/// <summary>Takes a hero back to his first level, and shows beforehand what comes back.</summary>
public partial class LandscapeHeroResetLevelView : DialogView
{
    private int heroID;

    private static HeroModule Heroes => GameDataManager.Instance.HeroModule;

    public void Display(int heroID)
    {
        // Set before the sides are filled, because ShowSide reads the field.
        this.heroID = heroID;
        // The hero must be owned; without a record the next lines would fail.
        var hero = Heroes.GetHeroInfo(heroID)!;
        m_go_hero_skeleton.Get<HeroStand>()!.ShowHero(heroID);
        ShowSide(hero, hero.HeroLevel, m_text_level_A, m_rect_arribute_rootA);
        ShowSide(hero, HeroModule.GetMinLevel(heroID), m_text_level_B, m_rect_arribute_rootB);
        this.ShowRewards(m_rect_prop, HeroModule.GetRevertLevelProp(hero).Select(static prop => new SettlePropInfo(prop.Key, prop.Value)));
    }

    protected override void OnRegisterEvent()
    {
        m_btn_Close.Clicked.Add(Close);
        m_btn_reset.Clicked.Add(OnReset);
    }

    private void ShowSide(OneHeroData hero, int level, Label text, Node values)
    {
        var (damage, health) = HeroModule.GetOwnStrength(heroID, hero.HeroStar, level);
        // Both sides use the hero's present stars, so only the level makes the values differ.
        // Stored level 0 is shown as 1.
        text.Text = GameUITool.FormatLevel(level + 1, HeroModule.GetMaxLevel(heroID, hero.HeroStar));
        ShowRow<HeroAttributeWidget, (Attribute Type, float Value)>(values, [(Attribute.DAMAGE, damage), (Attribute.HP, health)], static (cell, own) => cell.Display(own.Type, own.Value));
    }

    private void OnReset()
    {
        Close();
        Heroes.RevertLevel(heroID);
        UIManager.Instance.ShowWindow<LandscapePropRewardView>();
    }
}
