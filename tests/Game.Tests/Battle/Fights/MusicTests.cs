/*
 * Changes the procedure of a running chapter by event and compares the name of the clip that plays
 * before, during and after a boss.
 */
using Vexa.Engine.Sound;
using Vexa.Framework;
using Vexa.Game.Battle;
using Vexa.Game.Battle.Rules;
using Vexa.Game.Flow;

namespace Vexa.Game.Tests.Battle;

/// <summary>What is played to a fight.</summary>
public sealed class MusicTests : EntryFixture
{
    /// <summary>
    /// The first source of the Music group that is playing, or null if none is.
    /// </summary>
    private static string? Played => GameRun.Scene.FindAll<SoundSource>().FirstOrDefault(static source => source is { GroupName: "Music", IsPlaying: true })?.Clip?.Name;

    [Theory]
    [InlineData(1, "bgm_battle1")]
    [InlineData(101, "bgm_forest")]
    public void An_area_has_its_music_and_takes_it_up_again_after_a_boss(int chapter, string music)
    {
        EnterChapter(chapter);
        TakeSkills();
        // A new player would fall in a later area.
        Services.HeroService.HeroAttributes.SetValue(AttrType.GOD_LOVE, true);
        Host.StepSeconds(1);
        Assert.Equal($"Sound/Battle/{music}.ogg", Played);
        GameEventMgr.Instance.Send(BattleEvent.OnChangeProcedure, GameProcedureDefine.Boss);
        Host.StepSeconds(1);
        Assert.Equal("Sound/Battle/bgm_boss_loop.ogg", Played);
        GameEventMgr.Instance.Send(BattleEvent.OnChangeProcedure, GameProcedureDefine.Normal);
        // Longer than the other waits, because Played returns the first source that still plays,
        // and the boss's music must have ended before the area's can be found.
        Host.StepSeconds(4);
        Assert.Equal($"Sound/Battle/{music}.ogg", Played);
    }
}
