/*
 * Shows one piece of equipment in a mode given by info.type: owned, for sale, a preview of several
 * pieces, or plain display, which also serves for another player's piece. ShowInfo stores info and
 * other and calls Refresh, which sets the panels and picks the method for the mode; these lead to
 * Paint, where piece is set. The button handlers work on piece, not on info. OnCreate registers
 * Refresh with the bag and the gem module, so that a change there takes the same path.
 */
namespace Vexa.Game.Lobby;

/// <summary>All about one piece of equipment: the player's own, one for sale, or one that he may win.</summary>
public partial class LandscapeEquipmentInfoView : DialogView
{
    private const float Height = 584;

    /// <summary>Without buttons and gems.</summary>
    private const float LeastHeight = 488;

    /// <summary>
    /// Null until ShowInfo has run; Refresh then has nothing to paint and returns.
    /// </summary>
    private ShowPropInfo? info;

    /// <summary>Who wears it, when that is somebody else.</summary>
    private PlayerDescData? other;

    /// <summary>The piece shown; without a number of its own unless the player has it.</summary>
    private EquipmentStructInfo piece;

    private static GameDataManager Player => GameDataManager.Instance;

    private static EquipmentModule Bag => Player.EquipmentAndBagModule;

    private static Tables Rows => TableManager.Instance.Config;

    /// <summary>
    /// In the other modes the piece is built with UID 0, so whatever looks a piece up by its UID
    /// must depend on this.
    /// </summary>
    private bool IsOwn => info?.type == ShowPropType.Equipment;

    public void ShowInfo(in ShowPropInfo shown) => ShowInfo(shown, null);

    /// <summary>What another player wears, with the gems in it.</summary>
    public void SetOtherPlayerInfo(PlayerDescData player, int uid)
    {
        var worn = player.bagData.EquipmentInfoDic[uid];
        // The uid counts only in the bag of its owner, so the piece goes on as ID, level and
        // quality, and the gems are fetched through the owner.
        ShowInfo(new ShowPropInfo(ShowPropType.EquipmentShow) { ParamInt1 = worn.ID, ParamInt2 = worn.Level, ParamQuality1 = worn.Quality }, player);
    }

    protected override void OnRegisterEvent()
    {
        m_btn_Close.Clicked.Add(Close);
        m_btn_Buy.Clicked.Add(OnBuy);
        m_btn_Decompose.Clicked.Add(OnDecompose);
        // The piece is read at the tap, so after a choice in the preview row the film is that of
        // the chosen one.
        m_btn_video.Clicked.Add(() => UIManager.Instance.ShowWindow<PlayVideoView>(window => window.Play(EquipmentHelper.GetVideoID(piece.ID), looping: true)));
        RegisterUpgrade();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        PaintWith(Refresh, Bag, Player.EquipmentGemModule);
        Player.GuideModule.TryTriggerEvnet(GuideModule.NavigateEquipmentDescID);
    }

    /// <summary>What a piece gives, as a line of text.</summary>
    private static string ValuesOf(EquipmentBaseAttribute values)
    {
        // A piece shows either health or attack: with HP above 0 its damage is left out. Damage is
        // given as 10% to either side, cut to whole numbers, so 55 reads 49~60.
        var (name, value) = values.HP > 0
            ? ("生命", $"{values.HP:N0}")
            : ("攻击力", $"{(int)(values.DAMAGE * 0.9)}~{(int)(values.DAMAGE * 1.1)}");
        return $"{LocalizationMgr.Instance.GetText(name, TextSheet.UI)} {GameUITool.GetColorTagStr(Tints.Good, value)}";
    }

    private void ShowInfo(in ShowPropInfo shown, PlayerDescData? owner)
    {
        (info, other) = (shown, owner);
        Refresh();
    }

    private void Refresh()
    {
        if (info is not { } shown)
            return;
        m_go_UpgradePanel.Active = m_btn_Decompose.Node.Active = m_go_Services.Active = IsOwn;
        m_go_BuyPanel.Active = shown.type == ShowPropType.Buy;
        m_go_PreViewPanel.Active = shown.type == ShowPropType.PoolSPreView;
        // Only PaintUpgrade and PaintGems turn these on, and not in each mode; without the reset
        // they would stay from the piece shown before.
        m_go_IsEquipmented.Active = m_go_GemContent.Active = false;
        if (IsOwn)
            PaintOwn(shown.ParamInt1);
        else if (shown.type == ShowPropType.Buy)
            PaintOffer(shown);
        else if (shown.type == ShowPropType.PoolSPreView)
            PaintPreview(shown.ParamIntArr1 ?? []);
        else
            Paint(new EquipmentStructInfo(0, shown.ParamInt1, shown.ParamInt2, shown.ParamQuality1, 0));
        // Comes after painting, because the sockets depend on the place of the piece that Paint
        // has just set.
        if (other is not null)
            PaintGems(other.GetGemByPos);
        // Another player's piece has the same type as a plain display, but its sockets need the
        // full height.
        m_rect_Window.Height = shown.type == ShowPropType.EquipmentShow && other is null ? LeastHeight : Height;
    }

    private void PaintOwn(int uid)
    {
        // The forge or the other button may have taken it.
        if (!Bag.EquipmentInfoDic.TryGetValue(uid, out var own))
        {
            Close();
            return;
        }
        Paint(own);
        PaintUpgrade();
        // Gems are found by the place on the body and not by the piece, so one that isn't worn
        // shows no sockets.
        if (EquipmentHelper.EquipmentItemIsWear(uid))
            PaintGems(Player.EquipmentGemModule.FindGem, TakeOut);
    }

    private void Paint(EquipmentStructInfo shown)
    {
        // Set before all else, as the lines below and the button handlers read the field.
        piece = shown;
        var texts = LocalizationMgr.Instance;
        var item = Rows.TbExternalPropItem[piece.ID];
        var look = EquipmentHelper.GetQualityShowInfo(piece.Quality)!;
        var values = EquipmentHelper.GetOneAttribute(piece.ID, piece.Level, piece.Quality);
        m_img_Quality.Sprite = IconMgr.Instance.Equip.Get(look.InfoViewBgSource);
        m_img_Piece.Sprite = IconMgr.Instance.EquipArt.Get(EquipmentHelper.GetIconID(piece.ID, piece.Quality));
        // The tag takes a colour without its leading sign, as in TooLittle, so the first character
        // is cut off.
        m_text_Title.Text = GameUITool.GetColorTagStr(UIComonFun.QualityToColorStr((int)piece.Quality)[1..], texts.GetText(item.Name));
        // Half of RandomPro on top of 50: 0 scores 50 and 20 scores 60. Halves go to the even
        // number, so 5 gives 52.5 and scores 52.
        var score = texts.GetTextFormat("评分：{0}", TextSheet.Common, MathF.Round(piece.RandomPro * 0.5f + 50));
        m_text_randomPro.Text = (item.PropType == PropType.EquipmentS ? texts.GetText("S级") : "") + texts.GetText(look.Name) + (IsOwn ? $"  ·  {score}" : "");
        m_text_Desc.SetLocalText(item.Desc);
        m_text_Level.Text = $"{texts.GetText("等级：", TextSheet.UI)} {piece.Level}/{EquipmentHelper.GetUpperLevel(piece.Quality)}";
        m_btn_video.Node.Active = EquipmentHelper.GetVideoID(piece.ID) > 0;
        m_go_Attribute_HP.Active = values.HP > 0;
        m_go_Attribute_ATK.Active = values.HP <= 0;
        m_text_Attribute.Text = ValuesOf(values);
        ShowRow<EquipmentEntryWidget, EquipmentEntryInfo>(m_tf_EntryGroup, values.Entry, (line, entry) => line.Show(entry, piece.Quality));
    }

    private void PaintOffer(in ShowPropInfo offer)
    {
        m_img_Cost_Icon.Sprite = IconMgr.Instance.Equip.Get(offer.ParamInt4);
        m_text_Cost_Count.Text = $"x{offer.ParamInt5}";
        // The piece stands in ParamInt2 here, not in ParamInt1 as for the plain display, and is
        // shown at level 1.
        Paint(new EquipmentStructInfo(0, offer.ParamInt2, 1, offer.ParamQuality1, 0));
    }

    private void PaintPreview(IReadOnlyList<int> pieces)
    {
        ShowRow<ItemEquipWidget, int>(m_go_PreViewPanel, pieces, (cell, id) =>
        {
            cell.ShowItemData(id, 1, PropQuality.Purple);
            cell.SetWearTag(false);
            cell.SetClickParam(id, EquipmentItemType.Equipment);
            // A cell that is painted again would otherwise keep its earlier handler and call
            // Preview for that piece too.
            cell.ClearEvent();
            cell.AddEvent((_, _, _) => Preview(id));
        });
        // Each refresh goes back to the first piece; with an empty row nothing is painted and
        // piece stays as it was.
        if (pieces.Count > 0)
            Preview(pieces[0]);
    }

    private void Preview(int id) => Paint(new EquipmentStructInfo(0, id, 1, PropQuality.Purple, 0));

    private void OnBuy()
    {
        // The buying is up to whoever opened the window; without a callback the tap only closes
        // it.
        info?.CallBack?.Invoke();
        Close();
    }

    /// <summary>
    /// The button is active only for the player's own piece, which the other window needs, as it
    /// looks the UID up in the bag.
    /// </summary>
    private void OnDecompose() => UIManager.Instance.ShowWindow<LandscapeEquipmentDisassembleView>(window => window.Show(piece.UID));
}
