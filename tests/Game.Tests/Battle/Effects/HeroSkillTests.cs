using System.Numerics;
using Vexa.Game.Battle.Rules;
using Vexa.Game.Tests.UI;
using Vexa.Samples;

namespace Vexa.Game.Tests.Battle;

/// <summary>What heroes do at the press of a button reaches those of whom its text speaks.</summary>
public sealed class HeroSkillTests : UIFixture
{
    /// <summary>The skill, the hits that it promises, and how hard each is.</summary>
    private static readonly (int Skill, int Hits, float Ratio)[] Promises = [(1101, 4, 1.2f), (1601, 5, 1.5f)];

    [Fact]
    public void Nobody_is_missed()
    {
        using var field = new ToyField(Host);
        foreach (var (skill, hits, ratio) in Promises)
        {
            field.Prepare(Toy.All[0]);
            ToyField.Battle.EcsCache.TransformCache.Get(field.Slimes[0]).position = ToyField.Battle.PlaceOf(field.Hero) + new Vector2(0, 1.1f);
            var before = field.EnemyHealth;
            field.Cast(skill);
            Host.StepSeconds(2);
            Assert.True(before - field.EnemyHealth > 0.9f * hits * ratio * ToyField.Of(field.Hero, AttrType.TotalDAMAGE), $"{skill} took {before - field.EnemyHealth}");
        }
    }
}
