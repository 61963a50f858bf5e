namespace Vexa.Game.Player;

/// <summary>Events of the lobby: what has changed about the player, and what its screens ask for.</summary>
public static class LobbyEventDefine
{
    /// <summary>Takes strength (float), direction (Vector2) and number of the stick.</summary>
    public static readonly EventId<float, Vector2, int> InputEvent = new("InputEvent");
    public static readonly EventId PlayLvUpEvent = new("PlayLvUpEvent");
    public static readonly EventId PlayLvUpFunUnlockEvent = new("PlayLvUpFunUnlockEvent");
    public static readonly EventId UpdateRedStateEvent = new("UpdateRedStateEvent");
    /// <summary>Takes the function that has opened.</summary>
    public static readonly EventId<int> FunctionUnlockEvent = new("FunctionUnlockEvent");
    /// <summary>The player may have more equipment now.</summary>
    public static readonly EventId EquipmentCountAddEvnet = new("DrawResultCloseEvnet");
    public static readonly EventId UnlcokChapterAddEvent = new("UnlcokChapterAddEvent");
    /// <summary>The end of a battle has been settled.</summary>
    public static readonly EventId SurvivalTimeEvent = new("SurvivalTimeEvent");
    public static readonly EventId ComeBackBattleUIEvent = new("ComeBackBattleUIEvent");
    public static readonly EventId GuideCompleteEvent = new("GuideCompleteEvent");
    public static readonly EventId UpdateGuideListEvent = new("UpdateGuideListEvent");
    public static readonly EventId ShopDrawCompleteEvent = new("ShopDrawCompleteEvent");
    /// <summary>Takes the <see cref="Player.PlayerCurrencyType"/>, its new amount, the change (floats) and the reason.</summary>
    public static readonly EventId<PlayerCurrencyType, float, float, int> PlayerOnCurrencyChangeEvent = new("PlayerOnCurrencyChangeModuleEvent");
    public static readonly EventId MailStateChangeEvent = new("MailStateChangeEvent");
    public static readonly EventId RecruitReportStateChangeEvent = new("RecruitReportStateChangeEvent");
    public static readonly EventId MonthlyCardStateChangeEvent = new("MonthlyCardStateChangeEvent");
    public static readonly EventId OnWorldMapViewClose = new("OnWorldMapViewClose");
    public static readonly EventId GrowthFundStateChangeEvent = new("GrowthFundStateChangeEvent");
    public static readonly EventId PackLimitedEvent = new("PackLimitedEvent");
    public static readonly EventId PlayerTitleChange = new("PlayerTitleChange");
    public static readonly EventId AccChargeDayEvent = new("AccChargeDayEvent");
    public static readonly EventId LimitedTimeGiftStateChangeEvent = new("LimitedTimeGiftStateChangeEvent");
    public static readonly EventId LimitedTimeGiftItemExpandCloseEvent = new("LimitedTimeGiftItemExpandCloseEvent");
    public static readonly EventId LimitedTimeGiftItemRedStateChangeEvent = new("LimitedTimeGiftItemRedStateChangeEvent");
    public static readonly EventId SwitchMainViewEvent = new("SwitchMainViewEvent");
    /// <summary>Takes an item, how many the player now has, and the change.</summary>
    public static readonly EventId<int, int, int> PropChange = new("PropChange");
    /// <summary>Asks for a page of the lobby; takes the page and with what wish.</summary>
    public static readonly EventId<CenterWeigetType, ActionParam> ChangeLobyWidget = new("ChangeLobyWidget");
    public static readonly EventId DrawCardSuccess = new("DrawCardSuccess");
    public static readonly EventId RoadUnlock = new("RoadUnlock");
    public static readonly EventId LobbyWeightBackHome = new("LobbyWeightBackHome");
    public static readonly EventId PlayerNameFrameHeadChange = new("PlayerNameFrameHeadChange");
    public static readonly EventId SeasonDataChange = new("SeasonDataChange");
    public static readonly EventId RequestRankListFinish = new("RequestRankListFinish");
    /// <summary>Takes the slot and the gem in it.</summary>
    public static readonly EventId<int, int> GemSlotChange = new("GemSlotChange");
    public static readonly EventId MergeGem = new("MergeGem");
    /// <summary>Takes the item whose amount the top bar is to show, -1 for the usual one.</summary>
    public static readonly EventId<int> ChangeCurrentDisplay = new("ChangeCurrentDisplay");
    public static readonly EventId ArtifactLevelUp = new("ArtifactLevelUp");
    public static readonly EventId ArtifactStarUp = new("ArtifactStarUp");
    public static readonly EventId ArtifactEquipChange = new("ArtifactEquipChange");
    public static readonly EventId PetLevelUp = new("PetLevelUp");
    public static readonly EventId PetStarUp = new("PetStarUp");
    public static readonly EventId PetEquipChange = new("PetEquipChange");
    public static readonly EventId WingLevelUp = new("WingLevelUp");
    public static readonly EventId WingStarUp = new("WingStarUp");
    public static readonly EventId WingEquipChange = new("WingEquipChange");
    public static readonly EventId ActiveSkillLvUpChange = new("ActiveSkillLvUpChange");
    public static readonly EventId ActiveSkillEquipChange = new("ActiveSkillEquipChange");
    public static readonly EventId HeroTransformChange = new("HeroTransformChange");
    /// <summary>Whether what the player has is to be seen above other windows.</summary>
    public static readonly EventId<bool> ShowTopPanelEvent = new("ShowTopPanelEvent");
    /// <summary>Takes the chapter.</summary>
    public static readonly EventId<int> ChapterSelectChange = new("ChapterSelectChange");
    public static readonly EventId ChapterRewardChange = new("ChapterRewardChange");
    /// <summary>Takes the name of the button that the player pressed.</summary>
    public static readonly EventId<string> TutorialBtnTriggerEvent = new("TutorialBtnTriggerEvent");
    public static readonly EventId MagicCardRenameFinish = new("MagicCardRenameFinish");
    public static readonly EventId MagicCardRCardGroupChange = new("MagicCardRCardGroupChange");
    /// <summary>Takes uid, id and place (Vector3) of somebody who has come into the town; 0 and 0 for the player himself.</summary>
    public static readonly EventId<int, int, Vector3> AddRobot = new("AddRobot");
    /// <summary>Takes uid and id.</summary>
    public static readonly EventId<int, int> RemoveRobot = new("RemoveRobot");
    /// <summary>Takes uid and place (Vector3).</summary>
    public static readonly EventId<int, Vector3> UpdateRobotPos = new("UpdateRobotPos");

    /// <summary>What has changed about a hero.</summary>
    public static class Hero
    {
        public static readonly EventId OnHeroUpgradeLevel = new("OnHeroUpgradeLevel");
        public static readonly EventId OnHeroUpgradeStar = new("OnHeroUpgradeStar");
        public static readonly EventId OnHeroUnlock = new("OnHeroUnlock");
        public static readonly EventId OnHeroEvolution = new("OnHeroEvolution");
        public static readonly EventId OnHeroLevelRevert = new("OnHeroLevelRevert");
        public static readonly EventId OnHeroChange = new("OnHeroChange");
        public static readonly EventId OnHeroSkinChange = new("OnHeroSkinChange");
    }
}
