/*
 * Fills two rows when the dialog is created: the owned heroes, and the rewards for their stars.
 * One total, taken once, serves both the headline and each reward, so they agree.
 */
namespace Vexa.Game.Lobby;

/// <summary>All stars of all heroes, and what their number is good for.</summary>
public sealed partial class HeroMaxStarPreView : DialogView
{
    public override bool IsFullScreen => false;

    protected override void OnRegisterEvent() => m_btn_Start.Clicked.Add(Close);

    protected override void OnCreate()
    {
        base.OnCreate();
        var (heroes, rows) = (GameDataManager.Instance.HeroModule, TableManager.Instance.Config);
        var total = heroes.GetHeroStarCount();
        m_text_count.SetLocalTextFormat("英雄星星数量:{0}", TextSheet.UI, total);
        // The last one who has all stars leads.
        var owned = (from hero in rows.TbHeroInfo.DataList
            let record = heroes.GetHeroInfo(hero.ID)
            where record is not null
            select (hero, record)).ToLookup(static entry => HeroModule.CheckMaxStar(entry.record));
        // Only the heroes with all stars are reversed; the rest follow in table order. If A and C
        // of A, B, C, D have all stars, the row reads C, A, B, D. An empty group adds nothing.
        ShowRow<HeroStarWidget, (HeroInfoCfg Hero, OneHeroData Record)>(m_rect_hero_root, owned[true].Reverse().Concat(owned[false]), static (cell, entry) => cell.Display(entry.Record.HeroStar, entry.Hero.Icon));
        ShowRow<HeroMaxStarDescWidget, HeroMaxStarEntryCfg>(m_rect_task_root, rows.TbHeroMaxStarEntry.DataList, (cell, entry) => cell.Display(entry, total));
    }
}
