/*
 * Puts out pick-ups when the clip ends, or data.delay seconds later. Generate announces them once
 * and calls Put for each single item, which finds a place by positionType. Put then lays the item
 * down or, with isDrop, lets it jump from there to a random spot nearby.
 */
namespace Vexa.Game.Battle;

/// <summary>Puts pick-ups on the field.</summary>
public sealed class GenItemAsset : TimelineClipAsset
{
    [Setting] public GenItemData data { get; init; } = new();

    protected override TimelineClip Create() => new GenItemBehaviour { data = data };
}

public sealed class GenItemBehaviour : LevelClip
{
    private const float Margin = 0.5f;
    private const float DropMargin = 0.1f;
    private const float Leap = 1.5f;

    public required GenItemData data { get; init; }

    protected override void OnLeave()
    {
        if (data.delay > 0)
            Battle.DelayExe(Generate, data.delay);
        else
            Generate();
    }

    private void Generate()
    {
        // The battle may have stopped during the delay.
        if (!GameState.IsStart)
            return;
        Tell(TimeLineEvent.RefreshItem, data);
        foreach (var items in data.Datas)
        {
            for (var i = 0; i < items.Count; i++)
                Put(items);
        }
    }

    private void Put(GenItemSubData item)
    {
        var map = Services.MapService;
        var place = map.GetCenterPosition(item.positionType);
        if (item.positionType == PositionType.SceneXY)
        {
            place += item.Range;
        }
        else
        {
            var (angle, share) = (MathCommonFunction.random.NextFloat() * 360, MathCommonFunction.random.NextFloat());
            // A Range of (2, 5) gives 2 and 5, so a share of 0.5 lies 3.5 from the centre.
            var (near, far) = (MathF.Abs(MathF.Min(item.Range.X, item.Range.Y)), MathF.Abs(MathF.Max(item.Range.X, item.Range.Y)));
            place += GenMonsterData.OnCircle(float.Lerp(near, far, share), angle);
            map.PositionFix(ref place, Margin, Margin);
        }
        if (!data.isDrop)
        {
            Battle.CreateItem(place, item.ID);
            return;
        }
        // A copy, since PositionFix changes its argument and the leap is still measured from
        // place; a SceneXY place has not been fixed before.
        var start = place;
        map.PositionFix(ref start, DropMargin, DropMargin);
        Battle.DropItem(place + MathCommonFunction.General.InDisc() * Leap, item.ID, start);
    }
}
