/*
 * Builds a monster entity from its configuration row, and takes it down again in two steps.
 * CreateMonster shows the art first, then adds the unit, its states and its body, and starts the
 * behaviour last, so that OnInit finds all of them in place; CreateMonsterFull puts a warning
 * effect and a delayed call in front of that. RemoveMonster ends collision and behaviour at once
 * and leaves the other components to LayToRest a moment later. Between the two steps,
 * DieDelayRemoveCache marks the entity as leaving.
 */
using Vexa.Engine.Drawing;

namespace Vexa.Game.Battle;

public sealed partial class GameBattleManager
{
    /// <summary>Bodies are a little larger than their art, so that a blow that looks like a hit is one.</summary>
    private const float BodyMargin = 1.15f;

    /// <summary>Seconds before the end of its warning at which a monster comes.</summary>
    private const float WarningOverlap = 0.9f;

    /// <summary>
    /// Indexed by the numeric value of CharacterCamp, so the order here has to follow that enum.
    /// </summary>
    private static readonly string[] LayerByCamp = ["Hero", "Monster", "Neutral"];

    /// <summary>Makes a monster.</summary>
    /// <param name="attrRatio">Factors on some of its attributes.</param>
    /// <param name="generateId">The spawner's number for it.</param>
    /// <param name="rotation">Its heading in degrees; below 0 it looks as its art does.</param>
    /// <param name="scale">Exactly 1 takes the row's size.</param>
    public int CreateMonster(Vector2 position, int id, AttrRatio[]? attrRatio, uint generateId = 0, float rotation = -1, float scale = 1)
    {
        var row = Rows.InMonster.Get(id);
        var entity = ShowMonster(row, position, out var content);
        var camp = CampOf(row.Type);
        ref var unit = ref EcsCache.CasterCache.Add(entity);
        unit.camp = camp;
        unit.attributes = SceService.MonsterService.NewAttributes(row, attrRatio, entity, isRealCreateMonser: true);
        EcsCache.StateComponentCache.Add(entity).state ??= [];
        // A scale other than 1 replaces the row's and does not multiply it: with 1.5 in the row,
        // passing 2 gives 2, and passing 1 gives 1.5. It has to be set before AddMonsterBody,
        // which reads it to size the collider.
        EcsCache.TransformCache.Get(entity).scale = new Vector2(scale != 1 ? scale : SizeOr1(row.Scale));
        AddMonsterBody(entity, row, camp, content.GetBorder());

        var behaviour = SceService.MonsterService.GetBehaviour(row.AIType);
        ref var monster = ref EcsCache.MonsterCache.Add(entity);
        (monster.id, monster.entity, monster.type, monster.immuneType, monster.generateId) = (id, entity, row.Type, row.ImmuneType, generateId);
        (monster.size, monster.behaviour) = (EcsCache.ColliderCache.Get(entity).Size, behaviour);
        // Collisions are reported to the same behaviour object that the monster component holds.
        EcsCache.CollisionCache.Add(entity).collision = behaviour;
        var attributes = EcsCache.CasterCache.Get(entity).attributes!;
        behaviour?.OnInit(row, entity, attributes);
        // Zero is a real heading, so only negative values mean none. Coming after OnInit, it
        // replaces a direction that the behaviour may have set there.
        if (rotation >= 0)
            attributes.SetValue(Rules.AttrType.DIRECTION, MathCommonFunction.Direction(float.DegreesToRadians(rotation)));
        return entity;
    }

    /// <summary>The same after the warning that its row asks for.</summary>
    public void CreateMonsterFull(Vector2 position, int id, AttrRatio[]? attrRatio, uint generateId = 0, float rotation = -1, float scale = 1)
    {
        if (Rows.InMonster.Get(id).WarnRes is not { } warning)
        {
            CreateMonster(position, id, attrRatio, generateId, rotation, scale);
            return;
        }
        var marker = CreateResContent(warning, ResPath.Effect, position, out var content);
        // With an effect of 2 seconds the marker goes after 2 and the monster comes after 1.1, so
        // both are seen together for the last 0.9.
        EcsCache.DelayDeleteCache.Add(marker).time = content.GetDuration();
        ref var arrival = ref EcsCache.DelayExecuteCache.Add(theEcsWorld.NewEntity());
        arrival.delayTime = content.GetDuration() - WarningOverlap;
        // Counts monsters that are warned of but not yet made; the handler lowers it again just
        // before it makes this one.
        SceService.MonsterService.Announced++;
        arrival.handler = () =>
        {
            SceService.MonsterService.Announced--;
            CreateMonster(position, id, attrRatio, generateId, rotation, scale);
        };
    }

    /// <summary>Takes a monster off the field; what it still does goes on without it.</summary>
    public void RemoveMonster(int entity)
    {
        // The second check makes a repeated call harmless while the first removal is still
        // waiting, so the behaviour is not left twice.
        if (!EcsCache.MonsterCache.Has(entity) || EcsCache.DieDelayRemoveCache.Has(entity))
            return;
        EcsCache.DieDelayRemoveCache.Add(entity);
        GameCollision.RemoveEntity(entity);
        // The body stays in its pool until LayToRest, and would keep its last speed until then.
        if (EcsCache.RigbodyCache.Has(entity))
            EcsCache.RigbodyCache.Get(entity).Velocity = Vector2.Zero;
        Guarded.Exit(EcsCache.MonsterCache.Get(entity).behaviour);
        DelayExe(static fallen => Instance.LayToRest(fallen), entity, 0.001f);
    }

    /// <summary>Ends a unit's buffs, and the unit as soon as nothing refers to it.</summary>
    public void RemoveCaster(int casterEntity)
    {
        // Only units have buffs to end, but any entity passed in is marked for removal.
        if (EcsCache.CasterCache.Has(casterEntity))
            ClearBuffs(casterEntity);
        SetAllDirty(casterEntity, false);
    }

    /// <summary>
    /// Whatever is neither friend nor neutral, elites and bosses included, fights on the monsters'
    /// side.
    /// </summary>
    private static CharacterCamp CampOf(MonsterType type) => type switch
    {
        MonsterType.FRIEND => CharacterCamp.HERO,
        MonsterType.NEUTRAL => CharacterCamp.NEUTRAL,
        _ => CharacterCamp.MONSTER,
    };

    private static float SizeOr1(float scale) => scale > 0 ? scale : 1;

    private int ShowMonster(MonsterCfg row, Vector2 position, out IResourceContent content)
    {
        var record = SceService.OutSideAttributeInfo;
        // In a PVP battle the opponent's hero lends the art, while the attributes, type and body
        // still come from the monster's row.
        var entity = record.EchoInfo.Type == WarType.PVP
            ? CreateResContent(ResourceType.TEMPLATE, $"{record.pvpSideBHeroID}", ResPath.Hero, Vector2.Zero, out content)
            : CreateResContent(row.Res, ResPath.Monster, position, out content);
        if (NodeOf(entity) is { } node)
            Dress(entity, node, row);
        return entity;
    }

    /// <summary>Colours a monster whose art is a template, and marks its rank.</summary>
    private void Dress(int entity, Node node, MonsterCfg row)
    {
        node.Name = $"{entity}";
        // A Figure is preferred to a SpriteView; with neither, the renderer stays null and the
        // recolouring is skipped.
        var renderer = node.GetBelow<Figure>() ?? (Renderer?)node.GetBelow<SpriteView>();
        EcsCache.MaterialBlockCompoenentCache.Add(entity).renderer = renderer;
        EcsCache.ColorCache.GetOrAdd(entity);
        if (renderer is not null)
            Recolour(renderer, row.ChangeColor);
        if (node.Find("Type") is { } rank)
        {
            // Relies on the enum's order: every type from ELITE up to BOSS3 shows the mark.
            rank.Active = row.Type is >= MonsterType.ELITE and <= MonsterType.BOSS3;
            if (rank.Get<SpriteView>() is { } mark)
                mark.Colour = new Colour(1, 0, 0);
        }
        ActorOf(entity)?.StopLayerNoCross(1);
    }

    private static void Recolour(Renderer renderer, Vector4 change)
    {
        // A vector of practically zero length means that the row asks for no other colour.
        if (change.LengthSquared() < 1e-10f)
            return;
        // W carries the tolerance and the rest the colour: (1, 0, 0, 0.3) sets a tolerance of 0.3
        // and the colour (1, 0, 0, 1).
        renderer.Values.Set("_ColorChangeTolerance", change.W);
        renderer.Values.Set("_ColorChangeNewCol", change with { W = 1 });
    }

    private void AddMonsterBody(int entity, MonsterCfg row, CharacterCamp camp, ContentBorder border)
    {
        if (row.NotCollision)
            EcsCache.RigbodyDisableCompoentCache.Add(entity);
        // A row's own shape counts only if both sides are above 0; it then replaces the art's
        // border and sits centred, without offset.
        if (row.ShapeSize is { X: > 0, Y: > 0 })
            border = new ContentBorder(row.ShapeSize, Vector2.Zero);
        // At scale 2 the factor is 2.3, so a shape of 1 by 1 becomes 2.3 by 2.3.
        var scale = EcsCache.TransformCache.Get(entity).scale * BodyMargin;
        // Bosses get their scaled width as room, other limited monsters 0; neutrals and rows with
        // NotMapLimit are not limited at all.
        if (row.Type != MonsterType.NEUTRAL && !row.NotMapLimit)
            EcsCache.MapLimitCache.Add(entity).room = row.Type is >= MonsterType.BOSS1 and <= MonsterType.BOSS3 ? border.Size.X * scale.X : 0;
        AddCollider(entity, row.Shape, LayerByCamp[(int)camp], new ContentBorder(border.Size * scale, border.Offset * scale));
        ref var body = ref EcsCache.RigbodyCache.Add(entity);
        (body.Mass, body.CollisionLevel) = (row.Mass, row.CollisionLevel);
    }

    private void AddCollider(int entity, CollisionShape shape, string layer, ContentBorder border)
    {
        ref var collider = ref EcsCache.ColliderCache.Add(entity);
        // Every shape but RECT becomes a circle.
        collider.ColliderType = shape == CollisionShape.RECT ? ColliderType.Rect : ColliderType.Circle;
        collider.Layer = GameCollision.GetCollisionLayer(layer)?.LayerIndex ?? 0;
        (collider.Size, collider.Offset) = (border.Size, border.Offset);
    }

    private void LayToRest(int entity)
    {
        EcsCache.DieDelayRemoveCache.Remove(entity);
        EcsCache.BroadphaseCache.Remove(entity);
        EcsCache.RigbodyCache.Remove(entity);
        EcsCache.StateComponentCache.Remove(entity);
        // Buffs end after the states are gone; RemoveState copes with a unit that has none.
        RemoveCaster(entity);
    }
}
