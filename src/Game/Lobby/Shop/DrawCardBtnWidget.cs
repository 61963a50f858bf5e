using Vexa.Engine.UI;

namespace Vexa.Game.Lobby;

/// <summary>Draws from a pool, once or ten times: for keys while there are enough, else for the pool's price.</summary>
public sealed partial class DrawCardBtnWidget : UIWindowWidget
{
    private int poolId;
    private int priceRank;
    private bool hasBadge;
    private bool costsKeys;

    /// <summary>Draws at one press.</summary>
    public int Times { get; private set; } = 1;

    /// <summary>Asked before a draw that the player can pay.</summary>
    public string? Question { get; set; }

    /// <summary>Runs after a draw, before its finds are shown.</summary>
    public Action? Drawn { get; set; }

    private static ShopModuleDrawCard Draws => GameDataManager.Instance.ShopModule.DrawCardPart;

    private static GameDataManager Player => GameDataManager.Instance;

    public void Show(int pool, int rank)
    {
        (poolId, priceRank) = (pool, rank);
        m_go_Mark?.Active = false;
        Refresh();
    }

    /// <summary>Gives the button another look from the shop's pictures.</summary>
    public void SetBg(string sprite)
    {
        m_btn_Buy.Get<Image>()!.Sprite = IconMgr.Instance.Shop.Get(sprite);
        m_btn_Buy.PressedSprite = null;
    }

    /// <summary>Marks the button as long as a key for its pool is there.</summary>
    public void Mark(RedotMgr.RedPathType badge)
    {
        if (m_go_Mark is null)
            return;
        m_go_Mark.Active = true;
        if (!hasBadge)
            hasBadge = RedotMgr.Instance.CreatRedPoint(this, m_go_Mark, badge);
    }

    public void Refresh()
    {
        var constants = ShopModuleDrawCard.GetPoolConstant(Draws.GetPoolInfo()[poolId].type)!;
        var price = constants.PriceInfo.ElementAtOrDefault(priceRank);
        Times = price?.Times ?? 1;
        var keys = Player.GetPropCount(constants.KeyID);
        m_text_Desc.SetLocalText(Times == 1 ? "买一个" : "买十个", TextSheet.UI);
        var hadKeys = costsKeys;
        // Some pools take nothing else.
        costsKeys = TakesKeys(keys, price is null) || price!.CostID == constants.KeyID;
        // Taps that go on after the last key were meant for keys.
        if (hadKeys && !costsKeys)
            m_btn_Buy.Node.StartAfresh();
        m_img_CostIcon.Sprite = IconMgr.Instance.Equip.Get(costsKeys ? constants.KeyID : price!.CostID);
        m_text_CostCount.Text = costsKeys ? $"{GameUITool.GetSimpleNumber(keys)}/{Times}" : $"{price!.CostCount}";
    }

    /// <summary>How many draws are left today. Nobody is kept from drawing on, so it says nothing after the last.</summary>
    public string GetLeftTimesStr()
    {
        var pool = Draws.GetPoolInfo()[poolId];
        var left = ShopModuleDrawCard.GetPoolConstant(pool.type)!.DailyGetMaxTimes - pool.TimesInfo.DailyGetTimes;
        return left > 0 ? LocalizationMgr.Instance.GetTextFormat("今日剩余次数：{0}", TextSheet.UI, left) : "";
    }

    protected override void OnRegisterEvent() => m_btn_Buy.Clicked.Add(OnBuyBtnClick);

    private bool TakesKeys(int keys, bool hasNoPrice) => hasNoPrice || keys >= Times;

    private void OnBuyBtnClick()
    {
        var constants = ShopModuleDrawCard.GetPoolConstant(Draws.GetPoolInfo()[poolId].type)!;
        var (keys, price) = (Player.GetPropCount(constants.KeyID), constants.PriceInfo.ElementAtOrDefault(priceRank));
        if (Question is { } question && (keys >= Times || price is not null && Player.EnoughProp(price.CostID, price.CostCount)))
            UIManager.Instance.ShowWindow<LandscapeCommonOkCancelView>(view => view.ShowOkCancel(question, () => Draw(TakesKeys(keys, price is null))));
        else
            Draw(TakesKeys(keys, price is null));
    }

    private void Draw(bool takesKeys)
    {
        if (!(takesKeys ? Draws.DrawCardByKey(poolId, Times) : Draws.DrawCardByDiamonds(poolId, priceRank)))
            return;
        Drawn?.Invoke();
        LandscapeDrawCardRewardView.Open<LandscapeDrawCardRewardView>();
    }
}
