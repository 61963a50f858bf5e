/*
 * Pay opens a window, whose answer becomes a Paid or Failed signal a moment later. A paid order is
 * kept in the preferences as one line, id and product, until Finish removes it; QueryUnused
 * reports again whatever is left. One order can thus be reported several times, and the receiver
 * must know it by its id.
 */
namespace Vexa.Game.Online;

/// <summary>A store in which nothing is charged: it asks the player whether he wants to "pay", and remembers his open orders on this machine.</summary>
public sealed class TestStore : IStore
{
    /// <summary>The preference that closes the store, with 0.</summary>
    public const string Switch = "TestStore";

    private const string OpenOrders = "TestStoreOrders";
    private const float AnswerTime = 1;
    private const int LongestWait = 5;

    public Signal<StoreOrder> Paid { get; } = new();

    public Signal<string> Failed { get; } = new();

    private static Preferences Preferences => GameRun.Host.Preferences;

    private static string[] Orders
    {
        get => Preferences.GetText(OpenOrders).Split('\n', StringSplitOptions.RemoveEmptyEntries);
        set => Preferences.Set(OpenOrders, string.Join('\n', value));
    }

    public void Pay(string productId)
    {
        if (Preferences.GetInt(Switch, 1) == 0)
            Later(() => Failed.Raise(productId));
        else
            UIManager.Instance.ShowWindow<TestStoreView>(window => window.Offer(productId, isPaid => OnAnswer(productId, isPaid)));
    }

    public void QueryUnused()
    {
        foreach (var order in Orders)
            Report(order);
    }

    public void Finish(string orderId) => Orders = [.. Orders.Where(order => !order.StartsWith(orderId, StringComparison.Ordinal))];

    private void OnAnswer(string productId, bool isPaid)
    {
        if (!isPaid)
        {
            Later(() => Failed.Raise(productId));
            return;
        }
        WaitHint.Show(LongestWait);
        var order = $"{Guid.NewGuid():N} {productId}";
        // Saved before it is reported, so the order survives if the game stops before the delayed
        // answer.
        Orders = [.. Orders, order];
        Report(order);
    }

    private void Report(string order)
    {
        // Splits at the first space only; an entry without one is passed over.
        if (order.Split(' ', 2) is [var id, var product])
            Later(() => Paid.Raise(new StoreOrder(id, product)));
    }

    /// <summary>
    /// Even a refusal comes after Pay has returned, so PayRequest can add its listeners after
    /// asking.
    /// </summary>
    private static void Later(Action answer) => TimerMgr.Instance.AddTimer(_ => answer(), AnswerTime, isUnscaled: true);
}
