namespace Vexa.Game.Online;

/// <summary>Events of login and purchase.</summary>
public static class LoginPayDefine
{
    /// <summary>Takes the shop id.</summary>
    public static readonly EventId<int> OnIAPBuySuccess = new("Purchase.OnPaySuccess");

    /// <summary>Takes what was not bought.</summary>
    public static readonly EventId<PurchaseManager.ProductInfo> OnIAPBuyFailed = new("Purchase.OnPayFailed");

    public static readonly EventId OnIAPBuyInitFailed = new("Purchase.OnPayInitFailed");
    public static readonly EventId OnLoginSuccess = new("Purchase.OnLoginSuccess");

    /// <summary>Takes the code of the refusal.</summary>
    public static readonly EventId<int> OnLoginFailed = new("Purchase.OnLoginFailed");
}
