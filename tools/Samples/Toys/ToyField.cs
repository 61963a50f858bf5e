using System.Numerics;
using GameConfig.Enum;
using GameConfig.Struct;
using Vexa.Engine;
using Vexa.Engine.Drawing;
using Vexa.Engine.Hosts;
using Vexa.Framework;
using Vexa.Game.Battle;
using Vexa.Game.Battle.Rules;
using Vexa.Game.Battle.Screens;
using Vexa.Game.Battle.Services;
using Vexa.Game.Flow;
using Vexa.Game.Player;
using Vexa.Game.UI;
using Attribute = GameConfig.Enum.Attribute;
using AttrRatio = Vexa.Game.Battle.AttrRatio;

namespace Vexa.Samples;

/// <summary>A piece of meadow where nothing happens but one effect at a time: the hero, three slimes that stand still, and no level.</summary>
internal sealed class ToyField : IDisposable
{
    private const int Slime = 1101;

    /// <summary>No slowness lasts longer.</summary>
    private const double SlowSeconds = 3;

    private static readonly Vector2[] places = [new(1.8f, 0.3f), new(2.6f, 1.4f), new(-2.2f, 1)];

    private readonly HeadlessHost host;
    private readonly BattleEnter entry = new();
    private Vector2 home;

    /// <summary>The game has begun on that host, and its loader is set.</summary>
    public ToyField(HeadlessHost host)
    {
        this.host = host;
        GameStart.LoadAll();
        UIManager.Instance.CloseAllWindows();
        GameBattleSetting.Instance.Seed = 1;
        GameDataManager.Instance.StartAreaChapterBattle(1, BattleType.Task, BattleDiff.Dif1);
        entry.OnEnter();
        if (!host.StepUntil(static () => GameState.IsStart, 20))
            throw new InvalidOperationException("The battle did not begin.");
        // What flies to him would be counted among what a toy does.
        Service.HeroAttributes.SetValue(Attribute.PICK_RANGE, 0.1f);
        host.StepSeconds(3);
        GameEventMgr.Instance.AddEventListener(BattleEvent.PushProcedure, OnPush);
        GameEventMgr.Instance.AddEventListener(BattleEvent.OnHeroResumeWeaponEnergy, OnEnergy);
    }

    public static GameBattleManager Battle => GameBattleManager.Instance;

    public static ServiceCenter Services => Battle.SceService;

    public static HeroService Service => Services.HeroService;

    public int Hero => Service.heroEntity;

    /// <summary>Those who stand round the hero; the first is the nearest.</summary>
    public int[] Slimes { get; private set; } = [];

    /// <summary>The window that was asked for last.</summary>
    public GameProcedureDefine Asked { get; private set; }

    public float HeroHealth => Of(Hero, AttrType.HP);

    /// <summary>Of all enemies together, the fallen ones too.</summary>
    public float EnemyHealth => Slimes.Sum(static slime => Of(slime, AttrType.HP));

    public int Bullets => Battle.EcsCache.BulletCache.Count;

    /// <summary>Living ones.</summary>
    public int Monsters
    {
        get
        {
            var living = 0;
            foreach (var monster in Battle.EcsCache.MonsterCache.All)
                living += Of(monster, AttrType.HP) > 0 ? 1 : 0;
            return living;
        }
    }

    public int Items => Battle.EcsCache.ItemCache.Count;

    /// <summary>Pieces of art on the field.</summary>
    public int Pictures => Battle.EcsCache.SceneObjectCache.Count;

    public int Skills => Battle.EcsCache.SkillCache.Count;

    public int Sounds => Battle.EcsCache.SoundClipCache.Count;

    public float ClockSpeed => (float)host.Scene.Clocks.Engine.Scale;

    /// <summary>How often the weapon was told that it has a shot more.</summary>
    public int EnergyNews { get; private set; }

    /// <summary>How far the hero is from where he began.</summary>
    public float HeroWay => Vector2.Distance(Battle.PlaceOf(Hero), home);

    /// <summary>How far the slimes are from where they were put, all together.</summary>
    public float EnemyWay => Slimes.Select((slime, number) => Vector2.Distance(Battle.PlaceOf(slime), Home(number))).Sum();

    public static float Of(int unit, int attribute) => Battle.AttributesOf(unit)?.GetValue(attribute) ?? 0;

    public static float Of(int unit, Attribute attribute) => Battle.AttributesOf(unit)?.GetValue(attribute) ?? 0;

    public static bool Has(int unit, int flag) => Battle.AttributesOf(unit)?.GetValue<bool>(flag) == true;

    /// <summary>Gets everything ready, also for what one of them needs.</summary>
    public void Prepare(Toy? toy = null)
    {
        Tidy();
        toy?.Before?.Invoke(this);
        host.Step();
    }

    /// <summary>Puts everything back: the hero whole and in the middle, the slimes in their places, nothing else on the field.</summary>
    private void Tidy()
    {
        host.StepUntil(() => ClockSpeed >= 1, SlowSeconds);
        UIManager.Instance.ComeBackWidow<LandscapeMainBattleView>();
        GameEventMgr.Instance.Send(BattleEvent.BackMainProcedure);
        GameEventMgr.Instance.Send(BattleEvent.PushProcedure, GameProcedureDefine.WaveMonster);
        foreach (var effect in Battle.EcsCache.EffectCache.All)
            Battle.RemoveEffect(effect);
        foreach (var (_, stacks) in Battle.EcsCache.CasterCache.Get(Hero).buffs ?? [])
        {
            foreach (var buff in stacks.ToArray())
                buff.OnExit();
        }
        foreach (var skill in Battle.EcsCache.SkillCache.All)
            Battle.RemoveSkill(skill);
        foreach (var bullet in Battle.EcsCache.BulletCache.All)
            Battle.RemoveBullet(bullet);
        foreach (var item in Battle.EcsCache.ItemCache.All)
            Battle.Delete(item);
        foreach (var monster in Battle.EcsCache.MonsterCache.All)
            Services.MonsterService.RemoveMonster(monster);
        host.StepSeconds(0.4);
        home = GameBattleSetting.Instance.PlayerFirstPosition;
        Battle.EcsCache.TransformCache.Get(Hero).position = home;
        Battle.EcsCache.RigbodyCache.Get(Hero).Velocity = Vector2.Zero;
        host.StepSeconds(0.1);
        Battle.ResetAnimHit(Hero);
        Battle.AttributesOf(Hero)!.SetValue(AttrType.HP, Of(Hero, AttrType.MAX_HP) * 0.6f);
        AttrRatio[] still = [new() { attribute = Attribute.MOVE_SPEED, ratio = 0 }, new() { attribute = Attribute.HP, ratio = 30 }];
        Slimes = [.. places.Select((_, number) => Battle.CreateMonster(Home(number), Slime, still))];
        host.Step(3);
        Asked = GameProcedureDefine.None;
    }

    /// <summary>Sets an effect going.</summary>
    public void Do(Toy toy)
    {
        var caster = toy.IsEnemys ? Slimes[0] : Hero;
        Battle.CreateEffect(new EffetInfo(toy.Kind, toy.Id, toy.Params), caster, caster, caster, 1, toy.Told?.Invoke(this));
    }

    /// <summary>Somebody waits for something, and it happens: says whether he has heard of it.</summary>
    public bool Await(Occasion occasion)
    {
        Battle.CreateEffect(new EffetInfo(EffectType.CONDITION_TRIGGER, occasion.Row, []), Hero, Hero, Hero);
        var coins = Services.StatisticsService.Coin;
        occasion.Cause(this);
        return host.StepUntil(() => Services.StatisticsService.Coin > coins, 4);
    }

    /// <summary>The hero fires a bullet at the nearest slime, and it leaves its track in the air.</summary>
    public void Fire(int id)
    {
        var attributes = Services.BulletService.NewAttributes(id);
        (attributes.position, attributes.targetPosition) = (Battle.PlaceOf(Hero), Battle.PlaceOf(Slimes[0]));
        attributes.direction = MathCommonFunction.Direction(attributes.targetPosition, attributes.position);
        attributes.userParams = [new EffectParmas.TargetInfo(Slimes[0], Hero)];
        var bullet = Battle.CreateBullet(id, Hero, Hero, Hero, 1, ref attributes);
        if (Battle.NodeOf(bullet) is null && bullet >= 0)
            GiveNode(bullet, attributes.Res);
        if (Battle.NodeOf(bullet)?.GetBelow<Renderer>() is not { } picture)
            return;
        var track = picture.Node.GetOrAdd<AfterImages>();
        (track.Life, track.Interval) = (2, 0.05f);
    }

    /// <summary>Shots that are nothing but a sprite fly without a node, and a track needs one.</summary>
    private static void GiveNode(int bullet, Resource shown)
    {
        Battle.EcsCache.SpriteInstanceCache.Remove(bullet);
        ref var view = ref Battle.EcsCache.SceneObjectCache.Add(bullet);
        view.sceneObject = ObjectSourcePool.Instance.Get($"Prefab/{ResPath.Bullet}/{shown.ID}{AssetEndings.Template}");
        (view.layer, view.usePool) = ((int)RenderLayer.Bullet, true);
    }

    /// <summary>Gives the hero a skill, and presses its button.</summary>
    public void Cast(int skill)
    {
        Battle.AddHeroSkill(skill);
        host.Step(2);
        UIManager.Instance.GetWindow<LandscapeMainBattleView>()!.Node.GetAll<SkillBehaviour>().First(button => button.skillId == skill).OnClick(isClick: true);
    }

    public void Press(Key key)
    {
        host.Scene.Input.Feed(new InputEvent(InputKind.KeyDown, Key: key));
        host.Step(2);
        host.Scene.Input.Feed(new InputEvent(InputKind.KeyUp, Key: key));
    }

    public void Dispose()
    {
        GameEventMgr.Instance.RemoveEventListener(BattleEvent.PushProcedure, OnPush);
        GameEventMgr.Instance.RemoveEventListener(BattleEvent.OnHeroResumeWeaponEnergy, OnEnergy);
        entry.OnLeave();
    }

    private Vector2 Home(int number) => home + places[number];

    private void OnEnergy(int shots) => EnergyNews += shots;

    private void OnPush(GameProcedureDefine window) => Asked = window;
}
