namespace Vexa.Game.Online;

/// <summary>
/// Sells the game's products for money. It never answers inside a call: what happened comes later, as an event, and when the
/// game was closed meanwhile, in its next run.
/// </summary>
public interface IStore
{
    /// <summary>Hears of every order that was paid and is not finished yet.</summary>
    Signal<StoreOrder> Paid { get; }

    /// <summary>Hears of the product that was not paid after all.</summary>
    Signal<string> Failed { get; }

    void Pay(string productId);

    /// <summary>Asks for the orders that earlier runs left unfinished.</summary>
    void QueryUnused();

    /// <summary>The player has the goods: the order is over, and its product can be bought again.</summary>
    void Finish(string orderId);
}

/// <summary>A purchase as the store knows it.</summary>
public readonly record struct StoreOrder(string OrderId, string ProductId);
