namespace Vexa.Game.Lobby;

/// <summary>The way into a chapter, whatever window it begins in.</summary>
internal static class ChapterStart
{
    /// <summary>Goes into battle if the energy suffices. A run begins afresh: nothing of the one before comes along.</summary>
    public static bool Enter(AreaChapterCfg chapter, BattleType type)
    {
        if (!Pay(chapter))
            return false;
        GameDataManager.Instance.ForgetRun();
        GameDataManager.Instance.StartAreaChapterBattle(chapter.ID, type, (BattleDiff)chapter.Difficulty);
        return true;
    }

    /// <summary>Takes the energy for a chapter, or offers more of it.</summary>
    public static bool Pay(AreaChapterCfg chapter)
    {
        if (GameDataManager.Instance.PlayerModule.Enegry.Cost(chapter.Enegry, ChangeReason.Cost))
            return true;
        UIManager.Instance.ShowWindow<LandscapeEnegryBuyingView>();
        GameDataManager.ShowPropNotEnoughTip(PropDefine.Enegry);
        return false;
    }
}
