/*
 * Lets the player browse the wings and put on, take off, unlock or upgrade the selected pair. All
 * of it turns on selectWingId: the buttons act on it, a tapped cell changes it through SelectOne,
 * and RefreshUI draws figure, texts, buttons and list from it. OnCreate sets it before handing
 * RefreshUI to PaintWith, because the drawing looks up that wing's row.
 */
using static Common.CommonEnum;

namespace Vexa.Game.Lobby;

/// <summary>All wings there are; the chosen pair spreads over the clouds.</summary>
public sealed partial class LandscapeWingView : UIWindow
{
    private int selectWingId;

    public override string UIPath => "Lobby/View/";

    public override MaskType GetModalType() => MaskType.NoneType;

    private static WingModule Module => GameDataManager.Instance.WingModule;

    private static ICompanions Wings => Module;

    protected override void OnRegisterEvent()
    {
        m_btn_back.Clicked.Add(Close);
        m_btn_Equip.Clicked.Add(() => Tell(Wings.TakeAlong(selectWingId), "翅膀已装配"));
        m_btn_UnEquip.Clicked.Add(() => Wings.Leave(selectWingId));
        m_btn_UpStar.Clicked.Add(() => Wings.OpenStarUp(selectWingId));
        // Unlocking is the same request as gaining a star, made while the wing still has none.
        m_btn_Unlock.Clicked.Add(() => Tell(Wings.RequestStarUp(selectWingId) == CommonRet.Sccuss, "翅膀解锁成功"));
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // Starts with the worn pair, else with the first of the list; First throws if the list is
        // empty.
        selectWingId = Module.Current is > 0 and var worn ? worn : Wings.All.First().ItemId;
        PaintWith(RefreshUI, Module, GameDataManager.Instance.PlayerModule);
    }

    private static void Tell(bool isDone, string news)
    {
        if (isDone)
            GameDataManager.ShowMessageTip(news);
    }

    private void SelectOne(int wingId)
    {
        selectWingId = wingId;
        // A selection changes no module, so the redraw has to be called by hand.
        RefreshUI();
    }

    private void RefreshUI()
    {
        var (wing, star, isWorn) = (Wings.Row(selectWingId, 0), Wings.StarsOf(selectWingId), Wings.IsWorn(selectWingId));
        m_go_WingParent.ShowFigure(Wings, selectWingId);
        m_text_ArtifactTitle.SetLocalText(wing.Name);
        m_text_Desc.SetLocalText(wing.Desc);
        WidgetOn<StarWidget>(m_go_StarParent).Level = star;
        this.ShowGifts(m_go_Gifts, Wings, selectWingId);
        // At star 0 Unlock shows, while Equip and UpStar are hidden. From star 1 on Unlock is
        // gone, and UpStar stays until MostStars is reached.
        m_btn_Equip.Node.Active = star > 0 && !isWorn;
        m_btn_UnEquip.Node.Active = isWorn;
        m_btn_UpStar.Node.Active = star is > 0 and < CompanionsExtension.MostStars;
        m_btn_Unlock.Node.Active = star == 0;
        Wings.MarkHelp(selectWingId, m_btn_Equip.Node, m_btn_UpStar.Node);
        var isInReach = GameDataManager.Instance.EnoughProp(wing.UpgradeItem);
        m_btn_Unlock.SetButtonWithChildGray(isInReach);
        m_btn_Unlock.Node.Find("redot")!.Active = isInReach;
        this.ShowPrices(m_go_Price, wing.UpgradeItem);
        ShowList<CompanionWidget, CollectionStar>(m_list_ScrollView, Wings.All,
            (cell, row) => cell.Show(Wings, row, row.ItemId == selectWingId, () => SelectOne(row.ItemId)), fromStart: false);
    }
}
