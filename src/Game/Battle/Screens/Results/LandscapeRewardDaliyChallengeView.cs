namespace Vexa.Game.Battle.Screens;

/// <summary>The end of a daily challenge: waves, chests and all that it has brought.</summary>
public partial class LandscapeRewardDaliyChallengeView : UIWindow
{
    public override string UIPath => "Battle/";

    /// <summary>All waves were survived.</summary>
    public bool IsPass { get; private set; }

    public override UIWindowType GetWindowType() => UIWindowType.WindowTop;

    public override MaskType GetModalType() => MaskType.NormalNoClose;

    /// <summary>Ends the battle and shows its result. The wave in which the hero has fallen or left does not count.</summary>
    public void Settle(bool isPass)
    {
        PlaySound($"Battle/{SoundRes.Sound_Win}");
        var services = GameBattleManager.Instance.SceService;
        var row = TableManager.Instance.Config.TbDailyChallenge[services.OutSideAttributeInfo.EchoInfo.Index];
        // Whoever goes on with a challenge that he has won may leave before it has told him so.
        IsPass = isPass |= services.MapService.WavesKept >= row.Wave;
        var isWaveOver = isPass || (!GameState.IsStart && services.HeroService.IsLive);
        var wave = Math.Max(services.MapService.WavesKept, services.MapService.CurrentWave - (isWaveOver ? 0 : 1));
        var result = services.Settle(isPass, isQuit: false);
        var chests = AttributeBridgeManager.Instance.OnSettleDaliyChallengeEcho(result, wave);
        m_text_Title.SetLocalText(isPass ? "胜利！" : "挑战结束");
        m_text_chapter.SetLocalTextFormat("难度 {0}", TextSheet.UI, row.ID);
        m_text_count.Text = $"{Math.Clamp(wave, 1, row.Wave)}/{row.Wave}";
        BattleResult.ShowFighter(m_go_Finn, m_go_Other, "show");
        BattleResult.ShowLargeGains(this, m_rect_content, result);
        for (var i = 0; i < m_rect_reward.Children.Count; i++)
        {
            m_rect_reward.Children[i].Find("arrow")!.Active = i < chests;
            m_rect_reward.Children[i].SetChildGray(showDefault: i < chests);
        }
    }

    protected override void OnRegisterEvent()
    {
        m_btn_continue.Clicked.Add(BattleResult.GoHome);
        m_btn_statistics.Clicked.Add(static () => UIManager.Instance.ShowWindow<LandscapeStatisticsView>());
    }
}
