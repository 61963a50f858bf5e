/*
 * Fills the battle window from three sides: props added to the player's data, direct calls for the
 * two chats, and battle events for the rest. The events do not name the window, so it must already
 * be listening when Fill runs.
 */
using GameConfig.Enum;
using GameConfig.Struct;
using Vexa.Framework;
using Vexa.Game.Battle;
using Vexa.Game.Battle.Screens;
using Vexa.Game.Flow;
using Vexa.Game.Player;

namespace Vexa.Samples;

/// <summary>In the thick of it: things to use, gifts, tasks under way, and a carrot at his feet.</summary>
internal sealed class LandscapeMainBattleViewSample : Sample<LandscapeMainBattleView>
{
    protected override void Fill(LandscapeMainBattleView window)
    {
        var events = GameEventMgr.Instance;
        foreach (var (item, count) in new[] { (2003001, 3), (2003003, 2) })
            GameDataManager.Instance.AddProp(item, count);
        events.Send(BattleEvent.OnGetSkillBuff, 3);
        // Progress is 14 for all three tasks, so task 1 stands at 14 of 30, while tasks 0 and 2
        // are sent a target of 0.
        foreach (var (task, target) in new[] { (0, 0), (1, 30), (2, 0) })
            events.Send(BattleEvent.OnTaskProgressChange, task, 14, target);
        events.Send(BattleEvent.OnLandscapeInBattleStartTipsViewClose);
        window.ChangeHeightLevelUIChat(true, [new ChatInfo { headIcon = "Toast", npcName = "吐司", contrent = "汪！草地正中间埋着宝贝，我闻到了。挖不挖？", haveOk = true, okString = "挖！", haveConcel = true }], null!);
        window.ChangeHeightLevelUIChatTop(true, [new ChatInfo { headIcon = "Quack", npcName = "嘎将军", contrent = "嘎！我数过了，一共十枚，都给你。" }]);
        events.Send(BattleEvent.BattleHandDropItem, 1, new ItemComponent { id = 4000021, equpmentGet = new EquipmentGetParam(3001001, 1, PropQuality.Purple) }, true);
    }
}
