namespace Vexa.Game.UI;

// Windows for a screen that stands upright: those of the wide one, placed by templates of their own.

public sealed class BattleLoadingView : LandscapeBattleLoadingView
{
    protected override string WordsFor(float progress) => $"{LocalizationMgr.Instance.GetText("加载中")} {base.WordsFor(progress)}";
}

public sealed class CommonTipsView : LandscapeCommonTipsView;

public sealed class LanguageView : LandscapeLanguageView;

public sealed class LevelUpView : LandscapeLevelUpView;

public sealed class PropRewardView : LandscapePropRewardView;
