namespace Vexa.Game.Lobby;

/// <summary>What the lobby recommends to a player who does not know what to do next.</summary>
public sealed partial class GuideModule
{
    public enum LobbyGuideType { None = 0, Equip_UnWear = 1, Equip_UnUpgrade = 2, Equip_UnRevert = 3, Technology_UnUpgrade = 4, Box = 5, Patrol = 6, Hero = 7 }

    /// <summary>The recommendations, the most useful first, each with what it is about: a piece of equipment, or which of several ways.</summary>
    public Dictionary<LobbyGuideType, int> LobbyGuideDic { get; } = [];

    /// <summary>The recommendation that the player follows.</summary>
    public LobbyGuideType LobbyGuideFocus { get; set; }

    public bool TryGetGuideParms(out int about) => LobbyGuideDic.TryGetValue(LobbyGuideFocus, out about);

    public void UpdateGuideList()
    {
        var player = GameDataManager.Instance;
        var (bag, talents, shop) = (player.EquipmentAndBagModule, player.TalentNewModule, player.ShopModule);
        LobbyGuideDic.Clear();
        if (IsOpen(FunctionType.Equipment))
        {
            Recommend(LobbyGuideType.Equip_UnWear, bag.GetUnWearEquip());
            Recommend(LobbyGuideType.Equip_UnUpgrade, bag.GetUnUpgradeEquip());
            Recommend(LobbyGuideType.Equip_UnRevert, bag.GetUnRevertEquip());
        }
        if (IsOpen(FunctionType.Talent))
            Recommend(LobbyGuideType.Technology_UnUpgrade, talents.HasBaseTalentUpgrade() ? 1 : talents.HasExtraTalentUpgrade() ? 2 : -1);
        if (IsOpen(FunctionType.Hero))
            Recommend(LobbyGuideType.Hero, player.HeroModule.GetHeroUpGradeEnableNum() > 0 ? 0 : -1);
        if (IsOpen(FunctionType.Shop))
            Recommend(LobbyGuideType.Box, Holds(PropDefine.NormalKey) ? 1 : Holds(PropDefine.HeightKey) ? 2 : shop.DrawCardPart.GreenPoolEnable() ? 3 : -1);
        if (IsOpen(FunctionType.Patrol))
            Recommend(LobbyGuideType.Patrol, shop.RewardGetPart.ADGetPatrolFastAvailable() ? 1 : -1);

        bool Holds(PropDefine item) => player.GetPropCount((int)item) > 0;
    }

    private static bool IsOpen(FunctionType function) => FunctionUnlockMgr.Instance.IsUnlocked(function);

    private void Recommend(LobbyGuideType type, int about)
    {
        if (about >= 0)
            LobbyGuideDic.Add(type, about);
    }
}
