/*
 * When the clip is over, GenBossBehaviour sends AllKill and BossStep, and a second later runs
 * Generate. That raises the fence if one is wanted, settles names and ratios, and sets the bosses
 * in a row about the map's centre plus boss.pos. In an endless climb OfLayer replaces both the
 * names and the ratios of the clip. If no name leads to a monster, BackMainProcedure is sent
 * instead.
 */
namespace Vexa.Game.Battle;

/// <summary>Clears the field and brings in the bosses.</summary>
public sealed class GenBossAsset : TimelineClipAsset
{
    [Setting] public GenBossData data { get; init; } = new();

    protected override TimelineClip Create() => new GenBossBehaviour { data = data };
}

public sealed class GenBossBehaviour : LevelClip
{
    private const float Delay = 1;
    private const float LeastSpace = 2.5f;
    private const float MostSpace = 5;

    public required GenBossData data { get; init; }

    protected override void OnLeave()
    {
        Tell(TimeLineEvent.AllKill, data);
        Tell(TimeLineEvent.BossStep, data);
        Battle.DelayExe(Generate, Delay);
    }

    private void Generate()
    {
        var centre = Services.MapService.GetCenterPosition();
        if (data.isFence)
            Fence(centre);
        // Copied, because the names added and shuffled below would otherwise stay in the clip's
        // own data.
        var (names, ratios) = (new List<string>(data.boss.names), data.boss.attrRatio.ToArray());
        if (Services.OutSideAttributeInfo.EchoInfo is { Type: WarType.EndLess } climb)
            (names, ratios) = OfLayer(TableManager.Instance.Config.TbEndlessChallenge[climb.Index], names);
        var others = Services.MapService.Config.MonsterGroups.Where(static group => group.IsBoss).ToArray();
        // The same group may be drawn more than once; without a boss group the loop ends at once.
        for (var more = (int)Services.GlobalService.Attributes.GetValue(AttributeGlobal.EXT_BOSS_AMOUNT); more > 0 && others.Length > 0; more--)
            names.Add(MathCommonFunction.RandArrayElement(others).Name);
        if (data.boss.randomCreate)
            MathCommonFunction.ShuffleArray(names);
        var space = Math.Clamp(data.boss.space, LeastSpace, MostSpace);
        var isThere = false;
        for (var i = 0; i < Math.Min(names.Count, Math.Max(data.boss.limitCount, 1)); i++)
        {
            // Three names at space 3 stand at -3, 0 and 3; an unknown name leaves its place empty.
            var (id, aside) = (Services.MapService.GetID(names[i]), space * (i - (names.Count - 1) / 2f));
            if (id == 0)
                continue;
            isThere = true;
            Battle.CreateMonsterFull(centre + data.boss.pos + new Vector2(aside, 0), id, ratios);
        }
        // The level would wait for ever for a boss whom nobody knows.
        if (!isThere)
            GameEventMgr.Instance.Send(BattleEvent.BackMainProcedure);
    }

    /// <summary>Each layer of a tower has one boss, who is so many times as strong.</summary>
    private static (List<string> Names, AttrRatio[] Ratios) OfLayer(EndlessChallengeCfg tower, List<string> names)
    {
        var layer = GameDataManager.Instance.EndlessChallengeModule.EndlessPassLayer(tower.EndlessType);
        var strength = tower.Ratio * layer;
        // Layers count from 1, and names must not be empty. With three names and LayersAChest no
        // smaller than that, layer 5 takes index 4 % 3 = 1, the second name.
        return ([names[(layer - 1) % Math.Min(names.Count, EndlessChallengeModule.LayersAChest)]],
            [new() { attribute = Attribute.HP, ratio = strength }, new() { attribute = Attribute.DAMAGE, ratio = strength }]);
    }

    /// <summary>Posts round the place; on maps without end to both sides, only those that close it off.</summary>
    private void Fence(Vector2 centre)
    {
        var post = Services.MapService.GetID(data.fenceName);
        if (post == 0)
            return;
        var isCircle = data.fenceShape == FenceShape.Circle;
        var size = isCircle ? new Vector2(2 * data.fenceRadius) : new Vector2(data.fenceWidth, data.fenceHeiight);
        Services.MapService.SetAirBounds(isCircle ? Shape.Circle : Shape.Rect, size.X / 2, size.Y / 2, centre.X, centre.Y);
        for (var i = 0; i <= data.fenceCount; i++)
        {
            // Shares run from 0 to 1; a count of 0 would divide 0 by 0, so its single post takes
            // share 0.
            var share = data.fenceCount == 0 ? 0 : i / (float)data.fenceCount;
            if (!isCircle && !Stands(share))
                continue;
            var place = centre + (isCircle ? GenMonsterData.OnCircle(data.fenceRadius, 360 * share) : GenMonsterData.OnRectangle(share, size));
            if (!Services.MapService.OutOfBounds(place.X, place.Y))
                Battle.CreateMonster(place, post, null);
        }
    }

    /// <summary>
    /// The quarters follow OnRectangle: top, right, bottom, left. SliceUpDown keeps top and bottom,
    /// SliceLeftRight keeps right and left; a share of 0.3 lies on the right.
    /// </summary>
    private static bool Stands(float share) => Services.MapService.Component.mapType switch
    {
        MapType.SliceUpDown => !(share is >= 0.25f and < 0.5f or >= 0.75f),
        MapType.SliceLeftRight => share is >= 0.25f and < 0.5f or >= 0.75f,
        _ => true,
    };
}
