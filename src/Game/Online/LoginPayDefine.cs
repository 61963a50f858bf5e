using Vexa.Framework;

namespace Vexa.Game.Online;

/// <summary>Events of login and purchase.</summary>
public static class LoginPayDefine
{
    /// <summary>Takes the shop id.</summary>
    public static readonly int OnIAPBuySuccess = StringId.StringToHash("Purchase.OnPaySuccess");

    public static readonly int OnIAPBuyFailed = StringId.StringToHash("Purchase.OnPayFailed");
    public static readonly int OnIAPBuyInitFailed = StringId.StringToHash("Purchase.OnPayInitFailed");
    public static readonly int OnLoginSuccess = StringId.StringToHash("Purchase.OnLoginSuccess");

    /// <summary>Takes the code of the refusal.</summary>
    public static readonly int OnLoginFailed = StringId.StringToHash("Purchase.OnLoginFailed");
}
