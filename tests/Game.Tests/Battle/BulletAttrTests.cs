/*
 * Checks how the values of a bullet and a buff come about when something changes their configured
 * rows. BulletAttr reads its row through the changes in modData and the replacements of a skill in
 * userParams; BuffModifyInfo changes a duration and a list of effects in place. Tests compare
 * changed values with the plain row.
 */
using GameConfig;
using GameConfig.Enum;
using GameConfig.Internal;
using GameConfig.Struct;
using Vexa.Game.Battle;
using Vexa.Game.Battle.Rules;

namespace Vexa.Game.Tests.Battle;

public class BulletAttrTests
{
    /// <summary>
    /// A and B differ in their ID, which is how the tests tell the effects apart.
    /// </summary>
    private static readonly EffetInfo A = new(EffectType.DAMAGE, 1, []);
    private static readonly EffetInfo B = new(EffectType.DAMAGE, 2, []);

    private readonly BulletCfg row = new()
    {
        Res = new Resource(ResourceType.TEMPLATE, "own"), Speed = 5, Scale = 1.5f, Skills = [1, 2], MaxEffectTimes = 3, HitEffectAnim = 9,
        MoveType = BulletMoveType.LINE, MoveParams = [1], Shape = CollisionShape.RECT, HitEffects = [A],
    };

    [Fact]
    public void Changes_of_the_run_replace_the_row_and_extra_effects_add_up()
    {
        var mod = new BulletModData();
        // A scale of -1 leaves the row's 1.5 in force, whereas -1 for MaxEffectTimes is a value of
        // its own and replaces the 3.
        mod.Penetrate(new EffectModifyBulletCfg { Scale = -1, Skills = [7], ExtraHitEffects = [A], MaxEffectTimes = -1 });
        // The second change adds to the first: what it does not name, such as the skills, stays as
        // set before.
        mod.Penetrate(new EffectModifyBulletCfg { Speed = 8, ExtraHitEffects = [B], MoveType = BulletMoveType.SNAKE });
        var (plain, changed) = (new BulletAttr { Config = row }, new BulletAttr { Config = row, modData = mod });
        Assert.Equal((5, 1.5f, 3, CollisionShape.RECT), (plain.Speed, plain.Scale, plain.MaxEffectTimes, plain.Shape));
        Assert.Equal((8, 1.5f, -1, CollisionShape.RECT), (changed.Speed, changed.Scale, changed.MaxEffectTimes, changed.Shape));
        Assert.Equal((BulletMoveType.LINE, 1), (plain.bulletMoveType, plain.MoveParams.Length));
        // A new way of moving does not take over the parameters of the row's old one, so the list
        // is empty instead of holding the 1.
        Assert.Equal((BulletMoveType.SNAKE, 0), (changed.bulletMoveType, changed.MoveParams.Length));
        // Skills of the change come before those of the row, and the extra effects keep the order
        // of the changes. The row's own hit effects stay in a separate list.
        Assert.Equal([7, 1, 2], changed.Skills);
        Assert.Equal([A, B], changed.ExtraHitEffects);
        Assert.Equal([A], changed.HitEffects);
        Assert.Empty(plain.ExtraHitEffects);
    }

    [Fact]
    public void A_skill_replaces_the_looks_of_its_bullets_and_of_those_that_they_cause()
    {
        // The scale of 0 is taken as a real value, and the hit animation is given as text and read
        // as the number 12.
        var skill = new EffectParmas.SkillInfo(SkillType.ANIMATION, new SkillReplaceParams
        {
            bulletScale = 0,
            SkillReplaceArr = [Replace(SkillReplaceType.BULLET_CAST, "first"), Replace(SkillReplaceType.SCOND_BULLET_CAST, "second"), Replace(SkillReplaceType.BULLET_HIT, "12")],
        });
        var first = new BulletAttr { Config = row, userParams = [skill] };
        // The second bullet reaches the skill through the first. It takes the replacement meant
        // for caused bullets, but keeps the row's scale 1.5 and hit animation 9.
        var second = new BulletAttr { Config = row, userParams = [new EffectParmas.BulletInfo(first, 5, 6)] };
        Assert.Equal(("first", 12, 0), (first.Res.ID, first.HitEffectAnim, first.Scale));
        Assert.Equal(("second", 9, 1.5f), (second.Res.ID, second.HitEffectAnim, second.Scale));

        static SkillReplaceEffect Replace(SkillReplaceType type, string value) => new() { Type = type, Value = value };
    }

    [Fact]
    public void A_row_with_several_displays_draws_one()
    {
        var random = new BulletCfg { RandomRes = [new Resource(ResourceType.TEMPLATE, "a"), new Resource(ResourceType.TEMPLATE, "b")] };
        // The display is drawn from the shared generator, so it is seeded right before the bullet
        // is made and read.
        MathCommonFunction.random.Seed(0x8000_0000);
        Assert.Equal("b", new BulletAttr { Config = random }.Res.ID);
    }

    [Theory]
    [InlineData("false", "2 1")]
    [InlineData("true", "2")]
    public void A_change_of_a_buff_counts_when_it_is_given(string replaces, string expected)
    {
        // Every other table loads as an empty list, so row 4 is all that the change can find.
        TableManager.Instance.Load(name => name != "ineffectmodifybuff" ? "[]" : $$"""
            [{"ID": 4, "BuffIds": [8], "Duration": -2, "Effects": [{"Type": 1, "ID": 2, "Params": []}], "EffectsIsReplace": {{replaces}}}]
            """);
        var change = new BuffModifyInfo();
        change.OnInit(4, [8]);
        var (seconds, effects) = (5f, new[] { A });
        change.Modify(ref seconds, ref effects);
        // The duration is added, 5 - 2 = 3. The new effect 2 goes before the old 1, or stands
        // alone if the row replaces.
        Assert.Equal((3, expected), (seconds, string.Join(' ', effects.Select(effect => effect.ID))));
        Assert.Equal((true, false), (change.IsInTarget(8), change.IsInTarget(9)));
    }
}
