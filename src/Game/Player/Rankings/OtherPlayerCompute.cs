/*
 * Adds up another player's attributes from his equipment, his talents and the hero he plays.
 * GetAttributeInfo is the way in; it works on the records of one PlayerDescData and leaves the
 * hero's share to GetHeroAttributeInfo.
 */
namespace Vexa.Game.Player;

/// <summary>How strong another player's hero is, by that player's records. Gems and companions are not among them.</summary>
public sealed class OtherPlayerCompute(PlayerDescData player)
{
    public ModuleAttributeInfo GetAttributeInfo() =>
        EquipmentModule.AttributesOf(player.bagData) + TalentNewModule.AttributesOf(player.talentData) + GetHeroAttributeInfo();

    private ModuleAttributeInfo GetHeroAttributeInfo()
    {
        var hero = player.Hero;
        // Level attributes and passive skills come from the played hero alone, but skins and stars
        // count across the whole collection: two heroes with 2 and 3 stars ask for
        // EntriesOfStars(5).
        return new ModuleAttributeInfo
        {
            AttrDic = HeroModule.GetLevelAttribute(hero.ID, hero.HeroStar, hero.HeroLevel),
            EntryArr =
            [
                .. HeroModule.GetHeroSkills(hero.ID, hero.HeroLevel, HeroSkillType.PASSIVE),
                .. player.heroData.SkinList.SelectMany(static skin => TableManager.Instance.Config.TbHeroSkin[skin].SkillExtID),
                .. HeroModule.EntriesOfStars(player.heroData.HeroList.Sum(static owned => owned.HeroStar)),
            ],
        };
    }
}
