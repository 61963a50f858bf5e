/*
 * Checks the path of a purchase from button to goods against a store that the tests control.
 * PayMgr asks the store for a product, the store raises Paid or Failed, the goods reach the
 * player, and the order is finished at the store once the save has been stored. Counter plays the
 * store in most tests and just records what it is asked; the last test runs TestStore with its
 * window. After a Restart, Open has to run again to join the new game to a store.
 */
using GameConfig.Enum;
using Vexa.Engine;
using Vexa.Framework;
using Vexa.Game.Online;
using Vexa.Game.Player;
using Vexa.Game.Tests.Player;
using Vexa.Game.UI;

namespace Vexa.Game.Tests.Online;

/// <summary>Money is paid once and goods come once, whatever happens between the two.</summary>
public sealed class PurchaseTests : PlayerFixture
{
    private const int Shop = 9_000_001;
    private const int Other = 9_000_002;
    private const int Key = (int)PropDefine.NormalKey;

    private Counter store = null!;

    public PurchaseTests()
    {
        foreach (var id in new[] { Shop, Other })
            AddRow("TbShopSkus", $$"""{ "ID": {{id}}, "Sku": "sku{{id}}", "Props": [{ "PropID": {{Key}}, "Count": 5 }] }""", like: 1);
        Open();
    }

    private static int Keys => Player.GetPropCount(Key);

    private static float Spent(DataFieldName field) => Player.DataFieldModule.GetDataField(field);

    [Fact]
    public void An_order_is_granted_once_however_often_it_is_reported()
    {
        var had = Keys;
        var before = Save();
        store.Paid.Raise(new StoreOrder("a", $"sku{Shop}"));
        store.Paid.Raise(new StoreOrder("a", $"sku{Shop}"));
        store.Paid.Raise(new StoreOrder("b", $"sku{Shop}"));
        // Two different orders give 5 + 5 keys and the repeated a gives none. Nothing is finished
        // yet, because the save with the goods has not been reported as stored.
        Assert.Equal((had + 10, 0), (Keys, store.Finished.Count));
        // Had the game been killed until now, the store would have to tell of them again.
        ArchiveMgr.Instance.Stored.Raise();
        Assert.Equal(["a", "b"], store.Finished);
        Assert.Equal((2, 2 * PayMgr.GetPriceByShopID(Shop)), (Spent(DataFieldName.Recharge), Spent(DataFieldName.RechargeTotal)));
        // The first save was made before the order, so a pays again: had + 5. The second already
        // knows a, and had + 10 stays as it is.
        foreach (var (save, keys) in new[] { (before, had + 5), (Save(), had + 10) })
        {
            Restart(save);
            Open();
            store.Paid.Raise(new StoreOrder("a", $"sku{Shop}"));
            Assert.Equal(keys, Keys);
        }
    }

    [Fact]
    public void What_this_version_does_not_sell_stays_open_at_the_store()
    {
        store.Paid.Raise(new StoreOrder("a", "hat of tomorrow"));
        Assert.Empty(store.Finished);
    }

    [Fact]
    public void A_button_hears_of_its_own_product_once()
    {
        var heard = new List<string>();
        Buy(Shop, heard);
        Buy(Other, heard);
        Assert.Equal([$"sku{Shop}", $"sku{Other}"], store.Asked);
        store.Failed.Raise($"sku{Other}");
        // The failure has closed the request for Other, so this later payment does not call its
        // handlers; the second payment for Shop finds none either.
        store.Paid.Raise(new StoreOrder("a", $"sku{Other}"));
        store.Paid.Raise(new StoreOrder("b", $"sku{Shop}"));
        store.Paid.Raise(new StoreOrder("c", $"sku{Shop}"));
        Assert.Equal([$"{Other} failed", $"{Shop} paid"], heard);
    }

    [Fact]
    public void A_product_is_asked_for_again_once_its_answer_has_come()
    {
        Assert.Equal((true, false), (PayMgr.Instance.BuyProduct(Shop), PayMgr.Instance.BuyProduct(Shop)));
        Play(1);
        // An open request blocks its own product and not another one; Shop becomes free when its
        // failure is raised.
        Assert.Equal((false, true), (PayMgr.Instance.BuyProduct(Shop), PayMgr.Instance.BuyProduct(Other)));
        Play(1);
        store.Failed.Raise($"sku{Shop}");
        Assert.True(PayMgr.Instance.BuyProduct(Shop));
        Assert.Equal(3, store.Asked.Count);
    }

    [Fact]
    public void A_listener_that_fails_costs_no_goods()
    {
        var had = Keys;
        Restart(Save());
        // Throws as soon as the purchase is announced; the keys must arrive and the order must be
        // finished all the same.
        GameEventMgr.Instance.AddEventListener(LoginPayDefine.OnIAPBuySuccess, static _ => throw new InvalidOperationException("broken"));
        Open();
        store.Paid.Raise(new StoreOrder("a", $"sku{Shop}"));
        ArchiveMgr.Instance.Stored.Raise();
        Assert.Equal((had + 5, 1), (Keys, store.Finished.Count));
    }

    [Fact]
    public void The_test_store_answers_later_and_remembers_what_was_paid_when_the_game_ends()
    {
        var shop = new TestStore();
        var answers = new List<string>();
        shop.Paid.Add(order => answers.Add(order.ProductId));
        shop.Failed.Add(product => answers.Add($"no {product}"));
        foreach (var isPaid in new[] { false, true })
        {
            shop.Pay($"sku{Shop}");
            Play(1.5);
            var window = UIManager.Instance.GetWindow<TestStoreView>()!;
            window.Node.FindDeep(isPaid ? "m_btn_Buy" : "m_btn_Cancel")!.Get<Engine.UI.Button>()!.Click();
            Play(1.5);
        }
        Assert.Equal([$"no sku{Shop}", $"sku{Shop}"], answers);
        // Nobody listens to this new store, so the third answer comes from shop: the payment made
        // above was not finished and is told again.
        new TestStore().QueryUnused();
        shop.QueryUnused();
        Play(2);
        Assert.Equal(3, answers.Count);
        // With the switch at 0 Pay fails without a click, but the answer still comes later and not
        // inside the call.
        GameRun.Host.Preferences.Set(TestStore.Switch, 0);
        shop.Pay($"sku{Shop}");
        Assert.Equal(3, answers.Count);
        Play(2);
        Assert.Equal($"no sku{Shop}", answers[^1]);
    }

    private void Buy(int shopId, List<string> heard)
    {
        new PayMgr.PayRequest(shopId) { paySuccessHandler = () => heard.Add($"{shopId} paid"), payFailedHandler = () => heard.Add($"{shopId} failed") }.Buy();
        Play(1);
    }

    private void Open()
    {
        // A new Counter also means empty Asked and Finished lists, so counts start from zero after
        // a restart.
        store = new Counter();
        PayMgr.Instance.Active();
        PurchaseManager.Instance.InitializePurchasing(store);
    }

    /// <summary>A store that a test answers for.</summary>
    private sealed class Counter : IStore
    {
        public List<string> Asked { get; } = [];

        public List<string> Finished { get; } = [];

        public Signal<StoreOrder> Paid { get; } = new();

        public Signal<string> Failed { get; } = new();

        public void Pay(string productId) => Asked.Add(productId);

        public void QueryUnused() { }

        public void Finish(string orderId) => Finished.Add(orderId);
    }
}
