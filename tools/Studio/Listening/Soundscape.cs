namespace Vexa.Studio;

/// <summary>Music, and the sounds that a player hears over it: each so many times a second.</summary>
internal sealed record Soundscape(string Music, float MusicVolume, (string Path, float Rate)[] Sounds)
{
    /// <summary>Thirty monsters around a hero with four skills. The same sound comes five times a second at most.</summary>
    public static readonly Soundscape Fight = new("Battle/bgm_battle1", 1,
    [
        ("Battle/shot", 3), ("Battle/slash", 2), ("Battle/hit", 5), ("Battle/hit_heavy", 1), ("Battle/pop", 4), ("Battle/exp", 4), ("Battle/coin", 1.5f),
        ("Battle/fire", 0.7f), ("Battle/explode", 0.7f), ("Battle/lightning", 0.5f), ("Battle/ice", 0.5f), ("Battle/spit", 0.8f), ("Battle/hit_hero", 0.4f),
        ("Battle/heal", 0.1f), ("Battle/Sound_Select_Skill", 0.1f),
    ]);

    public static readonly Soundscape Boss = Fight with { Music = "Battle/bgm_boss_loop" };

    public static readonly Soundscape Lobby = new("Lobby/bgm_lobby", 0.3f,
    [
        ("Common/Sound_Btn", 0.6f), ("Lobby/Sound_Pop_Open", 0.3f), ("Lobby/Sound_Pop_Close", 0.3f), ("Lobby/Sound_Equip_Up", 0.1f), ("Lobby/Sound_Reward", 0.07f),
    ]);
}
