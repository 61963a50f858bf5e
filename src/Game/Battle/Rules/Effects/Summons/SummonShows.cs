/*
 * Brings helpers and monsters into the battle on behalf of an effect. Followers and phantoms are
 * remembered by entity, so that OnExit can remove them again, while a plain monster is made and
 * forgotten. Each coming and going of a follower or phantom is also reported through one shared
 * method, so that other effects can wait for it as a condition.
 */
namespace Vexa.Game.Battle.Rules;

/// <summary>Calls a companion that stays as long as the effect.</summary>
[Effect(EffectType.SUMMON_FOLLOWER)]
public sealed class SummonFollowerShow : BaseShow
{
    private int follower;
    private int[] skills = [];

    public override void OnInit() => (follower, skills) = (-1, []);

    public override void OnExit()
    {
        // Nothing was called yet, or it has been sent away already; either way there is no leave
        // to report.
        if (follower < 0)
            return;
        Battle.RemoveCaster(follower);
        Tell(EffectConditionType.CALL_FRIEND_LEAVE, follower);
        foreach (var skill in skills)
        {
            if (skill >= 0)
                Battle.RemoveSkill(skill);
        }
        (follower, skills) = (-1, []);
    }

    protected override void OnStart()
    {
        follower = Battle.CreateFollower(Id, Battle.PlaceOf(ownerEntity), Caster, ownerEntity, parent, out skills);
        Tell(EffectConditionType.CALL_FRIEND, follower);
    }

    /// <summary>
    /// The hero stands as the caster in each report, even where somebody else did the calling.
    /// </summary>
    internal static void Tell(EffectConditionType what, int unit) => Services.EffectService.TrackCondition(
        what, new EffectParmas.DamageDonditionInfo { targetEntity = unit, casterEntity = Hero.heroEntity }, Hero.heroEntity);
}

/// <summary>Calls a monster, which stays. Its value says how far aside it may appear, where 0 is not aside at all.</summary>
[Effect(EffectType.SUMMON_MONSTER)]
public sealed class SummonMonsterShow : BaseShow
{
    protected override void OnStart()
    {
        var chance = MathCommonFunction.General;
        TryGetValue(out var aside, 1);
        // The value scales both ranges: 2 allows up to 3 to either side and 2 up or down.
        Battle.CreateMonster(Battle.PlaceOf(ownerEntity) + aside * new Vector2(chance.Between(-1.5f, 1.5f), chance.Between(-1, 1)), Id, null);
        Exit();
    }
}

/// <summary>Phantoms that strike with a share of the caster's strength, as long as the effect lasts.</summary>
[Effect(EffectType.SUMMON_PHANTOM)]
public sealed class SummonPhantomShow : BaseShow
{
    private readonly List<int> entitys = [];

    public override void OnExit()
    {
        foreach (var phantom in entitys)
        {
            Services.MonsterService.RemoveMonster(phantom);
            SummonFollowerShow.Tell(EffectConditionType.CALL_FRIEND_LEAVE, phantom);
        }
        entitys.Clear();
    }

    protected override void OnStart()
    {
        var config = Rows.InEffectPhantom.Get(Id);
        var chance = MathCommonFunction.General;
        // Worked out once, before the loop: all phantoms get the same damage, and later changes to
        // the caster's don't reach them. A total of 200 with a Pro of 0.3 gives 60.
        var strength = Battle.AttributesOf(Caster)!.GetValue(AttrType.TotalDAMAGE) * config.Pro;
        for (var i = 0; i < config.Count; i++)
        {
            var place = Battle.PlaceOf(ownerEntity) + new Vector2(chance.Below(2) - 1, chance.Between(-0.5f, 0.5f));
            var phantom = Battle.CreateMonster(place, config.MonsterId, null);
            // Remembered for OnExit, which removes only what is in this list.
            entitys.Add(phantom);
            // Replaces the damage that the phantom got from its own monster row.
            Battle.AttributesOf(phantom)?.SetValue(AttrType.TotalDAMAGE, strength);
            SummonFollowerShow.Tell(EffectConditionType.CALL_FRIEND, phantom);
        }
    }
}
