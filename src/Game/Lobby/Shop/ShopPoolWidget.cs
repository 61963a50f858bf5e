/*
 * Shows one chest with its range of qualities, its promised hits, its draw buttons and its advert
 * draw. Show must be given the pool first: it stores poolId and nextGetTime, which the info button
 * and the clock read later. ShowPromise fills a line for each guaranteed hit, and ShowTime, called
 * by Show and then each second, switches between the advert button and the countdown.
 */
using Vexa.Engine.Text;

namespace Vexa.Game.Lobby;

/// <summary>A chest to draw from: what it may hold, what it promises, and the ways to open it.</summary>
public partial class ShopPoolWidget : UIWindowWidget
{
    /// <summary>What says that there is a key for a chest.</summary>
    private static readonly Dictionary<DrawCardPoolType, RedotMgr.RedPathType> Badges = new()
    {
        [DrawCardPoolType.GreenPool] = RedotMgr.RedPathType.KeyGreenPool,
        [DrawCardPoolType.PurplePool] = RedotMgr.RedPathType.KeyPurplePool,
        [DrawCardPoolType.GemPool] = RedotMgr.RedPathType.EternalPool,
    };

    private int poolId;
    private DateTime nextGetTime;

    private static ShopModuleDrawCard Draws => GameDataManager.Instance.ShopModule.DrawCardPart;

    /// <summary>
    /// Looked up anew at each use, so it follows the pool that Show was last given.
    /// </summary>
    private DrawCardPoolType PoolType => Draws.GetPoolInfo()[poolId].type;

    public void Show(int pool)
    {
        poolId = pool;
        var state = Draws.GetPoolInfo()[pool];
        var constants = ShopModuleDrawCard.GetPoolConstant(state.type)!;
        m_text_title.SetLocalText(ShopModuleDrawCard.GetPoolNameByType(state.type), TextSheet.UI);
        foreach (var chest in m_go_Chests.Children)
            chest.Active = chest.Name == $"{pool}";
        // Min and Max throw on an empty array, so a pool needs at least one content group.
        var qualities = ShopModuleDrawCard.GetPoolContentInfos(state.type).Select(static group => group.quality).ToArray();
        m_text_Desc.Text = $"{EquipmentHelper.GetColorStr(qualities.Min(), super: false)} – {EquipmentHelper.GetColorStr(qualities.Max(), super: false)}";
        ShowPromise(m_text_MustHit, state, 0);
        if (m_text_MustHit2 is not null)
            ShowPromise(m_text_MustHit2, state, 1);
        // At least one button is made even for a pool without prices, because the first child is
        // read right after this.
        ShowRow<DrawCardBtnWidget, int>(m_go_Buttons, Enumerable.Range(0, Math.Max(1, constants.PriceInfo.Length)), (button, rank) =>
        {
            button.Show(pool, rank);
            if (rank == 0 && Badges.TryGetValue(state.type, out var badge))
                button.Mark(badge);
        });
        m_text_LeftTimes.Text = WidgetOn<DrawCardBtnWidget>(m_go_Buttons.Children[0]).GetLeftTimesStr();
        if (constants.PriceInfo.Length > 1)
            WidgetOn<DrawCardBtnWidget>(m_go_Buttons.Children[0]).SetBg("BtnBg1");
        var hasAdverts = state.type is DrawCardPoolType.GreenPool or DrawCardPoolType.PurplePool && constants.ADGetCDTime > 0;
        // The cooldown is in hours: a last advert at 10:00 and a cooldown of 4 make the next one
        // due at 14:00.
        nextGetTime = state.LastADGetTime.AddHours(constants.ADGetCDTime);
        m_go_Advert.Active = hasAdverts;
        m_btn_AD.Get<AdsButtonHelper>()!.AdsShowType = state.type == DrawCardPoolType.GreenPool ? AdsShowType.ShopLowBox : AdsShowType.ShopHighBox;
        ShowTime();
    }

    /// <summary>Shows a film of what the chest may hold, where there is room for one.</summary>
    public void Play(int videoId, bool looping) => m_go_video?.Get<MoviePlayer>()!.Play(videoId, looping);

    protected override void OnRegisterEvent()
    {
        // PoolType is read at the click and not here, where poolId may not be set yet.
        m_btn_info.Clicked.Add(() => ShowPropMgr.Instance.ShowProp(ShowPropType.PoolContent, PoolType));
        m_btn_PreView?.Clicked.Add(static () => ShowPropMgr.Instance.ShowProp(ShowPropType.PoolSPreView));
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        AddUITimer(1, ShowTime, isLoop: true);
    }

    private static void ShowPromise(Label text, NoramlDrawCardInfo pool, int place)
    {
        // A pool may have fewer promises than the widget has lines; a line without one is hidden.
        var promise = ShopModuleDrawCard.GetPoolConstant(pool.type)!.MustHitCfg.ElementAtOrDefault(place);
        text.Node.Active = promise is not null;
        // The counter holds the draws before the sure one, hence the 1 added: at 0 the very next
        // draw hits, and the text says 1.
        if (promise is not null)
            text.SetLocalTextFormat("{0}次内必出{1}", TextSheet.UI, pool.MustHitLeftTime[place] + 1, EquipmentHelper.GetColorStr(promise.Quality[0], promise.Type is [PropType.EquipmentS]));
    }

    /// <summary>The free draw, or how long it is until then.</summary>
    private void ShowTime()
    {
        var left = nextGetTime - ServerTimeMgr.Instance.GetNowTime();
        var isDue = left <= TimeSpan.Zero;
        // This runs each second, so the button is touched only when its state changes.
        if (isDue != m_btn_AD.Node.Active)
            m_btn_AD.Node.Active = isDue;
        m_text_FreeGetTime.Node.Active = !isDue;
        if (!isDue)
            m_text_FreeGetTime.SetLocalTextFormat("{0}后免费", TextSheet.UI, GameUITool.FormatTime((int)left.TotalSeconds, isFull: true));
    }
}
