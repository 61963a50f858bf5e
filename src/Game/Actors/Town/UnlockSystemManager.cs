using CManager;
using static CTools.EventEnum;

namespace Vexa.Game.Actors;

/// <summary>What the player's level opens.</summary>
public sealed class UnlockSystemManager : Singleton<UnlockSystemManager>
{
    public override void InitManager()
    {
        base.InitManager();
        NotifyManager.Instance.RegistNotify(E.ACTION_NOTIF_EVENT, OnPlayerEnterMainPage, this);
    }

    public override void RecoverManager()
    {
        base.RecoverManager();
        NotifyManager.Instance.RemoveNotify(E.ACTION_NOTIF_EVENT, OnPlayerEnterMainPage);
    }

    public bool CheckSystemIsUnlcok(int systemId) => GameDataManager.Instance.PlayerModule.Level.Value >= TableManager.Instance.Config.TbSystemUnlock[systemId].LevelLimit;

    /// <summary>Celebrates a new level. What it brings has been paid when it was reached.</summary>
    public void OnPlayerEnterMainPage() => GameDataManager.Instance.PlayerModule.TryShowLevelUpView();
}
