/*
 * Draws one skin from two sources: HeroModule says whether it is owned, the caller whether it is
 * chosen or worn.
 */
using Vexa.Engine.Drawing;

namespace Vexa.Game.Lobby;

/// <summary>A skin in the wardrobe.</summary>
public sealed partial class HeroSkinSubWidget : UIWindowWidget
{
    private static readonly Colour NotOwned = Colour.Parse("#808080");

    public void Show(HeroSkinCfg skin, bool isChosen, bool isWorn, Action action)
    {
        var isOwned = GameDataManager.Instance.HeroModule.HasSkin(skin.ID);
        m_img_icon.Sprite = IconMgr.Instance.UserHead.Get($"Head {skin.Icon}");
        m_img_icon.Colour = isOwned ? Colour.White : NotOwned;
        m_go_Lock.Active = !isOwned;
        m_go_IsEquip.Active = isWorn;
        m_go_select.Active = isChosen;
        // Emptied first, or a cell that is shown again would also run the action of its earlier
        // skin.
        m_btn_Skin.Clicked.Clear();
        m_btn_Skin.Clicked.Add(action);
    }
}
