using Vexa.Engine.Drawing;

namespace Vexa.Game.Lobby;

/// <summary>A hero in the list of all heroes.</summary>
public sealed partial class HeroSelectWidget : UIWindowWidget
{
    private static readonly Colour InTheDark = Colour.Parse("#4A4470");

    /// <summary>Shows a hero, who can still be out of reach.</summary>
    public void Display(HeroInfoCfg cfg, bool isLocked, Action action)
    {
        m_img_icon.Sprite = IconMgr.Instance.UserHead.Get($"Head {cfg.Icon}");
        m_img_icon.Colour = isLocked ? InTheDark : Colour.White;
        m_img_lock.Node.Active = isLocked;
        m_btn_Hero.Clicked.Clear();
        m_btn_Hero.Clicked.Add(action);
        m_go_fighting.Active = GameDataManager.Instance.HeroModule.GetCurrentHeroInfo().ID == cfg.ID;
    }

    /// <summary>Marks a hero who can be welcomed or made stronger, where that is to be done.</summary>
    public void MarkChance(int hero)
    {
        var heroes = GameDataManager.Instance.HeroModule;
        m_go_redot.Active = heroes.IsLocalHeroUnlock(hero)
            || heroes.GetHeroInfo(hero) is { } own && (HeroModule.EnabledUpgradeLevel(own) || HeroModule.EnabledUpgradeStar(own) || HeroModule.HasSkillPoint(own));
    }

    public void SetSelect(bool isChosen)
    {
        m_go_select.Active = isChosen;
        m_btn_Hero.Node.Scale = new(isChosen ? 1.08f : 1);
    }
}
