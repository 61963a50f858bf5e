/*
 * Shows one hint for growing stronger and leads the player to the place it speaks of. Init sets
 * the kind and its text; a tap then returns to the lobby and either sends the lobby an event or
 * opens a window directly.
 */
using static Vexa.Game.Lobby.GuideModule;

namespace Vexa.Game.Lobby;

/// <summary>A way to grow stronger, and the step there.</summary>
public sealed partial class LobbyGuideWidget : UIWindowWidget
{
    /// <summary>
    /// A kind without a text here leaves the label as it was.
    /// </summary>
    private static readonly Dictionary<LobbyGuideType, string> TextDic = new()
    {
        [LobbyGuideType.Equip_UnWear] = "有可穿戴的装备",
        [LobbyGuideType.Equip_UnUpgrade] = "有可升级的装备",
        [LobbyGuideType.Equip_UnRevert] = "有可降级的装备",
        [LobbyGuideType.Technology_UnUpgrade] = "有可升级的科技",
        [LobbyGuideType.Box] = "有可开启的宝箱",
        [LobbyGuideType.Patrol] = "有可领取的奖励",
        [LobbyGuideType.Hero] = "有可提升的英雄",
    };

    private LobbyGuideType lobbyGuideType;

    public void Init(LobbyGuideType type)
    {
        lobbyGuideType = type;
        if (TextDic.TryGetValue(type, out var text))
            m_text_desc.SetLocalText(text, TextSheet.UI);
    }

    protected override void OnRegisterEvent() => m_btn_Goto.Clicked.Add(OnClickGoto);

    private void OnClickGoto()
    {
        var type = lobbyGuideType;
        // The lobby has to be in front before the switch, since the pages and windows below open
        // from it.
        UIManager.Instance.ComeBackWidow<LandscapeMainLobbyView>();
        switch (type)
        {
            case LobbyGuideType.Equip_UnWear or LobbyGuideType.Equip_UnUpgrade or LobbyGuideType.Equip_UnRevert:
                // Ends in the lobby's OnChangeWeight, which still refuses a tab that is locked.
                EventMgr.Send(LobbyEventDefine.ChangeLobyWidget, CenterWeigetType.Equipment, default);
                break;
            case LobbyGuideType.Technology_UnUpgrade:
                EventMgr.Send(LobbyEventDefine.ChangeLobyWidget, CenterWeigetType.TalentNew, default);
                break;
            case LobbyGuideType.Box:
                // NavigateTo in the lobby sends this target to the shop, as it is neither Patrol
                // nor SpecialGrowth.
                EventMgr.Send(NavigateEvent, NavigateType.CombatSupplies);
                break;
            case LobbyGuideType.Patrol:
                UIManager.Instance.ShowWindow<LandscapePatrolView>();
                break;
            case LobbyGuideType.Hero:
                UIManager.Instance.ShowWindow<LandscapeHeroView>();
                break;
        }
        // Leaves the chosen kind with the guide module after the move.
        GameDataManager.Instance.GuideModule.LobbyGuideFocus = type;
        TAMgr.Track(TAEventName.recommon_power, (TAPropertyName.reason, type));
    }
}
