namespace Vexa.Game.Player;

public sealed partial class HeroModule
{
    private static readonly int[] FormerFragments = [4001001, 4001002, 4001003];

    /// <summary>The span of levels that a level belongs to, as the place of its row.</summary>
    public static int GetLevelRank(int level)
    {
        var rank = Rows.TbHeroLevel.DataList.Count - 1;
        while (rank > 0 && Rows.TbHeroLevel.DataList[rank].Area.X > level + 1)
            rank--;
        return Math.Max(rank, 0);
    }

    public static int GetRealLevelRank(OneHeroData hero) => GetLevelRank(hero.HeroLevel);

    /// <summary>The price of one level within a span.</summary>
    public static PropInfo[] GetUpgradeLevelCost(int rank) => Rows.TbHeroLevel.DataList[rank].UpgradeProps;

    public static IEnumerable<HeroStarCfg> GetHeroStarCfgs(int heroId) => Rows.TbHeroStar.DataList.Where(star => star.HeroId == heroId);

    /// <summary>Who has more stars than there are by now has the most.</summary>
    public static HeroStarCfg? GetHeroStarCfg(int heroId, int stars) => GetHeroStarCfgs(heroId).LastOrDefault(star => star.StarLv <= stars);

    public static int GetMaxStar(int heroId) => GetHeroStarCfgs(heroId).Count();

    /// <summary>The highest level that a hero with so many stars can reach.</summary>
    public static int GetMaxLevel(int heroId, int stars) => GetHeroStarCfg(heroId, stars)?.MaxLevel ?? 0;

    public static int GetMinLevel(int heroId) => Rows.TbHeroInfo[heroId].DefaultLevel;

    /// <summary>The price of the next star.</summary>
    public static PropInfo[] GetUpgradeStarCost(int heroId, int stars) =>
        GetHeroStarCfg(heroId, Math.Clamp(stars, 1, GetMaxStar(heroId)))?.UpgradeProps ?? [];

    /// <summary>No star could make him rise further.</summary>
    public static bool CheckMaxLevel(OneHeroData hero) => hero.HeroLevel + 1 >= GetMaxLevel(hero.ID, GetMaxStar(hero.ID));

    /// <summary>He needs another star before he can rise further.</summary>
    public static bool CheckLimitLevel(OneHeroData hero) => hero.HeroLevel + 1 >= GetMaxLevel(hero.ID, hero.HeroStar);

    public static bool CheckMaxStar(OneHeroData hero) => hero.HeroStar >= GetMaxStar(hero.ID);

    public int GetMaxStarHeroCount() => data.HeroList.Count(CheckMaxStar);

    /// <summary>He stands at the end of his span of levels.</summary>
    public static bool CheckEvolution(OneHeroData hero) => GetLevelRank(hero.HeroLevel + 1) > GetRealLevelRank(hero);

    public static bool EnabledUpgradeLevel(OneHeroData hero) =>
        !CheckMaxLevel(hero) && !CheckLimitLevel(hero) && GameDataManager.Instance.EnoughProp(GetUpgradeLevelCost(GetRealLevelRank(hero)));

    public static bool EnabledUpgradeStar(OneHeroData hero) =>
        !CheckMaxStar(hero) && GameDataManager.Instance.EnoughProp(GetUpgradeStarCost(hero.ID, hero.HeroStar));

    public HeroUpgradeResult UpgradeLevel(int ID)
    {
        if (GetHeroInfo(ID) is not { } hero)
            return HeroUpgradeResult.Error;
        if (CheckMaxLevel(hero))
            return HeroUpgradeResult.Max;
        if (!Pay(GetUpgradeLevelCost(GetRealLevelRank(hero))))
            return HeroUpgradeResult.Insufficient1;
        hero.HeroLevel++;
        SetDirty();
        Tell(hero, "level", hero.HeroLevel);
        GameEventMgr.Instance.Send(LobbyEventDefine.Hero.OnHeroUpgradeLevel);
        return HeroUpgradeResult.Success;
    }

    public HeroUpgradeResult UpgradeStar(int ID)
    {
        if (GetHeroInfo(ID) is not { } hero)
            return HeroUpgradeResult.Error;
        if (CheckMaxStar(hero))
            return HeroUpgradeResult.Max;
        if (!Pay(GetUpgradeStarCost(ID, hero.HeroStar)))
            return HeroUpgradeResult.Insufficient1;
        hero.HeroStar++;
        SetDirty();
        Tell(hero, "star", hero.HeroStar);
        GameEventMgr.Instance.Send(LobbyEventDefine.Hero.OnHeroUpgradeStar);
        return HeroUpgradeResult.Success;
    }

    /// <summary>What the levels of a hero have cost.</summary>
    public static Dictionary<int, int> GetRevertLevelProp(OneHeroData hero)
    {
        var refund = new Dictionary<int, int>();
        for (var level = GetMinLevel(hero.ID); level < hero.HeroLevel; level++)
        {
            foreach (var price in GetUpgradeLevelCost(GetLevelRank(level)))
                refund[price.PropID] = refund.GetValueOrDefault(price.PropID) + price.Count;
        }
        return refund;
    }

    /// <summary>Takes a hero back to his first level, for all that his levels have cost.</summary>
    public void RevertLevel(int ID)
    {
        if (GetHeroInfo(ID) is not { } hero)
            return;
        var refund = GetRevertLevelProp(hero);
        hero.HeroLevel = GetMinLevel(ID);
        SetDirty();
        GameDataManager.Instance.AddProp(refund);
        Tell(hero, "revert", hero.HeroLevel);
        GameEventMgr.Instance.Send(LobbyEventDefine.Hero.OnHeroLevelRevert);
    }

    /// <summary>Exchanges the fragments of earlier versions, which served one hero each, for those that serve all.</summary>
    public static void ConvertFragment()
    {
        var player = GameDataManager.Instance;
        foreach (var fragment in FormerFragments)
        {
            if (player.GetPropCount(fragment) is > 0 and var count && player.CostProp(fragment, count))
                player.AddProp(PropDefine.HeroStar, count);
        }
    }

    private static void Tell(OneHeroData hero, string reason, int reached) =>
        TAMgr.Track(TAEventName.hero_upgrade, (TAPropertyName.reason, reason), (TAPropertyName.hero_id, hero.ID), (TAPropertyName.hero_level, reached));

    private static bool Pay(PropInfo[] price)
    {
        var player = GameDataManager.Instance;
        if (player.CostProp(price))
            return true;
        GameDataManager.ShowPropNotEnoughTip(price.First(part => !player.EnoughProp(part.PropID, part.Count)).PropID);
        return false;
    }
}
