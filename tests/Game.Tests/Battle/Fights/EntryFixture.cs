using Vexa.Game.Battle;
using Vexa.Game.Battle.Services;
using Vexa.Game.Flow;
using Vexa.Game.Player;
using Vexa.Game.Tests.UI;
using Vexa.Samples;

namespace Vexa.Game.Tests.Battle;

/// <summary>A fight that is entered as players enter it, and left after the test.</summary>
public abstract class EntryFixture : UIFixture
{
    protected BattleEnter Entry { get; } = new();

    protected EntryFixture() => GameStart.LoadAll();

    protected static GameDataManager Player => GameDataManager.Instance;

    protected static ServiceCenter Services => GameBattleManager.Instance.SceService;

    public override void Dispose()
    {
        Entry.OnLeave();
        base.Dispose();
    }

    protected void EnterChapter(int chapter)
    {
        Player.StartAreaChapterBattle(chapter, BattleType.Task, BattleDiff.Dif1);
        Enter();
    }

    /// <summary>Goes into the battle that the player has begun.</summary>
    protected void Enter()
    {
        GameBattleSetting.Instance.Seed = 1;
        Entry.OnEnter();
        Assert.True(Host.StepUntil(static () => GameState.IsStart, 20));
    }

    /// <summary>Closes the game in the middle of a fight, and goes on with it.</summary>
    protected void Reenter(Action? meanwhile = null)
    {
        Entry.OnLeave();
        meanwhile?.Invoke();
        Manager.CloseAllWindows();
        Enter();
    }
}
