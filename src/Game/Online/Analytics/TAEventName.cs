/*
 * Names the events that TAMgr.Track can report. Track turns the member into text with ToString, so
 * the spelling here is exactly what a listener receives, and renaming a member changes the
 * reported event.
 */
namespace Vexa.Game.Online;

/// <summary>What can be reported, by the names that a service would get.</summary>
public enum TAEventName
{
    /// <summary>
    /// Spellings differ between neighbours, such as advertisement_show and advertisment_click; copy
    /// a name as it stands, since listeners compare the text.
    /// </summary>
    new_device, register, login, logout, role_login, role_logout, level_up, monthpass_activate, repetition_work, achievement_unlock, open_system,
    guide_completed, payment_click, order_init, order_fail, payment, payment_fail, get_goods, get_goods_paid, get_goods_fail, get_goods_success,
    cplt_order_fail, cplt_order_success, resource_change, item_change, store_buy, store_refresh, draw_card, activity_attend, get_email_reward,
    exchange_code, advertisement_request, advertisement_show, advertisment_click, card_start, card_select, card_end, hero_data, hero_unlock,
    hero_upgrade, hero_skin_unlock, hero_select, hero_enter, hero_preview, equip, pagoda, current_online, patrol, technology, settlement,
    daliy_challenge_settlement, advertisement_load_fail, advertisment_show_success, advertisment_skip, advertisment_show_fail,
    advertisement_load_success, advertisement_income, battle_start, battle_shop, endless_treasure, switch_mode, recruits_report, archive_server,
    recommon_power,
}
