using Vexa.Game.Player;
using Vexa.Game.UI;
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
        m_go_Figure.ShowFigure(all, id);
        m_text_level_max.Node.Active = isMax;
        m_go_level_ctrl.Active = m_btn_ok.Node.Active = !isMax;
        if (isMax)
            return;
        var (now, next) = (all.Row(id, star), all.Row(id, star + 1));
        WidgetOn<StarWidget>(m_go_Now).Level = star;
        WidgetOn<StarWidget>(m_go_Next).Level = star + 1;
        ShowRow<CompareWidget, int>(m_go_Gifts, Enumerable.Range(0, now.Attributes.Length), (line, i) =>
            line.ShowPercent(IconMgr.Instance.OfAttribute(now.Attributes[i].Type), now.Attributes[i].Value, next.Attributes[i].Value));
        this.ShowPrices(m_go_cost, now.UpgradeItem);
        m_btn_ok.Node.Find("redot")!.Active = GameDataManager.Instance.EnoughProp(now.UpgradeItem[0].PropID, now.UpgradeItem[0].Count);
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
        GameDataManager.ShowMessageTip("又亮了一颗星！");
        Display(all, companionId);
    }
}
