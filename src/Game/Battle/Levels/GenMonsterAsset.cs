/*
 * Makes monsters frame by frame while the clip runs. OnGraphStart looks up the monster and, for
 * autoFill, takes the number under which its deaths are counted. Each OnFrame then starts a new
 * round if one is due, lets Choose fill positionPool, creates those monsters and lets Refill
 * replace the dead. With an unknown monster, or in a frame without time, nothing happens.
 */
namespace Vexa.Game.Battle;

/// <summary>Makes monsters as long as it lasts.</summary>
public sealed class GenMonsterAsset : TimelineClipAsset
{
    [Setting] public GenMonsterData data { get; init; } = new();

    protected override TimelineClip Create() => new GenMonsterBehaviour { data = data };
}

public sealed class GenMonsterBehaviour : LevelClip
{
    private readonly List<Vector2> positionPool = [];
    private int id;
    private int count;
    private uint generateId;
    private float interval;
    private float frameInterval;
    private int fillIndex;

    public required GenMonsterData data { get; init; }

    protected override void OnGraphStart()
    {
        if (data.autoFill)
            generateId = Services.MonsterService.GetGenerateID();
        id = Services.MapService.GetID(data.name);
    }

    protected override void OnFrame()
    {
        var dt = GameState.DeltaTime;
        if (id == 0 || dt == 0)
            return;
        // The pause counts only once the round is full, as && skips the addition before that.
        if (count >= data.count && (frameInterval += dt) >= data.loopInterval)
            (count, frameInterval, interval) = (0, 0, 0);
        var centre = Services.MapService.GetCenterPosition(data.positionType);
        interval += dt;
        // Places outside the map are tried again in a later frame.
        var skipped = Choose(centre);
        foreach (var place in positionPool)
            Create(place);
        if (data.autoFill)
            Refill(centre);
        count -= skipped;
    }

    /// <summary>
    /// A positive interval allows one place a frame, as interval drops back to 0. Skipped places
    /// stay in count until the end of OnFrame; giving them back inside this loop could keep it
    /// running for ever.
    /// </summary>
    private int Choose(Vector2 centre)
    {
        positionPool.Clear();
        var skipped = 0;
        while (count < data.count && (data.interval == 0 || interval > data.interval)
            && !(data.checkAmount && Services.MonsterService.MonsterAmount + positionPool.Count >= data.amountLimit))
        {
            interval = 0;
            var place = centre + data.Offset(count++, MathCommonFunction.random);
            if (Services.MapService.OutOfBounds(place.X, place.Y))
                skipped++;
            else
                positionPool.Add(place);
        }
        return skipped;
    }

    /// <summary>
    /// Seven deaths at an amountLimit of 5 bring five tries; the other two are forgotten, as deaths
    /// is a ref and its reset reaches the service's table. amountLimit must not be negative, nor
    /// data.count 0 once somebody has died.
    /// </summary>
    private void Refill(Vector2 centre)
    {
        ref var deaths = ref Services.MonsterService.MonsterDieRefCountData[generateId];
        for (var missing = Math.Clamp(deaths, 0, data.amountLimit); missing > 0; missing--)
        {
            var place = centre + data.Offset(fillIndex, MathCommonFunction.random);
            fillIndex = (fillIndex + 1) % data.count;
            if (!Services.MapService.OutOfBounds(place.X, place.Y))
                Create(place);
        }
        deaths = 0;
    }

    private void Create(Vector2 place) =>
        Battle.CreateMonsterFull(place, id, [.. data.attrRatio], generateId, data.setRotation ? data.rotation : -1);
}
