/*
 * Leads a player through the chapters without fighting and follows each lesson that a newly opened
 * chapter brings. `Pass` reports a chapter as won, `ComeHome` returns to the lobby, and
 * `FollowLessons` taps what the lessons point at until the town is quiet, noting each target in
 * `asked`. One test gives the player what lessons cost and expects them all to be learned; the
 * other takes it away first and expects that no lesson asks for it.
 */
using GameConfig;
using Vexa.Engine.UI;
using Vexa.Framework;
using Vexa.Game.Battle.Screens;
using Vexa.Game.Flow;
using Vexa.Game.Lobby;
using Vexa.Game.Player;
using Vexa.Game.UI;
using Vexa.Tests;

namespace Vexa.Journeys;

/// <summary>The doors of the game open one after the other, each with its lesson.</summary>
public sealed class DoorJourneys : IDisposable
{
    private const int HeroBooks = 4002001;

    /// <summary>From here on doors are rare: the second area, the third.</summary>
    private static readonly int[] LaterDoors = [33, 102, 121];

    /// <summary>What lessons ask for that a player may have done and spent before they come.</summary>
    private static readonly HashSet<string> costly = ["m_btn_upgrade_level", "m_btn_ok", "m_btn_Receive", "m_btn_extra_level_up"];

    private readonly string folder = Directory.CreateTempSubdirectory("vexa-journey").FullName;
    /// <summary>
    /// The unlocked chapter at each guide error event; it has to stay empty.
    /// </summary>
    private readonly List<string> lost = [];

    /// <summary>All that the lessons have pointed at.</summary>
    private readonly HashSet<string> asked = [];

    private static GameDataManager Player => GameDataManager.Instance;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void Every_lesson_finds_its_way_and_leaves_the_player_in_the_town()
    {
        using var server = new ServerProcess(Path.Combine(folder, "server"));
        using var player = new Traveller(Path.Combine(folder, "player"), server.Address, ServerProcess.Key);
        player.Tap("Guest");
        player.EnterTown();
        // Supplies for the lessons that have the player spend something.
        Player.AddProp(HeroBooks, 100);
        Player.AddProp((int)PropDefine.TalentPoint, 1);
        GameEventMgr.Instance.AddEventListener(GuideModule.CurrenGuideGroupErrorEventID, () => lost.Add($"{Player.AreaChapterModule.GetUnLockChapterId()}"));
        FollowLessons(player);
        // The range runs from 2 to 23. The chapters between the later doors are passed in one go,
        // without a visit home.
        foreach (var chapter in Enumerable.Range(2, 22).Concat(LaterDoors))
        {
            while (Player.AreaChapterModule.GetUnLockChapterId() < chapter)
                Pass();
            ComeHome(player);
            FollowLessons(player);
        }
        Assert.Empty(lost);
        Assert.Superset(costly, asked);
        // The learned groups are read from the stored settings, not from memory, so they must be
        // saved first. Group 4 is the only one that may be missing.
        Player.GuideModule.Save2Local();
        var learned = SettingComponent.Instance.GetObject<GuideData>("ModuleData_GuideModule")!.CompletetGuideIdList;
        Assert.Empty(TableManager.Instance.Config.TbGuide.DataList.Select(static step => step.Group).Distinct().Except(learned).Except([4]));
    }

    [Fact]
    public void Nobody_is_asked_for_what_he_has_spent_already()
    {
        using var server = new ServerProcess(Path.Combine(folder, "server"));
        using var player = new Traveller(Path.Combine(folder, "player"), server.Address, ServerProcess.Key);
        player.Tap("Guest");
        player.EnterTown();
        // Passes on without following any lesson, so that those of several chapters are still to
        // come when the supplies are gone.
        while (Player.AreaChapterModule.GetUnLockChapterId() < 8)
            Pass();
        Player.CostProp(HeroBooks, Player.GetPropCount(HeroBooks));
        Player.ShopModule.RewardGetPart.GetPatrolReward();
        ComeHome(player);
        FollowLessons(player);
        // Shows that lessons did run; without it, an empty `asked` would satisfy the next check
        // too.
        Assert.Contains("m_btn_Talent", asked);
        Assert.Empty(asked.Intersect(costly));
    }

    /// <summary>
    /// Settles whichever chapter is unlocked at the moment as won. The loops that call this end
    /// only because each win unlocks a further chapter.
    /// </summary>
    private static void Pass() => Player.AreaChapterModule.AddAreaChapterChallengeData(new SettleInfo
    {
        EchoInfo = new EchoInfo { Type = WarType.AreaChapter, Index = Player.AreaChapterModule.GetUnLockChapterId() }, Pass = true,
    });

    private static void ComeHome(Traveller player)
    {
        GameEventMgr.Instance.Send(GameEnterEvent.OnChangeEnter, GameEnterDefine.Lobby);
        player.Host.StepSeconds(1);
        player.See("m_btn_Start");
    }

    /// <summary>Does what the lessons ask for, closes what comes, and then nothing may be left over the town.</summary>
    private void FollowLessons(Traveller player)
    {
        // At most sixty rounds of a second or more for each call; then the test fails and names
        // the open windows instead of running on for ever.
        var patience = 60;
        // Three looks in a row must find the lobby on top, because a lesson may come a moment
        // after the last window went. Anything else that was handled sets `quiet` to -1, which the
        // loop raises to 0.
        for (var quiet = 0; quiet < 3; quiet++)
        {
            player.Host.StepSeconds(1);
            Assert.True(patience-- > 0, $"After chapter {Player.AreaChapterModule.GetUnLockChapterId()} the player is stuck in {string.Join(", ", UIManager.Instance.GetAllWindowList().Select(static window => window.name))}.");
            if (UIManager.Instance.GetWindow<UnlockView>() is { Visible: true } door)
                door.Show(false);
            else if (UIManager.Instance.GetWindow<GuideView>() is { } lesson)
            {
                var target = lesson.Node.FindDeep("m_go_Blocker")!.Get<MaskClickCheck>()!.Target;
                asked.Add(target?.Name ?? "");
                // A lesson that points at nothing is tapped itself, and leaves an empty name in
                // `asked`.
                player.Tap(target ?? (Panel)lesson.Node);
            }
            else if (UIManager.Instance.IsOnTop<LandscapeMainLobbyView>())
                continue;
            else if (UIManager.Instance.GetWindow<LandscapeMainBattleView>() is not null)
                ComeHome(player);
            else
                player.GoHome();
            quiet = -1;
        }
    }
}
