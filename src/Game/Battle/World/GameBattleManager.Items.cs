using Vexa.Engine.Drawing;
using Vexa.Game.Battle.Rules;

namespace Vexa.Game.Battle;

public sealed partial class GameBattleManager
{
    /// <summary>Seconds for which a new item lies there before anybody can have it.</summary>
    private const float PickProtection = 1.5f;

    /// <summary>Lays a pick-up on the ground.</summary>
    /// <param name="inside">The piece of equipment that it is, if that is known.</param>
    public int CreateItem(Vector2 position, int id, EquipmentGetParam? inside = null)
    {
        var row = Rows.InItem.Get(id);
        var entity = CreateResContent(row.Res, ResPath.Item, position, out _);
        ref var item = ref EcsCache.ItemCache.Add(entity);
        (item.entity, item.id, item.type, item.pickProtectTime) = (entity, id, row.Type, GameState.Now + PickProtection);
        // Who has to stay where he is gets his loot all the same.
        item.isAutoPick = row.Type.HasFlag(InItemType.AUTO_PICK) || GameBattleSetting.Instance.IsDefenceMode;
        item.hasTips = row.Type.HasFlag(InItemType.TIPS);
        var hero = SceService.HeroService.HeroPosition;
        ref var distance = ref EcsCache.DistanceCache.Add(entity);
        (distance.targetPosition, distance.value) = (hero, Vector2.DistanceSquared(hero, position));
        EcsCache.TransformCache.Get(entity).scale = new Vector2(SizeOr1(row.Scale));
        if (row.Effect.Type == EffectType.RANDOM_ITEM)
            Unpack(entity, row, inside);
        return entity;
    }

    /// <summary>Lets a pick-up fly from where it came out to where it lands; experience falls only with a chance.</summary>
    public void DropItem(Vector2 position, int id, Vector2 beginPosition, EquipmentGetParam? inside = null)
    {
        if (Rows.InItem.Get(id).Type.HasFlag(InItemType.EXP)
            && MathCommonFunction.random.NextFloat() > SceService.GlobalService.Attributes.GetValue(AttributeGlobal.PRE_DROP_EXP))
            return;
        var entity = CreateItem(position, id, inside);
        EcsCache.TransformCache.Get(entity).position = beginPosition;
        ref var flight = ref EcsCache.ItemDropEffectCache.Add(entity);
        (flight.position, flight.beginPosition) = (position, beginPosition);
        GameEventMgr.Instance.Send(BattleEvent.BattleDropItem, entity, EcsCache.ItemCache.Get(entity), position);
    }

    /// <summary>Gives the hero what a pick-up is.</summary>
    public void Take(ItemComponent item)
    {
        var (row, hero) = (Rows.InItem[item.id], SceService.HeroService.heroEntity);
        if (row.TA)
            SceService.StatisticsService.RewardTAItem(item.id);
        if (item.equpmentGet is not null || row.Effect.Type == EffectType.LUCKY_MONEY)
            SceService.SaveTaken(item.entity);
        CreateEffect(row.Effect, hero, hero, -1, 1, [new EffectParmas.RandomEquipGetInfo(item.equpmentGet)]);
        PlaySound(row.PickSound);
        if (row.Type.HasFlag(InItemType.NORMAL))
            GameEventMgr.Instance.Send(BattleEvent.OnUseItem, row.ID);
    }

    /// <summary>Gives him all coins and gear at once, whether they lie there or are on their way to him.</summary>
    public void TakeTreasure()
    {
        foreach (var entity in EcsCache.ItemCache.All)
        {
            var item = EcsCache.ItemCache.Get(entity);
            if (IsDirty(entity) || (item.type & (InItemType.COIN | InItemType.HAND | InItemType.AUTO_PICK)) == 0)
                continue;
            Take(item);
            // At once, or what is on its way would arrive all the same.
            Delete(entity);
        }
    }

    /// <summary>Decides now which piece of equipment lies there, so that it can be seen.</summary>
    private void Unpack(int entity, ItemCfg row, EquipmentGetParam? inside)
    {
        if (!EquipmentModule.IsPackProp(row.Effect.ID))
            return;
        inside ??= EquipmentModule.UnPackPropByID(row.Effect.ID);
        EcsCache.ItemCache.Get(entity).equpmentGet = inside;
        if (!row.LoadSprite || NodeOf(entity)?.GetBelow<SpriteView>() is not { } picture)
            return;
        picture.Sprite = IconMgr.Instance.Equip.Get(EquipmentHelper.GetIconID(inside.ID, inside.Quality));
    }
}
