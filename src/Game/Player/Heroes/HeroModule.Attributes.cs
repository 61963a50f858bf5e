namespace Vexa.Game.Player;

public sealed partial class HeroModule : IAttributeSource
{
    public int AttributePlace => 3;

    /// <summary>What a hero brings along at a level with so many stars.</summary>
    public static AttributeDic GetLevelAttribute(int heroId, int stars, int level)
    {
        var (damage, health) = (0f, 0f);
        var rank = GetLevelRank(level);
        for (var i = 0; i <= rank; i++)
        {
            var span = Rows.TbHeroLevel.DataList[i];
            var levels = (int)Math.Max(0, i < rank ? span.Area.Y - span.Area.X : rank == 0 ? level : level - span.Area.X + 1);
            damage += span.UpgradeDamage * levels;
            health += span.UpgradeHP * levels;
        }
        var sum = new AttributeDic { { GameConfig.Enum.Attribute.DAMAGE, (int)damage }, { GameConfig.Enum.Attribute.HP, (int)health } };
        foreach (var own in Rows.InHero[heroId].Attributes)
            sum.Add(own.Type, own.Value);
        if (GetHeroStarCfg(heroId, stars) is not { } star)
            return sum;
        sum[star.DamageType.Type] = sum.GetValueOrDefault(star.DamageType.Type) * (1 + star.DamageType.Value);
        sum[GameConfig.Enum.Attribute.HP] *= 1 + star.HP;
        return sum;
    }

    /// <summary>His own damage and health, as he is told of them: some heroes stand more than others with the same levels.</summary>
    public static (float Damage, float Health) GetOwnStrength(int heroId, int stars, int level)
    {
        var own = GetLevelAttribute(heroId, stars, level);
        return (own[GameConfig.Enum.Attribute.DAMAGE], MathF.Round(own[GameConfig.Enum.Attribute.HP] * (1 + own.GetValueOrDefault(GameConfig.Enum.Attribute.EXT_PRE_HP))));
    }

    public int GetHeroStarCount() => data.HeroList.Sum(static hero => hero.HeroStar);

    public ModuleAttributeInfo GetAttributeInfo()
    {
        var hero = GetCurrentHeroInfo();
        var info = GetTestHeroAttributeInfo(hero.ID, hero.HeroStar, hero.HeroLevel);
        info.EntryArr = [.. info.EntryArr, .. EntriesOfStars(GetHeroStarCount())];
        return info;
    }

    /// <summary>What the stars of all heroes together bring.</summary>
    internal static IEnumerable<int> EntriesOfStars(int stars) =>
        Rows.TbHeroMaxStarEntry.DataList.Where(entry => stars > 0 && stars >= entry.ActiveCount).SelectMany(static entry => entry.ActiveEntry);

    /// <summary>What a hero would bring along at another level or with other stars.</summary>
    public ModuleAttributeInfo GetTestHeroAttributeInfo(int heroId, int stars, int level)
    {
        var skin = GetCurrentHeroInfo().CurrentSkinId;
        return new ModuleAttributeInfo
        {
            AttrDic = GetLevelAttribute(heroId, stars, level),
            EntryArr = [.. GetHeroSkills(heroId, level, HeroSkillType.PASSIVE), .. HasSkin(skin) ? Rows.TbHeroSkin[skin].SkillExtID : []],
        };
    }
}
