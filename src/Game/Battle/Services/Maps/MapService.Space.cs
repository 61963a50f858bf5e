namespace Vexa.Game.Battle.Services;

public sealed partial class MapService
{
    private const float HideSeconds = 0.5f;

    /// <summary>By these numbers levels open places of a map.</summary>
    private const int Crystal = 1, Lantern = 4, WayOn = 10;

    private readonly List<int> teleportHistory = [];
    private FenceShape airShape;
    private Vector2 airSize;
    private Vector2 airPosition;
    private int fenceEntity = -1;

    private enum FenceShape { Circle, Rect }

    /// <summary>A fence holds everybody in.</summary>
    public bool HasAirBounds { get; private set; }

    /// <summary>Areas of the map in which the hero has been, the present one last.</summary>
    public IReadOnlyList<int> GetteleportHistory() => teleportHistory;

    public bool OutOfBounds(float x, float y) => Component.OutOfBounds(x, y);

    /// <summary>Brings a body of that half size back onto the map.</summary>
    public void PositionFix(ref Vector2 position, float sizeX, float sizeY)
    {
        switch (Component.mapType)
        {
            case MapType.Pathfinding:
                position = PathFindingManager.Instance.GetNearestPointOnNavMesh(position);
                break;
            case MapType.SliceUpDown or MapType.Fixed or MapType.SliceLeftRight:
                Component.Bounds.BoundsPositionFix(ref position, new Vector2(sizeX, sizeY), Vector2.Zero,
                    axisX: Component.mapType != MapType.SliceLeftRight, axisY: Component.mapType != MapType.SliceUpDown);
                break;
        }
    }

    /// <summary>Whether a point lies in one of the map's walls, or nearer to it than a margin.</summary>
    public bool IsInWall(Vector2 place, float margin) => Component.Node.GetAll<SpriteBounds>().Any(wall =>
        Battle.EcsCache.ColliderCache.TryGet(wall.entity, out var body) && Vector2.Abs(place - Battle.PlaceOf(wall.entity)) is var away
        && away.X < body.Size.X + margin && away.Y < body.Size.Y + margin);

    /// <summary>The place from which things are counted.</summary>
    public Vector2 GetCenterPosition(PositionType type)
    {
        var hero = Services.HeroService.HeroPosition;
        return type switch
        {
            PositionType.SceneXCharaterY => hero with { X = Component.Bounds.Centre.X },
            PositionType.SceneXY => Component.Bounds.Centre,
            _ => hero,
        };
    }

    /// <summary>The same as the map's kind has it.</summary>
    public Vector2 GetCenterPosition() => Component.mapType switch
    {
        MapType.SliceUpDown => GetCenterPosition(PositionType.SceneXCharaterY),
        MapType.Fixed => GetCenterPosition(PositionType.SceneXY),
        MapType.SliceLeftRight => Services.HeroService.HeroPosition with { Y = Component.Bounds.Centre.Y },
        _ => Services.HeroService.HeroPosition,
    };

    /// <summary>Holds everybody in: within half a size, or for a circle within the radius <paramref name="sizeX"/>.</summary>
    public void SetAirBounds(Shape shape, float sizeX, float sizeY, float positionX, float positionY)
    {
        airShape = shape == Shape.Rect ? FenceShape.Rect : FenceShape.Circle;
        (airSize, airPosition, HasAirBounds) = (new Vector2(sizeX, sizeY), new Vector2(positionX, positionY), true);
    }

    /// <summary>Nobody is held in by a fence any more.</summary>
    public void RemoveAirBounds() => HasAirBounds = false;

    /// <summary>Brings a point back inside the fence, with so much room round it.</summary>
    public void FixAirBoundsPosition(ref Vector2 position, float room = 0)
    {
        if (!HasAirBounds)
            return;
        var (away, reach) = (position - airPosition, Vector2.Max(airSize - new Vector2(room), Vector2.Zero));
        if (airShape == FenceShape.Rect)
            position = airPosition + Vector2.Clamp(away, -reach, reach);
        else if (away.LengthSquared() > reach.X * reach.X)
            position = airPosition + MathCommonFunction.Normalize(away) * reach.X;
    }

    public SceneTriggerHelper? GetMapTrigger(string name) => FindOnMap(name)?.Get<SceneTriggerHelper>();

    /// <summary>Lets a trigger work anew, at another place if asked.</summary>
    public SceneTriggerHelper? OpenMapTriggerByName(string name, bool resetPosition, Vector2 position)
    {
        if (!HasMap)
            return null;
        if (FindOnMap(name) is not { } node)
        {
            Log.Error("试图激活一个场景trigger但失败，找不到名称：SceneEventParent/" + name);
            return null;
        }
        node.Active = false;
        node.Active = true;
        if (resetPosition)
            node.Position = new Vector3(position, position.Y / 100);
        var trigger = node.Get<SceneTriggerHelper>();
        trigger?.Reset();
        return trigger;
    }

    /// <summary>The nearest place that the level waits for: a dark crystal, a lantern that wants company, or the way on.</summary>
    public Vector2? FindGoal(Vector2 from) => !HasMap ? null
        : Component.Node.Find("SceneEventParent")?.GetAll<SceneTriggerHelper>(includeHidden: false)
            .Where(static place => place.id is Crystal or Lantern or WayOn && (place.maxTriggerCount < 1 || place.GetCurrTriggerCount() < place.maxTriggerCount))
            .Select(static place => (Vector2?)place.Node.Position.AsVector2())
            .MinBy(place => Vector2.DistanceSquared(place!.Value, from));

    private IEnumerable<ClosedPlace> FindClosed() =>
        from place in HasMap ? Component.Node.Find("SceneEventParent")?.GetAll<SceneTriggerHelper>(includeHidden: false) ?? [] : []
        where !place.IsUsedUp && place.triggerType is TriggerType.Collect or TriggerType.ChatAndOpenUI or TriggerType.EnterNextArea or TriggerType.BackHome
        select new ClosedPlace(place.Node.Name, place.Node.Position.X, place.Node.Position.Y);

    public void HideMapTriggerByNames(IEnumerable<string> names)
    {
        foreach (var name in names)
        {
            if (FindOnMap(name) is not { } node)
                continue;
            node.Active = false;
            foreach (var place in node.GetAll<SceneTriggerHelper>())
                place.SayGoodbye();
        }
    }

    public Vector3 GetSceneTeloporPointById(int id)
    {
        if (FindOnMap($"trigger_chuansong1_{id}") is { } node)
            return node.Position;
        Log.Error($"找不到场景传送点 id:{id}");
        return Vector3.Zero;
    }

    /// <summary>The hero goes on in another area of the map.</summary>
    public void RecordMapTeloport(int id)
    {
        if (!HasMap)
            return;
        teleportHistory.Add(id);
        ShowArea(id);
    }

    public void RemoveFence()
    {
        if (fenceEntity < 0)
            return;
        HasAirBounds = false;
        Battle.Delete(fenceEntity);
        fenceEntity = -1;
    }

    public void ChangeFenceShowState(int id)
    {
        if (fenceEntity >= 0 && Battle.NodeOf(fenceEntity)?.Find($"{id}") is { } part)
            PlayBelow(part, "fenceHide");
    }

    private static void PlayBelow(Node node, string state)
    {
        foreach (var animator in node.GetAll<Animator>())
            animator.Play(state, 0, 0);
    }

    private Node? FindOnMap(string name) => HasMap ? Component.Node.Find("SceneEventParent/" + name) : null;

    /// <summary>Says where one can walk now; maps without outlines leave it open.</summary>
    private void ShowArea(int id) =>
        PathFindingManager.Instance.RefreshMapBoxVectors(Component.PathFindingOutVectors.ElementAtOrDefault(id - 1));

    private void OnTimeLineEvent(TimeLineEvent what, object about)
    {
        if (what != TimeLineEvent.FenceEvent)
            return;
        HideFence();
        if (about is GenFenceData { Remove: false } data)
            RaiseFence(data);
    }

    private void HideFence()
    {
        if (fenceEntity < 0)
            return;
        var old = fenceEntity;
        (fenceEntity, HasAirBounds) = (-1, false);
        if (Battle.NodeOf(old) is { } node)
            PlayBelow(node, "fenceHide");
        Battle.DelayExe(() => Battle.Delete(old), HideSeconds);
    }

    private void RaiseFence(GenFenceData data)
    {
        var map = Config.ResourceID[(Config.ResourceID.LastIndexOf('/') + 1)..];
        fenceEntity = Battle.CreateResContent(ResourceType.TEMPLATE, $"Fence_{map}_{data.id}", ResPath.Effect, data.pos, out var content);
        var border = content.GetBorder();
        SetAirBounds(Shape.Rect, border.Size.X, border.Size.Y, data.pos.X + border.Offset.X, data.pos.Y + border.Offset.Y);
    }
}
