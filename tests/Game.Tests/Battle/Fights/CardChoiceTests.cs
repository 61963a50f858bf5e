/*
 * Opens the card window in a running fight and wakes cards by key presses alone. The constructor
 * begins the fight; OpenWith then unlocks the carried cards, raises the hero's level and waits for
 * the window. Press feeds one key and lets time pass, after which the tests compare Awake with the
 * cards they expect.
 */
using GameConfig;
using GameConfig.Enum;
using Vexa.Engine;
using Vexa.Engine.UI;
using Vexa.Framework;
using Vexa.Game.Battle;
using Vexa.Game.Flow;
using Vexa.Game.Lobby;
using Vexa.Game.Player;
using Vexa.Game.UI;

namespace Vexa.Game.Tests.Battle;

/// <summary>Waking cards in a fight takes no more than the keys that the window shows.</summary>
public sealed class CardChoiceTests : FieldFixture
{
    /// <summary>
    /// In ascending order, because Awake is sorted and compared with slices of this list. Digit3
    /// therefore means 301.
    /// </summary>
    private static readonly int[] carried = [103, 203, 301, 405];

    public CardChoiceTests() => Begin(WarType.AreaChapter, 1, 101);

    private static int[] Awake => [.. Services.MagicCardService.ActiveCardList.Keys.Order()];

    [Fact]
    public void A_key_shows_a_card_and_wakes_it_the_second_time()
    {
        OpenWith(levels: 1);
        Press(Key.Digit3);
        Assert.Empty(Awake);
        Press(Key.Digit3);
        Assert.Equal([carried[2]], Awake);
        // The single level is spent, so the window has to give way and the fight go on.
        Assert.True(Host.StepUntil(static () => GameState.IsRunning, 2));
    }

    [Fact]
    public void Enter_wakes_one_card_after_the_other()
    {
        OpenWith(levels: 2);
        Press(Key.Enter);
        Press(Key.Enter);
        Assert.Equal(carried[..2], Awake);
        Assert.True(Host.StepUntil(static () => GameState.IsRunning, 2));
    }

    /// <summary>It stands below those that are awake, and a key presses nothing that is out of sight.</summary>
    [Fact]
    public void The_last_card_that_sleeps_is_in_sight()
    {
        var cards = GameDataManager.Instance.MagicCardModule;
        // The ActiveLimit lists of the first three cards that have one, joined into a single list.
        var whole = TableManager.Instance.Config.TbMagicCardList.DataList.Where(static card => card.ActiveLimit.Length > 0).Take(3).SelectMany(static card => card.ActiveLimit).ToArray();
        foreach (var card in whole)
            cards.UnLockMagicCard(card, 0);
        Services.MagicCardService.ActiveOneCard(whole, star: 0);
        // One level more than there are awake cards, so that one is over for the card that still
        // sleeps.
        OpenWith(levels: whole.Length + 1);
        Press(Key.Digit1);
        // Taking away the cards woken beforehand must leave 405 alone.
        Assert.Equal([carried[^1]], Awake.Except(whole));
    }

    private void OpenWith(int levels)
    {
        var cards = GameDataManager.Instance.MagicCardModule;
        // Set before the levels come, so that the cards wait to be woken by hand.
        cards.SetAutoShow(true);
        foreach (var card in carried)
            cards.UnLockMagicCard(card, 0);
        for (var level = 0; level < levels; level++)
            Services.HeroService.LevelUp();
        GameEventMgr.Instance.Send(BattleEvent.PushProcedure, GameProcedureDefine.SkillView);
        Assert.True(Host.StepUntil(static () => UIManager.Instance.GetWindow<LandscapeMagicCardGroupView>() is { Visible: true }, 3));
        // The window counts as visible before it takes keys reliably in this test, hence one more
        // second.
        Host.StepSeconds(1);
    }

    private void Press(Key key)
    {
        Host.Scene.Input.Feed(new InputEvent(InputKind.KeyDown, Key: key));
        // A frame between down and up lets the press be seen before the key is released.
        Host.Step();
        Host.Scene.Input.Feed(new InputEvent(InputKind.KeyUp, Key: key));
        Host.StepSeconds(1.5);
    }
}
