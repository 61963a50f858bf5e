using System.Globalization;
using GameConfig;
using GameConfig.Enum;
using Vexa.Engine;
using Vexa.Engine.Hosts;
using Vexa.Game.Battle;
using Vexa.Game.Battle.Rules;
using Vexa.Game.Battle.Screens;
using Vexa.Game.Flow;
using Vexa.Game.Player;
using Vexa.Game.UI;

namespace Vexa.Studio;

/// <summary>The hero's damage and health against those of a new one, and both together against what his chapter expects.</summary>
internal readonly record struct Strength(float Damage, float Health, float Share)
{
    /// <summary>How many times as strong as at another moment.</summary>
    public float Of(Strength before) => MathF.Sqrt(Damage * Health / (before.Damage * before.Health));
}

/// <summary>A chapter that a scripted player fights from its first second to its last, as fast as the machine can.</summary>
internal sealed class ChapterRun : IDisposable
{
    /// <summary>Nobody fights for longer, so something has gone wrong then.</summary>
    public const int MostSeconds = 900;
    private const int FirstMap = 101;

    /// <summary>Then a window stands still.</summary>
    private const double SecondsToOpen = 1.5;

    /// <summary>From these places of the road on there are chests, talents, cards and forged gear, and with the hard tier the finest of them.</summary>
    private const int Chests = 4, Talents = 8, Cards = 16, Forge = 25, Hard = 201;

    /// <summary>Where the door to the challenges opens.</summary>
    private const int Challenges = 13;
    private static readonly int[] Anybody = [1101, 1102, 1103, 1104, 1111, 1121, 1131, 1141];

    private readonly HeadlessHost host;
    private readonly BattleStage battle;
    private readonly Chance luck;
    private readonly (Skill Skill, int Seed) kind;
    private ScriptedPlayer player;

    /// <param name="what">A chapter, or one of the other ways to play: daily, tower, coins or defence.</param>
    /// <param name="hero">Who fights; 0 for the first hero.</param>
    /// <param name="cards">So many magic cards, drawn at random, go with him.</param>
    /// <param name="weapon">What he holds; his own if left out.</param>
    /// <param name="grown">He has what careers bring there, and is as strong, or a share of that; 0 for a new hero.</param>
    /// <param name="lessons">What he has learned, instead of his first skill.</param>
    public ChapterRun(string what, Skill skill, int seed, bool isFilmed, int hero = 0, int cards = 0, (int ID, PropQuality Quality) weapon = default, float grown = 0,
        (int Skill, int Level)[]? lessons = null)
    {
        host = new HeadlessHost(new HostSettings { PackagedFolder = Baked.Packs, Width = isFilmed ? 1152 : 1440, Height = isFilmed ? 576 : 720 });
        host.Drawing.IsOn = isFilmed;
        kind = (skill, seed);
        player = new ScriptedPlayer(host, skill, seed);
        luck = new Chance(seed);
        battle = new BattleStage(host, () =>
        {
            GameBattleSetting.Instance.Seed = seed;
            var place = PlaceOf(what);
            if (grown > 0)
                Dress(place, luck);
            Equip(hero, cards == 0 && grown > 0 && place >= Cards ? MagicCardModule.MostInGroup : cards, grown > 0 && place >= Hard ? MagicCardModule.MostStars : 0, weapon, luck);
            Teach(lessons ?? (grown > 0 ? LessonsAt(place) : []));
            Begin(what);
        });
        if (grown > 0)
            Grow(grown);
    }

    /// <summary>The battle that is fought.</summary>
    public BattleStage Battle => battle;

    public RunNotes Notes { get; } = new();

    /// <summary>So many monsters are there all the time; 0 leaves it to the level.</summary>
    public int Monsters { get; init; }

    /// <summary>Only this monster is added; 0 for anybody.</summary>
    public int Monster { get; init; }

    /// <summary>Seconds between two pictures.</summary>
    public float PictureEvery { get; init; } = 10;

    /// <summary>The second of the first picture; none waits for the boss.</summary>
    public float? PictureFrom { get; init; } = 2;

    /// <summary>Nobody fights on after so many seconds.</summary>
    public int Until { get; init; } = MostSeconds;

    public bool IsOver => IsWon || IsLost || Notes.Time >= Until;

    public static string Ending => IsWon ? "won " : IsLost ? "LOST" : "stopped";

    private static Attrs Hero => GameBattleManager.Instance.SceService.HeroService.HeroAttributes;

    /// <summary>The level is passed, or he has found another way out.</summary>
    public static bool IsWon => (GameState.IsOver && !GameState.IsStart) ||
        UIManager.Instance.GetWindow<LandscapeRewardNormalView>() is not null || UIManager.Instance.GetWindow<LandscapeRewardDaliyChallengeView>() is { IsPass: true };

    public static bool IsLost =>
        UIManager.Instance.GetWindow<LandscapeRewardDaliyChallengeView>() is { IsPass: false } ||
        UIManager.Instance.GetWindow<LandscapeHeroDieView>() is not null || UIManager.Instance.GetWindow<LandscapeFailedNormalView>() is not null;

    public static Strength Strength
    {
        get
        {
            var (damage, health) = (Hero.GetValue(AttrType.TotalDAMAGE) / First(AttrType.BASE_DAMAGE), Hero.GetValue(AttrType.MAX_HP) / First(AttrType.BASE_HP));
            return new(damage, health, MathF.Sqrt(damage * health) / Grown);
        }
    }

    /// <summary>What the first hero begins with.</summary>
    private static float First(int type) => TableManager.Instance.Config.InHero.DataList[0].Attributes.First(given => (int)given.Type == type).Value;

    /// <summary>How much stronger than a new hero somebody should be here: a chapter says so, and elsewhere the monsters' health does.</summary>
    private static float Grown
    {
        get
        {
            var (rows, run) = (TableManager.Instance.Config, GameBattleManager.Instance.SceService.OutSideAttributeInfo.EchoInfo);
            return run.Type == WarType.AreaChapter
                ? (float)rows.TbChapterMain[PlaceOf($"{run.Index}")].AdvAtt / rows.TbChapterMain[1].AdvAtt
                : GameBattleSetting.Instance.SceneCfg.MonsterHpMul / rows.InMap[FirstMap].MonsterHpMul;
        }
    }

    /// <summary>The place on the road whose strength a fight asks for.</summary>
    private static int PlaceOf(string what)
    {
        var rows = TableManager.Instance.Config;
        return Read(what) switch
        {
            ("daily", > 0 and var level) => Math.Max(Challenges, rows.TbDailyChallenge[level].UnLockChapter),
            ("", var chapter) => rows.TbAreaChapter.DataList.TakeWhile(row => row.ID != chapter).Count(static row => row.ID > 0) + 1,
            _ => Challenges,
        };
    }

    /// <summary>Gives him what careers have at a place of the road, besides strength: gear with its entries, and talents.</summary>
    private static void Dress(int place, Chance luck)
    {
        var (player, rows) = (GameDataManager.Instance, TableManager.Instance.Config);
        for (var talent = place < Talents ? 0 : (int)(9 * MathF.Sqrt(place)) - 13; talent > 0; talent--)
            player.TalentNewModule.UpgradeBaseTalentLevel();
        for (var talent = place < Talents ? 0 : place < Hard ? place / 3 : rows.TbTalentExtra.DataList.Count * (3 + place / 50); talent > 0; talent--)
            player.TalentNewModule.UpgradeExtraTalent(rows.TbTalentExtra.DataList[talent % rows.TbTalentExtra.DataList.Count].ID);
        if (place < Chests)
            return;
        foreach (var kind in rows.TbShopPoolContent[2].PoolContentInfo.Select(static piece => piece.EquipmentID).Distinct().GroupBy(EquipmentHelper.GetBackpackTypeByID))
        {
            int[] pieces = [.. kind];
            player.AddProp(pieces[luck.Below(pieces.Length)], 1, place >= Hard ? PropQuality.Red : place >= Forge ? PropQuality.Yellow : place >= Cards ? PropQuality.Purple : PropQuality.Blue);
        }
        Townsman.WearBest();
    }

    /// <summary>Makes the hero as strong as careers are there, or a share of that. He stays so: it is his row that grows.</summary>
    private static void Grow(float share)
    {
        var (own, services) = (TableManager.Instance.Config.InHero[GameBattleManager.Instance.SceService.OutSideAttributeInfo.HeroID].Attributes, GameBattleManager.Instance.SceService);
        foreach (var (part, whole) in ((int, int)[])[(AttrType.BASE_DAMAGE, AttrType.TotalDAMAGE), (AttrType.BASE_HP, AttrType.MAX_HP)])
        {
            var i = Array.FindIndex(own, given => (int)given.Type == part);
            // Levels and gear give all heroes the same, and of health each has a share of his own.
            var goal = First(part) * Grown * share * (part == AttrType.BASE_HP ? 1 + own.Where(static given => (int)given.Type == AttrType.EXT_PRE_HP).Sum(static given => given.Value) : 1);
            // Gear adds shares of what he has himself, so the way there takes a few steps.
            for (var step = 0; step < 4; step++)
            {
                own[i] = new() { Type = own[i].Type, Value = own[i].Value + goal - Hero.GetValue(whole) };
                services.RefreshAllOutSideAttributeInfo();
                services.HeroService.RefreshPlayer();
                Hero.UpdateValue(whole);
            }
        }
        Hero.SetValue(AttrType.HP, Hero.GetValue(AttrType.MAX_HP));
    }

    /// <summary>Brings the monsters round the hero up to a number; of one kind, if it is named.</summary>
    public static void Crowd(int count, Chance luck, int monster = 0)
    {
        var battle = GameBattleManager.Instance;
        var missing = count - CountOf(monster);
        if (missing <= 0)
            return;
        int[] kinds = monster > 0 ? [monster] : Anybody;
        SpriteFrameManager.Instance.LoadSpriteContent(ArtOf(kinds));
        for (; missing > 0; missing--)
            battle.CreateMonster(battle.SceService.HeroService.HeroPosition + MathCommonFunction.Direction(luck.Between(0, MathF.Tau)) * luck.Between(monster > 0 ? 3 : 6, monster > 0 ? 5 : 16), kinds[luck.Below(kinds.Length)], null);
    }

    /// <summary>These skills are offered, whatever the chapter thinks of them, and no others.</summary>
    public static void Offer(IReadOnlyCollection<int> groups)
    {
        foreach (var unit in GameBattleManager.Instance.SceService.SkillGroupService.SkillGroupPool)
        {
            unit.IsInRule = groups.Contains(unit.GroupID);
            unit.IsDirty = !unit.IsInRule;
            unit.Weight = [100];
        }
    }

    public void Step()
    {
        if (Monsters > 0 && GameState.IsRunning)
            Crowd(Monsters, luck, Monster);
        player.Act();
        host.Step();
        Notes.Look();
    }

    private static int CountOf(int monster)
    {
        var monsters = GameBattleManager.Instance.EcsCache.MonsterCache;
        if (monster == 0)
            return monsters.Count;
        var count = 0;
        foreach (var entity in monsters.All)
            count += monsters.Get(entity).id == monster ? 1 : 0;
        return count;
    }

    /// <summary>The frames of these monsters and of whom their fallen leave, which the chapter need not have.</summary>
    private static IEnumerable<string> ArtOf(IEnumerable<int> monsters) =>
        from id in monsters
        let row = TableManager.Instance.Config.InMonster.Get(id)
        from monster in row.DestroyEffects.Where(static effect => effect.Type == EffectType.SUMMON_MONSTER)
            .Select(static effect => TableManager.Instance.Config.InMonster.Get(effect.ID)).Prepend(row)
        where monster.Res.Type == ResourceType.FRAME
        select $"{ResPath.Monster}/{monster.Res.ID}";

    /// <summary>From now on this hero fights; 0 leaves it to the one who does.</summary>
    public static void SendOut(int hero)
    {
        if (hero == 0)
            return;
        GameDataManager.Instance.HeroModule.UnlockHero(hero);
        GameDataManager.Instance.HeroModule.InviteHero(hero);
    }

    private static void Equip(int hero, int cards, int stars, (int ID, PropQuality Quality) weapon, Chance luck)
    {
        var player = GameDataManager.Instance;
        SendOut(hero);
        if (weapon.ID > 0)
        {
            player.AddProp(weapon.ID, 1, weapon.Quality);
            player.EquipmentAndBagModule.WearEquipment(player.EquipmentAndBagModule.EquipmentInfoDic.Values.Last(piece => piece.ID == weapon.ID).UID, BackpackType.Weapons);
        }
        var all = TableManager.Instance.Config.TbMagicCardList.DataList.Where(static card => card.ActiveLimit.Length == 0).Select(static card => card.ID).ToList();
        for (; cards > 0; cards--)
        {
            var card = all[luck.Below(all.Count)];
            all.Remove(card);
            player.MagicCardModule.UnLockMagicCard(card, stars);
        }
    }

    /// <summary>Every level of the player brings a point, up to five for each skill.</summary>
    private static (int Skill, int Level)[] LessonsAt(int place)
    {
        var (rows, hero, points) = (TableManager.Instance.Config, GameDataManager.Instance.HeroModule.GetCurrentHeroInfo(), 2 + place / 8);
        var skills = rows.TbHeroActiveSkillGroup.DataList.Where(group => group.Job == rows.TbHeroInfo[hero.ID].JobType).SelectMany(static group => group.Skills);
        return [.. skills.Select((skill, i) => (skill, Math.Clamp(points - HeroModule.MaxSkillLevel * i, 0, HeroModule.MaxSkillLevel))).Where(static lesson => lesson.Item2 > 0)];
    }

    private static void Teach((int Skill, int Level)[] lessons)
    {
        var hero = GameDataManager.Instance.HeroModule.GetCurrentHeroInfo();
        if (lessons.Length == 0)
            return;
        hero.activeSkillDic = lessons.ToDictionary(static lesson => lesson.Skill, static lesson => lesson.Level);
        hero.equipActiveSkills = lessons.Select(static (lesson, place) => (place + 1, lesson.Skill)).ToDictionary();
    }

    /// <summary>A way to play and how far on it, such as "tower12"; 0 where nothing is said. A chapter is a number alone.</summary>
    public static (string Way, int Number) Read(string what)
    {
        var way = what.TrimEnd([.. "0123456789"]);
        return (way, int.TryParse(what[way.Length..], out var number) ? number : 0);
    }

    /// <summary>Goes from town into a chapter, or into one of the other ways to play.</summary>
    public static void Begin(string what)
    {
        var (player, rows) = (GameDataManager.Instance, TableManager.Instance.Config);
        var (way, number) = Read(what);
        switch (way)
        {
            case "daily":
                player.StartDaliyChallengeBattle(Math.Max(0, number - 1));
                break;
            case "tower":
                for (var climbed = player.EndlessChallengeModule.EndlessPassLayer(1); climbed < number; climbed++)
                    player.EndlessChallengeModule.AddLayer(1);
                player.StartEndlessBattle(EndlessChallengeModule.GetCfgBylayer(1, player.EndlessChallengeModule.EndlessPassLayer(1))!, BattleType.Def);
                break;
            case "coins":
                player.StartCoinChallenge(rows.TbActivityChallenge.DataList[0]);
                break;
            case "defence":
                for (var held = 1; held < number; held++)
                    player.ChallengeModule.SettleDefenceChallenge(isPass: true);
                player.StartDefenceBattle();
                break;
            default:
                player.StartAreaChapterBattle(number, BattleType.Task, BattleDiff.Dif1);
                break;
        }
    }

    /// <summary>The game was closed, and goes on with what it has saved. The battle's clock begins anew, so whoever plays does, too.</summary>
    public void Resume()
    {
        player.LetGo();
        battle.Resume();
        player = new ScriptedPlayer(host, kind.Skill, kind.Seed);
        Notes.GoOn();
    }

    /// <summary>Fights until the end; whether it was a victory.</summary>
    public bool Fight(FilmSheet? film)
    {
        var (nextPicture, hasSeenOffer) = (PictureFrom ?? 0, false);
        while (!IsOver)
        {
            Step();
            if (film is not null && !hasSeenOffer && UIManager.Instance.GetWindow<LandscapeSelectSkillView>() is { Visible: true })
            {
                hasSeenOffer = true;
                host.StepSeconds(SecondsToOpen);
                film.Add("first offer", host.TakePicture());
            }
            if (film is null || Notes.Time < nextPicture || (PictureFrom is null && Notes.Boss == 0))
                continue;
            film.Add(string.Create(CultureInfo.InvariantCulture, $"{Notes.Time:0.00} s"), host.TakePicture());
            nextPicture = Notes.Time + PictureEvery;
        }
        if (film is not null)
        {
            host.StepSeconds(SecondsToOpen);
            film.Add("end", host.TakePicture());
        }
        return IsWon;
    }

    public void Dispose()
    {
        battle.Dispose();
        host.Dispose();
    }
}
