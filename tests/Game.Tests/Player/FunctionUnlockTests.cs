/*
 * Checks when functions of the game open, and that they stay open once they have.
 * FunctionUnlockMgr compares the conditions in its table with the progress of the player, and the
 * player's data keeps what has been opened, so it survives a restart. Recorded chapters and the
 * return to the home screen are the two occasions for opening something here. IsUnlocked, IsAction
 * and IsCanUnlock are asked separately, as they can give different answers.
 */
using Vexa.Framework;
using Vexa.Game.Flow;
using Vexa.Game.Lobby;
using Vexa.Game.Player;
using Type = Vexa.Game.Player.FunctionUnlockMgr.FunctionType;

namespace Vexa.Game.Tests.Player;

public sealed class FunctionUnlockTests : PlayerFixture
{
    private static FunctionUnlockMgr Functions => FunctionUnlockMgr.Instance;

    [Fact]
    public void A_function_opens_with_the_progress_it_waits_for_and_stays_open()
    {
        var opened = new List<int>();
        // Reading the instance makes sure that the manager exists before the chapter is recorded,
        // as it has to hear of that progress.
        _ = Functions;
        GameEventMgr.Instance.AddEventListener<int>(LobbyEventDefine.FunctionUnlockEvent, opened.Add);
        Assert.Equal((false, false), (Functions.TryUnlock(Type.Hero), Functions.IsAction(Type.Hero)));
        Assert.Contains("1", Functions.GetCantLockMsg(Type.Hero));
        Player.AreaChapterModule.Record(new() { EchoInfo = new() { Index = 1 }, Pass = true });
        Assert.Single(opened, (int)Type.Hero);
        Assert.Equal((true, ""), (Functions.IsAction(Type.Hero), Functions.GetCantLockMsg(Type.Hero)));
        Restart(Save());
        Assert.True(Functions.IsUnlocked(Type.Hero));
        Functions.SetOverDue(Type.Hero);
        // SetOverDue stops the function from being available, although it was unlocked right
        // before.
        Assert.False(Functions.IsAction(Type.Hero));
    }

    [Fact]
    public void What_was_closed_again_opens_at_home_once_somebody_asks_for_it()
    {
        _ = Functions;
        Player.AreaChapterModule.Record(new() { EchoInfo = new() { Index = 1 }, Pass = true });
        Assert.False(IsOpenAtHome());
        Functions.ReInit();
        // ReInit makes the next return home open the function again, but just that one: the second
        // call closes it and it stays closed.
        Assert.True(IsOpenAtHome());
        Assert.False(IsOpenAtHome());
        Functions.UnlockAllFun();
        Assert.All(Enum.GetValues<Type>(), static type => Assert.True(Functions.IsUnlocked(type)));

        static bool IsOpenAtHome()
        {
            DataMgr.Instance.RemoveUnlockFun(Type.Hero);
            GameEventMgr.Instance.Send(ModuleEvent.BackToHomeTrigger);
            return Functions.IsUnlocked(Type.Hero);
        }
    }

    [Fact]
    public void Whoever_reviews_the_game_finds_the_shop_open()
    {
        Assert.False(Functions.IsAction(Type.Shop));
        HotUpdateMgr.Instance.Review = true;
        // The flag opens the shop without any progress, while the hero page still waits for its
        // own.
        Assert.Equal((true, false), (Functions.IsAction(Type.Shop), Functions.IsAction(Type.Hero)));
    }

    [Theory]
    [InlineData("[[1, 2], [3]]", "[[10, 5], [0]]", true, "")]
    [InlineData("[[1, 2], [3]]", "[[1, 5], [20]]", false, "4")]
    [InlineData("[[2]]", "[[102]]", false, "41")]
    [InlineData("[[4]]", "[[3]]", false, "180")]
    [InlineData("[[5]]", "[[1]]", true, "")]
    [InlineData("[[1, 2]]", "[[1]]", false, "")]
    [InlineData("[]", "[]", false, "")]
    public void One_group_of_conditions_must_hold_as_a_whole(string kinds, string numbers, bool isOpen, string goal)
    {
        AddRow("TbFunctionUnlock", $$"""{ "ID": 1099, "Tpye": {{kinds}}, "parameter": {{numbers}} }""", like: 1037);
        Assert.Equal(isOpen, Functions.IsCanUnlock((Type)1099));
        if (!isOpen)
            Assert.Contains(goal, Functions.GetCantLockMsg((Type)1099));
    }
}
