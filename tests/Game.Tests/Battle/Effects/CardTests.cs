/*
 * Wakes magic cards in a running battle and checks what they do to the fight. A test sets up a
 * ToyField on the fixture's Host, prepares it, wakes cards through MagicCardService.ActiveOneCard
 * and then steps the Host, since effects need battle steps to show. The outcome is read from the
 * hero's attributes and health, from the states on the slimes or from the damage that
 * StatisticsService credits to a card. Look turns the whole situation into one string, so that a
 * change in any part of it counts as a change.
 */
using System.Numerics;
using GameConfig;
using GameConfig.Enum;
using GameConfig.Struct;
using Vexa.Framework;
using Vexa.Game.Battle.Rules;
using Vexa.Game.Player;
using Vexa.Game.Tests.UI;
using Vexa.Samples;
using Attribute = GameConfig.Enum.Attribute;

namespace Vexa.Game.Tests.Battle;

public sealed class CardTests : UIFixture
{
    /// <summary>
    /// The field is prepared once and the cards pile up on it, so each is measured against what the
    /// cards before it left behind. Idle cards are gathered by name and the assertion comes after
    /// the loop, so one run tells of them all.
    /// </summary>
    [Fact]
    public void Every_card_changes_the_fight_when_it_wakes()
    {
        using var field = new ToyField(Host);
        var idle = new List<string>();
        field.Prepare();
        foreach (var card in TableManager.Instance.Config.TbMagicCardList.DataList.Where(static card => card.ActiveLimit.Length == 0))
        {
            // Cards that are awake act now and then.
            var before = "";
            // Steps on until two looks three steps apart are the same, fifty tries at most. The
            // empty string differs from every look, so the body runs at least once.
            for (var tries = 0; tries < 50 && Look(field) != before; tries++)
            {
                before = Look(field);
                Host.Step(3);
            }
            // Without a quiet field here, the work of an earlier card would pass for that of the
            // next one.
            Assert.Equal(before, Look(field));
            ToyField.Services.MagicCardService.ActiveOneCard(card.ID, star: 0);
            Host.Step(3);
            if (Look(field) == before)
                idle.Add(card.Name);
        }
        Assert.Equal([], idle);
    }

    /// <summary>Two fire cards warm the heart, whatever else woke between them.</summary>
    [Fact]
    public void Cards_of_one_group_count_together()
    {
        using var field = new ToyField(Host);
        field.Prepare();
        var cards = TableManager.Instance.Config.TbMagicCardList.DataList.ToLookup(static card => card.Type, static card => card.ID);
        ToyField.Battle.AttributesOf(field.Hero)!.SetValue(AttrType.HP, 1f);
        // Expected is no heal with one fire card, none with fire and ice, and a heal once the
        // second fire card wakes. The lookup keeps the table's order, so First and Last of a group
        // are two cards only if the group holds more than one.
        foreach (var (card, isWarm) in new[] { (cards[MagicGroup.FIRE].First(), false), (cards[MagicGroup.ICE].First(), false), (cards[MagicGroup.FIRE].Last(), true) })
        {
            ToyField.Services.MagicCardService.ActiveOneCard(card, star: 0);
            // Taken after the waking and before the check is created, so that only the check and
            // the three steps are measured.
            var health = field.HeroHealth;
            ToyField.Battle.CreateEffect(new EffetInfo(EffectType.MAGIC_CARD_CHECK, 4800901, []), field.Hero, field.Hero, field.Hero);
            Host.Step(3);
            Assert.Equal(isWarm, field.HeroHealth > health);
        }
    }

    /// <summary>The dragon throws things, the lolly adds to a hit; what the weapon does counts for neither.</summary>
    [Fact]
    public void A_card_is_credited_with_what_it_does()
    {
        const int Dragon = 105, Lolly = 201, Blizzard = 207;
        using var field = new ToyField(Host);
        field.Prepare();
        // Held once and read again after each blow, so the service has to go on filling this same
        // collection.
        var counted = ToyField.Services.StatisticsService.DamageOfCards;
        Hit();
        Assert.Empty(counted);
        Hit(new EffectParmas.LevelInfo(0, Lolly));
        Assert.Equal([Lolly], counted.Keys);
        ToyField.Services.MagicCardService.ActiveOneCard(Dragon, star: 0);
        Assert.True(Host.StepUntil(() => counted.ContainsKey(Dragon), 6));
        // Blizzard is not among the three cards woken here, yet it is the one that must earn
        // damage once they are awake together.
        ToyField.Services.MagicCardService.ActiveOneCard([Lolly, 203, 206], star: 0);
        Assert.True(Host.StepUntil(() => counted.ContainsKey(Blizzard), 7));

        // The target always comes first among the parameters; the LevelInfo, if there is one,
        // follows it and is what ties the blow to a card.
        void Hit(params EffectParamsInterface[] told)
        {
            ToyField.Battle.CreateEffect(new EffetInfo(EffectType.DAMAGE, 100003, []), field.Hero, field.Hero, field.Hero, 1, [new EffectParmas.TargetInfo(field.Slimes[0], field.Hero), .. told]);
            Host.Step(3);
        }
    }

    /// <summary>The dragon breathes every four seconds, also while others wake.</summary>
    [Fact]
    public void A_card_that_wakes_keeps_none_waiting()
    {
        const int Dragon = 105;
        using var field = new ToyField(Host);
        field.Prepare();
        ToyField.Services.MagicCardService.ActiveOneCard(Dragon, star: 0);
        // Others wake at 3, 6 and 9 seconds. A dragon left alone breathes at 4 and 8; one whose
        // waiting began anew with each waking would never get past 3 and would have no damage to
        // his name.
        foreach (var other in new[] { 102, 202, 302 })
        {
            Host.StepSeconds(3);
            ToyField.Services.MagicCardService.ActiveOneCard(other, star: 0);
        }
        Assert.Contains(Dragon, ToyField.Services.StatisticsService.DamageOfCards.Keys);
    }

    /// <summary>The dove heals for each card, also while the fight stands still, and for nothing else that he puts on.</summary>
    [Fact]
    public void Each_card_that_wakes_is_heard_of_once()
    {
        const int Dove = 503;
        using var field = new ToyField(Host);
        field.Prepare();
        ToyField.Services.MagicCardService.ActiveOneCard(Dove, star: 0);
        // Lets the dove's own waking pass before health is set to 1, so that it adds nothing to
        // the sum below.
        Host.Step(3);
        ToyField.Battle.AttributesOf(field.Hero)!.SetValue(AttrType.HP, 1f);
        Array.ForEach([102, 202], static card => ToyField.Services.MagicCardService.ActiveOneCard(card, star: 0));
        GameEventMgr.Instance.Send(LobbyEventDefine.HeroTransformChange);
        Host.Step(3);
        // Two cards at 7 percent each make 0.14 of full health. A third heal, for the transform
        // event, would make it 0.21, and a heal lost because no step lies between the two wakings
        // would leave 0.07.
        Assert.Equal(1 + 0.14f * ToyField.Of(field.Hero, AttrType.MAX_HP), field.HeroHealth, 0.5f);
    }

    /// <summary>
    /// The volcano and the antidote wait for who burns or is poisoned, whatever he dies of; the horn sounds again with each
    /// skill; the bear slaps all whom one sweep hits.
    /// </summary>
    [Fact]
    public void Cards_keep_their_word_later_too()
    {
        (int[] Cards, Action<ToyField> Happens, float Seconds, Func<ToyField, float> Look)[] promises =
        [
            ([106], Dies(2300001), 1.5f, static field => -ToyField.Of(field.Slimes[1], AttrType.HP)),
            ([502, 301], Dies(2300002), 1.5f, static field => field.HeroHealth),
            ([604], Casts, 3, static field => ToyField.Of(field.Hero, AttrType.TotalDAMAGE)),
            ([206], Sweeps, 0.2f, static field => field.Slimes.All(static slime => ToyField.Battle.IsIn(slime, State.FREEZE)) ? 1 : 0),
        ];
        using var field = new ToyField(Host);
        var broken = new List<int>();
        foreach (var (cards, happens, seconds, look) in promises)
        {
            field.Prepare();
            ToyField.Services.MagicCardService.ActiveOneCard(cards, star: 0);
            Host.Step();
            // With the skills gone, what changes from here on comes from the staged event and not
            // from blows that fall by themselves.
            foreach (var skill in ToyField.Battle.EcsCache.SkillCache.All)
                ToyField.Battle.RemoveSkill(skill);
            // Puts the second slime about 0.6 away from the first, so that what happens at the
            // first can reach him.
            ToyField.Battle.EcsCache.TransformCache.Get(field.Slimes[1]).position = ToyField.Battle.PlaceOf(field.Slimes[0]) + new Vector2(0.5f, 0.3f);
            Host.Step(3);
            var before = look(field);
            happens(field);
            Host.StepSeconds(seconds);
            // Each look is built to rise when the promise is kept, which is why the slime's health
            // is negated. A value that stays the same counts as broken.
            if (look(field) <= before)
                broken.Add(cards[0]);
        }
        Assert.Equal([], broken);

        // Half a point of health is left before the state is put on, so that the slime dies while
        // he bears it.
        static Action<ToyField> Dies(int state) => field =>
        {
            ToyField.Battle.AttributesOf(field.Slimes[0])!.SetValue(AttrType.HP, 0.5f);
            Give(field, field.Slimes[0], state);
        };

        // The state lands on the slime named in TargetInfo, although the hero stands in all three
        // places of the call.
        static void Give(ToyField field, int slime, int state) =>
            ToyField.Battle.CreateEffect(new EffetInfo(EffectType.BUFF, state, []), field.Hero, field.Hero, field.Hero, 1, [new EffectParmas.TargetInfo(slime, field.Hero)]);

        static void Sweeps(ToyField field)
        {
            foreach (var slime in field.Slimes)
            {
                for (var layer = 0; layer < 5; layer++)
                    Give(field, slime, 2300003);
                // All slimes are reported with the same bulletId and without a step between them,
                // which makes them victims of one sweep.
                ToyField.Services.EffectService.TrackCondition(
                    EffectConditionType.HIT_ENTITY, EffectParmas.DamageDonditionInfo.Of(field.Hero) with { targetEntity = slime, bulletId = 1 }, slime);
            }
        }

        void Casts(ToyField field)
        {
            for (var cast = 0; cast < 2; cast++)
            {
                ToyField.Services.EffectService.TrackCondition(EffectConditionType.CAST_SKILL, EffectParmas.DamageDonditionInfo.Of(field.Hero), -1);
                // Three seconds pass after the first cast only; the wait after the second is the
                // caller's. The gain must therefore still show six seconds after the first cast,
                // against a value read before it.
                Host.StepSeconds(cast == 0 ? 3 : 0);
            }
        }
    }

    /// <summary>What is at work, how strong the hero is, and what states do to enemies.</summary>
    private static string Look(ToyField field)
    {
        var states = Enumerable.Range(2300001, 6).Select(static id =>
        {
            var effects = TableManager.Instance.Config.InEffectBuff[id].Effects;
            // The effects go in by reference, so the text below shows them as the woken cards have
            // changed them, together with the seconds that come back.
            var seconds = ToyField.Service.DoModifyBuff(1, ref effects, id);
            return $"{seconds} {string.Join(',', effects.Select(static effect => $"{effect.Type}{effect.ID}{string.Join('/', effect.Params)}"))}";
        });
        var strength = Enum.GetValues<Attribute>().Select(attribute => ToyField.Of(field.Hero, attribute));
        return $"{ToyField.Battle.EcsCache.EffectCache.Count} {string.Join(' ', strength)} {string.Join(' ', states)}";
    }
}
