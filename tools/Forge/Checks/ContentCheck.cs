namespace Vexa.Forge;

/// <summary>Finds mistakes in the content that would otherwise show up in the middle of a game.</summary>
public static class ContentCheck
{
    /// <summary>Reads the sources, and looks for the assets that they name among the baked ones.</summary>
    /// <param name="known">The kinds of effect, skill, condition … for which the game has a class.</param>
    public static Findings Run(string content, string baked, IReadOnlySet<System.Enum>? known = null)
    {
        var on = new Inspection(new AuthoredContent(content), new BakedAssets(baked));
        StartCheck.Run(on);
        RuleCheck.Run(on);
        LinkCheck.Run(on);
        EffectCheck.Run(on);
        BattleCheck.Run(on);
        FigureCheck.Run(on);
        ItemCheck.Run(on);
        HeroCheck.Run(on);
        ChapterCheck.Run(on);
        LevelCheck.Run(on);
        ShopCheck.Run(on);
        LobbyCheck.Run(on);
        TextCheck.Run(on, content);
        CodeCheck.Run(on, content);
        KindCheck.Run(on, known ?? new HashSet<System.Enum>());
        UnusedCheck.Run(on, content);
        SlipCheck.Run(on);
        return new Findings([.. on.Found.Distinct()], on.Remarks);
    }
}
