/*
 * Shows one companion of any kind and the buttons that fit its state. Display must come before any
 * click, as it sets the collection and the id that the handlers use; it also hands RefreshUI to
 * PaintWith with the collection and the player module. The work itself is done by the collection
 * and its extension methods.
 */
namespace Vexa.Game.Lobby;

/// <summary>A pet or an artifact: what it is, what it gives, and all that can be done with it.</summary>
public sealed partial class CompanionDescView : DialogView
{
    private ICompanions all = null!;
    private int companionId;

    public void Display(ICompanions all, int id)
    {
        (this.all, companionId) = (all, id);
        m_go_Garden.Active = all is PetModule;
        // The cast demands that the collection is also a module.
        PaintWith(RefreshUI, (ModuleBase)all, GameDataManager.Instance.PlayerModule);
    }

    protected override void OnRegisterEvent()
    {
        m_btn_Close.Clicked.Add(Close);
        m_btn_UpStar.Clicked.Add(() => all.OpenStarUp(companionId));
        m_btn_Equip.Clicked.Add(OnEquip);
        m_btn_UnEquip.Clicked.Add(() =>
        {
            all.Leave(companionId);
            Close();
        });
        m_btn_Unlock.Clicked.Add(() => all.RequestStarUp(companionId));
    }

    private void OnEquip()
    {
        if (all.TakeAlong(companionId))
            Close();
        else
            GameDataManager.ShowMessageTip("没有空余的槽位！");
    }

    private void RefreshUI()
    {
        // This is the row of no stars, so the price below is that of unlocking, whatever the
        // stars.
        var (row, star, isWorn) = (all.Row(companionId, 0), all.StarsOf(companionId), all.IsWorn(companionId));
        m_go_Pet_skeleton.ShowFigure(all, companionId);
        m_text_ArtifactTitle.SetLocalText(row.Name);
        m_text_Desc.SetLocalText(row.Desc);
        WidgetOn<StarWidget>(m_go_StarParent).Level = star;
        this.ShowGifts(m_go_Gifts, all, companionId);
        m_btn_Equip.Node.Active = star > 0 && !isWorn;
        m_btn_UnEquip.Node.Active = isWorn;
        // Without stars only unlocking is offered; at the most stars no further one is.
        m_btn_UpStar.Node.Active = star is > 0 and < CompanionsExtension.MostStars;
        m_btn_Unlock.Node.Active = star == 0;
        all.MarkHelp(companionId, m_btn_Equip.Node, m_btn_UpStar.Node);
        this.ShowPrices(m_go_Price, row.UpgradeItem);
    }
}
