namespace Vexa.Game.Battle;

/// <summary>The names of a battle's worlds.</summary>
public static class CommonDefine
{
    public const string Main = "mainWorld";
    public const string Event = "eventWolrd";
}
