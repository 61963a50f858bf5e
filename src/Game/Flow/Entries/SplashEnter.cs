namespace Vexa.Game.Flow;

/// <summary>The opening for a new player, and then his first battle.</summary>
[GameEntry(GameEnterDefine.Ceremony)]
public sealed class SplashEnter : IAppEnter
{
    private const string Film = "Open/OpenMaster" + AssetEndings.Template;

    private bool isLeft;

    public void OnEnter()
    {
        // Who left the game while he read how his first battle had ended has had it.
        if (FunctionUnlockMgr.Instance.IsAction(FunctionUnlockMgr.FunctionType.Hero) || AttributeBridgeManager.HasEndedBattle)
        {
            GameEventMgr.Instance.Send(GameEnterEvent.OnChangeEnter, GameEnterDefine.Lobby);
            return;
        }
        // Who was interrupted has seen the film, and goes on where he was.
        if (AttributeBridgeManager.TryResumeBattle())
        {
            GameEventMgr.Instance.Send(GameEnterEvent.OnChangeEnter, GameEnterDefine.Battle);
            return;
        }
        VexaResourcesLoader.LoadAsync(Film, stage =>
        {
            if (isLeft)
                stage.OrNone()?.Destroy();
            else if (stage.OrNone()?.Get<CeremonyBehaviour>() is { } ceremony)
                ceremony.finishCall = Fight;
            else
            {
                // Nobody misses his first battle for a film.
                stage.OrNone()?.Destroy();
                Fight();
            }
        }, UIManager.Instance.GetUIWindowStack(UIWindowType.WindowNormal).ParentTrans);
    }

    public void OnLeave() => isLeft = true;

    private static void Fight()
    {
        AttributeBridgeManager.ClearAttributeInfo();
        GameDataManager.Instance.StartAreaChapterBattle(0, BattleType.Task, BattleDiff.Dif1);
    }
}
