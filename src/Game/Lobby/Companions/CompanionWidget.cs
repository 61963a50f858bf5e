namespace Vexa.Game.Lobby;

/// <summary>A pet, a pair of wings or an artifact in the list of all; those not found yet lie in the dark.</summary>
public sealed partial class CompanionWidget : UIWindowWidget
{
    public void Show(ICompanions all, CollectionStar row, bool isChosen, Action choose)
    {
        var (id, isOwned) = (row.ItemId, all.StarsOf(row.ItemId) > 0);
        m_img_Icon.Sprite = IconMgr.Instance.Equip.Get(row.Icon);
        WidgetOn<StarWidget>(m_go_StarParent).Level = all.StarsOf(id);
        m_go_VFX.Active = isOwned;
        m_go_StarParent.Active = isOwned;
        m_go_Lock.Active = !isOwned;
        m_text_LockInfo.SetLocalText("未获得", TextSheet.UI);
        m_go_Equip.Active = all.IsWorn(id);
        m_go_Select.Active = isChosen;
        m_go_redot.Active = all.CanHelp(id);
        m_btn_Choose.Clicked.Clear();
        m_btn_Choose.Clicked.Add(choose);
    }
}
