/*
 * Lists the facts about the player that TAMgr adds to its reports, each as a property name with a
 * function that reads it. TAMgr.Send runs through the list only when somebody listens and a player
 * is set. It does so before it writes the report's own properties, so a value given by the caller
 * replaces the one read here.
 */
using Vexa.Game.Battle.Rules;

namespace Vexa.Game.Online;

/// <summary>What every report tells of the player. It is read when something is reported, so that nobody has to tell of changes.</summary>
internal static class PlayerFacts
{
    /// <summary>
    /// Each name should stand here once, as a later entry would overwrite an earlier one in the
    /// report. The readers run on every report that is heard, so they should stay cheap. The
    /// ToArray calls carry out the queries at once; the listener gets finished arrays, not queries
    /// that would read the player later.
    /// </summary>
    public static readonly IReadOnlyList<(TAPropertyName Name, Func<GameDataManager, object> Read)> All =
    [
        (TAPropertyName.user_group, static _ => TableManager.Instance.GetGroup()),
        (TAPropertyName.player_id, static _ => LoginManager.PlayerUid),
        (TAPropertyName.nick_name, static player => player.PlayerModule.PlayerName),
        (TAPropertyName.cur_login_time, static player => player.PlayerModule.CurLoginTime),
        (TAPropertyName.user_active_days, Counter(DataFieldName.LoginDay)),
        (TAPropertyName.total_ad_num, Counter(DataFieldName.AdShowCount)),
        (TAPropertyName.total_pay_amount, Counter(DataFieldName.RechargeTotal)),
        (TAPropertyName.total_pay_num, Counter(DataFieldName.Recharge)),
        (TAPropertyName.single_pay_max, Counter(DataFieldName.RechargeSingleMax)),
        (TAPropertyName.last_pay_amount, Counter(DataFieldName.LastRecharge)),
        (TAPropertyName.last_pay_content, Counter(DataFieldName.LastRechargeContent)),
        (TAPropertyName.tmp_level, Currency(PlayerCurrencyType.Level)),
        (TAPropertyName.tmp_level_exp, Currency(PlayerCurrencyType.Exp)),
        (TAPropertyName.tmp_gold, Currency(PlayerCurrencyType.GoldCoin)),
        (TAPropertyName.tmp_diamond, Currency(PlayerCurrencyType.Diamonds)),
        (TAPropertyName.tmp_stamina, Currency(PlayerCurrencyType.Energy)),
        (TAPropertyName.tmp_talent_point, Currency(PlayerCurrencyType.TalentPoint)),
        (TAPropertyName.tmp_challenge_point, Currency(PlayerCurrencyType.ChallengePoint)),
        (TAPropertyName.tmp_endlessChallenge_point, Currency(PlayerCurrencyType.EndlessChallengePoint)),
        (TAPropertyName.max_battle_id, static player => player.AreaChapterModule.GetUnLockChapterId()),
        (TAPropertyName.unlock_chapter_time, static player => player.PlayerModule.UnlockChapterTime),
        (TAPropertyName.defence_level, static player => player.ChallengeModule.GetDefenceChallengeCurrentFloor()),
        (TAPropertyName.technology_left_active, Counter(DataFieldName.TechImprove)),
        (TAPropertyName.technology_right_active, Counter(DataFieldName.KeyTechImprove)),
        (TAPropertyName.hero_data, static player => player.HeroModule.HeroList.Select(static hero => new TAStructDefine.HeroInfo(hero.HeroLevel, hero.HeroStar, hero.ID)).ToArray()),
        (TAPropertyName.equip_wear_all, static player => player.EquipmentAndBagModule.GetEquipmentInfo().Select(static piece => new TAStructDefine.EquipInfo(piece)).ToArray()),
        (TAPropertyName.power, Strength(AttrType.TotalDAMAGE)),
        (TAPropertyName.life, Strength(AttrType.MAX_HP)),
        (TAPropertyName.armor, Strength(AttrType.ARMOR)),
        (TAPropertyName.reply_effect, Strength((int)GameConfig.Enum.Attribute.SUPPLY_HP)),
    ];

    /// <summary>
    /// The field is fixed when the list is built, but its value is read anew for each report. A
    /// report of an advert being shown thus carries the count from before it, since AdRequest
    /// raises AdShowCount only after the reward.
    /// </summary>
    private static Func<GameDataManager, object> Counter(DataFieldName field) => player => player.DataFieldModule.GetDataField(field);

    private static Func<GameDataManager, object> Currency(PlayerCurrencyType type) => player => player.PlayerModule.CurrencyDic[type].Value;

    /// <summary>
    /// Ignores the player it is given and asks the AttributeBridgeManager instead. The cast makes
    /// the listener find an int in the report.
    /// </summary>
    private static Func<GameDataManager, object> Strength(int attribute) => _ => (int)AttributeBridgeManager.Instance.GetAttrbuteValue(attribute);
}
