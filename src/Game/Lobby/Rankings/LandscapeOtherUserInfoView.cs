using Common;
using Vexa.Game.Battle.Rules;

namespace Vexa.Game.Lobby;

/// <summary>Another player: his hero with all that he wears, and how strong it makes him.</summary>
public sealed partial class LandscapeOtherUserInfoView : DialogView
{
    /// <summary>Opens once the back end has told who that is, unless the player has left the rankings by then: he may be in a fight.</summary>
    public static void Open(int targetUid) => GameDataManager.Instance.RankModule.RequestOtherPlayerDt(targetUid, player =>
    {
        if (player is not null && UIManager.Instance.GetWindow<LandscapeRankView>() is not null)
            UIManager.Instance.ShowWindow<LandscapeOtherUserInfoView>(window => window.RefreshUI(targetUid, player));
    });

    public void RefreshUI(int targetUid, PlayerDescData player)
    {
        m_text_Name.Text = player.playerBaseDt.Name;
        m_text_Level.Text = GameUITool.FormatLevel((int)player.playerBaseDt.Level);
        m_text_UserID.Text = $"ID: {targetUid}";
        m_img_Head.Sprite = IconMgr.Instance.OfHead(player.playerBaseDt.Icon);
        m_img_FrameImg.Sprite = IconMgr.Instance.OfFrame(player.playerBaseDt.Frame);
        m_go_Role.Get<HeroStand>()!.ShowSkin(player.Hero.CurrentSkinId, player.Weapon);
        ShowStrength(new OtherPlayerCompute(player).GetAttributeInfo(), player.playerBaseDt.FightValue);
        foreach (var (slot, type) in m_go_LeftSlots.Children.Concat(m_go_RightSlots.Children).Zip(ModuleDefine.EquipmentPosType))
            ShowPiece(slot.Children[0], player, type);
    }

    protected override void OnRegisterEvent() => m_btn_CloseBtn.Clicked.Add(() => Show(false));

    private void ShowPiece(Node cell, PlayerDescData player, BackpackType type)
    {
        cell.Active = player.bagData.WearEquipmentDic.TryGetValue(type, out var uid);
        if (!cell.Active)
            return;
        var widget = WidgetOn<ItemEquipWidget>(cell);
        var piece = player.bagData.EquipmentInfoDic[uid];
        widget.ShowItemData(piece.ID, 1, piece.Quality, piece.Level);
        widget.SetWearTagEnable(false);
        widget.ClearEvent();
        widget.AddEvent((_, _, _) => UIManager.Instance.ShowWindow<LandscapeEquipmentInfoView>(window => window.SetOtherPlayerInfo(player, uid)));
    }

    /// <summary>The bridge works out one hero at a time, and that is usually the player's own.</summary>
    /// <param name="told">His power as the rankings have it, with his gems and companions; 0 when he has never told.</param>
    private void ShowStrength(ModuleAttributeInfo info, int told)
    {
        var bridge = AttributeBridgeManager.Instance;
        bridge.CalculateAttribute(info);
        m_text_FightValue.SetLocalTextFormat("战斗力:{0}", TextSheet.UI, CommonFun.ConverK(told > 0 ? told : bridge.FightValue));
        m_text_HpValue.Text = $"{MathF.Floor(bridge.GetAttrbuteValue(AttrType.MAX_HP)):N0}";
        m_text_DamageValue.Text = $"{MathF.Floor(bridge.GetAttrbuteValue(AttrType.TotalDAMAGE)):N0}";
        m_text_ArmorValue.Text = $"{MathF.Floor(bridge.GetAttrbuteValue(AttrType.ARMOR)):N0}";
        bridge.CalculateAttribute(bridge.GetAttributeInfo());
    }
}
