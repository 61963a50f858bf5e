/*
 * Tests the gifts that milestones bring: chapters passed, or a fine weapon gained. PassUntil wins
 * chapters up to the milestone, then a test asks HasNews before it first reads the gift list. Free
 * gifts are taken with ClaimReward, while bought ones arrive through the OnIAPBuySuccess event,
 * which carries nothing but a shop ID. Many tests restart from a save in between, since offers,
 * claims and choices must survive the game being closed.
 */
using GameConfig.Enum;
using GameConfig.Struct;
using Vexa.Framework;
using Vexa.Game.Flow;
using Vexa.Game.Online;
using Vexa.Game.Player;

namespace Vexa.Game.Tests.Player;

/// <summary>A milestone brings a gift for a while, and each is given once.</summary>
public sealed class TimedGiftTests : PlayerFixture
{
    private static LimitedTimeGiftModule Gifts => Player.LimitedTimeGiftModule;

    [Fact]
    public void A_chapter_brings_its_gift_once()
    {
        PassUntil(20);
        Assert.False(Gifts.HasNews());
        PassUntil(21);
        Assert.True(Gifts.HasNews());
        var gift = Assert.Single(Gifts.GetGiftList());
        // Looking at a gift ends the news but doesn't claim it, so the first ClaimReward below
        // still succeeds.
        Gifts.SetLookedState(gift.TriggerId);
        Assert.False(Gifts.HasNews());
        // The tuple is evaluated from left to right: the first call takes the gift, and the second
        // finds it gone.
        Assert.Equal((true, false), (Gifts.ClaimReward(gift.TriggerId), Gifts.ClaimReward(gift.TriggerId)));
        Restart(Save());
        Assert.False(Gifts.HasNews());
        Assert.Empty(Gifts.GetGiftList());
    }

    /// <summary>Doors open on the way from stop to stop as well, and whoever has closed the game there goes on at once when he comes back.</summary>
    [Fact]
    public void The_time_of_a_gift_begins_at_home()
    {
        PassUntil(21);
        Player.KeepAreaChapterBattle(21);
        Restart(Save());
        // Three hours go by with the battle kept and before HasNews is asked. The gift must still
        // be listed afterwards, so this wait may not use up its time.
        Pass(TimeSpan.FromHours(3));
        AttributeBridgeManager.ClearAttributeInfo();
        Assert.True(Gifts.HasNews());
        Assert.Single(Gifts.GetGiftList());
    }

    [Fact]
    public void A_milestone_with_two_gifts_brings_both()
    {
        const int Milestone = 99;
        // The condition of 18 is met once chapter 19 is open. The doubled dollar sign makes only
        // doubled braces a placeholder, so the single ones stay JSON.
        AddRow("TbLimitedTimeGiftTriggerCfg", $$"""{ "id": {{Milestone}}, "unlockType": 1, "condition": { "Parameterstr": "", "ParameterFloat": 18, "ParameterArrayFloat": [], "ParameterArrayEuipment": [] }, "giftId": [1, 2], "maxCount": 1 }""");
        PassUntil(19);
        Assert.True(Gifts.HasNews());
        Assert.Equal([1, 2], Gifts.GetGiftList().Select(static offer => offer.Gift.Id));
        // Naming gift 1 claims that one alone, and gift 2 is still offered after the restart.
        // Without a gift ID, ClaimReward takes what the milestone has left.
        Assert.Equal((true, false), (Gifts.ClaimReward(Milestone, 1), Gifts.ClaimReward(Milestone, 1)));
        Restart(Save());
        Assert.Equal([2], Gifts.GetGiftList().Select(static offer => offer.Gift.Id));
        Assert.Equal((true, false), (Gifts.ClaimReward(Milestone), Gifts.ClaimReward(Milestone)));
    }

    [Fact]
    public void What_was_paid_for_is_given_whenever_the_store_reports_it()
    {
        PassUntil(31);
        Assert.True(Gifts.HasNews());
        // A ShopId above zero marks a gift that is sold. Single also demands that just one such
        // gift is on offer.
        var gift = Gifts.GetGiftList().Single(static gift => gift.Gift.ShopId > 0);
        var had = Player.GetPropCount((int)PropDefine.Diamonds);
        // The restart falls between offer and report, so the module must find the gift again from
        // saved state and the shop ID.
        Restart(Save());
        GameEventMgr.Instance.Send(LoginPayDefine.OnIAPBuySuccess, gift.Gift.ShopId);
        Assert.Equal(had + gift.Gift.Reward[0].Count, Player.GetPropCount((int)PropDefine.Diamonds));
        Assert.DoesNotContain(gift.TriggerId, Gifts.GetGiftList().Select(static left => left.TriggerId));
    }

    [Fact]
    public void Who_pays_for_what_an_earlier_milestone_offered_too_gets_what_is_on_offer_now()
    {
        PassUntil(31);
        Assert.True(Gifts.HasNews());
        var earlier = Gifts.GetGiftList().Single(static offer => offer.Gift.ShopId > 0);
        Pass(TimeSpan.FromDays(1));
        PassUntil(101);
        Assert.True(Gifts.HasNews());
        // Single would throw if both offers were listed, so the earlier one must be gone after the
        // day. The same ShopId now belongs to another trigger, and the payment must settle that
        // one.
        var offer = Gifts.GetGiftList().Single(offer => offer.Gift.ShopId == earlier.Gift.ShopId);
        Assert.NotEqual(earlier.TriggerId, offer.TriggerId);
        GameEventMgr.Instance.Send(LoginPayDefine.OnIAPBuySuccess, offer.Gift.ShopId);
        Assert.DoesNotContain(Gifts.GetGiftList(), left => left.Gift.ShopId == offer.Gift.ShopId);
    }

    [Fact]
    public void A_fine_weapon_brings_one_when_it_comes_out_of_the_forge()
    {
        PassUntil(19);
        var (bag, sword) = (Player.EquipmentAndBagModule, new EquipmentGetParam(3001005, 1, PropQuality.Purple2));
        // Adding the same parameters twice gives two pieces with their own IDs. Neither brings a
        // gift as it is; only merging the second into the first does.
        var first = bag.AddEquipment(sword, ChangeReason.Normal);
        var second = bag.AddEquipment(sword, ChangeReason.Normal);
        Assert.False(Gifts.HasNews());
        bag.SyntheticEquipment(first, [second], 0, 0);
        // The game is closed at the forge.
        Restart(Save());
        Assert.True(Gifts.HasNews());
    }

    [Fact]
    public void A_fine_weapon_brings_a_gift_with_a_piece_of_the_players_choice()
    {
        PassUntil(18);
        var bag = Player.EquipmentAndBagModule.EquipmentInfoDic;
        Player.AddProp(3001005, 1, PropQuality.Yellow);
        Assert.True(Gifts.HasNews());
        var gift = Gifts.GetGiftList().Single(static gift => gift.Gift.PickEquipment.Length > 0).Gift;
        // The game is closed before the store has answered.
        Gifts.PickIndex = 2;
        Restart(Save());
        bag = Player.EquipmentAndBagModule.EquipmentInfoDic;
        GameEventMgr.Instance.Send(LoginPayDefine.OnIAPBuySuccess, gift.ShopId);
        // PickIndex counts from zero, so 2 means the third piece. The last check rules out the
        // piece at index 0, which a choice lost in the restart could have given.
        var wanted = gift.PickEquipment[2];
        Assert.Single(bag.Values, piece => (piece.ID, piece.Quality) == (wanted.ID, wanted.Quality));
        Assert.DoesNotContain(bag.Values, piece => piece.ID == gift.PickEquipment[0].ID);
    }

    private static void PassUntil(int chapter)
    {
        // Does nothing if the chapter is already open, so calls with rising numbers only win what
        // is missing. It ends only because each win opens a further chapter.
        while (Player.AreaChapterModule.GetUnLockChapterId() < chapter)
            WinChapter();
    }
}
