/*
 * Pairs each effect kind with the row to run and a reading of ToyField that makes its work
 * visible. ToyField.Prepare tidies the field, calls Before and steps the host once; ToyField.Do
 * then builds an EffetInfo from Kind, Id and Params, picks hero or slime as caster by IsEnemys,
 * and passes on what Told returns. Look is meant to be read before and after, with Seconds
 * between, since many readings do not start at zero. Told, Before and Look are functions because
 * the slimes are created anew by each Prepare, so entity numbers must be fetched at the time of
 * the call. Many of them go through the battle's static instance and need a running ToyField.
 */
using System.Numerics;
using GameConfig.Enum;
using GameConfig.Struct;
using Vexa.Game.Battle.Rules;
using Vexa.Game.Flow;
using Vexa.Game.Player;
using Attribute = GameConfig.Enum.Attribute;

namespace Vexa.Samples;

/// <summary>One kind of effect at work: a row for it, and the number on the field that shows it.</summary>
internal sealed record Toy(EffectType Kind, int Id, string Shows, Func<ToyField, float> Look)
{
    /// <summary>A slime does it rather than the hero.</summary>
    public bool IsEnemys { get; init; }

    /// <summary>What the creator tells it; without anything it is about the nearest slime.</summary>
    public Func<ToyField, EffectParamsInterface[]>? Told { get; init; } = AtSlime;

    /// <summary>What must be there first.</summary>
    public Action<ToyField>? Before { get; init; }

    /// <summary>
    /// Values that go into the EffetInfo beside Id. Some kinds are described by these alone: COIN
    /// has Id 0 and a single 20 here. The array is built once with All, and the same one is handed
    /// over each time the toy is done.
    /// </summary>
    public EffetParam[] Params { get; init; } = [];

    /// <summary>Seconds until it can be seen best.</summary>
    public float Seconds { get; init; } = 0.4f;

    /// <summary>One of every kind.</summary>
    public static IReadOnlyList<Toy> All { get; } =
    [
        new(EffectType.DAMAGE, 100001, "the slime's health", static field => field.EnemyHealth) { Seconds = 0.1f },
        new(EffectType.CURE, 200003, "his health", static field => field.HeroHealth),
        new(EffectType.EMI_LINE, 600002, "bullets", static field => field.Bullets) { Seconds = 0.15f },
        new(EffectType.EMI_POINT, 500901, "the slime's health", static field => field.EnemyHealth) { Seconds = 0.1f },
        new(EffectType.EMI_CIRLCE, 300002, "bullets", static field => field.Bullets) { Seconds = 0.15f },
        new(EffectType.EMI_LOCKED, 400901, "the slimes' health", static field => field.EnemyHealth) { Seconds = 0.5f },
        new(EffectType.EMI_FIXED, 700901, "bullets", static field => field.Bullets) { Seconds = 0.5f },
        new(EffectType.EMI_RANGE, 800001, "bullets", static field => field.Bullets),
        new(EffectType.MOD_ATTR, 1800012, "his speed", static field => ToyField.Of(field.Hero, Attribute.MOVE_SPEED)) { Params = [Number(0.5f)], Told = null },
        new(EffectType.MOD_ATTR_WAVE, 1900901, "his strength", static field => ToyField.Of(field.Hero, Attribute.DAMAGE)) { Params = [Number(4)], Told = null },
        new(EffectType.MOD_ATTR_GLOBAL, 2100901, "all monsters' speed", static _ => ToyField.Services.GlobalService.Attributes.GetValue(AttributeGlobal.PRE_MONSTER_SPEED)),
        new(EffectType.SUMMON_FOLLOWER, 901, "art on the field", static field => field.Pictures),
        new(EffectType.SUMMON_BULLET, 14, "bullets", static field => field.Bullets) { Seconds = 0.2f },
        new(EffectType.SUMMON_BUFF_BULLET, 906, "bullets", static field => field.Bullets),
        new(EffectType.BUFF, 2300002, "the slime's health", static field => field.EnemyHealth) { Seconds = 1.2f },
        new(EffectType.SECKILL, 0, "monsters", static field => field.Monsters) { Seconds = 0.15f },
        new(EffectType.MAGNET, 0, "his magnet", static field => ToyField.Of(field.Hero, AttrType.MAGNET)) { Seconds = 0.03f },
        new(EffectType.GOLD_MAGNET, 0, "his magnet", static field => ToyField.Of(field.Hero, AttrType.MAGNET)) { Seconds = 0.03f },
        new(EffectType.INCREASEEXP, 0, "experience", static _ => ToyField.Service.exp) { Params = [Number(2)] },
        new(EffectType.COIN, 0, "gold", static _ => ToyField.Services.StatisticsService.Coin) { Params = [Number(20)] },
        new(EffectType.ITEM, 2001001, "loot", static _ => Loot()),
        new(EffectType.LUCKY, 0, "the window", static field => (int)field.Asked),
        new(EffectType.LUCKY_MONEY, 0, "the window", static field => (int)field.Asked),
        new(EffectType.MYSTERY_BOX, 0, "the window", static field => (int)field.Asked),
        new(EffectType.LUCKY_GOLD, 1, "gold", static _ => ToyField.Services.StatisticsService.Coin),
        new(EffectType.REWARD_PATROL_COIN, 1001002, "loot", static _ => Loot()),
        new(EffectType.RANDOM_ITEM, 0, "loot", static _ => Loot())
        {
            Told = static _ => [new EffectParmas.RandomEquipGetInfo(new EquipmentGetParam(2001001, 1, PropQuality.White))],
        },
        new(EffectType.DROP_ITEM, 11, "pick-ups", static field => field.Items) { Told = static field => [new EffectParmas.TransformInfo(ToyField.Battle.PlaceOf(field.Slimes[0]))] },
        new(EffectType.RUSH, 900001, "the slimes' way", static field => field.EnemyWay) { IsEnemys = true, Seconds = 0.8f },
        new(EffectType.RAMPAGE, 1000901, "the slimes' way", static field => field.EnemyWay) { IsEnemys = true },
        new(EffectType.JUMP, 1500901, "his way", static field => field.HeroWay) { Seconds = 0.3f },
        new(EffectType.MOVE, 1600901, "the slimes' way", static field => field.EnemyWay) { IsEnemys = true },
        new(EffectType.TELEPORT, 1700901, "his way", static field => field.HeroWay) { Seconds = 0.35f },
        new(EffectType.STRIKE, 8, "the slimes' way", static field => field.EnemyWay)
        {
            IsEnemys = true, Told = static field => [new EffectParmas.TargetInfo(field.Slimes[0], field.Hero), new EffectParmas.StrikeInfo(ToyField.Battle.PlaceOf(field.Hero), 10)],
        },
        new(EffectType.SKILL_WARNING, 2000901, "art on the field", static field => field.Pictures) { IsEnemys = true, Seconds = 0.5f },
        new(EffectType.CONDITION_TRIGGER, 3100902, "his health", static field => field.HeroHealth) { Before = Hurt },
        new(EffectType.REVIVE, 2400001, "his health", static field => field.HeroHealth) { Seconds = 0.8f },
        new(EffectType.GOD_LOVE, 0, "nothing harms him", static field => Flag(field.Hero, AttrType.GOD_LOVE)),
        new(EffectType.BULLET_SPLIT, 2700901, "bullets", static field => field.Bullets) { Told = AtBullet, Seconds = 0.2f },
        new(EffectType.RESUME_WEAPON_ENERGY, 0, "energy told of", static field => field.EnergyNews),
        new(EffectType.MONSTER_DIE, 4900901, "bullets", static field => field.Bullets) { Before = Fell, Seconds = 0.5f },
        new(EffectType.CHAIN, 5200901, "the slimes' health", static field => field.EnemyHealth) { Seconds = 0.6f },
        new(EffectType.LINK, 5000901, "the slimes' health", static field => field.EnemyHealth) { Seconds = 0.2f },
        new(EffectType.TRACTION, 8, "the slimes' way", static field => field.EnemyWay) { Told = AtBullet },
        new(EffectType.LOOP_EXECUTE, 5300901, "bullets", static field => field.Bullets) { Seconds = 0.65f },
        new(EffectType.GROUP, 5500901, "bullets", static field => field.Bullets) { Seconds = 0.65f },
        new(EffectType.QUEUE, 5400901, "bullets", static field => field.Bullets) { Seconds = 0.5f },
        new(EffectType.GHOSTING, 0, "images left", static field => Images(field)) { Before = Jump, Params = [Number(1)], Seconds = 0.1f },
        new(EffectType.CAMERA_SHAKE, 2, "the camera", static _ => ToyField.Services.CameraService.Shake.Length()) { Seconds = 0.1f },
        new(EffectType.SUMMON_MONSTER, 1101, "monsters", static field => field.Monsters),
        new(EffectType.RANGER, 0, "the slimes' way", static field => field.EnemyWay) { IsEnemys = true, Seconds = 0.5f },
        new(EffectType.DIZZINESS, 5800901, "stars", static field => In(field, State.DIZZINESS)),
        new(EffectType.FREEZE, 1100901, "ice", static field => In(field, State.FREEZE)),
        new(EffectType.SLEEP, 0, "sleep", static field => In(field, State.SLEEP)),
        new(EffectType.STIFFNESS, 5900901, "stiffness", static field => In(field, State.STIFFNESS)),
        new(EffectType.FOOTSMOKE, 1, "art on the field", static field => field.Pictures) { Seconds = 0.25f },
        new(EffectType.HERO_BATTLE_SHOW, 0, "he is hidden", static field => ToyField.Battle.EcsCache.InvisibleCompoentCache.Has(field.Hero) ? 1 : 0) { Seconds = 1.15f },
        new(EffectType.ALARM, 0, "art on the field", static field => field.Pictures) { IsEnemys = true },
        new(EffectType.SLOWTIME, 0, "the clock", static field => field.ClockSpeed) { Seconds = 0.1f },
        new(EffectType.CARNIVOROUSMEAT, 1200901, "the clock", static field => field.ClockSpeed) { Seconds = 0.05f },
        new(EffectType.DISPLAY, 2, "art on the field", static field => field.Pictures) { Seconds = 0.2f },
        new(EffectType.AREA_CHECK, 2200901, "his health", static field => field.HeroHealth) { Seconds = 0.7f },
        new(EffectType.ANIM_HIT, 1, "he winces", static field => ToyField.Battle.EcsCache.AnimHitComponentCache.TryGet(field.Hero, out var hit) ? hit.count : 0) { Seconds = 0.1f },
        new(EffectType.BURROW, 0, "the slimes' way", static field => field.EnemyWay) { IsEnemys = true },
        new(EffectType.IN_VISIBLE, 0, "nobody sees him", static field => Flag(field.Hero, AttrType.IN_VISIBLE)),
        new(EffectType.SUMMON_PHANTOM, 1400901, "monsters", static field => field.Monsters) { Seconds = 1.2f },
        new(EffectType.KILL_SELF, 0, "the slimes' health", static field => field.EnemyHealth) { Seconds = 0.1f },
        new(EffectType.PLAY_SOUND, 2800901, "sounds", static field => field.Sounds),
        new(EffectType.MOD_BUFF, 4500901, "how long burns last", static _ => BurnSeconds()),
        new(EffectType.MOD_SKILL, 2501103, "the whirl's wait", static _ => WhirlSeconds()),
        new(EffectType.MOD_BULLET, 2600901, "size of fireballs", static _ => ToyField.Services.BulletService.NewAttributes(11).Scale),
        new(EffectType.MODIFY_CONDITIONPARAM, 4300901, "bullets", static field => field.Bullets) { Before = Hurt },
        new(EffectType.REMOVE_BUFF, 2300002, "stacks of poison", static field => ToyField.Battle.StacksOf(field.Slimes[0], 2300002)?.Count ?? 0) { Before = Poison, Seconds = 0.05f },
        new(EffectType.SELECT_TARGET, 4600901, "the slimes' health", static field => field.EnemyHealth) { Seconds = 1.2f },
        new(EffectType.KILL_TARGET, 5100901, "the slimes' health", static field => field.EnemyHealth) { Before = Weaken, Seconds = 0.1f },
        new(EffectType.MAGIC_CARD_CHECK, 4800901, "his health", static field => field.HeroHealth) { Before = WakeCards },
        new(EffectType.ADD_MAGIC_CARD, 4400901, "cards awake", static _ => ToyField.Services.MagicCardService.ActiveCardList.Count),
        new(EffectType.NO_DIE, 0, "he cannot fall", static field => Flag(field.Hero, AttrType.NO_DIE)),
        new(EffectType.BIG, 0, "his size", static field => ToyField.Battle.EcsCache.TransformCache.Get(field.Hero).scale.X),
        new(EffectType.IMMUNE_CTRL, 0, "nothing holds him", static field => Flag(field.Hero, AttrType.IMMUNE_CTRL)),
        new(EffectType.RANDOM, 4700901, "bullets", static field => field.Bullets) { Seconds = 0.2f },
        new(EffectType.GHOST, 0, "his colour", static field => ToyField.Battle.EcsCache.ColorCache.Get(field.Hero)._GhostBlend),
        new(EffectType.TRANSFORM, 1101, "his shape", static _ => AttributeBridgeManager.Instance.transformId),
        new(EffectType.ADD_SKILL, 3051, "skills", static field => field.Skills),
        new(EffectType.LEVEL_UP, 0, "his level", static _ => ToyField.Service.Level),
    ];

    /// <summary>
    /// Wraps a plain number as a VALUE parameter, so Number(0.5f) becomes one parameter with Value
    /// 0.5.
    /// </summary>
    private static EffetParam Number(float value) => new() { Type = EffectParamType.VALUE, Value = value };

    /// <summary>
    /// The slime comes first in the TargetInfo and the hero second, whoever casts. Slimes is empty
    /// until Prepare has run, so calling this earlier throws. Toys that need no target, such as
    /// MOD_ATTR, set Told to null instead.
    /// </summary>
    private static EffectParamsInterface[] AtSlime(ToyField field) => [new EffectParmas.TargetInfo(field.Slimes[0], field.Hero)];

    /// <summary>About a bullet that flies past the nearest slime.</summary>
    private static EffectParamsInterface[] AtBullet(ToyField field)
    {
        // The bullet starts one unit back and one unit to the side of the slime and flies along X,
        // so it passes instead of hitting the centre. With the slime at (1.8, 0.3) from the hero's
        // home it starts at (0.8, -0.7) and is nearest at (1.8, -0.7), one unit away.
        var attributes = ToyField.Services.BulletService.NewAttributes(14);
        (attributes.position, attributes.direction) = (ToyField.Battle.PlaceOf(field.Slimes[0]) - new Vector2(1, 1), Vector2.UnitX);
        // Place and direction must be set before this call, which takes the attributes by
        // reference. This is a real bullet, made while Do gathers its arguments and so before the
        // effect exists; a toy that counts bullets, such as BULLET_SPLIT, has it in its later
        // count too.
        var bullet = ToyField.Battle.CreateBullet(14, field.Hero, field.Hero, field.Hero, 1, ref attributes);
        // The BulletInfo is made last so that it holds the bullet's entity and the attributes as
        // CreateBullet left them. The id 14 has to be the same here, in NewAttributes and in
        // CreateBullet.
        return [.. AtSlime(field), new EffectParmas.BulletInfo(attributes, bullet, 14)];
    }

    /// <summary>
    /// Gives REMOVE_BUFF something to take away by running the BUFF toy itself. Both rows name buff
    /// 2300002, and so does the Look that counts the stacks; change one and the others must follow,
    /// or the count stays at 0.
    /// </summary>
    private static void Poison(ToyField field)
    {
        // The runs follow each other without a step of the host between them; Prepare makes its
        // single step only afterwards. First throws if All no longer has a BUFF row.
        for (var stack = 0; stack < 3; stack++)
            field.Do(All.First(static toy => toy.Kind == EffectType.BUFF));
    }

    /// <summary>
    /// Sets the hero jumping by way of the JUMP row, so that he is on the move when GHOSTING
    /// begins. Only one step of the host lies between the two. All must keep a JUMP row, because
    /// First throws without one.
    /// </summary>
    private static void Jump(ToyField field) => field.Do(All.First(static toy => toy.Kind == EffectType.JUMP));

    /// <summary>
    /// Leaves the nearest slime alive with 5 health, so it still counts in Monsters and adds 5 to
    /// EnemyHealth. A reading taken before this call would show the drop to 5 as if the effect had
    /// caused it, so the first look belongs after Prepare.
    /// </summary>
    internal static void Weaken(ToyField field) => ToyField.Battle.AttributesOf(field.Slimes[0])!.SetValue(AttrType.HP, 5f);

    /// <summary>
    /// The slime falls 0.2 seconds later and not at once, because Before runs ahead of Do and the
    /// MONSTER_DIE effect has to be there when it happens. The toy's 0.5 seconds leave about 0.3
    /// for the bullets to appear. The slime is looked up when the delay ends, not when it is set.
    /// </summary>
    private static void Fell(ToyField field) =>
        ToyField.Battle.DelayExe(() => ToyField.Battle.AttributesOf(field.Slimes[0])!.SetValue(AttrType.HP, 0f), 0.2f);

    /// <summary>Somebody waits for a wound that comes.</summary>
    private static void Hurt(ToyField field)
    {
        // Puts a trigger on the hero before the toy's own effect comes, which gives
        // MODIFY_CONDITIONPARAM one to work on. It is the same row that the CONDITION_TRIGGER toy
        // uses, and there Do adds another beside it.
        ToyField.Battle.CreateEffect(new EffetInfo(EffectType.CONDITION_TRIGGER, 3100902, []), field.Hero, field.Hero, field.Hero);
        // Only reports a wound and takes no health here, so a change in HeroHealth is not mixed
        // with a loss. The 0.2 seconds let Do create its effect first; both toys that use this are
        // looked at after 0.4 seconds, which leaves about 0.2 for the answer.
        ToyField.Battle.DelayExe(() => ToyField.Services.EffectService.TrackCondition(
            EffectConditionType.HURT, EffectParmas.DamageDonditionInfo.Of(field.Hero), field.Hero), 0.2f);
    }

    /// <summary>
    /// Wakes cards for MAGIC_CARD_CHECK to find, with both ids in one call and no stars. Tidy does
    /// not call the card service, so ADD_MAGIC_CARD, which counts the awake cards, should be judged
    /// by how the count changes and not by its size.
    /// </summary>
    private static void WakeCards(ToyField field) => ToyField.Services.MagicCardService.ActiveOneCard([101, 102], star: 0);

    /// <summary>
    /// Turns a yes or no into 1 or 0, because Look returns a number. A unit without attributes
    /// gives 0, since Has treats a missing value as no.
    /// </summary>
    private static float Flag(int unit, int flag) => ToyField.Has(unit, flag) ? 1 : 0;

    /// <summary>
    /// Asks only the nearest slime, the one AtSlime names as target; a state that lands on another
    /// slime reads as 0.
    /// </summary>
    private static float In(ToyField field, State state) => ToyField.Battle.IsIn(field.Slimes[0], state) ? 1 : 0;

    /// <summary>
    /// Adds up the pieces and not the entries: one item with a count of 3 and another with 2 give
    /// 5, and no items give 0. Tidy does not empty this list, so what counts is the rise from one
    /// reading to the next.
    /// </summary>
    private static float Loot() => ToyField.Services.StatisticsService.RewardItems.Values.Sum(static item => item.PropCount);

    /// <summary>
    /// Counts the AfterImages components that are leaving images just now, not the images
    /// themselves, so one busy component gives 1 however long its trail is. The hero must have a
    /// node.
    /// </summary>
    private static float Images(ToyField field) =>
        ToyField.Battle.NodeOf(field.Hero)!.GetAll<Engine.Drawing.AfterImages>().Count(static images => images.IsLeaving);

    /// <summary>
    /// Asks the hero's service what a length of 1 becomes for buff 2300001, so no burn has to be
    /// started and timed. The reading before MOD_BUFF is the one to compare with.
    /// </summary>
    private static float BurnSeconds()
    {
        // Needed only because the call takes the effects by reference; whatever comes back in it
        // is dropped.
        EffetInfo[] effects = [];
        // The leading 1 is the length to be modified, so the result reads as a multiple of it
        // where the change is a ratio.
        return ToyField.Service.DoModifyBuff(1, ref effects, 2300001);
    }

    /// <summary>
    /// Works out the wait from a base of 10 instead of casting the skill and timing it, so the hero
    /// need not own it. Here 1101 is the id of a skill; the same number in the SUMMON_MONSTER row
    /// is the id of a monster.
    /// </summary>
    private static float WhirlSeconds() => ToyField.Services.SkillService.DoModify(10, SkillModifyType.SKILL_MODIFY_CD, 1101);
}
