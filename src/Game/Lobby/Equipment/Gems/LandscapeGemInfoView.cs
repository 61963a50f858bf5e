/*
 * Shows one gem of the player with the sockets of its place on the body, and puts it into the
 * socket he picks. The uid given to Show must be in GemInfoDic. The inlay button only starts the
 * asking; the next tap on a socket does the work.
 */
namespace Vexa.Game.Lobby;

/// <summary>A gem of the player, and the four sockets that could take it.</summary>
public sealed partial class LandscapeGemInfoView : DialogView
{
    private int gemUid;

    private static GameDataManager Player => GameDataManager.Instance;

    public void Show(int gemUid)
    {
        this.gemUid = gemUid;
        var (rows, texts) = (TableManager.Instance.Config, LocalizationMgr.Instance);
        var gem = rows.TbExternalPropItem[Player.EquipmentAndBagModule.GemInfoDic[gemUid].ID];
        var place = rows.TbEquipGem[gem.ID].BackpackType;
        m_img_Gem.Sprite = IconMgr.Instance.Equip.Get(gem.Icon);
        m_text_Title.SetLocalText(gem.Name);
        m_text_Desc.SetLocalText(gem.Desc);
        m_text_Desc_2.Text = EquipmentHelper.GetGemDesc(gem.ID);
        m_text_slotTitle.Text = $"{EquipmentHelper.GetBackpackTypeNameKey(place)}{texts.GetText("槽位", TextSheet.UI)}";
        ShowRow<GemSocketWidget, int>(m_go_SlotParent, EquipmentGemModule.SocketsOf(place), (socket, position) => socket.Show(position, Player.EquipmentGemModule.FindGem(position), OnSocket));
        Ask(false);
    }

    protected override void OnRegisterEvent()
    {
        m_btn_Close.Clicked.Add(Close);
        m_btn_Inlay.Clicked.Add(() => Ask(true));
    }

    /// <summary>
    /// The hint's Active flag is also the state that OnSocket reads, so showing or hiding it
    /// elsewhere would change what a tap does.
    /// </summary>
    private void Ask(bool isAsking)
    {
        m_text_SelectInfo.Node.Active = isAsking;
        m_btn_Inlay.Node.Active = !isAsking;
    }

    private void OnSocket(int position)
    {
        // The flag is tested first, so AddGemToSlot runs only while asking; if it returns false,
        // the dialog stays open and goes on asking.
        if (m_text_SelectInfo.Node.Active && Player.EquipmentGemModule.AddGemToSlot(position, gemUid))
            Close();
    }
}
