/*
 * Supplies the keys of the dictionary that TAMgr hands to its listener. A report is filled in
 * three steps: client version, platform and channel, then the facts from PlayerFacts if a player
 * is set, then what the caller passes. Each key holds one value, so a later step replaces an
 * earlier one.
 */
namespace Vexa.Game.Online;

/// <summary>What a report can say, by the names that a service would get.</summary>
public enum TAPropertyName
{
    /// <summary>
    /// The listener gets the members themselves, not their text. Similar spellings are separate
    /// keys: sever_id here and server_id further down do not share a value.
    /// </summary>
    user_group, online_time, client_version, current_level, platform, channel, account, sever_id, tmp_level, tmp_level_exp, player_id, nick_name,
    /// <summary>
    /// PlayerFacts fills power from TotalDAMAGE, life from MAX_HP and reply_effect from SUPPLY_HP.
    /// </summary>
    power, tmp_monthpass, tmp_pass, max_battle_id, tmp_diamond, tmp_gold, total_pay_amount, total_pay_num, single_pay_max, last_pay_time,
    last_pay_amount, last_pay_content, total_ad_num, tmp_stamina, tmp_talent_point, tmp_challenge_point, tmp_endlessChallenge_point, life, armor,
    reply_effect, device_activate_time, is_first_login, cur_login_time, add_day, last_out_time, add_time, level_up_time, monthpass_id, reason,
    task_type, task_name, task_id, item_gain, prop_gain, item_gain_item_id, item_gain_item_num, task_active, achievement_id, achievement_name,
    achievement_sub_id, task_num, honor_num, system_name, system_id, guide_step, guide_id, payment_id, product_id, order_id, transaction_Id,
    pay_method, pay_amount, payment_name, is_first_pay, fail_reason, currency_type, resource_id, change_type, change_num, change_after, item_id,
    item_name, item_only_id, store_type, goods_id, goods_name, goods_num, cost_type, cost_num, store_refresh_cost_type, store_refresh_cost_num,
    lottery_id, add_num, item_use, activity_name, done_num, subject, content, send_time, code, code_id, code_content_list, returnOutcome, use_count,
    chapter_id, fight_id, map_id, card_type, use_stamina, skill_show, skill_select, reload_type, dead_time, dead_kill, dead_num, ad_num, combat_time,
    result, foe_num, reload_num, have_hero, hero_id, hero_gian, hero_name, hero_type, hero_rarity, hero_skill, hero_level, hero_star, hero_state,
    hero_equip, hero_power, equip_id, equip_only_id, equip_name, equip_level, equip_gian, equip_quality, equip_add, equip_wear_all, equip_info_arr,
    hero_only_id, pagoda_type, pagoda_rank, pagoda_level, foe_power, result_star, all_output, current_online_num, server_id, discount, tagSource,
    /// <summary>
    /// The two technology_..._active keys carry counters: left the TechImprove field, right
    /// KeyTechImprove.
    /// </summary>
    quality, cost_id, guide_group_id, guide_complete_type, store_refresh, hit, technology_id, technology_type, technology_lv, technology_left_active,
    technology_right_active, rank_id, battle_type, battle_mode, skill_active_pick, skill_passive_pick, skill_active_all, skill_passive_all,
    active_skill_times, mystery_box, maxLv, lvUp_Time, monsterkill_lvUp, revive_time, revive_count, pick_prop, fristPass, challenge_succeed,
    /// <summary>
    /// AdRequest puts the caller's name for the place into ad_positon, and the unit's id into
    /// ad_id.
    /// </summary>
    challenge_fail, challenge_quit, buff_id, buff_type, buff_quality, task_info, ad_id, ad_positon, ad_type, ad_income, uid_create, resume_battle,
    novice_level, unlock_chapter_time, uid_create_time, country, user_active_days, equip_return, equip_use, times, endless_treasure_type,
    endless_treasure_progress, hero_old_level, hero_new_level, hero_skin_id, card_pool, game_mode, login_rewards, chapter_rewards, defence_level,

    // Used by single reports, outside the common vocabulary.
    hero_data, passChapter, rank,
}
