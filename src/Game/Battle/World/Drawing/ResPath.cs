namespace Vexa.Game.Battle;

/// <summary>What a piece of art is for; its folder bears the same name.</summary>
public enum ResPath { Bullet, Effect, Follower, Hero, Monster, Text, Item, Weapon, Defence, State, Blood, Brain }

/// <summary>Where art lies, and how the numbers of a fight look.</summary>
public static class ResPathDefine
{
    /// <summary>The sample for what the hero himself loses.</summary>
    internal const string OwnLoss = Number + "_1";

    private const string Number = "m_go_FlyWordTemp";

    public static string GetResPath(ResPath type, string ID) => $"{type}/{ID}";

    internal static string TemplateOf(ResPath type, string id) => $"Prefab/{GetResPath(type, id)}{AssetEndings.Template}";

    /// <summary>The sample on the display that a hit's number is made from.</summary>
    public static string GetDmgTextResPath(bool crit, bool superCrit, bool miss) =>
        crit ? Number + "_4" : miss ? Number + "_2" : superCrit ? Number + "_4" : Number;

    public static string GetCureTextResPath() => Number + "_3";
}
