namespace Vexa.Game.Battle.Screens;

// Windows for a screen that stands upright: those of the wide one, placed by templates of their own.

public sealed class FailedNormalView : LandscapeFailedNormalView;

public sealed class HeroDieView : LandscapeHeroDieView;

public sealed class PauseView : LandscapePauseView;

public sealed class RewardDaliyChallengeView : LandscapeRewardDaliyChallengeView;

public sealed class RewardNormalView : LandscapeRewardNormalView;

public sealed class SelectSkillView : LandscapeSelectSkillView;

public sealed class SkillTrainView : LandscapeSkillTrainView;

public sealed class StatisticsView : LandscapeStatisticsView;
