/*
 * Handles levels, wearing and gem sockets for the equipment window. RegisterUpgrade wires the
 * buttons once, PaintUpgrade and PaintGems draw the state of the piece that Paint has set before
 * them, and Upgrade and OnWear ask the bag for the change and turn its error codes into tips and
 * sounds. Upgrade draws no new level itself, since Refresh is registered with the bag through
 * PaintWith.
 */
using Vexa.Engine.Drawing;
using Vexa.Engine.Text;

namespace Vexa.Game.Lobby;

public partial class LandscapeEquipmentInfoView
{
    private const string TooLittle = "FD0000";
    private static readonly Colour OnPlain = Colour.Parse("#FFF6E0");
    private static readonly Colour OnAmber = Colour.Parse("#2B1D33");

    private void RegisterUpgrade()
    {
        m_btn_Equipt.Clicked.Add(OnWear);
        m_btn_Upgrade.Clicked.Add(() => Upgrade(1));
        // The level in reach is worked out at the tap, not when the button is wired, so it holds
        // for the piece shown then. At level 3 with 7 in reach it asks for 4 levels.
        m_btn_UpOneClick.Clicked.Add(() => Upgrade(ReachableLevel() - piece.Level));
        // The state is set before the handler is added, so that showing it can't switch the
        // service.
        m_toggle_autoequipt.SetQuietly(LiteServiceMgr.Instance.GetServiceStatus<EquipAutoWearSerivce>());
        m_toggle_autoequipt.Changed.Add(LiteServiceMgr.Instance.SetServiceEnable<EquipAutoWearSerivce>);
    }

    private static void ShowCost(Label text, double held, double needed)
    {
        // Colour is decided on the full amounts and only the text is shortened, so two numbers may
        // look alike and the first still be red.
        var have = GameUITool.GetSimpleNumber((float)held);
        text.Text = $"{(held < needed ? GameUITool.GetColorTagStr(TooLittle, have) : have)}/{GameUITool.GetSimpleNumber((float)needed)}";
    }

    /// <summary>
    /// Works from the present level and the gold held. PaintUpgrade takes a result no higher than
    /// the present level to mean that not even one step is possible.
    /// </summary>
    private int ReachableLevel() =>
        EquipmentHelper.GetUpgradeableLevel(EquipmentHelper.GetBackpackTypeByID(piece.ID), piece.Quality, piece.Level, Player.PlayerModule.GoldCoin.Value);

    private void PaintUpgrade()
    {
        var type = EquipmentHelper.GetBackpackTypeByID(piece.ID);
        var isWorn = EquipmentHelper.EquipmentItemIsWear(piece.UID);
        m_go_IsEquipmented.Active = isWorn;
        m_text_EquipBtn.SetLocalText(isWorn ? "卸下" : "装备", TextSheet.UI);
        // One button is amber: first the one that wears it, then the one that improves it.
        var isForHim = EquipmentModule.FitsHero(piece.ID);
        m_text_EquipBtn.Colour = isWorn || !isForHim ? OnPlain : OnAmber;
        // Both marks go on together, for a piece that fits and isn't worn. The first also decides
        // about the Enter key: once the piece is worn the button loses it, so that Enter doesn't
        // take the piece off again.
        m_go_WearFirst.Active = m_go_UpgradeLater.Active = !isWorn && isForHim;
        m_btn_Equipt.Key = m_go_WearFirst.Active ? Key.Enter : Key.None;
        m_btn_Equipt.SetButtonWithChildGray(isWorn || isForHim);
        m_go_WearTag.Active = !isWorn && EquipmentHelper.IsBetter(piece.ID, piece.Quality, piece.RandomPro, piece.Level);

        // In a battle there is no time for the smith.
        var canRise = piece.Level < EquipmentHelper.GetUpperLevel(piece.Quality) && !LandscapeEquipmentWearPanel.IsInBattle;
        // The cost below is asked for the level after this one, so a piece at its upper level must
        // leave before that.
        m_go_Costs.Active = m_btn_Upgrade.Node.Active = m_btn_UpOneClick.Node.Active = canRise;
        if (!canRise)
            return;
        var cost = EquipmentHelper.GetUpgradeMaterial(type, piece.Level, piece.Level + 1);
        // Single throws unless there is exactly one entry, so a step may cost gold and one kind of
        // material, no more and no less.
        var (drawing, count) = cost.PropDic.Single();
        ShowCost(m_text_GoldCoin, Player.PlayerModule.GoldCoin.Value, cost.GoldCoin);
        ShowCost(m_text_Drawing, EquipmentHelper.GetPropCount(drawing), count);
        m_img_DrawingIcon.Sprite = IconMgr.Instance.Equip.Get(drawing);
        var isInReach = ReachableLevel() > piece.Level;
        m_btn_Upgrade.SetButtonInteractable(isInReach);
        m_btn_UpOneClick.SetButtonInteractable(isInReach);
    }

    /// <summary>Each place on the body has sockets of its own.</summary>
    private void PaintGems(Func<int, EquipmentStructInfo?> gemAt, Action<int>? tapped = null)
    {
        // Refresh turns the sockets off at the start of each pass, so this has to run after that.
        m_go_GemContent.Active = true;
        ShowRow<GemSocketWidget, int>(m_go_GemContent, EquipmentGemModule.SocketsOf(EquipmentHelper.GetBackpackTypeByID(piece.ID)), (socket, position) => socket.Show(position, gemAt(position), tapped));
    }

    private static void TakeOut(int position)
    {
        // An empty socket gives no number above 0, and a tap on it does nothing.
        if (Player.EquipmentGemModule.GetGemByPos(position) > 0)
            Player.EquipmentGemModule.RemoveGemBySlot(position);
    }

    private void Upgrade(int levels)
    {
        // With nothing in reach the difference is 0, say 3 - 3; it is raised to 1 so that the bag
        // still checks a real step and can answer with the reason.
        switch (Bag.UpgradeEquipment(piece.UID, Math.Max(levels, 1)))
        {
            case ErrorCode.Success:
                // Switching it off and on starts the effect anew when it is still active from the
                // level before.
                m_go_LvUPVFX.Active = false;
                m_go_LvUPVFX.Active = true;
                PlaySound("Lobby/Sound_Eqiup_LvUp");
                break;
            case ErrorCode.Equipment_Upgrade_Beyond_Limit or ErrorCode.Equipment_Upgrade_Material_Limit:
                GameDataManager.ShowMessageTip(MessageTip.UpMaterialLimit);
                break;
            case ErrorCode.Equipment_Upgrade_GoldCoin_Limit:
                GameDataManager.ShowMessageTip(MessageTip.GoldCoinLimit);
                break;
        }
    }

    private void OnWear()
    {
        // Read before the bag is asked, because afterwards the answer would be the other way round
        // and the wrong sound would play.
        var isWorn = EquipmentHelper.EquipmentItemIsWear(piece.UID);
        var result = isWorn ? Bag.TakeOffEquipment(piece.UID, false) : Bag.WearEquipment(piece.UID, EquipmentHelper.GetBackpackTypeByID(piece.ID));
        // OwnerOf looks the piece up among the weapons, so this code must come for weapons only.
        if (result == ErrorCode.Job_Limit)
            GameDataManager.ShowMessageTip(LocalizationMgr.Instance.GetTextFormat("只有{0}能用", TextSheet.Common, LocalizationMgr.Instance.GetText(OwnerOf(piece.ID))));
        if (result != ErrorCode.Success)
            return;
        PlaySound(isWorn ? "Lobby/Sound_Equip_Down" : "Lobby/Sound_Equip_Up");
        Close();
    }

    /// <summary>The name of the hero for whom a weapon is made.</summary>
    private static string OwnerOf(int weapon) => Rows.TbHeroInfo.DataList.First(hero => hero.JobType == Rows.InWeapon[weapon].Job).Name;
}
