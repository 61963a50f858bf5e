/*
 * Shows one place on the body: the worn piece, if any, and the icons of the gems in its sockets.
 * Init fixes the place and adds the click handlers, so it must run once and before Paint;
 * LandscapeEquipmentWearPanel calls both. The sockets go by place, not by piece, so they are
 * painted even when nothing is worn.
 */
using Vexa.Engine.Drawing;
using Vexa.Engine.UI;

namespace Vexa.Game.Lobby;

/// <summary>A place on the hero's body: what is worn there, and its gems.</summary>
public sealed partial class WearSlotWidget : UIWindowWidget
{
    private BackpackType type;

    private static GameDataManager Player => GameDataManager.Instance;

    private static EquipmentModule Bag => Player.EquipmentAndBagModule;

    private IEnumerable<int> Sockets => EquipmentGemModule.SocketsOf(type);

    private ItemEquipWidget Cell => WidgetOn<ItemEquipWidget>(m_go_Cell);

    public void Init(BackpackType type)
    {
        this.type = type;
        m_img_Mark.Sprite = IconMgr.Instance.Equip.Get(EquipmentHelper.GetMarkerID(type));
        m_btn_Frame.Clicked.Add(OnClickEmpty);
        Cell.AddEvent(static (uid, _, _) => ShowPropMgr.Instance.ShowProp(ShowPropType.Equipment, uid));
        Cell.SetWearTagEnable(false);
    }

    public void Paint()
    {
        var isWorn = Bag.WearEquipmentDic.TryGetValue(type, out var uid);
        m_go_Cell.Active = isWorn;
        // The uid means something only if a piece was found, so isWorn has to be tested first.
        m_go_UpgradeTag.Active = isWorn && Bag.IsCanUpgradeEquipment(uid);
        if (isWorn)
        {
            // Cell.UID still holds the piece painted last, so the animation plays for a different
            // piece but not when the same one is painted again.
            Cell.ShowItemData(uid, isPlayAnim: Cell.UID != uid);
            Cell.SetMarker(false, type);
            Cell.SetPosBg(false, "");
            Cell.SetClickParam(uid, EquipmentItemType.Equipment);
        }
        foreach (var (socket, position) in m_go_Sockets.Children.Zip(Sockets))
            socket.Find("Gem")!.Get<Image>()!.Sprite = IconOf(Player.EquipmentGemModule.GetGemByPos(position));
    }

    /// <summary>
    /// A number that GemInfoDic doesn't know gives null, which also clears the icon left by a gem
    /// that has been taken out.
    /// </summary>
    private static Sprite? IconOf(int gem) =>
        Bag.GemInfoDic.TryGetValue(gem, out var known) ? IconMgr.Instance.Equip.Get(TableManager.Instance.Config.TbExternalPropItem[known.ID].Icon) : null;

    /// <summary>Gems stay behind when a piece goes; this takes them out too.</summary>
    private void OnClickEmpty()
    {
        // The filled positions are put into an array before the question is asked, and a yes
        // empties exactly those.
        var filled = Sockets.Where(static position => Player.EquipmentGemModule.GetGemByPos(position) > 0).ToArray();
        if (filled.Length == 0)
        {
            // With no gems to take out, the tip depends on the player's pieces: if one belongs to
            // this place and fits the hero, he is told to put one on.
            var hasOne = Bag.EquipmentInfoDic.Values.Any(piece => EquipmentHelper.GetBackpackTypeByID(piece.ID) == type && EquipmentModule.FitsHero(piece.ID));
            GameDataManager.ShowMessageTip(hasOne ? "请穿上一件装备后才可进行操作" : "这里还是空的。去冒险带点什么回来吧！");
            return;
        }
        UIManager.Instance.ShowWindow<LandscapeCommonOkCancelView>(question => question.ShowOkCancel(
            LocalizationMgr.Instance.GetText("此槽位上没有装备，你是否需要卸下此槽位上所有宝石？"), () =>
            {
                Array.ForEach(filled, Player.EquipmentGemModule.RemoveGemBySlot);
                GameDataManager.ShowMessageTip("已卸下此槽位上所有宝石");
            }));
    }
}
