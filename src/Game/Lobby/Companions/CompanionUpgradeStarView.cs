/*
 * Compares a companion's present star with the next, shows the price and buys it. Display stores
 * the collection and the id for the button, so it comes first.
 */
using static Common.CommonEnum;

namespace Vexa.Game.Lobby;

/// <summary>Lights up the next star of a pet, a pair of wings or an artifact.</summary>
public sealed partial class CompanionUpgradeStarView : DialogView
{
    private ICompanions all = null!;
    private int companionId;

    public void Display(ICompanions all, int id)
    {
        (this.all, companionId) = (all, id);
        var (star, isMax) = (all.StarsOf(id), all.StarsOf(id) >= CompanionsExtension.MostStars);
        // Wings are wider than whatever stands on feet.
        m_go_Figure.ShowFigure(all, all is WingModule ? 0 : id);
        m_go_Wings.ShowFigure(all, all is WingModule ? id : 0);
        m_text_level_max.Node.Active = isMax;
        m_go_Gains.Active = m_btn_ok.Node.Active = !isMax;
        // Leaves before a row beyond the last star is asked for.
        if (isMax)
            return;
        WidgetOn<CompanionStarGainWidget>(m_go_Gains).Show(all, id, star);
        // The price of the next star stands in the row of the present one.
        var price = all.Row(id, star).UpgradeItem;
        this.ShowPrices(m_go_cost, price);
        m_btn_ok.Node.Find("redot")!.Active = GameDataManager.Instance.EnoughProp(price[0].PropID, price[0].Count);
    }

    protected override void OnRegisterEvent()
    {
        m_btn_Close.Clicked.Add(Close);
        m_btn_ok.Clicked.Add(OnOkBtnClick);
    }

    private void OnOkBtnClick()
    {
        if (all.RequestStarUp(companionId) != CommonRet.Sccuss)
            return;
        PlaySound("Lobby/Sound_HeroStarLv");
        // Painted again by hand with the new star, before the celebration opens on top.
        Display(all, companionId);
        UIManager.Instance.ShowWindow<CompanionUpgradeStarSucView>(view => view.Display(all, companionId));
    }
}
