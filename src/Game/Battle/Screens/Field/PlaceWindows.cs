namespace Vexa.Game.Battle.Screens;

/// <summary>Opens what a place of the map has to offer, by the name that the place calls it. The fight waits meanwhile.</summary>
internal static class PlaceWindows
{
    /// <summary>The next pick of a skill is a pact.</summary>
    private static bool isContract;

    /// <param name="isAsked">The player pressed the talk button; otherwise he has just walked in.</param>
    public static void Open(string window, bool isAsked)
    {
        switch (window)
        {
            case nameof(LandscapeSelectSkillView) when isAsked:
                isContract = true;
                GameEventMgr.Instance.Send(BattleEvent.PushProcedure, GameProcedureDefine.LevelUp);
                break;
            case nameof(LandscapeBattleShopView):
                UIManager.Instance.ShowWindow<LandscapeBattleShopView>();
                break;
            case nameof(LandscapeSkillTrainView):
                LandscapeSkillTrainView.OfferCoins(1, isAsked ? 2 : 1, 2);
                break;
            case nameof(LandscapeLevelRewardView) when isAsked:
                UIManager.Instance.ShowWindow<LandscapeLevelRewardView>();
                break;
            case nameof(LandscapeInMap2View) when isAsked:
                LandscapeInMap2View.Open(haveClose: false);
                break;
        }
    }

    /// <summary>Tells the pick that now begins, once.</summary>
    public static bool TakeContract() => isContract && !(isContract = false);
}
