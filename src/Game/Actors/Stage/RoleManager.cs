using CManager;
using HeroData = Vexa.Game.Actors.KovraStructManager.HeroData;

namespace Vexa.Game.Actors;

/// <summary>Says as what a player enters a stage.</summary>
public sealed class RoleManager : Singleton<RoleManager>
{
    /// <summary>A hero of the player himself: all have his job.</summary>
    public HeroData FindHeroByUid(int uid) => new() { uid = uid, configId = GameDataManager.Instance.PlayerModule.GetCurrJob() };

    public HeroData FindHeroByData(PlayerDescData other) => new() { configId = other.playerBaseDt.currJob };
}
