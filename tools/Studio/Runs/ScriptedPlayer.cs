using System.Numerics;
using GameConfig;
using GameConfig.Enum;
using Vexa.Engine;
using Vexa.Engine.Hosts;
using Vexa.Game.Battle;
using Vexa.Game.Battle.Rules;
using Vexa.Game.Flow;

namespace Vexa.Studio;

/// <summary>How well somebody plays.</summary>
internal enum Skill
{
    /// <summary>Looks seldom, sees neither shots nor marks, and now and then runs the wrong way.</summary>
    Poor,

    /// <summary>Leaves a mark late, and not each one.</summary>
    Fair,

    /// <summary>Sees everything, is quick, and keeps as far away as his weapon lets him.</summary>
    Good,

    /// <summary>Never takes a step, and should never win.</summary>
    Still,
}

/// <summary>Plays a fight with the keyboard: of nine ways to go he takes the one that looks best, and he does not look all the time.</summary>
internal sealed class ScriptedPlayer(HeadlessHost host, Skill skill, int seed)
{
    /// <summary>How far ahead he thinks, in seconds and in steps.</summary>
    private const float Ahead = 0.4f;
    private const float Stride = 1.2f;
    private const float Sight = 6;

    /// <summary>Whoever is faster was put there, and did not walk.</summary>
    private const float MostSpeed = 20;

    /// <summary>So long he tries the straight way, and then goes aside.</summary>
    private const float Patience = 4;
    private const float SecondsAside = 0.8f;

    /// <summary>From there he comes for something to eat, once he has lost much of his health.</summary>
    private const float FarSight = 12;

    /// <summary>Until a fair player has understood a mark on the ground; one of so many he overlooks.</summary>
    private const float SecondsToSee = 0.3f;
    private const int Overlooked = 4;

    private static readonly (Key Key, Vector2 Way)[] keys =
        [(Key.W, Vector2.UnitY), (Key.S, -Vector2.UnitY), (Key.D, Vector2.UnitX), (Key.A, -Vector2.UnitX)];

    private static readonly Vector2[] ways =
        [Vector2.Zero, .. Enumerable.Range(0, 8).Select(static turn => MathCommonFunction.Direction(turn * MathF.Tau / 8))];

    private readonly Chance luck = new(seed);
    private readonly ScriptedChoices choices = new(new Chance(seed));
    private readonly HashSet<Key> held = [];
    private readonly List<int> enemies = [];
    private readonly List<(Vector2 Place, float Reach)> dangers = [];
    private readonly List<(TransformComponent Place, bool IsRound)> marks = [];
    private readonly Dictionary<int, float> seenMarks = [];
    private readonly Dictionary<int, Vector2> placesBefore = [];
    private readonly Dictionary<int, Vector2> steps = [];
    private float next;
    private bool isHungry;
    private Vector2 stand;
    private float standSince;
    private Vector2 detour;
    private float detourEnd;

    /// <summary>Seconds between two looks.</summary>
    private float Reaction => skill switch { Skill.Poor => 0.55f, Skill.Fair => 0.25f, _ => 0.1f };

    /// <summary>How near he has to come; whoever shoots keeps away.</summary>
    private float Reach =>
        TableManager.Instance.Config.InWeapon.GetOrDefault(Battle.SceService.OutSideAttributeInfo.WeaponsID)?.Job is Job.MAGIC or Job.ARCHER ? 3 : skill == Skill.Good ? 1.2f : 0.9f;

    private static GameBattleManager Battle => GameBattleManager.Instance;

    private static Attrs Hero => Battle.SceService.HeroService.HeroAttributes;

    public void Act()
    {
        if (!GameState.IsRunning)
            choices.Answer();
        if (GameState.Now < next)
            return;
        next = GameState.Now + Reaction;
        ScriptedChoices.PickUp();
        var place = Battle.SceService.HeroService.HeroPosition;
        Battle.GetNearestMonster(place, enemies, sort: true, isFriend: false);
        enemies.RemoveAll(enemy => Vector2.Distance(Battle.PlaceOf(enemy), place) > 2 * Sight && enemy != enemies[0]);
        LookForSteps(place);
        LookForShots(place);
        LookForMarks();
        // Now and then: somebody may stand in the way.
        isHungry = skill == Skill.Good && GameState.Now % 12 < 8 && Hero.GetValue(AttrType.HP) < Hero.GetValue(AttrType.MAX_HP) * 0.6f;
        var goal = Goal(place);
        var way = skill == Skill.Poor && luck.Below(4) == 0 ? ways[luck.Below(ways.Length)]
            : ways.MaxBy(way => Worth(place + way * Stride, goal));
        if ((skill != Skill.Poor || enemies.TrueForAll(IsBox)) && IsHeldUp(place))
            (detour, detourEnd) = (ways[1 + luck.Below(ways.Length - 1)], GameState.Now + SecondsAside);
        if (GameState.Now < detourEnd)
            way = detour;
        if (skill == Skill.Still)
            way = Vector2.Zero;
        foreach (var (key, direction) in keys)
            Hold(key, Vector2.Dot(way, direction) > 0.4f);
        var isWorthIt = enemies.Exists(enemy => Gap(enemy, Vector2.Zero, place) < 1.5f);
        Hold(Key.Q, isWorthIt);
        Hold(Key.E, isWorthIt);
        Hold(Key.R, isWorthIt);
    }

    public void LetGo()
    {
        foreach (var key in held.ToArray())
            Hold(key, isHeld: false);
    }

    /// <summary>For a while he has come no nearer to an enemy out of his reach, or to anything: something stands in his way.</summary>
    private bool IsHeldUp(Vector2 place)
    {
        if ((enemies.Count > 0 && Gap(enemies[0], Vector2.Zero, place) <= Reach) || Vector2.Distance(place, stand) > Stride)
            (stand, standSince) = (place, GameState.Now);
        if (GameState.Now - standSince < Patience)
            return false;
        standSince = GameState.Now;
        return true;
    }

    /// <summary>What lies about and is worth a way. What he cannot get hold of must not keep him from his enemy for ever.</summary>
    private Vector2? Goal(Vector2 place)
    {
        if (skill == Skill.Good && GameState.Now % 12 > 10 && enemies.Count > 0)
            return null;
        return (isHungry ? NearestItem(place, FarSight, mustHeal: true) : null) ?? (enemies.Count == 0 ? NearestPlace(place) : null)
            ?? NearestItem(place, Sight) ?? NearestPlace(place);
    }

    private static bool IsOpen(Vector2 place)
    {
        var map = Battle.SceService.MapService;
        var held = place;
        map.FixAirBoundsPosition(ref held);
        return held == place && !map.OutOfBounds(place.X, place.Y);
    }

    private static bool IsBox(int enemy) => Battle.EcsCache.MonsterCache.Get(enemy).IsBox;

    /// <summary>From a place to the nearest side of somebody's body.</summary>
    private static float Gap(int enemy, Vector2 shift, Vector2 place)
    {
        var body = Battle.EcsCache.ColliderCache.Get(enemy);
        return Vector2.Max(Vector2.Zero, Vector2.Abs(Battle.PlaceOf(enemy) + shift + body.Offset - place) - body.Size).Length();
    }

    /// <summary>He wants to reach his enemies without being touched, and what lies about.</summary>
    private float Worth(Vector2 place, Vector2? goal)
    {
        const float ArmToBox = 0.3f;
        var (touch, fear) = skill == Skill.Good ? (1.2f, 6) : (0.6f, 4);
        var worth = IsOpen(place) ? -0.02f * place.Length() : -100;
        foreach (var enemy in skill == Skill.Poor ? enemies.Take(2) : enemies)
        {
            if (IsBox(enemy))
                continue;
            worth -= fear * MathF.Max(0, touch - Gap(enemy, steps[enemy], place));
        }
        foreach (var (there, reach) in dangers)
            worth -= 5 * MathF.Max(0, reach - Vector2.Distance(there, place));
        foreach (var (mark, isRound) in marks)
            worth -= 5 * Depth(mark, isRound, place);
        if (enemies.Count > 0)
            worth -= MathF.Max(0, Gap(enemies[0], Vector2.Zero, place) - (IsBox(enemies[0]) ? ArmToBox : Reach));
        return goal is { } item ? worth - (isHungry ? 1.5f : 0.6f) * Vector2.Distance(item, place) : worth;
    }

    /// <summary>How far enemies will come in a moment. Who plays well sees who rushes and who turns away; the others think that all come straight to them.</summary>
    private void LookForSteps(Vector2 place)
    {
        steps.Clear();
        foreach (var enemy in enemies)
        {
            var isSeen = placesBefore.ContainsKey(enemy);
            var speed = SpeedOf(enemy);
            steps[enemy] = Ahead * (skill == Skill.Good && isSeen && speed.Length() < MostSpeed ? speed : MathCommonFunction.Direction(place, Battle.PlaceOf(enemy)));
        }
    }

    /// <summary>Since he last looked.</summary>
    private Vector2 SpeedOf(int entity)
    {
        var now = Battle.PlaceOf(entity);
        var speed = placesBefore.TryGetValue(entity, out var before) ? (now - before) / Reaction : Vector2.Zero;
        placesBefore[entity] = now;
        return speed;
    }

    /// <summary>Where enemies' shots will be in a moment; those that do not move he leaves.</summary>
    private void LookForShots(Vector2 place)
    {
        dangers.Clear();
        if (skill == Skill.Poor)
            return;
        var shots = Battle.EcsCache.BulletCache;
        foreach (var shot in shots.All)
        {
            if (!Battle.EcsCache.MonsterCache.Has(shots.Get(shot).casterEntity) || !Battle.EcsCache.ColliderCache.TryGet(shot, out var body))
                continue;
            var now = Battle.PlaceOf(shot);
            var speed = SpeedOf(shot);
            if (Vector2.Distance(now, place) > Sight || speed.Length() > MostSpeed)
                continue;
            dangers.Add((now + speed * Ahead, body.Size.X + 0.7f));
            dangers.Add((now + speed * Ahead / 2, body.Size.X + 0.7f));
        }
    }

    /// <summary>What is drawn on the ground says where a blow will fall.</summary>
    private void LookForMarks()
    {
        marks.Clear();
        if (skill == Skill.Poor)
            return;
        foreach (var entity in Battle.EcsCache.SceneObjectCache.All)
        {
            if (Battle.NodeOf(entity)?.Get<WarningComponent>() is not { IsEnemys: true } mark)
                continue;
            if (!seenMarks.TryGetValue(entity, out var seen))
                seenMarks[entity] = seen = skill == Skill.Good ? 0 : luck.Below(Overlooked) == 0 ? float.PositiveInfinity : GameState.Now + SecondsToSee;
            if (GameState.Now >= seen)
                marks.Add((Battle.EcsCache.TransformCache.Get(entity), mark.IsRound));
        }
    }

    /// <summary>How far it is from a place to the edge of the mark on which it lies.</summary>
    private static float Depth(in TransformComponent mark, bool isRound, Vector2 place)
    {
        const float Body = 0.4f;
        var half = Vector2.Abs(mark.scale) / 2 + new Vector2(Body);
        var away = Vector2.Abs(Vector2.Transform(place - mark.position, Matrix3x2.CreateRotation(mark.rotation)));
        return MathF.Max(0, isRound ? (1 - (away / half).Length()) * MathF.Min(half.X, half.Y) : MathF.Min(half.X - away.X, half.Y - away.Y));
    }

    private static Vector2? NearestItem(Vector2 place, float sight, bool mustHeal = false)
    {
        Vector2? nearest = null;
        foreach (var item in Battle.EcsCache.ItemCache.All)
        {
            if (mustHeal && !Heals(Battle.EcsCache.ItemCache.Get(item).id))
                continue;
            var there = Battle.PlaceOf(item);
            if (IsOpen(there) && Vector2.Distance(there, place) < Vector2.Distance(nearest ?? place + new Vector2(sight, 0), place))
                nearest = there;
        }
        return nearest;
    }

    private static bool Heals(int item) => TableManager.Instance.Config.InItem[item].Effect.Type == EffectType.CURE;

    /// <summary>Chests to open and crystals to light.</summary>
    public static Vector2? NearestPlace(Vector2 from) => Battle.SceService.MapService.Component.Node.GetAll<SceneTriggerHelper>(includeHidden: false)
        .Where(static place => place.triggerType == TriggerType.Collect && place.GetCurrTriggerCount() < place.maxTriggerCount)
        .Select(static place => (Vector2?)place.Node.Position.AsVector2())
        .Where(static place => IsOpen(place!.Value))
        .MinBy(place => Vector2.Distance(place!.Value, from));

    private void Hold(Key key, bool isHeld)
    {
        if (isHeld ? held.Add(key) : held.Remove(key))
            host.Scene.Input.Feed(new InputEvent(isHeld ? InputKind.KeyDown : InputKind.KeyUp, Key: key));
    }
}
