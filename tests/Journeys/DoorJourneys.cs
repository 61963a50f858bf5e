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
    /// <summary>From here on doors are rare: the second area, the third.</summary>
    private static readonly int[] LaterDoors = [33, 102, 121];

    private readonly string folder = Directory.CreateTempSubdirectory("vexa-journey").FullName;
    private readonly List<string> lost = [];

    private static GameDataManager Player => GameDataManager.Instance;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void Every_lesson_finds_its_way_and_leaves_the_player_in_the_town()
    {
        using var server = new ServerProcess(Path.Combine(folder, "server"));
        using var player = new Traveller(Path.Combine(folder, "player"), server.Address, ServerProcess.Key);
        player.Tap("Guest");
        player.EnterTown();
        GameEventMgr.Instance.AddEventListener(GuideModule.CurrenGuideGroupErrorEventID, () => lost.Add($"{Player.AreaChapterModule.GetUnLockChapterId()}"));
        FollowLessons(player);
        foreach (var chapter in Enumerable.Range(2, 22).Concat(LaterDoors))
        {
            while (Player.AreaChapterModule.GetUnLockChapterId() < chapter)
                Pass();
            ComeHome(player);
            FollowLessons(player);
        }
        Assert.Empty(lost);
        Player.GuideModule.Save2Local();
        var learned = SettingComponent.Instance.GetObject<GuideData>("ModuleData_GuideModule")!.CompletetGuideIdList;
        Assert.Empty(TableManager.Instance.Config.TbGuide.DataList.Select(static step => step.Group).Distinct().Except(learned).Except([4]));
    }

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
    private static void FollowLessons(Traveller player)
    {
        var patience = 60;
        for (var quiet = 0; quiet < 3; quiet++)
        {
            player.Host.StepSeconds(1);
            Assert.True(patience-- > 0, $"After chapter {Player.AreaChapterModule.GetUnLockChapterId()} the player is stuck in {string.Join(", ", UIManager.Instance.GetAllWindowList().Select(static window => window.name))}.");
            if (UIManager.Instance.GetWindow<UnlockView>() is { Visible: true } door)
                door.Show(false);
            else if (UIManager.Instance.GetWindow<GuideView>() is { } lesson)
                player.Tap(lesson.Node.FindDeep("m_go_Blocker")!.Get<MaskClickCheck>()!.Target ?? (Panel)lesson.Node);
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
