/*
 * Drives one EffectService by hand and checks when it answers those who wait. The constructor
 * loads small condition tables first, because Wait registers a condition by its kind and its row
 * in them. The callbacks write into the shared list of answers, and a test then reports through
 * TrackCondition or sends battle events and compares that list with what it expects. The order
 * within the list matters as much as its content.
 */
using System.Text.Json;
using GameConfig;
using GameConfig.Enum;
using GameConfig.Internal;
using GameConfig.Struct;
using Vexa.Framework;
using Vexa.Game.Battle.Rules;
using Vexa.Game.Battle.Services;
using Vexa.Game.Battle;
using Vexa.Game.Flow;

namespace Vexa.Game.Tests.Battle;

/// <summary>Who waits for something hears of it when it happens, and only then.</summary>
public sealed class ConditionTests : BattleFixture
{
    /// <summary>
    /// The same number as in the Group of the bullet kills row below, so a Hit with its default
    /// bullet satisfies that row.
    /// </summary>
    private const int Bullet = 11;
    private const int OtherBullet = 12;

    private readonly EffectService service = new();
    /// <summary>
    /// Holds whatever a test's callbacks write: the index of a report, a health value or a mark for
    /// who answered.
    /// </summary>
    private readonly List<int> answers = [];

    public ConditionTests()
    {
        // Only the condition tables under test are replaced, with rows whose ID is the row that
        // Wait asks for. Every other name falls through to the text asset, so the rest of the
        // configuration loads as usual.
        TableManager.Instance.Load(static name => name switch
        {
            "ineffectcondkills" => """[{ "ID": 1, "Count": 10 }]""",
            "ineffectcondrevive" => """[{ "ID": 1, "Times": 2 }]""",
            "ineffectcondbuff" => """[{ "ID": 1, "Group": [5, 6] }]""",
            "ineffectcondhurt" => """[{ "ID": 1, "Times": 2.5, "Type": 1, "CastHaveBuffId": 0 }]""",
            "ineffectcondhp" => """[{ "ID": 1, "Method": 2, "Value": 0.3 }]""",
            "ineffectcondbulletkills" => """[{ "ID": 1, "Group": [11] }]""",
            "ineffectcondstand" => """[{ "ID": 1, "Duration": 3 }]""",
            "ineffectcondhit" => JsonSerializer.Serialize<EffectCondHitCfg[]>(
                [new() { ID = 1, LimitTime = 2 }, new() { ID = 2, LimitIsKill = true }, new() { ID = 3, LimitMonsterHp = 0.5f }, new() { ID = 4, LimitBulletId = OtherBullet }, new() { ID = 5, LimitDmgValue = 25 }]),
            _ => ResMgr.Instance.GetStringFromAsset($"Text/ConfigJson/GroupA/{name}.txt")!,
        });
    }

    /// <summary>What is reported, one after the other, and after which of it there is an answer.</summary>
    public static TheoryData<EffectConditionType, int, object?[], int[]> Reports => new()
    {
        { EffectConditionType.KILLS, 1, [4, 5, 3, 9, 1], [2, 4] },
        { EffectConditionType.REVIVE, 1, [null, null, null, null], [1, 3] },
        { EffectConditionType.GET_BUFF, 1, [4, 5, 4, 6], [1, 3] },
        { EffectConditionType.REMOVE_BUFF, 1, [6, 7], [0] },
        { EffectConditionType.CURE, 0, [3f, 4f], [0, 1] },
        { EffectConditionType.HURT, 1, [Hit(type: DamageType.BULLET), Hit(type: DamageType.OTHER), Hit(type: DamageType.BULLET), Hit(type: DamageType.BULLET)], [3] },
        { EffectConditionType.BULLET_KILLS, 1, [Hit(bullet: OtherBullet), Hit(bullet: Bullet)], [1] },
        { EffectConditionType.HIT_ENTITY, 1, [Hit(), Hit(), Hit(), Hit(), Hit(), Hit()], [2, 5] },
        { EffectConditionType.HIT_ENTITY, 2, [Hit(), Hit(left: 0), Hit(left: -3)], [1, 2] },
        { EffectConditionType.HIT_PRO_ENTITY, 3, [Hit(left: 51), Hit(left: 50)], [1] },
        { EffectConditionType.HIT_BUFF_ENTITY, 4, [Hit(bullet: 0), Hit(bullet: Bullet), Hit(bullet: OtherBullet)], [2] },
        { EffectConditionType.HIT_ENTITY, 5, [Hit(damage: 10), Hit(damage: 10.9f), Hit(damage: 6), Hit(damage: 1)], [2, 3] },
        { EffectConditionType.CAST_SKILL, 0, [Hit()], [0] },
        { EffectConditionType.MAGIC_CARD_ACTIVE, 0, [Hit()], [0] },
    };

    /// <summary>
    /// Kills show how a count begins anew: 4 + 5 + 3 = 12 reaches 10 at index 2 and the surplus is
    /// dropped, so 9 is not enough and 9 + 1 answers at index 4. Damage does not begin anew: 10 +
    /// 10.9 + 6 passes 25 at index 2, and the next single point answers again. A hit row with
    /// LimitTime 2 lets two hits pass and answers the third.
    /// </summary>
    [Theory]
    [MemberData(nameof(Reports), DisableDiscoveryEnumeration = true)]
    public void An_answer_comes_when_all_is_as_asked(EffectConditionType kind, int row, object?[] reports, int[] expected)
    {
        var now = 0;
        // The callback captures the loop variable itself, so it notes the index of the report
        // under way. This works only because answers come inside TrackCondition, before the loop
        // moves on.
        Wait(kind, row, () => answers.Add(now));
        for (; now < reports.Length; now++)
            service.TrackCondition(kind, reports[now], 3);
        Assert.Equal(expected, answers);
    }

    /// <summary>
    /// The row asks for less than 0.3 of full health. With 100 as the maximum, 30 is not yet low,
    /// 29 and 10 both answer without a recovery in between, and 60 is silent.
    /// </summary>
    [Fact]
    public void Low_health_answers_every_time_it_is_told_of()
    {
        var unit = Attrs.New();
        unit.AddAttribute(AttrType.MAX_HP, 100f);
        unit.AddAttribute(AttrType.HP, 100f);
        Wait(EffectConditionType.SELF_HP, 1, () => answers.Add((int)unit.GetValue(AttrType.HP)));
        foreach (var health in new[] { 80f, 30, 29, 10, 60 })
        {
            unit.SetValue(AttrType.HP, health);
            service.TrackCondition(EffectConditionType.SELF_HP, unit, 3);
        }
        Assert.Equal([29, 10], answers);
    }

    [Fact]
    public void Some_hear_the_battles_events_until_they_leave()
    {
        var events = GameEventMgr.Instance;
        var before = events.ListenerCount;
        EffectConditionInterface[] waiting =
        [
            Wait(EffectConditionType.WAVE_START, 0, () => answers.Add(1)), Wait(EffectConditionType.WAVE_SETTLE, 0, () => answers.Add(2)),
            Wait(EffectConditionType.CAST_HERO_SKILL, 0, () => answers.Add(3)), Wait(EffectConditionType.KEEP_STAND, 1, () => answers.Add(4)),
        ];
        events.Send(BattleEvent.OnWaveStart);
        events.Send(BattleEvent.OnWaveSettle);
        events.Send(BattleEvent.OnHeroActiveSkillCast);
        // Standing is told of second by second and the row asks for three, so seven seconds hold
        // two answers.
        for (var second = 1; second <= 7; second++)
            events.Send(BattleEvent.OnHeroStand, second);
        Assert.Equal([1, 2, 3, 4, 4], answers);
        Array.ForEach(waiting, service.RemoveCondition);
        // Conditions that listen to events must take their listeners with them when they are
        // removed, or the count stays higher than before.
        Assert.Equal(before, events.ListenerCount);
    }

    /// <summary>
    /// The first waiter changes the list in the middle of a report. The answers 1, 2, 4 belong to
    /// the first report and 1, 4, 9 to the second: the removed one never writes 3, and the newcomer
    /// hears only the report made after he joined.
    /// </summary>
    [Fact]
    public void Answers_that_change_the_list_make_nobody_answer_twice_or_too_late()
    {
        EffectConditionInterface leaving = null!;
        var hasReported = false;
        Wait(EffectConditionType.CURE, 0, () =>
        {
            answers.Add(1);
            if (hasReported)
                return;
            hasReported = true;
            service.RemoveCondition(leaving);
            // From the pool comes the one that has just left.
            Assert.Same(leaving, Wait(EffectConditionType.CURE, 0, () => answers.Add(9)));
            // A report made from within an answer has to wait until the running one has reached
            // everybody, which is why 2 is written before anyone answers this one.
            service.TrackCondition(EffectConditionType.CURE, 2f, 0);
            answers.Add(2);
        });
        leaving = Wait(EffectConditionType.CURE, 0, () => answers.Add(3));
        // Stands before the last waiter on purpose: 4 is heard only if the exception is caught for
        // this waiter alone.
        Wait(EffectConditionType.CURE, 0, static () => throw new InvalidOperationException("It costs only itself."));
        Wait(EffectConditionType.CURE, 0, () => answers.Add(4));
        service.TrackCondition(EffectConditionType.CURE, 1f, 0);
        Assert.Equal([1, 2, 4, 1, 4, 9], answers);
    }

    public override void Dispose()
    {
        service.OnDestroy();
        base.Dispose();
    }

    /// <summary>
    /// With 80 of 100 health left, a default hit neither kills nor brings the target down to half,
    /// so a test names only what it is about.
    /// </summary>
    private static EffectParmas.DamageDonditionInfo Hit(float damage = 1, DamageType type = DamageType.BULLET, int bullet = Bullet, float left = 80) =>
        new(damage, type, 3, left, 100, 2, bullet, default, default);

    private EffectConditionInterface Wait(EffectConditionType kind, int row, Action answer) =>
        service.RegisterCondition(new EffectCondition { Type = kind, ID = row }, (_, _, _, _) => answer())!;
}
