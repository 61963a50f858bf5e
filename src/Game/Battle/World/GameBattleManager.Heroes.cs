/*
 * Makes the two units of the HERO camp, the hero himself and what is to be defended, each from
 * template art with attributes, a collider and a body. CreateHero hands the entity and its node to
 * HeroService first, then fills the components, and adds skills and effects last, when the unit
 * they act for is complete. CreateDefence gives its unit neither skills nor a player entry.
 */
namespace Vexa.Game.Battle;

public sealed partial class GameBattleManager
{
    private const string DefendedArt = "10001";
    private const int EntranceExt = 11115;
    private const int LaterExt = 11114;

    /// <summary>Makes the hero that the player has chosen.</summary>
    public int CreateHero()
    {
        var record = SceService.OutSideAttributeInfo;
        var hero = SceService.HeroService;
        var row = Rows.InHero.Get(record.HeroID);
        var entity = CreateResContent(ResourceType.TEMPLATE, $"{Rows.TbHeroSkin.Get(record.SkinID).ResourceID}", ResPath.Hero, Vector2.Zero, out var content);
        var node = NodeOf(entity)!;
        node.Name = $"{entity}";
        (hero.heroEntity, hero.HeroSceneObject) = (entity, node);
        hero.Dress();
        ref var unit = ref EcsCache.CasterCache.Add(entity);
        (unit.attributes, unit.camp) = (hero.NewAttributes(), CharacterCamp.HERO);
        ref var player = ref EcsCache.PlayerCache.Add(entity);
        (player.id, player.entity) = (1, entity);

        ref var place = ref EcsCache.TransformCache.Get(entity);
        (place.isFlipX, place.position) = (true, GameBattleSetting.Instance.HeroFirstPosition);
        // CreateItem measures an item's distance from this copy, not from the transform.
        hero.HeroPosition = place.position;
        var border = content.GetBorder();
        // In defence mode the hero's collider goes on the None layer, while CreateDefence puts its
        // own on Hero.
        AddCollider(entity, row.Shape, GameBattleSetting.Instance.IsDefenceMode ? "None" : "Hero",
            new ContentBorder(border.Size * place.scale, border.Offset * place.scale));
        ref var body = ref EcsCache.RigbodyCache.Add(entity);
        (body.Mass, body.CollisionLevel) = (row.Mass, row.CollisionLevel);
        EcsCache.MapLimitCache.Add(entity);
        // Keeps a list that the entry already holds and makes an empty one otherwise.
        EcsCache.StateComponentCache.Add(entity).state ??= [];
        EcsCache.ColorCache.Add(entity);
        EcsCache.MaterialBlockCompoenentCache.Add(entity).renderer = node.GetBelow<Figure>();
        foreach (var skill in row.Skills)
            AddSkill(skill, entity);
        CreateEffect(Rows.InSkillExt.Get(EntranceExt).Effect, entity, entity, entity);
        // Runs two battle seconds later; if the hero is marked or deleted by then, CreateEffect
        // logs an error and answers -1.
        DelayExe(() => CreateEffect(Rows.InSkillExt.Get(LaterExt).Effect, entity, entity, entity), 2);
        return entity;
    }

    /// <summary>Makes what is to be defended.</summary>
    public int CreateDefence()
    {
        var entity = CreateResContent(ResourceType.TEMPLATE, DefendedArt, ResPath.Defence, GameBattleSetting.Instance.PlayerFirstPosition, out var content);
        ref var unit = ref EcsCache.CasterCache.Add(entity);
        (unit.attributes, unit.camp) = (SceService.HeroService.NewDefenceAttributes(), CharacterCamp.HERO);
        SceService.HeroService.DefenceSceneObject = NodeOf(entity);
        // The border goes in unscaled, as no scale is set here.
        AddCollider(entity, CollisionShape.RECT, "Hero", content.GetBorder());
        ref var body = ref EcsCache.RigbodyCache.Add(entity);
        (body.Mass, body.CollisionLevel) = (0, 10);
        return entity;
    }
}
