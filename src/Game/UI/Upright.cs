namespace Vexa.Game.UI;

// Windows for a screen that stands upright: those of the wide one, placed by templates of their own.

public sealed class BattleLoadingView : LandscapeBattleLoadingView;

public sealed class CommonTipsView : LandscapeCommonTipsView;

public sealed class LanguageView : LandscapeLanguageView;

public sealed class LevelUpView : LandscapeLevelUpView;

public sealed class PropRewardView : LandscapePropRewardView;
