using Vexa.Framework;

namespace Vexa.Game.Lobby;

/// <summary>Events of the lobby: what has changed about the player, and what its screens ask for.</summary>
public static class LobbyEventDefine
{
    /// <summary>Takes strength (float), direction (Vector2) and number of the stick.</summary>
    public static readonly int InputEvent = StringId.StringToHash("InputEvent");
    public static readonly int PlayLvUpEvent = StringId.StringToHash("PlayLvUpEvent");
    public static readonly int PlayLvUpFunUnlockEvent = StringId.StringToHash("PlayLvUpFunUnlockEvent");
    public static readonly int UpdateRedStateEvent = StringId.StringToHash("UpdateRedStateEvent");
    /// <summary>Takes the function that has opened.</summary>
    public static readonly int FunctionUnlockEvent = StringId.StringToHash("FunctionUnlockEvent");
    /// <summary>The player may have more equipment now.</summary>
    public static readonly int EquipmentCountAddEvnet = StringId.StringToHash("DrawResultCloseEvnet");
    public static readonly int UnlcokChapterAddEvent = StringId.StringToHash("UnlcokChapterAddEvent");
    /// <summary>The end of a battle has been settled.</summary>
    public static readonly int SurvivalTimeEvent = StringId.StringToHash("SurvivalTimeEvent");
    public static readonly int ComeBackBattleUIEvent = StringId.StringToHash("ComeBackBattleUIEvent");
    public static readonly int GuideCompleteEvent = StringId.StringToHash("GuideCompleteEvent");
    public static readonly int UpdateGuideListEvent = StringId.StringToHash("UpdateGuideListEvent");
    public static readonly int ShopDrawCompleteEvent = StringId.StringToHash("ShopDrawCompleteEvent");
    /// <summary>Takes the <see cref="Player.PlayerCurrencyType"/>, its new amount, the change (floats) and the reason.</summary>
    public static readonly int PlayerOnCurrencyChangeEvent = StringId.StringToHash("PlayerOnCurrencyChangeModuleEvent");
    public static readonly int MailStateChangeEvent = StringId.StringToHash("MailStateChangeEvent");
    public static readonly int RecruitReportStateChangeEvent = StringId.StringToHash("RecruitReportStateChangeEvent");
    public static readonly int MonthlyCardStateChangeEvent = StringId.StringToHash("MonthlyCardStateChangeEvent");
    /// <summary>An offer covers the whole screen (true), or is gone again.</summary>
    public static readonly int ShowTopPanelEvent = StringId.StringToHash("ShowTopPanelEvent");
    public static readonly int OnWorldMapViewClose = StringId.StringToHash("OnWorldMapViewClose");
    public static readonly int GrowthFundStateChangeEvent = StringId.StringToHash("GrowthFundStateChangeEvent");
    public static readonly int PackLimitedEvent = StringId.StringToHash("PackLimitedEvent");
    public static readonly int PlayerTitleChange = StringId.StringToHash("PlayerTitleChange");
    public static readonly int AccChargeDayEvent = StringId.StringToHash("AccChargeDayEvent");
    public static readonly int LimitedTimeGiftStateChangeEvent = StringId.StringToHash("LimitedTimeGiftStateChangeEvent");
    public static readonly int LimitedTimeGiftItemExpandCloseEvent = StringId.StringToHash("LimitedTimeGiftItemExpandCloseEvent");
    public static readonly int LimitedTimeGiftItemRedStateChangeEvent = StringId.StringToHash("LimitedTimeGiftItemRedStateChangeEvent");
    public static readonly int SwitchMainViewEvent = StringId.StringToHash("SwitchMainViewEvent");
    /// <summary>Takes an item, how many the player now has, and the change.</summary>
    public static readonly int PropChange = StringId.StringToHash("PropChange");
    /// <summary>Asks for a page of the lobby; takes the page and an <c>ActionParam</c>.</summary>
    public static readonly int ChangeLobyWidget = StringId.StringToHash("ChangeLobyWidget");
    public static readonly int DrawCardSuccess = StringId.StringToHash("DrawCardSuccess");
    public static readonly int RoadUnlock = StringId.StringToHash("RoadUnlock");
    public static readonly int LobbyWeightBackHome = StringId.StringToHash("LobbyWeightBackHome");
    public static readonly int PlayerNameFrameHeadChange = StringId.StringToHash("PlayerNameFrameHeadChange");
    public static readonly int SeasonDataChange = StringId.StringToHash("SeasonDataChange");
    public static readonly int RequestRankListFinish = StringId.StringToHash("RequestRankListFinish");
    /// <summary>Takes the slot and the gem in it.</summary>
    public static readonly int GemSlotChange = StringId.StringToHash("GemSlotChange");
    public static readonly int MergeGem = StringId.StringToHash("MergeGem");
    /// <summary>Takes the item whose amount the top bar is to show, -1 for the usual one.</summary>
    public static readonly int ChangeCurrentDisplay = StringId.StringToHash("ChangeCurrentDisplay");
    public static readonly int ArtifactLevelUp = StringId.StringToHash("ArtifactLevelUp");
    public static readonly int ArtifactStarUp = StringId.StringToHash("ArtifactStarUp");
    public static readonly int ArtifactEquipChange = StringId.StringToHash("ArtifactEquipChange");
    public static readonly int PetLevelUp = StringId.StringToHash("PetLevelUp");
    public static readonly int PetStarUp = StringId.StringToHash("PetStarUp");
    public static readonly int PetEquipChange = StringId.StringToHash("PetEquipChange");
    public static readonly int WingLevelUp = StringId.StringToHash("WingLevelUp");
    public static readonly int WingStarUp = StringId.StringToHash("WingStarUp");
    public static readonly int WingEquipChange = StringId.StringToHash("WingEquipChange");
    public static readonly int ActiveSkillLvUpChange = StringId.StringToHash("ActiveSkillLvUpChange");
    public static readonly int ActiveSkillEquipChange = StringId.StringToHash("ActiveSkillEquipChange");
    public static readonly int HeroTransformChange = StringId.StringToHash("HeroTransformChange");
    /// <summary>Takes the chapter.</summary>
    public static readonly int ChapterSelectChange = StringId.StringToHash("ChapterSelectChange");
    public static readonly int ChapterRewardChange = StringId.StringToHash("ChapterRewardChange");
    public static readonly int TutorialBtnTriggerEvent = StringId.StringToHash("TutorialBtnTriggerEvent");
    public static readonly int MagicCardRenameFinish = StringId.StringToHash("MagicCardRenameFinish");
    public static readonly int MagicCardRCardGroupChange = StringId.StringToHash("MagicCardRCardGroupChange");
    /// <summary>Takes uid, id and place (Vector3) of somebody who has come into the town; 0 and 0 for the player himself.</summary>
    public static readonly int AddRobot = StringId.StringToHash("AddRobot");
    /// <summary>Takes uid and id.</summary>
    public static readonly int RemoveRobot = StringId.StringToHash("RemoveRobot");
    /// <summary>Takes uid and place (Vector3).</summary>
    public static readonly int UpdateRobotPos = StringId.StringToHash("UpdateRobotPos");

    /// <summary>What has changed about a hero.</summary>
    public static class Hero
    {
        public static readonly int OnHeroUpgradeLevel = StringId.StringToHash("OnHeroUpgradeLevel");
        public static readonly int OnHeroUpgradeStar = StringId.StringToHash("OnHeroUpgradeStar");
        public static readonly int OnHeroUnlock = StringId.StringToHash("OnHeroUnlock");
        public static readonly int OnHeroEvolution = StringId.StringToHash("OnHeroEvolution");
        public static readonly int OnHeroLevelRevert = StringId.StringToHash("OnHeroLevelRevert");
        public static readonly int OnHeroChange = StringId.StringToHash("OnHeroChange");
        public static readonly int OnHeroSkinChange = StringId.StringToHash("OnHeroSkinChange");
    }
}
