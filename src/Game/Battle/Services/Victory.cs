namespace Vexa.Game.Battle.Services;

/// <summary>When a fight counts as won, though no result shows yet. Chapters and floors are won with their last boss, a camp once nobody attacks it any more, a daily challenge with its last wave.</summary>
public static class Victory
{
    /// <summary>From the fall of the boss to the end of the level, at most.</summary>
    private const double LastSeconds = 8;

    private static ServiceCenter Services => GameBattleManager.Instance.SceService;

    /// <summary>The boss of a chapter or floor has fallen: whatever the hero learns now he could use on nobody, and no clock runs out.</summary>
    public static bool IsNear => IsLastBossGone && Services.HeroService.DefenceAttributes is null;

    /// <summary>Nothing takes it away any more: whoever falls gets up for it.</summary>
    public static bool IsSure => GameState.IsWon || IsNear;

    /// <summary>Nobody is left to fight, and nobody comes: whoever leaves or closes the game now has won.</summary>
    public static bool IsEarned => IsSure || IsCampHeld;

    /// <summary>A boss who looks in early is not the last one.</summary>
    private static bool IsLastBossGone => Services.MapService is { BossProgress.Count: > 0 and var bosses, Director: { } level }
        && Services.StatisticsService.BossProgress >= bosses && Services.MonsterService.BossCount == 0 && level.Time > level.Duration - LastSeconds;

    private static bool IsCampHeld => Services.HeroService is { IsLive: true, DefenceAttributes.IsLive: true }
        && Services.MonsterService.MonsterAmount == 0 && !Services.MapService.HasMoreToCome;
}
