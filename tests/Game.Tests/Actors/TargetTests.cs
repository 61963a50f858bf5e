/*
 * Checks which actors the stage's area check picks for a skill of the hero. The constructor puts
 * two friends and four enemies at fixed places, and each test hands a skill row to Find. Enemies
 * are told apart by their index, so the places and their order decide the expected strings.
 */
using System.Numerics;
using GameConfig.Internal;
using Vexa.Engine;
using Vexa.Game.Actors;
using static Vexa.Game.Actors.KovraStructManager;
using static Vexa.Game.Actors.KovraStructManager.SELECT_FIXED_TYPE;

namespace Vexa.Game.Tests.Actors;

/// <summary>Whom a skill of the hero affects. He stands in the middle; the camera shows ten units to either side.</summary>
public sealed class TargetTests : ActorFixture
{
    private readonly KovraPlayerControl[] friends;
    private readonly KovraPlayerControl[] enemies;

    public TargetTests()
    {
        // The fixed seed makes the random choices repeat from run to run.
        Stage.Chance = new Chance(7);
        Hero.PlayerNavControl.SetRootPos(Vector2.Zero);
        Stage.CameraManager.SetCameraDetail();
        friends = [Hero, Enter(-2, 0, isA: true)];
        // Index 0 is to the right, 1 and 2 are slightly to the left, and 3 stands at 30, beyond
        // what the camera shows.
        enemies = [Enter(1.9f), Enter(-0.05f), Enter(-0.5f), Enter(30)];
    }

    /// <summary>
    /// SELF gives back the target passed in, here an enemy and not the hero. OUR_RANDOM_3 ends at
    /// two because there are two friends, and comparing the sequences also rules out duplicates.
    /// </summary>
    [Theory]
    [InlineData(SELF, 1)]
    [InlineData(OUR_RANDOM_1, 1)]
    [InlineData(OUR_RANDOM_3, 2)]
    [InlineData(OUR_ALL, 2)]
    [InlineData(ENEMY_ALL, 0)]
    public void Some_or_all_friends(SELECT_FIXED_TYPE choice, int count)
    {
        var found = Find(new BattleSkillCfg { UseSkillTargetType = 1, SelectType = 1, SelectFixedType = (int)choice }, enemies[0]);
        Assert.Equal(count, found.Distinct().Count());
        Assert.Equal(choice == SELF ? [enemies[0]] : friends.Intersect(found), found.OrderBy(static actor => actor.PlayerData.uid != Hero.PlayerData.uid));
    }

    /// <summary>
    /// ENEMY_TARGET finds the target at 30 although it is off the screen; the other choices leave
    /// it out and end at the three in view.
    /// </summary>
    [Theory]
    [InlineData(ENEMY_TARGET, 1)]
    [InlineData(ENEMY_RANDOM_2, 2)]
    [InlineData(ENEMY_RANDOM_3, 3)]
    [InlineData(ENEMY_ALL, 3)]
    [InlineData(OUR_ALL, 0)]
    public void Some_or_all_enemies_on_the_screen(SELECT_FIXED_TYPE choice, int count)
    {
        var found = Find(new BattleSkillCfg { UseSkillTargetType = 2, SelectType = 1, SelectFixedType = (int)choice }, enemies[3]);
        Assert.Equal(count, found.Distinct().Count());
        Assert.Equal(choice == ENEMY_TARGET, found.Contains(enemies[3]));
    }

    [Theory]
    [InlineData(true, false, -1, "0 1")]
    [InlineData(false, false, -1, "1 2")]
    [InlineData(true, true, -1, "1 2")]
    [InlineData(true, false, 1, "0")]
    public void The_space_ahead_or_around(bool looksRight, bool ignoresFacing, int most, string expected)
    {
        // Turned by 180 he looks right. Enemy 1 at -0.05 is found on either side, so a small step
        // behind him still counts.
        Hero.PlayerNavControl.SetRootRotation(new Vector3(0, looksRight ? 180 : 0, 0));
        var skill = new BattleSkillCfg
        {
            UseSkillTargetType = 2, SelectType = 2, SelectAreaType = 2, Radius = 2, QuadrilateralY = 1, QuadrilateralIgnoreFace = ignoresFacing, UseSkillCheckCount = most,
        };
        Assert.Equal(expected, Names(Find(skill, null)));
        // A required target comes last and on top of the limit: with most at 1 the result is "0
        // 3", although enemy 3 is far outside the radius.
        Assert.Equal(expected + " 3", Names(Find(skill, enemies[3], mustTarget: true)));
    }

    /// <summary>A circle asks for the middle of a figure, which lies half its height above the ground.</summary>
    [Theory]
    [InlineData(0.6f, "1 2")]
    [InlineData(0.04f, "")]
    [InlineData(50, "0 1 2")]
    public void A_circle(float radius, string expected) => Assert.Equal(expected, Names(Find(
        new BattleSkillCfg { UseSkillTargetType = 2, SelectType = 2, SelectAreaType = 1, Radius = radius, UseSkillCheckCount = -1 }, null, place: new Vector2(0, 1.2f))));

    private static List<KovraPlayerControl> Find(BattleSkillCfg skill, KovraPlayerControl? target, bool mustTarget = false, Vector2 place = default) =>
        Stage.AreaCheckManager.GetSelectList(Hero, skill, target, new Vector2(50, 50), place, mustTarget);

    /// <summary>
    /// Whoever is not among the enemies shows as -1, so a friend in the result fails the
    /// comparison.
    /// </summary>
    private string Names(IEnumerable<KovraPlayerControl> found) => string.Join(' ', found.Select(actor => Array.IndexOf(enemies, actor)));
}
