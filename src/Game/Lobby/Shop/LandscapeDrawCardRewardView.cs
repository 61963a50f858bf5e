namespace Vexa.Game.Lobby;

/// <summary>An opened chest: what was in it rises out of the light, one after the other.</summary>
public partial class LandscapeDrawCardRewardView : UIWindow
{
    /// <summary>From this pool on, cards are drawn; they lie in a fan instead of a chest.</summary>
    private const int CardPools = 5;

    private readonly List<SettlePropInfo> finds = [];
    private int[] pieces = [];
    private int place;

    public override string UIPath => "Lobby/View/";

    public override bool IsFullScreen => false;

    public override UIWindowType GetWindowType() => UIWindowType.WindowTop;

    public override MaskType GetModalType() => MaskType.NormalNoClose;

    private static EquipmentModule Bag => GameDataManager.Instance.EquipmentAndBagModule;

    private static ShopModuleDrawCard Draws => GameDataManager.Instance.ShopModule.DrawCardPart;

    /// <summary>Whose finds it shows.</summary>
    protected virtual ChangeReason Reason => ChangeReason.DrawCard;

    /// <summary>In what they lay: a chest by the number of its pool, or cards.</summary>
    protected virtual int Chest => Math.Min(PoolId, CardPools);

    /// <summary>Another draw, and a way past the finds.</summary>
    protected virtual bool OffersMore => true;

    private static int PoolId => Draws.curPoolId > 0 ? Draws.curPoolId : ShopModuleDrawCard.GetPoolIDByType(DrawCardPoolType.GreenPool);

    /// <summary>Shows what was drawn last, in place of what is still on show.</summary>
    public static void Open<T>() where T : LandscapeDrawCardRewardView, new()
    {
        if (UIManager.Instance.GetWindow<T>() is { } open)
            open.Refresh();
        else
            UIManager.Instance.ShowWindow<T>();
    }

    protected override void OnRegisterEvent()
    {
        m_btn_Close.Clicked.Add(Close);
        m_btn_Continue.Clicked.Add(() => ShowFind(place + 1));
        m_btn_Skip.Clicked.Add(OpenResultView);
        m_btn_Find.Clicked.Add(() =>
        {
            if (place < finds.Count)
                ItemRows.Explain(finds[place], m_btn_Find.Node.Position);
        });
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Refresh();
    }

    protected override void OnDestroy()
    {
        Announce();
        base.OnDestroy();
        GameEventMgr.Instance.Send(LobbyEventDefine.EquipmentCountAddEvnet);
        GameEventMgr.Instance.Send(LobbyEventDefine.ShopDrawCompleteEvent);
        GameDataManager.Instance.PlayerModule.TryShowLevelUpView();
        GameDataManager.Instance.GuideModule.TryTriggerEvnet(GuideModule.DrawResultCloseEvnetID);
    }

    public void Refresh()
    {
        Announce();
        Bag.curReason = Reason;
        pieces = [.. Bag.GetCacheEquipmentArr()];
        finds.AddRange(pieces.Where(Bag.EquipmentInfoDic.ContainsKey).Select(static uid => Bag.EquipmentInfoDic[uid]).Select(static piece => new SettlePropInfo(piece.ID, 1, piece.Quality)));
        foreach (var (item, count) in Bag.GetCachePropInfoDic())
            finds.AddRange(Enumerable.Repeat(new SettlePropInfo(item, 1), (int)count));
        Bag.ClearCacheInfo();
        foreach (var chest in m_go_Chests.Children)
            chest.Active = chest.Name == $"{Chest}";
        ShowFind(0);
    }

    /// <summary>Only now may the hero put on what he found: before, it would have been seen on him first.</summary>
    private void Announce()
    {
        foreach (var uid in pieces)
            EventMgr.Send(ModuleEvent.EquipmentOnReward, uid);
        pieces = [];
        finds.Clear();
    }

    private void ShowFind(int next)
    {
        if (next >= finds.Count && finds.Count > 0)
        {
            OpenResultView();
            return;
        }
        place = next;
        var isSingle = finds.Count <= 1;
        m_btn_Close.Node.Active = isSingle;
        m_go_Again.Active = isSingle && OffersMore;
        m_btn_Continue.Node.Active = !isSingle;
        m_btn_Skip.Node.Active = !isSingle && OffersMore;
        if (m_go_Again.Active)
            WidgetOn<DrawCardBtnWidget>(m_go_Again).Show(PoolId, 0);
        if (finds.Count == 0)
            return;
        var find = finds[place];
        var icon = EquipmentHelper.GetIconID(find.PropID, find.Quality);
        m_img_Item.Sprite = IconMgr.Instance.EquipArt.Get(icon) ?? IconMgr.Instance.Equip.Get(icon);
        m_text_Name.SetLocalText(EquipmentHelper.GetItemConfigByID(find.PropID)?.Name);
        m_text_Quality.SetLocalText(EquipmentHelper.GetQualityShowInfo(ItemLight.QualityOf(find.PropID, find.Quality))?.Name);
        m_img_Glow.Colour = m_img_Rays.Colour = m_img_Plate.Colour = ItemLight.Of(find.PropID, find.Quality);
        ShowCard(find.PropID);
        m_tf_Anm.Get<Animator>()!.Play("Open", from: 0);
        PlaySound("Lobby/Sound_Chest_Open");
    }

    /// <summary>A magic card turns over by itself; everything else lies in a chest, with its name above it.</summary>
    private void ShowCard(int item)
    {
        var card = MagicCards.OfItem(item);
        m_go_Card.Active = card is not null;
        m_img_Item.Node.Active = m_go_Words.Active = m_go_Beam.Active = m_go_Coins.Active = card is null;
        if (card is null)
            return;
        var shown = WidgetOn<MagicCardItemWidget>(m_go_Card);
        shown.ShowCard(card, Math.Max(0, GameDataManager.Instance.MagicCardModule.GetMagicCardStar(card.ID)));
        shown.Sleep(false);
    }

    private void OpenResultView()
    {
        SettlePropInfo[] all = [.. finds];
        UIManager.Instance.ShowWindow<LandscapeDrawCardRewardResultView>(window => window.Show(PoolId, all));
        Close();
    }
}
