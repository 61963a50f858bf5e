/*
 * Summons pets through Toy descriptions and watches the health of slimes and hero to see whether
 * each pet does its part. A toy goes to Prepare first and is then set off by Do, with the starting
 * values read in between.
 */
using System.Numerics;
using GameConfig.Enum;
using Vexa.Game.Tests.UI;
using Vexa.Samples;

namespace Vexa.Game.Tests.Battle;

/// <summary>Pets do in the fight what is told of them.</summary>
public sealed class PetTests : UIFixture
{
    private const int Pets = 6;
    private const int Oolong = 4;

    [Fact]
    public void Each_of_them_hurts_enemies()
    {
        using var field = new ToyField(Host);
        for (var pet = 1; pet <= Pets; pet++)
        {
            // Summon IDs lie ten apart: pet 1 is 7011, pet 6 is 7061.
            var toy = new Toy(EffectType.SUMMON_FOLLOWER, 7001 + 10 * pet, "the slimes' health", static field => field.EnemyHealth) { Told = null };
            field.Prepare(toy);
            var (enemies, hero) = (field.EnemyHealth, field.HeroHealth);
            field.Do(toy);
            Assert.True(Host.StepUntil(() => field.EnemyHealth < enemies, 10), $"Pet {pet} hurts nobody.");
            // Checks both ways: Oolong must heal the hero within 11 s, and for the others the full
            // 11 s must pass without his health rising.
            Assert.Equal(pet == Oolong, Host.StepUntil(() => field.HeroHealth > hero, 11));
        }
    }

    /// <summary>From the second time on they start beside the hero, so his way to an enemy is not theirs.</summary>
    [Fact]
    public void Ducklings_meet_whoever_stands_alone()
    {
        const int GeneralQuack = 7051;
        using var field = new ToyField(Host);
        foreach (var place in (Vector2[])[new(0, 3), new(0, -3)])
        {
            var toy = new Toy(EffectType.SUMMON_FOLLOWER, GeneralQuack, "the slimes' health", static field => field.EnemyHealth) { Told = null };
            field.Prepare(toy);
            foreach (var slime in field.Slimes[1..])
                ToyField.Services.MonsterService.RemoveMonster(slime);
            ToyField.Battle.EcsCache.TransformCache.Get(field.Slimes[0]).position = ToyField.Battle.PlaceOf(field.Hero) + place;
            field.Do(toy);
            Host.StepSeconds(4);
            // Health is read only after 4 s, so a hit on arrival is not enough: they must strike
            // again within the next 4 s.
            var before = field.EnemyHealth;
            Assert.True(Host.StepUntil(() => field.EnemyHealth < before, 4), $"They pass whoever stands at {place}.");
        }
    }
}
