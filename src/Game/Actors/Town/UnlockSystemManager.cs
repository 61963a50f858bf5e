using CManager;
using static CTools.EventEnum;

namespace Vexa.Game.Actors;

/// <summary>What the player's level opens and brings.</summary>
public sealed class UnlockSystemManager : Singleton<UnlockSystemManager>
{
    /// <summary>Where the save keeps the level up to which everything has been handed out.</summary>
    private const string RewardedLevel = "ActorRewardedLevel";

    private static int Level => (int)GameDataManager.Instance.PlayerModule.Level.Value;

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

    public bool CheckSystemIsUnlcok(int systemId) => Level >= TableManager.Instance.Config.TbSystemUnlock[systemId].LevelLimit;

    /// <summary>Hands out what the levels since the last time bring.</summary>
    public void OnPlayerEnterMainPage()
    {
        var (level, lastPlayerLv) = (Level, SettingComponent.Instance.GetInt(RewardedLevel, 0));
        SettingComponent.Instance.SetInt(RewardedLevel, level);
        for (var reached = lastPlayerLv + 1; reached <= level; reached++)
            GameDataManager.Instance.AddProp(TableManager.Instance.Config.TbPlayerUpgrade[reached].PropArray);
    }
}
