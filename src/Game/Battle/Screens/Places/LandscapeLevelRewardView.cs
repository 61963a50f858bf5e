namespace Vexa.Game.Battle.Screens;

/// <summary>Offers three rewards of the level, of which the player takes one.</summary>
public sealed partial class LandscapeLevelRewardView : DialogView
{
    private const int Offers = 3;

    /// <summary>Its stop on the route names the rewards of all chapters.</summary>
    private const int RewardChapter = 8;

    private bool isClick;

    public override MaskType GetModalType() => MaskType.NormalNoClose;

    protected override void OnCreate()
    {
        base.OnCreate();
        var rewards = TableManager.Instance.Config.TbAreaChapterInSwitch.DataList
            .FirstOrDefault(static stop => stop.ChapterIds.Contains(RewardChapter))?.AreaChapterPassRewards ?? [];
        if (rewards.Length < Offers)
            Log.Error(rewards.Length == 0 ? "严重错误没有奖励" : "随机数据不足！");
        var offers = rewards.ToList();
        MathCommonFunction.ShuffleArray(offers);
        ShowRow<LandscapeLevelRewardSubWidget, PropInfo>(m_go_listParent, rewards.Length < Offers ? [] : offers[..Offers], (card, reward) =>
        {
            card.OnEnter(reward);
            card.Action = () => Take(card);
            card.Key = Key.Digit1 + card.Node.Index;
        });
        if (rewards.Length < Offers)
            m_canvas!.After(0, Close);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        EventMgr.Send(BattleEvent.PopProcedure);
        // A level may have waited for the choice; a boss who has come meanwhile still has to be beaten.
        if (UIManager.Instance.GetWindow<LandscapeMainBattleView>() is { Procedure: GameProcedureDefine.WaitPlayerToTrigger })
            EventMgr.Send(BattleEvent.BackMainProcedure);
    }

    /// <summary>A window that is closing gives nothing more.</summary>
    private void Take(LandscapeLevelRewardSubWidget card)
    {
        if (isClick)
            return;
        isClick = true;
        var reward = card.Reward;
        GameBattleManager.Instance.SceService.StatisticsService.RewardItem(reward.PropID, reward.PropCount, reward.Quality);
        Show(false);
    }
}
