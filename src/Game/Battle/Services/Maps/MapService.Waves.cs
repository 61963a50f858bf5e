namespace Vexa.Game.Battle.Services;

public sealed partial class MapService
{
    internal const int BOX_MONSTER_ID = 1002;

    private const int EXP_ITEM_ID = 1005001;

    private Record userData = new();
    private bool isNew;
    private float genInterval;
    private int exp_item_count;
    private int box_monster_count;

    /// <summary>Whole seconds of the level that had passed when it was saved.</summary>
    public int ShowTime => (int)Math.Max(0, Math.Min(Math.Truncate(Director.Duration), Math.Truncate(userData.time)));

    /// <summary>Seconds into the level.</summary>
    public float RealTime => director.Exists() ? (float)Director.Time : 0;

    public float GameProgress => Director.Duration > 0 ? (float)(Director.Time / Director.Duration) : 0;

    /// <summary>Waves of the level that were beaten before it was saved.</summary>
    public int WavesBehind => WavesUntil(userData.time);

    /// <summary>Waves that have come by now, in a level or in a daily challenge.</summary>
    public int WavesSoFar => Math.Max(CurrentWave, WavesUntil(RealTime));

    /// <summary>Nothing has happened yet that a save would cut in two.</summary>
    public bool IsAtStart => RealTime == 0 && CurrentWave == 0;

    /// <summary>The wave of a daily challenge, from 1.</summary>
    public int CurrentWave => userData.wave;

    /// <summary>Waves of a daily challenge that are over; nothing takes them back.</summary>
    public int WavesKept { get; private set; }

    private static Chance Luck => MathCommonFunction.General;

    public override void OnNew()
    {
        (userData.seed, isNew) = (GameBattleSetting.Instance.Seed ?? (int)DateTime.Now.Ticks, true);
        SeedRandom();
    }

    public override void OnLoad(string text)
    {
        userData = Utility.Json.ToObject<Record>(text) ?? new Record();
        WavesKept = userData.wave;
    }

    public override string OnSave()
    {
        userData.time = RealTime;
        WavesKept = userData.wave;
        userData.closed = [.. FindClosed()];
        userData.things = FindThings();
        return Utility.Json.ToJson(userData);
    }

    /// <summary>An earlier state of the level, without something that lay there.</summary>
    public static string Without(string earlier, int thing)
    {
        var state = Utility.Json.ToObject<Record>(earlier) ?? new Record();
        state.things.RemoveAll(other => other.Entity == thing);
        return Utility.Json.ToJson(state);
    }

    /// <summary>The wave is over, whatever its last ones have left behind.</summary>
    public void KeepWave() => WavesKept = userData.wave;

    /// <summary>Brings the next wave of a daily challenge; answers with its monsters.</summary>
    public int NextWave()
    {
        var row = Rows.TbDailyChallenge[Services.OutSideAttributeInfo.EchoInfo.Index];
        if (userData.wave >= row.Wave)
            return 0;
        userData.wave++;
        var rule = Array.Find(Rows.InDaliychallengeMonsterRule[row.MonsterRule].Rules, rule => rule.Wave == userData.wave)!;
        return Bring(rule.MonsterGroupA, rule.AttrRatioA, rule.Range) + Bring(rule.MonsterGroupB, rule.AttrRatioB, rule.Range);
    }

    /// <summary>Somebody is still to come before the level's end.</summary>
    public bool HasMoreToCome => director.OrNone()?.Timeline is not { } level
        || level.Tracks.Any(track => track.Clips.Any(clip => clip is GenMonsterAsset && clip.End > RealTime));

    private int WavesUntil(double time) => director.OrNone()?.Timeline?.Tracks.Sum(track => track.Clips.Count(clip => clip is GenWaveMonsterAsset && clip.End < time)) ?? 0;

    public bool HasNextWave(int index) => FindWave(index) is not null;

    /// <summary>Brings a wave to the map's spawn points, one monster after the other; recorded, the level waits until all have fallen.</summary>
    public void GenWaveMonster(GenWaveMonsterData data, bool record)
    {
        var generateId = Services.MonsterService.GetGenerateID();
        if (FindWave(data.index) is not { } wave)
            return;
        var (count, counted) = (0, 0);
        foreach (var point in wave.monsterPoints)
        {
            var times = data.pointLoopCountRandomMin == data.pointLoopCountRandomMax ? data.pointLoopCountRandomMin
                : data.pointLoopCountRandomMin + Luck.Below(data.pointLoopCountRandomMax - data.pointLoopCountRandomMin);
            for (var i = 0; i < times; i++)
            {
                if (Array.FindLast(Config.MonsterGroups, group => group.Name == point.monsterName) is not { } group)
                {
                    Log.Error("未找到" + point.monsterName + "的配置，请检查MonsterGroups中是否包含!");
                    continue;
                }
                var row = Rows.InMonster[group.ID];
                counted += row.NoCountRecord || row.Type == MonsterType.FRIEND ? 0 : 1;
                var offset = data.posOffsetRandom ? new Vector2(-Luck.Below(2), -Luck.Below(2)) : Vector2.Zero;
                Battle.DelayExe(() => Bring(row, point.position + offset, data, generateId, point.faceXforward), data.createDelay * ++count);
            }
        }
        if (!record)
            return;
        Services.MonsterService.WaveMonsterCount = counted;
        GameEventMgr.Instance.Send(BattleEvent.OnWaveStart);
        if (counted == 0)
            GameEventMgr.Instance.Send(BattleEvent.BackMainProcedure);
    }

    /// <summary>The monster that the map calls by a name; a number stands for itself.</summary>
    public int GetID(string name)
    {
        if (int.TryParse(name, out var id) && Rows.InMonster.GetOrDefault(id) is not null)
            return id;
        if (Array.Find(Config.MonsterGroups, group => group.Name == name) is { } found)
            return found.ID;
        Log.Error("未找到" + name + "的配置，请检查MonsterGroups中是否包含!");
        return 0;
    }

    /// <summary>Sprinkles experience and boxes over the map, now and then.</summary>
    public void AutoGen()
    {
        genInterval += GameState.DeltaTime;
        if (genInterval <= Config.RandomItemInterval)
            return;
        genInterval = 0;
        var random = MathCommonFunction.random;
        if (exp_item_count < Config.MaxRandomExpCount
            && random.NextFloat() <= Services.GlobalService.Attributes.GetValue(AttributeGlobal.PRE_GEN_BOX))
        {
            exp_item_count++;
            Sprinkle(Battle.CreateItem(AnywhereWithin(0.9f), EXP_ITEM_ID), () => exp_item_count--);
        }
        if (box_monster_count < Config.MaxRandomBoxCount)
        {
            box_monster_count++;
            Sprinkle(Battle.CreateMonster(AnywhereWithin(0.8f), BOX_MONSTER_ID, null), () => box_monster_count--);
        }
    }

    /// <summary>The gold of the chapter for a rank, from 1; nothing where it has none.</summary>
    public int GetChapterCoin(int rank)
    {
        var battle = Services.OutSideAttributeInfo.EchoInfo;
        var chapter = battle.Type == WarType.AreaChapter ? AreaChapterModule.PlaceOf(battle.Index) : battle.Index;
        return Rows.TbChapterMain.GetOrDefault(chapter)?.Gold.ElementAtOrDefault(rank - 1) ?? 0;
    }

    private static void Sprinkle(int entity, Action onRemoved)
    {
        Battle.EcsCache.RemoveCache.GetOrAdd(entity).handler += onRemoved;
        Battle.EcsCache.MapClampCache.GetOrAdd(entity);
    }

    /// <summary>The same battle draws the same numbers, also when it is resumed.</summary>
    private void SeedRandom()
    {
        MathCommonFunction.random.Seed((uint)userData.seed);
        MathCommonFunction.random.Next();
        MathCommonFunction.General = new Chance(userData.seed);
    }

    private Vector2 AnywhereWithin(float share)
    {
        var random = MathCommonFunction.random;
        var place = new Vector2(random.NextFloat(), random.NextFloat()) * 2 - Vector2.One;
        return Component.Bounds.Centre + place * Component.BoundSize / 2 * share;
    }

    private int Bring(MonsterGruop[] groups, GameConfig.Struct.AttrRatio[] ratios, Vector2 range)
    {
        var factors = Array.ConvertAll(ratios, static ratio => new AttrRatio { attribute = ratio.Type, ratio = ratio.Ratio });
        foreach (var group in groups)
        {
            for (var i = 0; i < group.Count; i++)
                Battle.CreateMonsterFull(new Vector2(range.X) + Luck.InDisc() * range.Y, GetID(group.Name), factors);
        }
        return groups.Sum(static group => group.Count);
    }

    private void Bring(MonsterCfg row, Vector2 position, GenWaveMonsterData data, uint generateId, bool facesRight)
    {
        if (!row.NotMapLimit)
            PositionFix(ref position, 0.5f, 0.5f);
        var factors = row.Type switch
        {
            MonsterType.ELITE => data.eliteAttrRatio,
            >= MonsterType.BOSS1 and <= MonsterType.BOSS3 => data.bossAttrRatio,
            _ => data.attrRatio,
        };
        Battle.CreateMonsterFull(position, row.ID, [.. factors], generateId, facesRight ? 180 : 0);
    }

    private WaveData? FindWave(int index)
    {
        if (Component.Node.Find("MonsterPointHelper")?.Get<MonsterPointHelper>() is not { } points)
            Log.Error("场景中没有MonsterPointHelper对象");
        else if (index < points.waves.Count)
            return points.waves[index];
        else
            Log.Error("没有找到波次信息");
        return null;
    }

    /// <summary>Animals that are there from the start, called by their art.</summary>
    private void GenInitNeutralMonster()
    {
        if (Component.Node.Find("MonsterPointHelper")?.Get<MonsterPointHelper>() is not { waves.Count: > 0 } points)
            return;
        var generateId = Services.MonsterService.GetGenerateID();
        var used = points.neutralIsRandomOneCreate ? [points.waves[Luck.Below(points.waves.Count)]] : points.waves;
        foreach (var point in used.SelectMany(static wave => wave.monsterPoints))
        {
            var animal = Array.Find(Config.MonsterGroups, group =>
                Rows.InMonster[group.ID] is { Type: MonsterType.NEUTRAL } row && row.Res.ID == point.monsterName);
            if (animal is not null)
                Battle.CreateMonsterFull(point.position, animal.ID, [], generateId, point.faceXforward ? 180 : 0, point.scale);
        }
    }

    private void GenInitItems()
    {
        for (var i = 0; i < Config.InitItems.Length; i++)
        {
            for (var count = Config.ItemCont[i]; count > 0; count--)
            {
                var place = Luck.InDisc() * Config.ItemRnage[i];
                PositionFix(ref place, 0.1f, 0.1f);
                Battle.CreateItem(place, Config.InitItems[i]);
            }
        }
        if (Config.BoxID > 0 && isNew)
            Battle.CreateItem(new Vector2(0, 4), Config.BoxID);
    }

    /// <summary>What waits for the hero to come: nobody loses it a second time. Experience is counted as his, and coins are small change.</summary>
    private static List<LyingThing> FindThings()
    {
        var (items, found) = (Battle.EcsCache.ItemCache, new List<LyingThing>());
        foreach (var entity in items.All)
        {
            var item = items.Get(entity);
            if ((item.type & (InItemType.EXP | InItemType.COIN | InItemType.AUTO_PICK)) == 0 && !Battle.IsDirty(entity))
                found.Add(new LyingThing(entity, item.id, Battle.PlaceOf(entity).X, Battle.PlaceOf(entity).Y, item.equpmentGet));
        }
        return found;
    }

    private void LayThings()
    {
        foreach (var thing in userData.things)
        {
            // An update may have taken away some.
            if (!Rows.InItem.Has(thing.ID) || (thing.Inside is { ID: var gear } && !Rows.TbExternalPropItem.Has(gear)))
                continue;
            var place = new Vector2(thing.X, thing.Y);
            Battle.DropItem(place, thing.ID, place, thing.Inside);
        }
    }

    /// <summary>What is saved of the level.</summary>
    private sealed class Record
    {
        public double time { get; set; }
        public int seed { get; set; }
        public int wave { get; set; }
        public List<ClosedPlace> closed { get; set; } = [];
        public List<LyingThing> things { get; set; } = [];
    }

    /// <summary>A chest or basket that nobody has opened yet, a signpost or door that leads on, or whoever else waits for a word.</summary>
    private readonly record struct ClosedPlace(string Name, float X, float Y);

    /// <summary>A box, a meal or gear, with the piece that it is.</summary>
    private readonly record struct LyingThing(int Entity, int ID, float X, float Y, EquipmentGetParam? Inside);
}
