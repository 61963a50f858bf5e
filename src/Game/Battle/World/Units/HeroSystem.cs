/*
 * Turns input into the hero's walking and aiming, and handles his death and revival. OnInput picks
 * Stand, Aim or Walk, which set his attributes, body and animation at once; Run later copies
 * direction and place into his service and updates it. OnLifeChange stores his skills at death and
 * restores them at revival. Changes to his kit end in Refresh, which waits through isRefreshDue
 * while he is dead.
 */
using Vexa.Engine.Entities;
using Vexa.Game.Battle.Rules;
using Vexa.Game.Battle.Screens;
using Vexa.Game.Battle.Services;

namespace Vexa.Game.Battle;

/// <summary>Walks and turns the hero as the player steers, and keeps his service up to date.</summary>
public sealed class HeroSystem : IInitSystem, IRunSystem, IDestroySystem
{
    /// <summary>How far he follows an enemy with his eyes.</summary>
    private const float KeepReach = 10;
    private const float DeathSeconds = 1;

    private readonly HeroService hero = null!;
    private readonly SkillGroupService skills = null!;
    private readonly EffectService effects = null!;

    /// <summary>His kit has changed while he lay there.</summary>
    private bool isRefreshDue;

    private static GameBattleManager Battle => GameBattleManager.Instance;

    private Attrs Attributes => hero.HeroAttributes;

    public void Init(SystemGroup systems)
    {
        // Comes first, as the listener below hangs on the hero's attributes.
        Battle.CreateHero();
        Attributes.GetAttribute<bool>(AttrType.IS_LIVE)!.AddChangeListener(OnLifeChange);
        InputBehaviour.InputEvent += OnInput;
        var events = GameEventMgr.Instance;
        events.AddEventListener(ModuleEvent.EquipmentOnItemChange, OnEquipmentChange);
        events.AddEventListener(LobbyEventDefine.GemSlotChange, OnGemSlotChange);
        events.AddEventListener(LobbyEventDefine.ActiveSkillEquipChange, Refresh);
        events.AddEventListener(LobbyEventDefine.HeroTransformChange, Refresh);
        events.AddEventListener(BattleEvent.OnBattleMagicCardChange, OnBattleMagicCardChange);
    }

    public void Run()
    {
        hero.HasChangePosition = false;
        hero.HeroDirection = Attributes.GetValue<Vector2>(AttrType.DIRECTION);
        hero.HeroPosition = Battle.PlaceOf(hero.heroEntity);
        // Comes last, so that the service works with the direction and place of this run.
        hero.Update();
    }

    public void Destroy()
    {
        // Mirrors the subscriptions in Init. The event and the manager are static and would go on
        // calling a system that is done.
        InputBehaviour.InputEvent -= OnInput;
        var events = GameEventMgr.Instance;
        events.RemoveEventListener(ModuleEvent.EquipmentOnItemChange, OnEquipmentChange);
        events.RemoveEventListener(LobbyEventDefine.GemSlotChange, OnGemSlotChange);
        events.RemoveEventListener(LobbyEventDefine.ActiveSkillEquipChange, Refresh);
        events.RemoveEventListener(LobbyEventDefine.HeroTransformChange, Refresh);
        events.RemoveEventListener(BattleEvent.OnBattleMagicCardChange, OnBattleMagicCardChange);
    }

    /// <summary>A stick, a finger or keys: the first one walks, the second one aims.</summary>
    private void OnInput(float value, Vector2 direction, int joystickIndex)
    {
        GameEventMgr.Instance.Send(LobbyEventDefine.InputEvent, value, direction, joystickIndex);
        // Kept up to date before the check below, so that an aim let go while he is dead or out of
        // control doesn't stay on.
        if (joystickIndex == MobileJoystick.AimStick)
            hero.IsAiming = direction != Vector2.Zero;
        if (!hero.IsLive || !Attributes.GetValue<bool>(AttrType.IS_CTRL_ENABLE))
            return;
        if (joystickIndex == MobileJoystick.AimStick)
            Aim(direction);
        else if (direction == Vector2.Zero || Battle.IsHeld(hero.heroEntity))
            Stand();
        else
            Walk(direction);
    }

    private void Stand()
    {
        Battle.EcsCache.RigbodyCache.Get(hero.heroEntity).TryMove(Vector2.Zero, 0);
        // Asked before the flag is cleared, so repeated empty input doesn't set "idle" again and
        // again.
        if (hero.IsMoving)
            Battle.ChangeAnimatorState(hero.heroEntity, "idle");
        hero.IsMoving = false;
        hero.SetFootStepSound(false);
        Attributes.SetValue(AttrType.IS_MOVE, false);
    }

    /// <summary>Who takes his aim back walks on, and who aims at an enemy while he walks still jumps away from him.</summary>
    private void Aim(Vector2 direction)
    {
        // The last direction stays, until walking sets another.
        if (direction == Vector2.Zero)
            return;
        Attributes.SetValue(AttrType.DIRECTION, direction);
        if (!hero.IsMoving)
            Attributes.SetValue(AttrType.JOYSTK_DIRECTION, direction);
        Face(direction.X > 0);
    }

    private void Walk(Vector2 direction)
    {
        Attributes.SetValue(AttrType.JOYSTK_DIRECTION, direction);
        if (!hero.IsAiming)
        {
            // FaceEnemy may replace this with the direction to an enemy, so it has to run after
            // it.
            Attributes.SetValue(AttrType.DIRECTION, direction);
            if (!IsBound())
                FaceEnemy(direction.X);
        }
        // A set flip means that he faces right. Facing right with a direction of -0.5 gives
        // "back", facing left with the same gives "move". Read after FaceEnemy, which may have
        // just turned him.
        var isForward = Battle.EcsCache.TransformCache.Get(hero.heroEntity).isFlipX == direction.X > 0;
        ShowWalk(isForward ? "move" : "back");
        Battle.EcsCache.RigbodyCache.Get(hero.heroEntity).TryMove(direction, Attributes.GetValue(Attribute.MOVE_SPEED));
        effects.TrackCondition(EffectConditionType.MOVE, null, -1);
        hero.IsMoving = true;
        // Who holds the stick while a window stops the fight walks on the spot.
        hero.SetFootStepSound(GameState.IsRunning);
        Attributes.SetValue(AttrType.IS_MOVE, true);
    }

    private void ShowWalk(string state)
    {
        // Input can come again while he walks, and a state that already plays isn't started over.
        // Without an actor or animator nothing happens.
        if (Battle.ActorOf(hero.heroEntity)?.Get<Engine.Animator>() is { } animator && !animator.IsIn(state))
            Battle.ChangeAnimatorState(hero.heroEntity, state);
    }

    /// <summary>Some skills hold his eyes on the enemy that they are for.</summary>
    private bool IsBound() => Battle.GetAllState(hero.heroEntity)?.TryGetValue((int)State.DO_SKILL, out var skill) == true
        && TableManager.Instance.Config.InSkill.GetOrDefault((int)skill)?.ForceEnemy == true;

    private void FaceEnemy(float way)
    {
        // The attribute holds the target's entity as a number, 0 for none. He turns to it only
        // while it is a monster with hit points left and within KeepReach.
        var target = (int)Attributes.GetValue(AttrType.HATRED);
        if (target != 0 && Battle.CheackHaveMomonster(target) && Battle.AttributesOf(target)?.GetValue(AttrType.HP) > 0
            && Vector2.Distance(Battle.PlaceOf(target), hero.HeroPosition) < KeepReach)
        {
            Face(hero.HeroPosition.X < Battle.PlaceOf(target).X);
            Attributes.SetValue(AttrType.DIRECTION, MathCommonFunction.Direction(Battle.PlaceOf(target), hero.HeroPosition));
        }
        else if (Rules.Aim.FindTarget() == 0)
        {
            Face(way > 0);
        }
    }

    private void Face(bool isRight) => Battle.EcsCache.TransformCache.Get(hero.heroEntity).isFlipX = isRight;

    private void OnLifeChange(bool isAlive, bool wasAlive, int reason)
    {
        Battle.ChangeAnimatorState(hero.heroEntity, isAlive ? "idle" : "die");
        ref var body = ref Battle.EcsCache.RigbodyCache.Get(hero.heroEntity);
        // Both at death and at revival, so that he doesn't slide on with his old speed.
        body.Velocity = Vector2.Zero;
        if (hero.Weapon.OrNone() is { } weapon)
            weapon.Active = isAlive;
        if (isAlive)
        {
            Battle.SceService.SaveFallen(false);
            skills.ReStoreSkill();
            // The stored skills are back by now, so a refresh put off while he was dead works on
            // them and not on an empty kit.
            if (isRefreshDue)
                Refresh();
            return;
        }
        // Set here rather than through Stand, which would show "idle" over "die".
        hero.IsMoving = false;
        hero.SetFootStepSound(false);
        skills.StoreSkill();
        Battle.PlaySound(SoundRes.Sound_Hero_Die);
        GameEventMgr.Instance.Send(BattleEvent.OnHeroDie);
        Battle.SceService.SaveFallen(true);
        Battle.DelayExe(AfterDeath, DeathSeconds);
    }

    private void AfterDeath()
    {
        // An automatic revival or a sure victory brings him back without asking. Otherwise the
        // number of revivals left decides: none leads to Failed, one or more to HeroDie.
        if (hero.AutoReviveTimes > 0 || Victory.IsSure)
            hero.Revive(isAuto: true);
        else
            GameEventMgr.Instance.Send(BattleEvent.PushProcedure, hero.ReviveTimes < 1 ? GameProcedureDefine.Failed : GameProcedureDefine.HeroDie);
    }

    /// <summary>The dead take no skills: they would lose their old ones for nothing.</summary>
    private void Refresh()
    {
        // Sets the mark while he is dead and clears it when he lives. OnLifeChange calls this
        // again at revival, so several changes in between lead to one refresh.
        isRefreshDue = !hero.IsLive;
        if (isRefreshDue)
            return;
        Battle.SceService.RefreshAllOutSideAttributeInfo();
        hero.RefreshPlayer();
    }

    private void OnEquipmentChange(EquipmentChange type, int uid, BackpackType place, bool isReplace)
    {
        if (type == EquipmentChange.WearChange)
            Refresh();
    }

    private void OnGemSlotChange(int slot, int gem) => Refresh();

    private void OnBattleMagicCardChange(IReadOnlyDictionary<int, int> cards, int level, int exp, int hp, bool isOnlyExpOrLvChange)
    {
        // These cards change his kit; experience or level alone don't call for a rebuild.
        if (!isOnlyExpOrLvChange)
            Refresh();
    }
}
