/*
 * Each frame Run checks the lying items against the hero: range, auto-pick or magnet make PickUp
 * start a flight to him, and the end of the flight hands the item to GameBattleManager.Take. Fall
 * then moves the items that are still dropping along an arc to their landing place. The flight
 * component takes an item out of both filters, so one in flight is neither picked again nor moved
 * by Fall. The tips array and hasShownTips live on between frames.
 */
using Vexa.Engine.Entities;
using Vexa.Game.Battle.Rules;
using Vexa.Game.Battle.Services;

namespace Vexa.Game.Battle;

/// <summary>Lets pick-ups fall, draws them to the hero, and gives him what they are.</summary>
public sealed class ItemSystem : IRunSystem
{
    private const float ITEM_BACK_DISTANCE = 5;
    private const float ITEM_DROP_EFFECT_DURATION = 0.75f;
    private const float ITEM_DROP_EFFECT_OFFSET = 1.25f;

    private readonly Filter<ItemComponent, TransformComponent, DistanceComponent> lying =
        new Filter<ItemComponent, TransformComponent, DistanceComponent>().Without<MoveToTargetBezierComponent>().Without<DirtyComponent>();
    private readonly Filter<ItemDropEffectComponent, TransformComponent> falling =
        new Filter<ItemDropEffectComponent, TransformComponent>().Without<MoveToTargetBezierComponent>();
    private readonly Pool<MoveToTargetBezierComponent> flights = null!;
    private readonly Pool<ItemDropEffectComponent> falls = null!;
    private readonly HeroService hero = null!;
    private readonly MapService map = null!;
    /// <summary>
    /// Reused for each message: entries from tipCount on are left over from earlier frames.
    /// </summary>
    private readonly ItemTips[] tips = new ItemTips[32];
    private bool hasShownTips;

    private static GameBattleManager Battle => GameBattleManager.Instance;

    public void Run()
    {
        var reach = hero.HeroAttributes.GetValue(Attribute.PICK_RANGE);
        var magnet = (InItemType)(int)hero.HeroAttributes.GetValue(AttrType.MAGNET);
        var tipCount = 0;
        foreach (var entity in lying)
        {
            ref var item = ref lying.First(entity);
            ref var distance = ref lying.Third(entity);
            distance.targetPosition = hero.HeroPosition;
            // The distance is compared with the squared range, so it has to be a square itself: a
            // range of 3 reaches up to 9.
            var isNear = distance.value <= reach * reach && !item.isAbsorb;
            // A magnet must hold every flag of the type: 6 draws type 4 but not type 5, as 6 & 5
            // is 4.
            var isDrawn = magnet != InItemType.NONE && (magnet & item.type) == item.type;
            var isForHand = (item.type & InItemType.HAND) != 0;
            if (hero.IsLive && GameState.Now > item.pickProtectTime && (isNear || item.isAutoPick || isDrawn))
            {
                if (isForHand && !item.canHandPic && !isDrawn)
                {
                    // Such a hand item is only reported, with true; continue skips its tip and the
                    // message with false below.
                    GameEventMgr.Instance.Send(BattleEvent.BattleHandDropItem, entity, item, true);
                    continue;
                }
                PickUp(entity, ref item);
            }
            if (item.hasTips && tipCount < tips.Length)
                tips[tipCount++] = new ItemTips(item.id, lying.Second(entity).position, distance.value);
            else if (isForHand)
                GameEventMgr.Instance.Send(BattleEvent.BattleHandDropItem, entity, item, false);
        }
        Fall(GameState.DeltaTime);
        // Who lies there has it once he is up again.
        if (magnet != InItemType.NONE && hero.IsLive)
            hero.HeroAttributes.SetValue(AttrType.MAGNET, 0f);
        // The last one to go takes its pointer along.
        if (tipCount > 0 || hasShownTips)
            GameEventMgr.Instance.Send(BattleEvent.OnItemTips, tips, tipCount);
        hasShownTips = tipCount > 0;
    }

    private void PickUp(int entity, ref ItemComponent item)
    {
        GameEventMgr.Instance.Send(BattleEvent.BattleRemoveDropItem, entity, item, true);
        item.isAbsorb = true;
        ref var place = ref lying.Second(entity);
        place.noLayer = true;
        // A lambda can't capture a ref parameter, and the copy stays as it is whatever becomes of
        // the entity.
        var taken = item;
        ref var flight = ref flights.Add(entity);
        (flight.p1, flight.p2) = (place.position, hero.HeroPosition + new Vector2(0, ITEM_BACK_DISTANCE));
        (flight.target, flight.autoDelete) = (hero.heroEntity, true);
        flight.duration = TableManager.Instance.Config.InItem[item.id].PickFlyDuration;
        flight.onComplete = () => Battle.Take(taken);
    }

    private void Fall(float dt)
    {
        foreach (var entity in falling)
        {
            ref var fall = ref falling.First(entity);
            // Counts up and stops at the full time, so the last step doesn't overshoot: 0.7 + 0.1
            // gives 0.75, and share is exactly 1.
            fall.duration = MathF.Min(fall.duration + dt, ITEM_DROP_EFFECT_DURATION);
            var share = fall.duration / ITEM_DROP_EFFECT_DURATION;
            var place = Vector2.Lerp(fall.beginPosition, fall.position, share);
            // The height comes on top of the straight line: 1.25 times the curve's value at this
            // share.
            place.Y += ITEM_DROP_EFFECT_OFFSET * CurveMgr.Instance.Evaluate((int)BattleDefine.Curve.ITEM_DROP_EFFECT_OFFSET, share);
            map.PositionFix(ref place, 0.1f, 0.1f);
            falling.Second(entity).position = place;
            if (share >= 1)
                falls.Remove(entity);
        }
    }
}
