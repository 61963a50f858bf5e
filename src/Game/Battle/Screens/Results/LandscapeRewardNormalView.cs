using GameConfig;
using GameConfig.Enum;
using Vexa.Engine;
using Vexa.Game.Flow;
using Vexa.Game.Lobby;
using Vexa.Game.UI;

namespace Vexa.Game.Battle.Screens;

/// <summary>The battle is won: settles it and shows what it has brought.</summary>
public sealed partial class LandscapeRewardNormalView : UIWindow
{
    private const double SecondsToGrow = 0.45;
    private const double SecondsBetweenGains = 0.15;
    private const double SecondsToMove = 0.5;
    private const int MostCards = 6;

    /// <summary>How far an area's road has been walked after each of its stages.</summary>
    private static readonly float[] RoadByStage = [0, 0.15f, 0.5f, 0.85f, 1];

    public override string UIPath => "Battle/";

    public override UIWindowType GetWindowType() => UIWindowType.WindowTop;

    public override MaskType GetModalType() => MaskType.NormalNoClose;

    protected override void OnRegisterEvent()
    {
        m_btn_back.Clicked.Add(BattleResult.GoHome);
        m_btn_continue.Clicked.Add(static () => LandscapeEndlessChallengeView.ClimbOn(BattleResult.TowerType));
        m_btn_statistics.Clicked.Add(static () => UIManager.Instance.ShowWindow<LandscapeStatisticsView>());
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        PlaySound($"Battle/{SoundRes.Sound_Win}");
        var result = BattleResult.Settle(isPass: true, isQuit: false);
        m_text_chapter.Text = BattleResult.TitleOf(result);
        m_text_count.Text = $"{result.MonsterKills}";
        m_text_time.Text = GameUITool.FormatTimeSimple(result.SurvivalTime);
        var kind = GameBattleSetting.Instance.SceneCfg.MapFlag;
        m_btn_continue.Node.Active = kind == ChapterFlag.ENDLESS && Player.GameDataManager.Instance.EndlessChallengeModule.GetWaitingChest(BattleResult.TowerType) == 0;
        m_go_KillInfo.Active = kind is not (ChapterFlag.AREA_CHAPTER or ChapterFlag.ENDLESS);
        ShowStars(kind == ChapterFlag.MAIN, result.TaskInfo.Count(static done => done));
        ShowRoad(kind == ChapterFlag.AREA_CHAPTER, result.EchoInfo.Index);
        BattleResult.ShowFighter(m_go_Finn, m_go_Other, "show");
        ShowCards();
        BattleResult.ShowGains(this, m_rect_content, result);
        for (var i = 0; i < m_rect_content.Children.Count; i++)
            Grow(m_rect_content.Children[i], i * SecondsBetweenGains);
    }

    private static void Grow(Node gain, double delay)
    {
        gain.Scale = default;
        Tween.Of(gain).Wait(delay).Scale(gain, 1, SecondsToGrow, Ease.OutBack);
    }

    /// <summary>The magic cards that were awake.</summary>
    private void ShowCards()
    {
        int[] awake = [.. GameBattleManager.Instance.SceService.MagicCardService.ActiveCardList.Keys.Take(MostCards)];
        m_go_Cards.Active = awake.Length > 0;
        ShowRow<MagicCardSmall3Widget, int>(m_go_Cards, awake, static (cell, card) => cell.OnEnter(card, "", isAsleep: false, isChosen: false, static () => { }));
    }

    private void ShowStars(bool hasStars, int count)
    {
        m_go_Star.Active = hasStars;
        m_go_Star_01_Anim_02_a.Active = count >= 1;
        m_go_Star_01_Anim_02_b.Active = count >= 2;
        m_go_Star_01_Anim_02_c.Active = count >= 3;
    }

    private void ShowRoad(bool hasRoad, int chapter)
    {
        m_slider_Slider.Node.Active = hasRoad;
        m_slider_Slider.Value = 0;
        if (hasRoad && TableManager.Instance.Config.TbAreaChapter.GetOrDefault(chapter) is { } row)
            Tween.Of(m_slider_Slider).Value(0, RoadByStage.ElementAtOrDefault(row.SubArea), SecondsToMove, value => m_slider_Slider.Value = value);
    }
}
