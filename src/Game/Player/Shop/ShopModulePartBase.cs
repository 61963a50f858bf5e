namespace Vexa.Game.Player;

/// <summary>A page or an offer of the shop. It keeps its state in the shop's record.</summary>
public abstract class ShopModulePartBase
{
    protected ShopModule shopModule { get; private set; } = null!;

    protected ShopData data => shopModule.GetShopData();

    protected static Tables Rows => TableManager.Instance.Config;

    protected static GameDataManager Player => GameDataManager.Instance;

    /// <summary>The server's time.</summary>
    protected static DateTime Now => ServerTimeMgr.Instance.GetNowTime();

    public void Init(ShopModule shopModule) => this.shopModule = shopModule;

    /// <summary>Once the record is loaded.</summary>
    public virtual void InitData() { }

    /// <summary>Tells the badges what waits here.</summary>
    public virtual void UpdateRedState() { }

    public virtual void OnUnlock(FunctionUnlockMgr.FunctionType function) { }

    /// <summary>A new day has begun.</summary>
    public virtual void OnNextDay() { }

    /// <summary>Something was bought for money, here or elsewhere.</summary>
    public virtual void OnPaySuccess(int shopId) { }

    protected void SetDirty() => shopModule.SetDirty();
}
