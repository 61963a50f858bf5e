/*
 * Gives each of these screens a type of its own for the upright layout, while the behaviour stays
 * in the Landscape class it derives from. Windows are requested by type, so the two layouts can be
 * told apart although they share their code. A change in a Landscape class therefore reaches the
 * upright window as well. Only HeroUpgradeLevelView and SkillView override anything; the other
 * classes are empty, and being sealed they cannot be derived from further.
 */
namespace Vexa.Game.Lobby;

// Windows for a screen that stands upright: those of the wide one, placed by templates of their own.

public sealed class CumulativeRewardsView : LandscapeCumulativeRewardsView;

public sealed class DaliyChallengeShopView : LandscapeDaliyChallengeShopView;

public sealed class DrawCardRewardResultView : LandscapeDrawCardRewardResultView;

public sealed class DrawCardRewardSimpleView : LandscapeDrawCardRewardSimpleView;

public sealed class DrawCardRewardView : LandscapeDrawCardRewardView;

public sealed class EndlessTreasureView : LandscapeEndlessTreasureView;

public sealed class EnegryBuyingView : LandscapeEnegryBuyingView;

public sealed class EquipmentDisassembleView : LandscapeEquipmentDisassembleView;

public sealed class EquipmentInfoView : LandscapeEquipmentInfoView;

public sealed class EquipmentProbabilityView : LandscapeEquipmentProbabilityView;

public sealed class EquipmentSyntheticResultView : LandscapeEquipmentSyntheticResultView;

public sealed class EquipmentSyntheticView : LandscapeEquipmentSyntheticView;

public sealed class EquipmentView : LandscapeEquipmentView;

public sealed class FirstChargeView : LandscapeFirstChargeView;

public sealed class GrowthFundView : LandscapeGrowthFundView;

public sealed class HeroActiveSkillDescView : LandscapeHeroActiveSkillDescView;

public sealed class HeroPurchaseView : LandscapeHeroPurchaseView;

public sealed class HeroResetLevelView : LandscapeHeroResetLevelView;

public sealed class HeroSkillDescView : LandscapeHeroSkillDescView;

public sealed class HeroUpgradeLevelView : LandscapeHeroUpgradeLevelView
{
    /// <summary>
    /// Answers a question that the base class leaves open to its heirs. The value is constant, so
    /// it depends on neither the hero nor his level.
    /// </summary>
    protected override bool OffersReset => true;
}

public sealed class HeroUpgradeStarSucView : LandscapeHeroUpgradeStarSucView;

public sealed class HeroUpgradeStarView : LandscapeHeroUpgradeStarView;

public sealed class HeroView : LandscapeHeroView;

public sealed class LimitChapterRewardView : LandscapeLimitChapterRewardView;

public sealed class MainLobbyView : LandscapeMainLobbyView;

public sealed class MainMailView : LandscapeMainMailView;

public sealed class MainNewSignInView : LandscapeMainNewSignInView;

public sealed class MainTaskView : LandscapeMainTaskView;

public sealed class MonthlyCardView : LandscapeMonthlyCardView;

public sealed class PatrolView : LandscapePatrolView;

public sealed class RecruitsReportView : LandscapeRecruitsReportView;

public sealed class ResumeBattleView : LandscapeResumeBattleView;

public sealed class SelectChapterView : LandscapeSelectChapterView;

public sealed class SelectDaliyChallengeView : LandscapeSelectDaliyChallengeView;

public sealed class SetupView : LandscapeSetupView;

public sealed class SevenDayView : LandscapeSevenDayView;

public sealed class ShopEternalPoolWidget : LandscapeShopEternalPoolWidget;

public sealed class ShopView : LandscapeShopView;

/// <summary>Leaves out what heroes cast by themselves.</summary>
public sealed class SkillView : LandscapeSkillView
{
    /// <summary>
    /// The first skill decides for the whole group: if its row has AutoBattleUse set, the group is
    /// left out, whatever the later skills say. Skills must hold at least one entry. The base
    /// method is not called, so this test replaces its rule instead of narrowing it.
    /// </summary>
    protected override bool IsShown(HeroActiveSkillGroupCfg group) => !TableManager.Instance.Config.TbHeroActiveSkill[group.Skills[0]].AutoBattleUse;
}

public sealed class SpecialGiftView : LandscapeSpecialGiftView;

public sealed class TalentNewView : LandscapeTalentNewView;

public sealed class TaskChallengeStartView : LandscapeTaskChallengeStartView;

public sealed class UserInfoView : LandscapeUserInfoView;
