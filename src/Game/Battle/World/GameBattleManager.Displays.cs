namespace Vexa.Game.Battle;

public sealed partial class GameBattleManager
{
    /// <summary>Shows a piece of art on a new entity, which ends with whoever made it.</summary>
    public int CreateResContent(Resource res, ResPath path, Vector2 position, out IResourceContent content) =>
        CreateResContent(res.Type, res.ID, path, position, out content);

    public int CreateResContent(ResourceType type, string id, ResPath path, Vector2 position, out IResourceContent content)
    {
        var shot = type == ResourceType.TEMPLATE ? art.FrameFor(path, id) : null;
        if (type == ResourceType.TEMPLATE && shot is null)
        {
            var node = art.Show(path, id);
            var template = node.GetOrAdd<TemplateContent>();
            content = template;
            return AddSceneObject(position, node, (int)template.rendererLayer, usePool: true);
        }
        var frames = shot ?? art.FramesOf(path, id);
        content = SpriteFrameManager.Instance.GetFrameConent(frames);
        return path is ResPath.Follower or ResPath.Hero or ResPath.Monster
            ? CreateSprite(position, frames, 0)
            : CreateInstanceSprite(position, frames, 0);
    }

    public int AddSceneObject(Vector2 position, Node sceneObject, int layer, bool usePool)
    {
        var entity = theEcsWorld.NewEntity();
        EcsCache.TransformCache.Add(entity).position = position;
        ref var view = ref EcsCache.SceneObjectCache.Add(entity);
        (view.sceneObject, view.layer, view.usePool) = (sceneObject, layer, usePool);
        return entity;
    }

    public int AddAnimator(Vector2 position, Node sceneObject, int layer, string defualtState)
    {
        var entity = AddSceneObject(position, sceneObject, layer, usePool: false);
        ChangeAnimatorState(entity, defualtState);
        return entity;
    }

    /// <summary>A sprite that can be tinted and stands among the units.</summary>
    public int CreateSprite(Vector2 position, int index, int state)
    {
        var entity = AddFrames(position, index, state);
        EcsCache.SpriteCache.Add(entity);
        EcsCache.ColorCache.Add(entity);
        return entity;
    }

    /// <summary>One of many equal sprites, drawn together.</summary>
    public int CreateInstanceSprite(Vector2 position, int index, int state)
    {
        var entity = AddFrames(position, index, state);
        EcsCache.SpriteInstanceCache.Add(entity);
        return entity;
    }

    /// <summary>Has the battle's screen show a text that flies up; takes the name of its style.</summary>
    public void CreateText(string damage, Vector2 position, string index) =>
        GameEventMgr.Instance.Send(BattleEvent.FlyText, damage, position, index);

    /// <summary>Shows a piece of art once, for as long as it plays.</summary>
    public int CreateDisplay(ResourceType type, string id, ResPath path, Vector2 position)
    {
        var entity = CreateResContent(type, id, path, position, out var content);
        EcsCache.DelayDeleteCache.Add(entity).time = content.GetDuration();
        return entity;
    }

    /// <summary>The same by its row in InEffectResource; -1 without one.</summary>
    public int CreateDisplay(int id, Vector2 position)
    {
        if (id < 1)
            return -1;
        var res = TableManager.Instance.Config.InEffectResource.Get(id).Res;
        return CreateDisplay(res.Type, res.ID, ResPath.Effect, position);
    }

    /// <summary>Shows something on a unit until its maker deletes it.</summary>
    public int CreateBoundEffectDisplay(int id, int caster)
    {
        if (id < 0)
            return -1;
        var row = TableManager.Instance.Config.InEffectResource.Get(id);
        var entity = CreateResContent(row.Res, ResPath.Effect, PlaceOf(caster), out _);
        Attach(entity, caster, row.Offset + EcsCache.ColliderCache.Get(caster).Size * row.Anchor);
        return entity;
    }

    public IResourceContent GetSpriteCollection(int entity) =>
        SpriteFrameManager.Instance.GetFrameConent(EcsCache.SpriteIndexCache.Get(entity).index);

    /// <summary>Asks for a sound of the battle by its name.</summary>
    public void PlaySound(string clip)
    {
        if (clip.Length > 0)
            EcsCache.SoundClipCache.Add(theEcsWorld.NewEntity()).clip = clip;
    }

    /// <summary>Has the entity's animator play a state from its start.</summary>
    public void ChangeAnimatorState(int entity, string state)
    {
        EcsCache.AnimeNewStateCache.GetOrAdd(entity).state = state;
        EcsCache.AnimCache.GetOrAdd(entity);
    }

    /// <summary>Has the entity show another frame clip.</summary>
    public void ChangeFrameState(int entity, int state) => EcsCache.SpriteNewStateCache.GetOrAdd(entity).state = state;

    /// <summary>Where an entity is; the origin for one without a place.</summary>
    public Vector2 PlaceOf(int entity) => EcsCache.TransformCache.Has(entity) ? EcsCache.TransformCache.Get(entity).position : Vector2.Zero;

    /// <summary>Keeps a display at a unit, wherever it goes.</summary>
    public void Attach(int display, int unit, Vector2 offset)
    {
        ref var follow = ref EcsCache.FollowCache.GetOrAdd(display);
        (follow.target, follow.offset, follow.speed) = (unit, offset, 0);
    }

    private int AddFrames(Vector2 position, int index, int state)
    {
        var entity = theEcsWorld.NewEntity();
        EcsCache.TransformCache.Add(entity).position = position;
        EcsCache.SpriteIndexCache.Add(entity).index = index;
        if (SpriteFrameManager.Instance.GetFrameConent(index).IsStill)
            return entity;
        EcsCache.SpriteAnimCache.Add(entity);
        ref var request = ref EcsCache.SpriteNewStateCache.Add(entity);
        (request.state, request.force) = (state, true);
        return entity;
    }
}
