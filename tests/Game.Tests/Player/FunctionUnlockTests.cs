using Vexa.Framework;
using Vexa.Game.Lobby;
using Type = Vexa.Game.Lobby.FunctionUnlockMgr.FunctionType;

namespace Vexa.Game.Tests.Player;

public sealed class FunctionUnlockTests : PlayerFixture
{
    private static FunctionUnlockMgr Functions => FunctionUnlockMgr.Instance;

    [Fact]
    public void A_function_opens_with_the_progress_it_waits_for_and_stays_open()
    {
        var opened = new List<int>();
        _ = Functions;
        GameEventMgr.Instance.AddEventListener<int>(LobbyEventDefine.FunctionUnlockEvent, opened.Add);
        Assert.Equal((false, false), (Functions.TryUnlock(Type.Hero), Functions.IsAction(Type.Hero)));
        Assert.NotEqual("", Functions.GetCantLockMsg(Type.Hero));
        Player.AreaChapterModule.Record(new() { EchoInfo = new() { Index = 1 }, Pass = true });
        Assert.Single(opened, (int)Type.Hero);
        Assert.Equal((true, ""), (Functions.IsAction(Type.Hero), Functions.GetCantLockMsg(Type.Hero)));
        Restart(Save());
        Assert.True(Functions.IsUnlocked(Type.Hero));
        Functions.SetOverDue(Type.Hero);
        Assert.False(Functions.IsAction(Type.Hero));
    }
}
