using GameConfig.Enum;
using GameConfig.External;
using Vexa.Game.Flow;

namespace Vexa.Game.Player;

public sealed partial class HeroModule : IAttributeSource
{
    public int AttributePlace => 3;

    /// <summary>The span of levels that a level belongs to, as the place of its row.</summary>
    public static int GetLevelRank(int level) =>
        Math.Max(0, Rows.TbHeroLevel.DataList.ToList().FindLastIndex(span => span.Area.X <= level + 1));

    public static HeroStarCfg? GetHeroStarCfg(int heroId, int stars) =>
        Rows.TbHeroStar.DataList.FirstOrDefault(star => star.HeroId == heroId && star.StarLv == stars);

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

    public int GetHeroStarCount() => data.HeroList.Sum(static hero => hero.HeroStar);

    public ModuleAttributeInfo GetAttributeInfo()
    {
        var hero = GetCurrentHeroInfo();
        var stars = GetHeroStarCount();
        return new ModuleAttributeInfo
        {
            AttrDic = GetLevelAttribute(hero.ID, hero.HeroStar, hero.HeroLevel),
            EntryArr =
            [
                .. GetCurrentHeroSkills(HeroSkillType.PASSIVE),
                .. HasSkin(hero.CurrentSkinId) ? Rows.TbHeroSkin[hero.CurrentSkinId].SkillExtID : [],
                .. Rows.TbHeroMaxStarEntry.DataList.Where(entry => stars > 0 && stars >= entry.ActiveCount).SelectMany(static entry => entry.ActiveEntry),
            ],
        };
    }
}
