namespace Vexa.Game.Battle.Screens;

/// <summary>Opens what a place of the map has to offer, by the name that the place calls it. The fight waits meanwhile.</summary>
internal static class PlaceWindows
{
    /// <summary>The next pick of a skill is a pact.</summary>
    private static bool isContract;

    /// <summary>The next wheel of coins has one of these numbers of prizes.</summary>
    private static int[]? prizes;

    /// <param name="isAsked">The player pressed the talk button; otherwise he has just walked in.</param>
    public static void Open(string window, bool isAsked)
    {
        // A victory that is on its way would come over it, and pay a second time.
        if (GameState.IsWon || GameState.IsOver)
            return;
        switch (window)
        {
            case nameof(LandscapeSelectSkillView) when isAsked:
                isContract = true;
                Push(GameProcedureDefine.LevelUp);
                break;
            case nameof(LandscapeBattleShopView):
                Push(GameProcedureDefine.LandscapeInMap2View);
                UIManager.Instance.ShowWindow<LandscapeBattleShopView>();
                break;
            case nameof(LandscapeSkillTrainView) when GameBattleManager.Instance.SceService.SkillGroupService.GetCoinSkill().Count > 0:
                prizes = [1, isAsked ? 2 : 1, 2];
                Push(GameProcedureDefine.RewardCoin);
                break;
            case nameof(LandscapeLevelRewardView) when isAsked:
                Push(GameProcedureDefine.LandscapeInMap2View);
                UIManager.Instance.ShowWindow<LandscapeLevelRewardView>();
                break;
            // Only a road goes on; any other battle is won here.
            case nameof(LandscapeInMap2View) when isAsked && GameBattleManager.Instance.SceService.OutSideAttributeInfo.EchoInfo.Type != WarType.AreaChapter:
                GameEventMgr.Instance.Send(BattleEvent.ChangeProcedure, GameProcedureDefine.Reward);
                break;
            case nameof(LandscapeInMap2View) when isAsked:
                LandscapeInMap2View.Open(haveClose: false);
                break;
        }
    }

    /// <summary>Tells the pick that now begins, once.</summary>
    public static bool TakeContract() => Take(ref isContract);

    /// <summary>Tells the wheel that now begins, once; none for one out of a box.</summary>
    public static int[]? TakePrizes() => Take(ref prizes);

    private static T? Take<T>(ref T? kept)
    {
        var taken = kept;
        kept = default;
        return taken;
    }

    private static void Push(GameProcedureDefine procedure) => GameEventMgr.Instance.Send(BattleEvent.PushProcedure, procedure);
}
